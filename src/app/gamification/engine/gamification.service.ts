import { computed, inject, Service, signal } from '@angular/core';
import type { GamificationChallenge, ChallengeUserMapping } from '@app/core/events/game-events';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { readCurrentUser } from '@app/core/server/current-user';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { failureOf } from '@app/core/server/failure';
import { CourseTroubleService, SequencerService } from '@app/course/sequencer';
import {
  type GamificationAggregatedAnswer,
  type GamificationGameData,
  type GamificationHiscoreData,
  type GamificationLevel,
  isOwner,
} from './game-data';
import { GamificationDataService } from './gamification-data.service';
import { Outbox } from './outbox';

/** The run that is being played. */
export interface GamificationRunState {
  currentLevel?: GamificationLevel;
  currentElementIndex: number;
  /** One for each right answer. */
  rewardsObtainedInCurrentRun: number;
  /** Of the runs before this one, in a preview: the server doesn't count them. */
  rewardsOfPreview: number;
  /** Only levels that cap them have any. */
  numberOfLivesLeft?: number;
  /** Missing between questions, and when the time was up. */
  choiceIdOfAnswer?: number;
  /** False when the time was up. */
  currentElementIsAnswered?: boolean;
  currentElementIsAnsweredCorrectly?: boolean;
  /** Missing for questions without a time limit. */
  timeSpentMillisecondsForCurrentAnswer?: number;
  /** The player's part in the challenge that is played or shown. The main game has none. */
  challengeUserMapping?: ChallengeUserMapping;
  /** From the start of a run until the start screen shows again, or the ranking of a challenge. */
  gameSessionHasBeenStarted: boolean;
  /** The course has been told that this item is completed. */
  hasCompleted: boolean;
}

const NEW_RUN: GamificationRunState = {
  currentElementIndex: 0,
  rewardsObtainedInCurrentRun: 0,
  rewardsOfPreview: 0,
  gameSessionHasBeenStarted: false,
  hasCompleted: false,
};

/**
 * What is known of the quiz game, the run that is being played, and the rules. Everything that a
 * screen reads here is a signal or follows one.
 */
