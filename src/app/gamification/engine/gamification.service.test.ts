/*
 * Runs the game's service against a fake server and checks its rules, its sending of answers and
 * its handling of late or failed replies. The start helper builds a fresh game for each test: it
 * sets up the server and the course, loads the game and prepares the run, in that order. Tests
 * then play through the returned answer function, which changes the run but sends nothing, and
 * call the sending methods themselves. What reached the server is read from the list of recorded
 * requests.
 */
import { TestBed } from '@angular/core/testing';
import type { GamificationChallenge } from '@app/core/events/game-events';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { CourseTroubleService, SequencerService } from '@app/course/sequencer';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import type { GamificationGameData } from './game-data';
import { GamificationDataService } from './gamification-data.service';
import { GamificationService } from './gamification.service';

/**
 * Both bounds belong to the level, so neighbours must not share a number: 0 to 9, then 10 to 19.
 * Zero lives means that the level sets no cap.
 */
const level = (id: number, min: number, max: number, lives = 0) => ({
  id,
  index: id,
  title: `Level ${id}`,
  min,
  max,
  lives,
});
const element = (elementid: number) => ({ elementid, question: '', choices: [] });

describe('GamificationService', () => {
  // By default the player has 8 points and stands on level 1 with two lives, two right answers
  // away from level 2. Game data and routes given by a test are spread last, so they replace the
  // defaults.
  async function start(data: Partial<GamificationGameData>, answers: Record<string, unknown> = {}) {
    const server = fakeServer({
      '/start/5/40': {
        levels: [level(1, 0, 9, 2), level(2, 10, 19)],
        elements: [1, 2, 3].map(element),
        maxrewards: 10,
        initialRewards: 8,
        resultid: 7,
        challenges: [],
        ...data,
      },
      '/answer/boolean': 'OK',
      '/answer/array': 'OK',
      ...answers,
    });
    // The learner tries again until it works.
    const attempt = async <T>(step: () => Promise<T>): Promise<T> =>
      step().catch(() => attempt(step));
    // Access 5 and item 40 must match the route /start/5/40. As the access isn't -1, the game
    // doesn't run as a preview.
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        { provide: CourseTroubleService, useValue: { attempt } },
        {
          provide: SequencerService,
          useValue: { currentSequenceItem: () => ({ id: 40 }), currentComponentAccessId: 5 },
        },
      ],
    });
    const game = TestBed.inject(GamificationService);
    // The level is chosen from the loaded levels and points, so loading has to be finished before
    // the run is prepared.
    await game.loadGame();
    game.prepareRunState();
    // Stays on the same question and neither collects nor posts the answer. A wrong one costs a
    // life only where the level caps them.
    const answer = (isRight: boolean) => {
      game.change({ currentElementIsAnsweredCorrectly: isRight, choiceIdOfAnswer: 3 });
      if (isRight) game.markReward(1);
      else if (game.getLevelSetsCapOnLives()) game.decreaseNumberOfLivesLeft();
    };
    // A function, so that each call filters the requests made up to then.
    const posts = () => server.requests.filter(({ method }) => method === 'POST');
    return { game, answer, posts, requests: server.requests };
  }

  // From 8 points, the first right answer gives 9, still within level 1, and the second gives 10,
  // where level 2 begins.
  it('leads to the next level by points, and ends a run by lost lives', async () => {
    const { game, answer } = await start({});
    expect(game.runState().currentLevel?.id).toBe(1);
    answer(true);
    expect(game.getWillLevelUp()).toBe(false);
    answer(true);
    expect(game.getWillLevelUp()).toBe(true);
    answer(false);
    expect(game.getWillResetLevel()).toBe(false);
    // The first mistake left one life. These two take it to 0 and keep it there, since the count
    // doesn't go below zero.
    for (const _ of [1, 2]) answer(false);
    expect(game.getWillResetLevel()).toBe(true);
  });

  // The server reports 8 points at each load, so the rest comes from the preview's own count. Two
  // wins give 8 + 2 = 10 and level 2, three more give 13. Six more make 19, the last level's
  // maximum: the count is cleared and the game begins again with 8 on level 1.
  it('counts the points of a preview, which the server does not, until the game is won', async () => {
    const { game, answer } = await start({});
    vi.spyOn(TestBed.inject(GamificationDataService), 'gameRunsAsPreview').mockReturnValue(true);
    const win = async (points: number) => {
      for (let point = 0; point < points; point++) {
        answer(true);
        if (game.getLevelSetsCapOnLives()) game.aggregateAnswerForQuestion();
        else game.postAnswerForQuestion();
      }
      game.postAggregatedAnswersForLevel();
      await game.loadGame();
      game.prepareRunState();
      return [game.runState().currentLevel?.id, game.getCurrentRewardsTotal()];
    };
    expect(await win(2)).toEqual([2, 10]);
    expect(await win(3)).toEqual([2, 13]);
    expect(await win(6)).toEqual([1, 8]);
  });

  // The failed first try leaves a mark that a new challenge was sent. The second try therefore
  // fetches the player's challenges first, finds mapping 70, which wasn't known before, and saves
  // to its challenge 7 instead of creating another.
  it('makes one challenge of two tries, when only the answer to the first was lost', async () => {
    const mine = { id: 70, userid: 101, challenge: { id: 7, ownerId: 101 } };
    const { game, posts } = await start(
      {},
      {
        '/gamification/challenge': 0,
        '/gamification/challenge/7': [mine],
        '/gamification/userchallenges': [mine],
      },
    );
    const challenge = { title: 'Cup' } as GamificationChallenge;
    await expect(game.postSaveChallenge(challenge)).rejects.toThrow();
    expect(await game.postSaveChallenge(challenge)).toMatchObject(mine.challenge);
    expect(posts().map(({ url }) => url.split('/gamification')[1])).toEqual([
      '/challenge',
      '/challenge/7',
    ]);
  });

  // 15 points would belong to level 2, which shows that training picks the first level whatever
  // the points are.
  it('never leaves the first level in training, and sends no answers', async () => {
    const { game, answer, posts } = await start({ trainingMode: true, initialRewards: 15 });
    answer(true);
    game.postAnswerForQuestion();
    expect(game.runState().currentLevel?.id).toBe(1);
    expect(game.getWillLevelUp()).toBe(false);
    expect(posts()).toEqual([]);
  });

  // Three questions are fewer than the 10 rewards allowed, so the questions run out first, at
  // index 3. With 17 points the player is on the last level, whose maximum of 19 takes two right
  // answers.
  it('asks as many questions as there are, and reaches the goal on the last level only', async () => {
    const { game, answer } = await start({ initialRewards: 17 });
    for (const _ of [1, 2, 3]) {
      expect(game.canFetchNextElement()).toBe(true);
      game.increaseCurrentElementIndex();
    }
    expect(game.canFetchNextElement()).toBe(false);
    answer(true);
    expect(game.getPlayerHasReachedMaxPoints()).toBe(false);
    answer(true);
    expect(game.getPlayerHasReachedMaxPoints()).toBe(true);
  });

  it('loads the game only when the server has all answers, also after a failure', async () => {
    let works = false;
    const { game, answer, posts, requests } = await start(
      { initialRewards: 12 },
      { '/answer/boolean': () => (works ? 'OK' : 500) },
    );
    answer(true);
    game.postAnswerForQuestion();
    await vi.waitFor(() => expect(posts()).toHaveLength(1));
    // Must come before loading: the load sends waiting answers first and is tried again until that
    // works, so a server that kept failing would hold it forever.
    works = true;
    await game.loadGame();
    expect(String(posts().at(-1)!.body)).toBe(
      'resultid=7&elementid=1&correct=true&answers=3&preview=false',
    );
    // The start request comes last, after the answer was taken. The total is then the server's 12
    // alone, because loading sets the points of the run back to 0.
    expect(requests.at(-1)!.url).toContain('/start/');
    expect(game.getCurrentRewardsTotal()).toBe(12);
  });

  it('loads a game of which the server leaves out what is empty', async () => {
    const question = { elementid: 1, question: 'Why?', choices: null, feedback: null };
    const nothing = { levels: null, challenges: null, feedback: null };
    const { game } = await start({ ...nothing, elements: [question] } as never);
    expect(game.gameData()).toMatchObject({
      levels: [],
      challenges: [],
      feedback: { negative: '' },
    });
    expect(game.getCurrentElement()?.choices).toEqual([]);
  });

  // The waiting answer remembers who gave it. When its turn comes under another user it ends
  // without a request, so loading succeeds although the route would still fail.
  it("keeps what couldn't be sent out of the game of whoever signs in next", async () => {
    const { game, posts } = await start({}, { '/answer/boolean': 500 });
    game.postAnswerForQuestion();
    await vi.waitFor(() => expect(posts()).toHaveLength(1));
    signIn();
    expect(await game.loadGame()).toBe(true);
    expect(posts()).toHaveLength(1);
  });

  it('tells of an answer that the server will never take, and goes on without it', async () => {
    // Set on the prototype because the service's instance is only created later, inside start.
    const tell = vi.spyOn(FailureNotice.prototype, 'tell').mockResolvedValue();
    const { game, answer, posts } = await start({}, { '/answer/boolean': 400 });
    answer(true);
    game.postAnswerForQuestion();
    expect(await game.loadGame()).toBe(true);
    expect(posts()).toHaveLength(1);
    expect(tell).toHaveBeenCalledOnce();
  });

  // The three replies are handed out in order of request: one for start, the late one for the load
  // that is left, and 3 points for the newer load. When the late one arrives with 5 points, its
  // load is no longer the latest, so it resolves with false and changes nothing.
  it('takes no late answer for a level or game that the player has left', async () => {
    const data = (initialRewards: number) => ({ levels: [], challenges: [], initialRewards });
    let answerLate = (_data: object) => {};
    const late = new Promise((resolve) => (answerLate = resolve));
    const answers = [data(0), late, data(3)];
    const { game } = await start({}, { '/start/5/40': () => answers.shift() });
    const left = game.loadGame();
    expect(await game.loadGame()).toBe(true);
    answerLate(data(5));
    expect(await left).toBe(false);
    expect(game.getCurrentRewardsTotal()).toBe(3);
  });

  // Both answers concern element 1, so it's the correct flag that shows which one was sent.
  // Clearing the choice gives the empty list of choices, and the unset time arrives as null.
  it('sends the answers of a level with lives together, and those of a lost run never', async () => {
    const { game, answer, posts } = await start({});
    answer(false);
    game.aggregateAnswerForQuestion();
    game.purgeAggregatedAnswersForLevel();
    answer(true);
    game.change({ choiceIdOfAnswer: undefined });
    game.aggregateAnswerForQuestion();
    game.postAggregatedAnswersForLevel();
    await vi.waitFor(() => expect(posts()).toHaveLength(1));
    expect(posts()[0]!.body).toEqual([
      {
        resultid: 7,
        elementid: 1,
        correct: true,
        answers: { choiceids: [] },
        preview: false,
        timespentmilliseconds: null,
      },
    ]);
  });
});
