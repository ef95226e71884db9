/*
 * Turns what the quiz game wants from the server into requests, and the replies into records that
 * the engine can use. Reads and challenge changes go through the platform and then through a
 * converter, so a reply is put in shape before a caller sees it. Answers take another way: they go
 * directly through the HTTP client, because they need request options of their own, and their
 * replies are dropped. Nothing is remembered between calls; language, component and access are
 * read from the sequencer when a request is made. Failures aren't caught here, so they reject the
 * promise that the caller holds.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { GamificationChallenge, ChallengeUserMapping } from '@app/core/events/game-events';
import { listOf, withNumbers, withTexts } from '@app/core/server/answers';
import { type Fields, formOf } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { SequencerService } from '@app/course/sequencer';
import { firstValueFrom, map } from 'rxjs';
import { toChallenges, toGame, toHiscores } from './game-answers';
import type {
  ChallengeParticipant,
  ChallengeUserSearchHit,
  GamificationAggregatedAnswer,
  GamificationGameData,
  GamificationHiscoreData,
} from './game-data';

/** The access to a course that somebody only looks at. */
const PREVIEW = -1;

/** The quiz game's requests to the server. */
@Service()
export class GamificationDataService {
  private readonly http = inject(HttpClient);
  private readonly platform = inject(Platform);
  private readonly sequencer = inject(SequencerService);

  /** With a challenge, its points are those that the player starts with. */
  getGameDataWithIdAndComponentAccessId(
    itemId: number,
    componentAccessId: number,
    challenge?: ChallengeUserMapping,
  ): Promise<GamificationGameData> {
    // The empty object lets the request go out without a current item: all four are then
    // undefined.
    const { country, language, fallbackcountry, fallbacklanguage } =
      this.sequencer.currentSequenceItem() ?? {};
    const path = `/gamification/start/${componentAccessId}/${itemId}`;
    // The reply may be null, and toGame gets it as it is. An error thrown there rejects the
    // promise just as a failed request does.
    return firstValueFrom(
      this.platform
        .get<GamificationGameData | null>(path, {
          country,
          language,
          fallbackcountry,
          fallbacklanguage,
          challengeuserid: challenge?.id,
        })
        .pipe(map(toGame)),
    );
  }

  async postAnswerForQuestion(answer: GamificationAggregatedAnswer): Promise<void> {
    // Undefined fields drop out of the form. Choice 3 for element 1 of result 7, without challenge
    // or time, becomes resultid=7&elementid=1&correct=true&answers=3&preview=false. A missing
    // choice is handed over as empty text instead.
    const form = formOf({
      resultid: answer.resultid,
      elementid: answer.elementid,
      correct: answer.isAnsweredCorrectly,
      answers: answer.choiceIdOfAnswer ?? '',
      preview: answer.runsAsPreview,
      challengeuserid: answer.challengeid,
      timespentmilliseconds: answer.timespentmilliseconds,
    });
    await this.postAnswers('boolean', form);
  }

  async postAggregatedAnswersForLevel(answers: GamificationAggregatedAnswer[]): Promise<void> {
    // JSON would drop an undefined time, so null is sent to keep the key. The challenge is the
    // opposite case: spreading false adds nothing, so its key is absent without one. No choice
    // gives an empty list.
    const body = answers.map((answer) => ({
      resultid: answer.resultid,
      elementid: answer.elementid,
      correct: answer.isAnsweredCorrectly,
      answers: {
        choiceids: answer.choiceIdOfAnswer === undefined ? [] : [answer.choiceIdOfAnswer],
      },
      preview: answer.runsAsPreview,
      timespentmilliseconds: answer.timespentmilliseconds ?? null,
      ...(answer.challengeid !== undefined && { challengeid: answer.challengeid }),
    }));
    const headers = { 'Content-Type': 'application/json;charset=utf-8' };
    await this.postAnswers('array', body, headers);
  }

