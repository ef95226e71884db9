/*
 * Plays the quiz game through its real services and state machine, with a fake server, fake timers
 * and a few listeners in place of the screens. start() sets all of this up, loads the game and
 * hands back the tools: dispatch presses a button, answer() goes through one question, log holds
 * the names of chosen events in the order told, and posts() lists what was sent. The tests press,
 * let the time pass and then compare the log, the run state and the requests. Time moves only when
 * a test advances it, so a wait that is too short leaves the machine in the middle of a change.
 */
import { TestBed } from '@angular/core/testing';
import type { EventName } from '@app/core/events/event-names';
import { EventsService } from '@app/core/events/events.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { CourseTroubleService, SequencerService } from '@app/course/sequencer';
import { fakeServer } from '@testing/server';
import { type GameAction, GamificationActionType as Action } from '../game-action';
import type { GamificationGameData } from '../game-data';
import { GamificationDispatchService } from '../gamification-dispatch.service';
import { GamificationService } from '../gamification.service';
import { GamificationStatsService } from '../gamification-stats.service';

/**
 * Its maxPoints of 1 lets a single right answer end the run. Tests compare with this very object,
 * so it must not be changed by them.
 */
const challenge = {
  id: 9,
  userid: 1,
  score: 0,
  status: 'ACCEPTED' as const,
  challenge: {
    id: 3,
    title: 'Best of Leeds',
    ownerId: 1,
    ownerName: 'Ben',
    maxPoints: 1,
    startDate: 0,
    endDate: 0,
    rejectUsersInHours: 0,
  },
};

