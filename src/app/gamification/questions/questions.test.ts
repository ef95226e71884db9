/*
 * Puts the rewards bar, the question and the choices on one page and drives them by events, with
 * fake timers, a faked server and a dispatcher that merely records what it gets. Because a
 * recorded action leads to nothing further, the tests broadcast the next event themselves and then
 * move the clock on to look at the page. `ask` brings a question into play, and its delays count
 * from there. Results pass through the run state of the injected game service, which the tests
 * read and change directly.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Animations } from '@app/core/animation/animations';
import type { AppEvents } from '@app/core/events/event-names';
import { EventsService } from '@app/core/events/events.service';
import type { GameEvents } from '@app/core/events/game-events';
import { SequencerService } from '@app/course/sequencer';
import {
  GamificationActionType as Action,
  GamificationDispatchService,
  type GamificationElement,
  type GamificationGameData,
  GamificationService,
} from '@app/gamification/engine';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { GamificationChoiceContainerPhoneComponent } from './choice-container-phone.component';
import { GamificationQuestionPhoneComponent } from './question-phone.component';
import { GamificationRewardsContainerPhoneComponent } from './rewards-container-phone.component';

@Component({
  imports: [
    GamificationChoiceContainerPhoneComponent,
    GamificationQuestionPhoneComponent,
    GamificationRewardsContainerPhoneComponent,
  ],
  providers: [Animations],
  template: `
    <vl-gamification-rewards-container-phone />
    <vl-gamification-question-phone />
    <vl-gamification-choice-container-phone />
  `,
})
class StageComponent {}

describe('A question of the quiz game', () => {
  let page: HTMLElement;
  let game: GamificationService;
  /** What the player did, and what the clock did for them. */
  let actions: unknown[];

  // The payload's type follows from the event's name, so a move that lacks a field doesn't
  // compile.
  const tell = <N extends keyof GameEvents>(event: N, ...payload: AppEvents[N]) =>
    TestBed.inject(EventsService).broadcast(event, ...payload);
  // The async variant also lets promises settle between timers, so work that awaits something gets
  // its turn.
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
  const badge = () => page.querySelector('[role="timer"]')!.textContent?.trim();

  // Can be called again within a test to ask anew. `element` overrides fields of the question,
  // such as its own time limit.
  async function ask(element: Partial<GamificationElement> = {}): Promise<void> {
    // The ids run from 50 to 53 and the first choice is the right one, so Silk, at index 3, is
    // wrong and has the id 53.
    const choices = ['Wool', 'Cotton', 'Nylon', 'Silk'].map((text, index) => ({
      choiceid: 50 + index,
      text,
      correct: index === 0,
    }));
    const elements = [{ elementid: 1, question: 'What keeps feet dry?', choices, ...element }];
    // A limit of 0 for the game means no countdown unless the question brings its own. The 3
    // rewards make three stars.
    game.gameData.set({ elements, maxrewards: 3, timeLimit: 0 } as unknown as GamificationGameData);
    tell('LEVEL_SHOW_REWARDS', { duration: 0.5, staggerDelay: 25 });
    tell('LEVEL_SHOW_QUESTION', { duration: 0.5, delay: 1 });
    tell('LEVEL_SHOW_MULTIPLE_CHOICE', { duration: 0.5, delay: 2.75, staggerDelay: 25 });
    // Time for the page to draw. It counts towards the delays above, so a test starts 0.05 seconds
    // into them.
    await pass(0.05);
  }

  beforeEach(async () => {
    // Has to come before the components are created, or their timers would run on the real clock.
    vi.useFakeTimers();
    actions = [];
    TestBed.configureTestingModule({
      providers: [
        textsByKey,
        fakeServer({}).provider,
        { provide: SequencerService, useValue: {} },
        {
          provide: GamificationDispatchService,
          useValue: {
            actions: Action,
            dispatchAction: (action: unknown) => actions.push(action),
          },
        },
      ],
    });
    game = TestBed.inject(GamificationService);
    const fixture = TestBed.createComponent(StageComponent);
    page = fixture.nativeElement as HTMLElement;
    await pass(0.05);
  });

  it('counts down to 0 from when it stands at its place, and ends a second later', async () => {
    await ask({ timeLimit: 3 });
    expect(badge()).toBe('3');
    await pass(2.5);
    const seen: unknown[] = [];
    // Reads the badge in the middle of each step, at 3.05, 4.05, 5.05 and 6.05 seconds, away from
    // the moments when the number changes. A limit of 3 gives four readings, as 0 is shown for a
    // while, too.
    for (let second = 0; second < 4; second++) {
      await pass(0.5);
      seen.push(badge());
      await pass(0.5);
    }
    await pass(0.1);
    expect(seen).toEqual(['3', '2', '1', '0']);
    expect(actions).toEqual([{ type: Action.LEVEL_TIME_HAS_RUN_OUT }]);
    // The recorded action doesn't become an event here, so the test sends it. The whole limit then
    // counts as spent: 3 seconds, or 3000 ms.
    tell('LEVEL_TIME_HAS_RUN_OUT', { duration: 0.5 });
    expect(game.runState().timeSpentMillisecondsForCurrentAnswer).toBe(3000);
  });

  it('stops the clock when the answer is confirmed, or the player leaves', async () => {
    await ask({ timeLimit: 5 });
    await pass(2.5 + 2.4);
    tell('LEVEL_CLICK_CHECK_ANSWER', { duration: 0.125 });
    const spent = game.runState().timeSpentMillisecondsForCurrentAnswer;
    // Of the 4.9 seconds that passed, about 3.5 go by before the player's time counts, which
    // leaves 1400 ms. The tolerance takes in the small wait in `ask`.
    expect(Math.abs(spent! - 1400)).toBeLessThan(50);
    await ask({ timeLimit: 5 });
    await pass(4);
    tell('GENERAL_ABANDON_SHIP', { duration: 0.5 });
    // Far beyond the limit of 5 seconds: a clock that still ran would have recorded an action by
    // now. The time spent stays that of the first question, as leaving doesn't count as an answer.
    await pass(20);
    expect(actions).toEqual([]);
    expect(game.runState().timeSpentMillisecondsForCurrentAnswer).toBe(spent);
  });

  it('leaves questions without a time limit open, and gives others that of the game', async () => {
    await ask();
    await pass(60);
    expect([badge(), actions]).toEqual(['?', []]);
    // The question still has no limit of its own, so when it's shown again it takes the 10 seconds
    // of the game.
    game.gameData.update((data) => ({ ...data!, timeLimit: 10 }));
    tell('LEVEL_SHOW_QUESTION', { duration: 0.5, delay: 1 });
    await pass(0.05);
    expect(badge()).toBe('10');
  });

  it('takes answers until one is confirmed, and leaves only that one', async () => {
    await ask();
    // Fetched once and used to the end, so the same buttons have to stay in place until the
    // question is hidden.
    const buttons = [...page.querySelectorAll<HTMLElement>('[data-index] button')];
    const isSeen = () =>
      buttons.map(({ parentElement }) => parentElement!.style.visibility === 'inherit');
    // At 2.65 seconds the choices are in the page but still wait for their delay of 2.75. A second
    // later, all have appeared.
    await pass(2.6);
    expect(isSeen()).toEqual([false, false, false, false]);
    await pass(1);
    expect(isSeen()).toEqual([true, true, true, true]);

    buttons[3]!.click();
    expect(actions).toEqual([
      {
        type: Action.LEVEL_CLICK_ENTRY,
        args: {
          clickedEntry: 'choice3',
          correct: false,
          question: 'What keeps feet dry?',
          choice: 'Silk',
          choiceid: 53,
        },
      },
    ]);
    tell('LEVEL_CLICK_ENTRY', { duration: 0.5, clickedEntry: 'choice3' });
    await pass(1);
    expect(buttons.map((button) => button.ariaPressed)).toEqual([
      'false',
      'false',
      'false',
      'true',
    ]);

    tell('LEVEL_CLICK_CHECK_ANSWER', { duration: 0.125 });
    tell('LEVEL_REMOVE_UNCLICKED_ENTRIES', { duration: 0.5 });
    // The answer is confirmed, so this click must not be recorded: the list keeps its one entry,
    // the click on Silk.
    buttons[0]!.click();
    await pass(1);
    expect(actions).toHaveLength(1);
    expect(isSeen()).toEqual([false, false, false, true]);

    tell('LEVEL_HIDE_QUESTION', { duration: 0.5 });
    await pass(1);
    expect(page.querySelectorAll('[data-index]')).toHaveLength(0);
  });

  it('marks each answered question with a star, until the next run', async () => {
    // Gives the names of the visible images for each star, taken from their file names, so
    // `star-green.svg` becomes "green". Several in one place are joined by a comma.
    const stars = () =>
      [...page.querySelectorAll('vl-gamification-reward-phone')].map((slot) =>
        [...slot.querySelectorAll('img')]
          .filter(({ style }) => style.visibility === 'inherit')
          .map((star) => /star-(\w+)/.exec(star.src)![1])
          .join(),
      );
    const mark = async (isRight: boolean) => {
      // Must be set before the event, because the bar reads the result when the event arrives.
      game.change({ currentElementIsAnsweredCorrectly: isRight });
      tell('LEVEL_TEST_ADD_REWARD', { duration: 0.5, numberOfRewards: 1 });
      await pass(3);
    };
    await ask();
    await pass(3);
    await mark(true);
    await mark(false);
    // A right answer removes the outline, while a wrong one lays the red star over it. The third
    // question is still open.
    expect(stars()).toEqual(['green', 'outline,red', 'outline']);
    tell('LEVEL_RESET_REWARDS_DISPLAY');
    await pass(3);
    expect(stars()).toEqual(['outline', 'outline', 'outline']);
    tell('LEVEL_HIDE_REWARDS', { duration: 0.5 });
    await pass(3);
    // After hiding, the bar takes no more marks, so the list stays empty.
    await mark(true);
    expect(stars()).toEqual([]);
  });
});