@Service()
export class GamificationService {
  private readonly data = inject(GamificationDataService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;
  private readonly sequencer = inject(SequencerService);
  private readonly trouble = inject(CourseTroubleService);

  /** A new challenge is on its way, or was, and no answer has come. */
  private hasSentNew = false;

  /** Missing until the game has loaded. */
  readonly gameData = signal<GamificationGameData | undefined>(undefined);
  readonly hiscoreData = signal<GamificationHiscoreData | undefined>(undefined);
  readonly runState = signal(NEW_RUN);

  readonly levels = computed(() => this.gameData()?.levels ?? []);
  readonly getCurrentElement = computed(
    () => this.gameData()?.elements[this.runState().currentElementIndex],
  );
  readonly getNextLevel = computed(() => {
    // Each answer of the server brings its own records.
    const index = this.levels().findIndex(({ id }) => id === this.runState().currentLevel?.id);
    return index === -1 ? undefined : this.levels()[index + 1];
  });
  readonly getLevelSetsCapOnLives = computed(() => hasLives(this.runState().currentLevel));
  /** @public */
  readonly getNextLevelSetsCapOnLives = computed(() => hasLives(this.getNextLevel()));
  readonly getSessionStatusIsOpen = computed(() => this.gameData()?.status === 'OPEN');
  readonly getMaxPointsForGame = computed(
    () => this.getCurrentChallenge()?.challenge.maxPoints ?? this.gameData()?.maxPointsForGame,
  );
  readonly getCurrentChallenge = computed(() => this.runState().challengeUserMapping);

  /** All points of the player, those of this run included. */
  readonly getCurrentRewardsTotal = computed(
    () => this.runState().rewardsObtainedInCurrentRun + (this.gameData()?.initialRewards ?? 0),
  );

  // Rules

  readonly getWillLevelUp = computed(() => {
    const { currentLevel } = this.runState();
    const reached = this.levels().findLast((level) => this.isOn(level));
    return (
      !this.gameData()?.trainingMode &&
      !!currentLevel &&
      !!reached &&
      currentLevel.id < reached.id &&
      !!this.getNextLevel()
    );
  });
  /** The last life is lost. */
  readonly getWillResetLevel = computed(() => this.runState().numberOfLivesLeft === 0);
  readonly getPlayerHasReachedMaxPoints = computed(() => {
    const { currentLevel } = this.runState();
    const challenge = this.getCurrentChallenge()?.challenge;
    if (challenge) return this.getCurrentRewardsTotal() >= challenge.maxPoints;
    return (
      !!currentLevel && !this.getNextLevel() && this.getCurrentRewardsTotal() >= currentLevel.max
    );
  });
  readonly getPlayerHasFinishedChallenge = computed(() => {
    const mapping = this.getCurrentChallenge();
    if (!mapping) return false;
    const points = this.runState().rewardsObtainedInCurrentRun + mapping.score;
    return points >= mapping.challenge.maxPoints;
  });
  readonly canFetchNextElement = computed(
    () =>
      !!this.getCurrentElement() &&
      this.runState().currentElementIndex < (this.gameData()?.maxrewards ?? 0),
  );

  // The run

  change(part: Partial<GamificationRunState>): void {
    this.runState.update((run) => ({ ...run, ...part }));
  }

  /** Begins with the first question, on the level that the player's points have reached. */
  prepareRunState(): void {
    this.setCurrentLevel();
    const { currentLevel } = this.runState();
    this.change({
      rewardsObtainedInCurrentRun: 0,
      currentElementIndex: 0,
      numberOfLivesLeft: hasLives(currentLevel) ? currentLevel!.lives : undefined,
    });
  }

  setCurrentLevel(): void {
    const level = this.gameData()?.trainingMode
      ? this.levels()[0]
      : this.levels().find((one) => this.isOn(one));
    // Points outside of all levels leave the player where they are, or on the nearest.
    const { currentLevel } = this.runState();
    const nearest =
      this.getCurrentRewardsTotal() < (this.levels()[0]?.min ?? 0)
        ? this.levels()[0]
        : this.levels().at(-1);
    this.change({ currentLevel: level ?? currentLevel ?? nearest });
  }

  increaseCurrentElementIndex(): void {
    this.change({
      currentElementIndex: this.runState().currentElementIndex + 1,
      currentElementIsAnsweredCorrectly: undefined,
    });
  }

  markReward(points: number): void {
    const { rewardsObtainedInCurrentRun } = this.runState();
    this.change({ rewardsObtainedInCurrentRun: rewardsObtainedInCurrentRun + points });
  }

  decreaseNumberOfLivesLeft(): void {
    const { numberOfLivesLeft = 0 } = this.runState();
    this.change({ numberOfLivesLeft: Math.max(numberOfLivesLeft - 1, 0) });
  }

  // Answers

  /** Answers of a level with lives, which only count when the run isn't lost. */
  private aggregatedAnswersForLevel: GamificationAggregatedAnswer[] = [];
  /** Those on their way to the server. */
  private readonly answers = new Outbox((reason) => void this.failureNotice.tell(reason));

  postAnswerForQuestion(): void {
    const answer = this.currentAnswer();
    this.send([answer], () => this.data.postAnswerForQuestion(answer));
  }

  aggregateAnswerForQuestion(): void {
    this.aggregatedAnswersForLevel.push(this.currentAnswer());
  }

  postAggregatedAnswersForLevel(): void {
    const answers = this.aggregatedAnswersForLevel;
    this.purgeAggregatedAnswersForLevel();
    if (answers.length) this.send(answers, () => this.data.postAggregatedAnswersForLevel(answers));
  }

  purgeAggregatedAnswersForLevel(): void {
    this.aggregatedAnswersForLevel = [];
  }

  /** Sends what still waits, before the player leaves. False when the server doesn't take it now. */
  async sendAnswers(): Promise<boolean> {
    return this.answers.sendAll().then(
      () => true,
      () => false,
    );
  }

  /** The same for a window that closes. */
  sendAnswersAtOnce(): void {
    this.answers.sendAllAtOnce();
  }

  private currentAnswer(): GamificationAggregatedAnswer {
    const run = this.runState();
    return {
      resultid: this.gameData()!.resultid,
      elementid: this.getCurrentElement()!.elementid,
      isAnsweredCorrectly: run.currentElementIsAnsweredCorrectly === true,
      choiceIdOfAnswer: run.choiceIdOfAnswer,
      runsAsPreview: this.data.gameRunsAsPreview(),
      timespentmilliseconds: run.timeSpentMillisecondsForCurrentAnswer,
      challengeid: run.challengeUserMapping?.id,
    };
  }

  private send(answers: GamificationAggregatedAnswer[], post: () => Promise<void>): void {
    if (this.gameData()?.trainingMode) return;
    const won = answers.filter(
      (answer) => answer.runsAsPreview && answer.isAnsweredCorrectly && !answer.challengeid,
    );
    this.change({ rewardsOfPreview: this.runState().rewardsOfPreview + won.length });
    const player = readCurrentUser()?.userdata.id;
    this.answers.add(async () => {
      // Somebody else may play by the time that it can be sent.
      if (readCurrentUser()?.userdata.id === player) await post();
    });
  }

  // What the game waits for. When it fails, the player tries again or leaves the course: then these
  // resolve with false, and nothing goes on. They reject when a challenge is played that there isn't
  // any more, which no other try would bring back.

  /** Loads the game of the current item with all points that were won, so that none counts twice. */
  async loadGame(): Promise<boolean> {
    const data = await this.load((...game) =>
      this.data.getGameDataWithIdAndComponentAccessId(...game),
    );
    if (!data) return false;
    const { challengeUserMapping: played, rewardsOfPreview } = this.runState();
    const rewards = data.initialRewards + (played ? 0 : rewardsOfPreview);
    // Whoever has won a preview begins it anew.
    const hasWonPreview = rewardsOfPreview > 0 && rewards >= (data.levels.at(-1)?.max ?? 0);
    // eslint-disable-next-line app/late-answer -- only the latest load has an answer
    this.gameData.set({ ...data, initialRewards: hasWonPreview ? data.initialRewards : rewards });
    this.change({
      rewardsObtainedInCurrentRun: 0,
      rewardsOfPreview: hasWonPreview ? 0 : rewardsOfPreview,
      // Its score has what this run has won.
      challengeUserMapping: data.challenges.find(({ id }) => id === played?.id) ?? played,
    });
    return true;
  }

  async retrieveHiscoreData(): Promise<boolean> {
    const hiscores = await this.load((...game) => this.data.retrieveHiscoreData(...game));
    // eslint-disable-next-line app/late-answer -- only the latest load has an answer
    if (hiscores) this.hiscoreData.set(hiscores);
    return hiscores !== undefined;
  }

  /** Stands for what the game waits for. What was asked for earlier concerns a game that was left. */
  private latestLoad = {};

  private async load<T>(
    request: (item: number, access: number, challenge?: ChallengeUserMapping) => Promise<T>,
  ): Promise<T | undefined> {
    const item = this.sequencer.currentSequenceItem();
    const accessId = this.sequencer.currentComponentAccessId;
    if (!item || accessId === null) return undefined;
    const load = (this.latestLoad = {});
    const challenge = this.getCurrentChallenge();
    let refusal: unknown;
    const answer = await this.trouble.attempt(async () => {
      await this.answers.sendAll();
      return request(item.id, accessId, challenge).catch((error: unknown) => {
        if (!challenge || failureOf(error) !== 'refused') throw error;
        refusal = error;
        return undefined;
      });
    });
    if (load !== this.latestLoad) return undefined;
    if (refusal) throw refusal;
    return answer;
  }

  // Challenges. These fail as their requests do: the screen that asks says why, and goes on.

  async updateUserChallenges(): Promise<void> {
    await this.keepChallenges((session) => this.data.getUserChallenges(session));
  }

  async setStatusForUserChallenge(
    id: number,
    status: ChallengeUserMapping['status'],
  ): Promise<void> {
    await this.keepChallenges(() => this.data.setStatusForUserChallenge(id, status));
  }

  /** Resolves with the player's latest challenge: the one that was saved, if it's new. */
  async postSaveChallenge(
    challenge: GamificationChallenge,
  ): Promise<GamificationChallenge | undefined> {
    const id = challenge.id ?? (this.hasSentNew ? await this.findNewChallenge() : undefined);
    // eslint-disable-next-line app/late-answer -- it's the player's, in whatever game
    this.hasSentNew = id === undefined;
    const all = await this.keepChallenges((session) =>
      this.data.postSaveChallenge({ ...challenge, id }, session),
    );
    // eslint-disable-next-line app/late-answer -- it's the player's, in whatever game
    this.hasSentNew = false;
    return all.filter(isOwner).toSorted((one, other) => other.id - one.id)[0]?.challenge;
  }

  /** A second try changes what the first one has made, if only its answer was lost. */
  private async findNewChallenge(): Promise<number | undefined> {
    const known = this.gameData()?.challenges ?? [];
    await this.updateUserChallenges();
    return this.gameData()
      ?.challenges.filter(isOwner)
      .find(({ id }) => !known.some((one) => one.id === id))?.challenge.id;
  }

  async deleteOwnedChallengeWithId(id: number): Promise<void> {
    await this.keepChallenges(() => this.data.deleteOwnedChallengeWithId(id));
  }

  private async keepChallenges(
    request: (sessionId: number) => Promise<ChallengeUserMapping[]>,
  ): Promise<ChallengeUserMapping[]> {
    const { sessionId } = this.gameData()!;
    const challenges = await request(sessionId);
    // The player may be at another game by now.
    this.gameData.update((data) =>
      data?.sessionId === sessionId ? { ...data, challenges } : data,
    );
    return challenges;
  }

  // Pictures, each with an address of its own, so that none comes from the browser's store

  getMediaURLForCurrentElement(): string {
    const { gamificationId, levels } = this.gameData()!;
    const elementId = this.getCurrentElement()?.elementid;
    return `${this.prefix}/gamification/level/image.png?gameId=${gamificationId}&levelId=${levels[0]?.id}&elementId=${elementId}&time=${Date.now()}`;
  }

  getMediaURLForCurrentGame(): string {
    const { gamificationId } = this.gameData()!;
    return `${this.prefix}/gamification/game/image.png?gameId=${gamificationId}&time=${Date.now()}`;
  }

  private isOn({ min, max }: GamificationLevel): boolean {
    const total = this.getCurrentRewardsTotal();
    return min <= total && total <= max;
  }
}

const hasLives = (level?: GamificationLevel): boolean => !!level && level.lives > 0;