describe('the machine of the quiz game', () => {
  // Has to come before start(), so that the waits of the machine are set on the fake clock.
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // data replaces single fields of the loaded game, and answers replaces whole server replies.
  // Both are spread last and so win over the defaults: { '/highscore/5/40': 404 } takes the place
  // of the empty ranking.
  async function start(data: Partial<GamificationGameData> = {}, answers = {}) {
    const server = fakeServer({
      '/start/5/40': {
        levels: [{ id: 1, index: 1, title: '', min: 0, max: 9, lives: 1 }],
        elements: [1, 2].map((elementid) => ({ elementid, question: '', choices: [] })),
        maxrewards: 5,
        initialRewards: 0,
        resultid: 7,
        challenges: [],
        ...data,
      },
      '/answer/array': 'OK',
      '/answer/boolean': 'OK',
      '/highscore/5/40': { users: [] },
      '/userchallenges': [challenge],
      '/challenge/3/delete': [],
      ...answers,
    });
    // Runs the step once and passes its result or its failure straight on.
    const attempt = <T>(step: () => Promise<T>) => step();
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
    const dispatcher = TestBed.inject(GamificationDispatchService);
    const events = TestBed.inject(EventsService);
    // As the game's own screen does
    events.on('LEVEL_INITIALIZE', () => dispatch({ type: Action.LEVEL_SHOW_CONTENTS }));
    // The run state decides: a right answer earns one reward, a wrong one costs a life. As the
    // level has lives: 1, the first wrong answer takes the last one.
    events.on('LEVEL_TEST_ADD_REWARD', () => {
      if (game.runState().currentElementIsAnsweredCorrectly) game.markReward(1);
      else game.decreaseNumberOfLivesLeft();
    });
    // Holds only the names listed below. satisfies lets the compiler check them as event names.
    const log: string[] = [];
    for (const name of [
      'STARTSCREEN_CLICK_START',
      'LEVEL_SHOW_QUESTION',
      'LEVEL_SHOW_WILL_RESET',
      'HISCORESCREEN_SHOW_CONTENTS',
      'CHALLENGES_SHOW_CONTENTS',
      'CHALLENGES_SHOW_CREATE_CHALLENGE',
      'GENERAL_ABANDON_SHIP',
    ] satisfies EventName[]) {
      events.on(name, () => log.push(name));
    }
    // The LEVEL_INITIALIZE listener above already refers to this constant. That works because the
    // event comes only after it has been set.
    const dispatch = (action: GameAction) => dispatcher.dispatchAction(action);
    // Takes one question from the choice to what follows it. The two waits let the machine finish
    // its own moves, first after the check and then on the way to the next question, the reset or
    // the ranking.
    const answer = async (correct: boolean) => {
      const args = { clickedEntry: 'choice0', correct, question: '', choice: '', choiceid: 3 };
      dispatch({ type: Action.LEVEL_CLICK_ENTRY, args });
      dispatch({ type: Action.LEVEL_CLICK_CHECK_ANSWER });
      await vi.advanceTimersByTimeAsync(1000);
      dispatch({ type: Action.LEVEL_CLICK_NEXT_ELEMENT });
      await vi.advanceTimersByTimeAsync(3000);
    };
    await game.loadGame();
    // Sets the machine going, so the listeners have to be in place and the game loaded by now.
    dispatch({ type: Action.GENERAL_INIT });
    const posts = () => server.requests.filter(({ method }) => method === 'POST');
    return { game, dispatch, answer, log, posts };
  }

  // Presses start twice on purpose: the second press must have no effect. The 3000 ms outlast the
  // 2250 ms that the start screen waits before the level.
  const play = async ({ dispatch }: { dispatch: (action: GameAction) => void }) => {
    dispatch({ type: Action.STARTSCREEN_CLICK_START });
    dispatch({ type: Action.STARTSCREEN_CLICK_START });
    await vi.advanceTimersByTimeAsync(3000);
  };

  it('leads from the start through all questions to the ranking, and sends the answers', async () => {
    const { answer, dispatch, log, posts } = await start();
    await play({ dispatch });
    await answer(true);
    await answer(true);
    // Two elements give two questions, and the double press on start shows up once.
    expect(log).toEqual([
      'STARTSCREEN_CLICK_START',
      'LEVEL_SHOW_QUESTION',
      'LEVEL_SHOW_QUESTION',
      'HISCORESCREEN_SHOW_CONTENTS',
    ]);
    // One request carries both answers, rather than one request for each.
    expect(posts().map(({ body }) => (body as unknown[]).length)).toEqual([2]);
    // What the player did, each once
    const answered = ['LEVEL_CLICK_ENTRY', 'LEVEL_CLICK_CHECK_ANSWER', 'LEVEL_CLICK_NEXT_ELEMENT'];
    // Seven entries: one start, though it was pressed twice, and three presses for each of the two
    // questions.
    expect(
      TestBed.inject(GamificationStatsService).stats.map(({ typeDescriptor }) => typeDescriptor),
    ).toEqual(['STARTSCREEN_CLICK_START', ...answered, ...answered]);
  });

  it('ends a run with its last life, which then counts for nothing', async () => {
    const { answer, dispatch, log, posts } = await start();
    await play({ dispatch });
    await answer(false);
    // The wrong answer took the only life, so the reset is shown instead of the second question.
    expect(log.at(-1)).toBe('LEVEL_SHOW_WILL_RESET');
    dispatch({ type: Action.LEVEL_ADVANCE_TO_HISCORE_SCREEN });
    // The second press comes while the first is still at work, and the ranking must still open
    // once.
    dispatch({ type: Action.LEVEL_ADVANCE_TO_HISCORE_SCREEN });
    await vi.advanceTimersByTimeAsync(3000);
    expect(log.filter((name) => name === 'HISCORESCREEN_SHOW_CONTENTS')).toHaveLength(1);
    // The answer of the lost run isn't sent.
    expect(posts()).toEqual([]);
  });

  it('ends a challenge with the point that it takes', async () => {
    const { answer, dispatch, game, log } = await start();
    dispatch({ type: Action.STARTSCREEN_CLICK_CHALLENGES });
    await vi.advanceTimersByTimeAsync(3000);
    dispatch({ type: Action.CHALLENGE_CLICK_START, args: { challenge } });
    await vi.advanceTimersByTimeAsync(3000);
    // One reward reaches maxPoints of 1, so the ranking follows although a second question is
    // left.
    await answer(true);
    expect(log.slice(-3)).toEqual([
      'CHALLENGES_SHOW_CONTENTS',
      'LEVEL_SHOW_QUESTION',
      'HISCORESCREEN_SHOW_CONTENTS',
    ]);
    // The challenge is still set while its ranking is shown, as the very object that was handed
    // in.
    expect(game.getCurrentChallenge()).toBe(challenge);
    expect(game.runState().gameSessionHasBeenStarted).toBe(true);

    // Another one's ranking leads into no run: that one may be over.
    dispatch({ type: Action.HISCORESCREEN_RETURN_TO_CHALLENGE });
    await vi.advanceTimersByTimeAsync(3000);
    // Same challenge, other id, so that the check below can tell the two entries apart.
    const other = { ...challenge, id: 10 };
    dispatch({
      type: Action.CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES,
      args: { challenge: other },
    });
    await vi.advanceTimersByTimeAsync(3000);
    expect(log.at(-1)).toBe('HISCORESCREEN_SHOW_CONTENTS');
    expect(game.runState()).toMatchObject({
      challengeUserMapping: other,
      gameSessionHasBeenStarted: false,
    });
  });

  it('leads back to the challenges from one that has been deleted', async () => {
    // The ranking of the challenge is missing on the server, which is how a deleted one shows
    // itself here.
    const { dispatch, game, log } = await start({}, { '/highscore/5/40': 404 });
    dispatch({ type: Action.STARTSCREEN_CLICK_CHALLENGES });
    await vi.advanceTimersByTimeAsync(3000);
    dispatch({ type: Action.CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES, args: { challenge } });
    await vi.advanceTimersByTimeAsync(3000);
    // The game is abandoned in between, and then the list opens again instead of the ranking.
    expect(log).toEqual([
      'CHALLENGES_SHOW_CONTENTS',
      'GENERAL_ABANDON_SHIP',
      'CHALLENGES_SHOW_CONTENTS',
    ]);
    expect(game.getCurrentChallenge()).toBeUndefined();
  });

  it('takes back what it told of a failure when the player goes on', async () => {
    // Spied on the prototype before start(), so that the instance which the injector makes is
    // covered and no real notice appears.
    const tell = vi.spyOn(FailureNotice.prototype, 'tell').mockResolvedValue();
    const withdraw = vi.spyOn(FailureNotice.prototype, 'withdraw').mockReturnValue();
    const { dispatch } = await start({}, { '/challenge/3/delete': 500 });
    dispatch({ type: Action.STARTSCREEN_CLICK_CHALLENGES });
    await vi.advanceTimersByTimeAsync(3000);
    // Forgets the withdrawals of the way to this screen, so that the count below starts at 0.
    withdraw.mockClear();
    dispatch({ type: Action.CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE, args: { challenge } });
    await vi.advanceTimersByTimeAsync(3000);
    // The press on delete first withdraws an older notice. Then the 500 from the server leads to a
    // new one.
    expect(tell).toHaveBeenCalledAfter(withdraw);
    dispatch({ type: Action.CHALLENGES_GO_TO_CREATE });
    // One withdrawal for the press on delete and one for this press.
    expect(withdraw).toHaveBeenCalledTimes(2);
  });

  it('takes no other press in the list until a challenge is deleted', async () => {
    const { dispatch, game, log } = await start();
    dispatch({ type: Action.STARTSCREEN_CLICK_CHALLENGES });
    await vi.advanceTimersByTimeAsync(3000);
    dispatch({ type: Action.CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE, args: { challenge } });
    // Pressed while the deletion is still waiting for its reply, so it must lead nowhere.
    dispatch({ type: Action.CHALLENGES_GO_TO_EDIT, args: { challengeModel: challenge.challenge } });
    await vi.advanceTimersByTimeAsync(3000);
    expect(log.at(-1)).toBe('CHALLENGES_SHOW_CONTENTS');
    // The reply to the deletion is an empty list, and the game data now agrees with it.
    expect(game.gameData()!.challenges).toEqual([]);
    // After the deletion the list takes presses again.
    dispatch({ type: Action.CHALLENGES_GO_TO_CREATE });
    await vi.advanceTimersByTimeAsync(3000);
    expect(log.at(-1)).toBe('CHALLENGES_SHOW_CREATE_CHALLENGE');
  });

  it('lets nothing happen that still waited when the player left', async () => {
    const { dispatch, log } = await start();
    dispatch({ type: Action.STARTSCREEN_CLICK_START });
    // Stops in the middle of the 2250 ms wait, with the level still to come.
    await vi.advanceTimersByTimeAsync(1000);
    dispatch({ type: Action.GENERAL_ABANDON_SHIP });
    await vi.advanceTimersByTimeAsync(5000);
    // The 5000 ms would have been enough for the level to begin, yet no LEVEL_SHOW_QUESTION
    // follows.
    expect(log).toEqual(['STARTSCREEN_CLICK_START', 'GENERAL_ABANDON_SHIP']);
  });
});