  /** Also from a window that closes. Nobody reads the reply, which may be anything. */
  private async postAnswers(
    as: string,
    body: unknown,
    headers?: Record<string, string>,
  ): Promise<void> {
    // With keepalive the browser finishes the request after the page has gone. Reading the reply
    // as text matters because a plain OK isn't JSON and would otherwise count as a failure. The
    // const assertion keeps 'text' a literal, which the typed overload of post needs.
    const options = { headers, keepalive: true, responseType: 'text' } as const;
    // The last part of the path has to fit the body: boolean for the form of one answer, array for
    // the list of a level.
    const url = this.platform.url(`/gamification/answer/${as}`);
    await firstValueFrom(this.http.post(url, body, options));
  }

  /** With a challenge, its ranking; else that of the game. */
  async retrieveHiscoreData(
    itemId: number,
    componentAccessId: number,
    challenge?: ChallengeUserMapping,
  ): Promise<GamificationHiscoreData> {
    const path = `/gamification/highscore/${componentAccessId}/${itemId}`;
    return toHiscores(
      await this.get(path, {
        preview: this.gameRunsAsPreview(),
        challengeuserid: challenge?.id,
      }),
    );
  }

  gameRunsAsPreview(): boolean {
    return this.sequencer.currentComponentAccessId === PREVIEW;
  }

  // Challenges. Whoever changes them gets all those of the player.

  async getUserChallenges(sessionid: number): Promise<ChallengeUserMapping[]> {
    return toChallenges(await this.get('/gamification/userchallenges', { sessionid }));
  }

  async setStatusForUserChallenge(
    id: number,
    status: ChallengeUserMapping['status'],
  ): Promise<ChallengeUserMapping[]> {
    return toChallenges(await this.post(`/gamification/userchallenges/${id}/status`, { status }));
  }

  async postSaveChallenge(
    challenge: GamificationChallenge,
    sessionId?: number,
  ): Promise<ChallengeUserMapping[]> {
    const { id, title, maxPoints, startDate, endDate, rejectUsersInHours } = challenge;
    // Without an id a challenge is created; with id 7 the path ends in /challenge/7 and that one
    // is changed. Only undefined means new, so an id of 0 would still be sent.
    const path = id === undefined ? '' : `/${id}`;
    const fields = { title, maxPoints, startDate, endDate, rejectUsersInHours, sessionId };
    return toChallenges(await this.post(`/gamification/challenge${path}`, fields));
  }

  async deleteOwnedChallengeWithId(id: number): Promise<ChallengeUserMapping[]> {
    return toChallenges(await this.post(`/gamification/challenge/${id}/delete`));
  }

  async getChallengeParticipants(id: number): Promise<ChallengeParticipant[]> {
    return toPeople<ChallengeParticipant>(
      await this.get(`/gamification/challenge/${id}/participants`),
    );
  }

  async addParticipantsToChallenge(
    id: number,
    userIds: number[],
    sendNotifications: boolean,
  ): Promise<ChallengeParticipant[]> {
    return toPeople<ChallengeParticipant>(
      await this.post(`/gamification/challenge/${id}/participants`, {
        componentid: this.sequencer.currentComponentId,
        sendNotifications,
        ids: userIds,
      }),
    );
  }

  /**
   * Each call sends its own request, with no delay and no cancelling. Replies can arrive in
   * another order than the queries, so a caller that searches while somebody types must tell which
   * is the latest.
   */
  async userSearch(query: string): Promise<ChallengeUserSearchHit[]> {
    return toPeople<ChallengeUserSearchHit>(await this.get('/gamification/usersearch', { query }));
  }

  /**
   * The type parameter is a promise to the compiler and checks nothing at run time, which is why
   * replies pass through a converter.
   */
  private get<T>(path: string, params?: Fields): Promise<T> {
    return firstValueFrom(this.platform.get<T>(path, params));
  }

  private post<T>(path: string, form?: Fields): Promise<T> {
    return firstValueFrom(this.platform.postForJson<T>(path, form));
  }
}

/**
 * Accepts null in place of a list. The type parameter keeps the further fields of participants,
 * while search hits need only the common ones.
 */
const toPeople = <T extends ChallengeUserSearchHit>(answer: T[] | null): T[] =>
  listOf(answer).map((person) => withNumbers(withTexts(person, 'name'), 'userid'));
