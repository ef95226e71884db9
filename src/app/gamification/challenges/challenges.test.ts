/*
 * Runs the challenge screens as a player would: `open` creates a screen, an event makes it appear,
 * and the test then presses buttons and fills in fields. Actions are only recorded, so where a
 * test needs the game to react, it changes the game data and broadcasts the outcome itself.
 * Screens follow with a delay, which is why most steps wait for what they need.
 */
import { TestBed } from '@angular/core/testing';
import { Animations } from '@app/core/animation/animations';
import type { EventName } from '@app/core/events/event-names';
import { EventsService } from '@app/core/events/events.service';
import type { ChallengeUserMapping } from '@app/core/events/game-events';
import {
  type GameAction,
  GamificationDispatchService,
  type GamificationGameData,
  GamificationService,
} from '@app/gamification/engine';
import { provideStore } from '@ngrx/store';
import { button, enter, field } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import type { Type } from '@angular/core';
import { GamificationChallengeParticipantsComponent } from './challenge-participants.component';
import { timeLeft } from './challenge-rules';
import { GamificationChallengesContainerComponent } from './challenges-container.component';

/**
 * By default the player is 1 and the owner 2, so the challenge is somebody else's, and it runs for
 * 1e9 ms more, about 11 days. `challenge` comes after `...values` and is merged, not replaced:
 * with only `{ ownerId: 1 }` given, number 3 still has the id 30 and its title.
 */
const challenge = (
  id: number,
  values: Partial<ChallengeUserMapping> = {},
): ChallengeUserMapping => ({
  id,
  userid: 1,
  score: 0,
  status: 'ACCEPTED',
  ...values,
  challenge: {
    id: id * 10,
    title: `Challenge ${id}`,
    ownerId: 2,
    ownerName: 'Ben',
    maxPoints: 5,
    startDate: 0,
    endDate: Date.now() + 1e9,
    launchDateAttempt: 'DURING',
    rejectUsersInHours: 0,
    ...values.challenge,
  },
});

/**
 * The providers have to be configured before the first `inject`, which fixes them for the test.
 */
function open(screen: Type<unknown>, answers: Record<string, unknown> = {}) {
  const server = fakeServer(answers);
  TestBed.configureTestingModule({
    providers: [server.provider, textsByKey, provideStore({ i18n: () => ({}) }), Animations],
  });
  const game = TestBed.inject(GamificationService);
  const actions: GameAction[] = [];
  // Nothing is carried out: an action ends in this array, where the test can read it.
  vi.spyOn(TestBed.inject(GamificationDispatchService), 'dispatchAction').mockImplementation(
    (action) => void actions.push(action),
  );
  const fixture = TestBed.createComponent(screen);
  fixture.autoDetectChanges();
  const page = fixture.nativeElement as HTMLElement;
  // Only elements in the document can have the focus. Replacing the children also removes the page
  // of the test before.
  document.body.replaceChildren(page);
  // A duration of 0 spares the tests the wait for animations, unless `more` brings another one.
  // The cast is there because the arguments of `broadcast` depend on the event's name, which is
  // not known here.
  const tell = (name: EventName, more = {}) =>
    TestBed.inject(EventsService).broadcast(name, ...([{ duration: 0, ...more }] as never));
  return { ...server, game, actions, page, tell };
}

describe('the list of challenges', () => {
  it('offers what the player may do with each, the latest first', async () => {
    const { game, page, tell } = open(GamificationChallengesContainerComponent);
    // Equals the `userid` of the builder, which makes the player the owner.
    const own = { ownerId: 1 } as ChallengeUserMapping['challenge'];
    game.gameData.set({
      challenges: [
        challenge(1, { status: 'PENDING' }),
        challenge(2),
        challenge(3, { challenge: own, score: 5 }),
        challenge(4, { status: 'REJECTED' }),
        challenge(5, { status: 'DELETED' }),
      ],
    } as GamificationGameData);
    tell('CHALLENGES_SHOW_CONTENTS');
    // Five go in and four come out, since DELETED belongs to no group.
    await vi.waitFor(() => expect(page.querySelectorAll('article')).toHaveLength(4));
    // One row for each challenge: its label, then the titles of the buttons that can be pressed.
    // Disabled ones are left out.
    const offers = [...page.querySelectorAll('article')].map((article) => [
      article.getAttribute('aria-label'),
      ...[...article.querySelectorAll('button:not(:disabled)')].map((one) =>
        one.getAttribute('title'),
      ),
    ]);
    // Pending, accepted, rejected, and within the accepted ones 3 before 2. Number 3 has 5 of 5
    // points, so it lacks the start button.
    expect(offers).toEqual([
      ['Challenge 1', 'reject', 'accept'],
      // What is played out can't be played.
      ['Challenge 3', 'edit', 'participants', 'highscores', 'delete'],
      ['Challenge 2', 'participants', 'highscores', 'reject', 'start_without_challenge'],
      ['Challenge 4', 'delete', 'accept'],
    ]);
  });

  it('answers one challenge with two presses, and leaves the keyboard in the list', async () => {
    const { actions, game, page, tell } = open(GamificationChallengesContainerComponent);
    // The higher id stands on top, so `first` is number 2. When it goes, number 1 moves up to
    // where the button was pressed.
    const [first, second] = [challenge(2), challenge(1)].map((one) => ({
      ...one,
      status: 'PENDING' as const,
    }));
    game.gameData.set({ challenges: [first, second] } as GamificationGameData);
    tell('CHALLENGES_SHOW_CONTENTS');
    const accept = () =>
      vi.waitFor(() => page.querySelector<HTMLElement>('article [title=accept]')!);
    // A click made by script doesn't move the focus as a real one does, so the button is focused
    // by hand.
    const press = (button: HTMLElement, detail: number) => {
      button.focus();
      button.dispatchEvent(new MouseEvent('click', { detail, bubbles: true }));
    };
    const list = page.querySelector('vl-game-layer');
    // The layer takes the focus when it has finished appearing. Without this wait, that could
    // happen after the press and hide what is tested below.
    await vi.waitFor(() => expect(document.activeElement).toBe(list));
    press(await accept(), 1);
    // Plays the part of the game, since the recorded action changes nothing: the answered
    // challenge leaves the data, then the event follows.
    game.gameData.set({ challenges: [second] } as GamificationGameData);
    tell('CHALLENGES_DATA_CHANGED', { challenge: first, status: 'ACCEPTED' });
    await vi.waitFor(() => expect(page.querySelectorAll('article')).toHaveLength(1));
    // The focused button is gone from the page, and the list has taken the focus back.
    expect(document.activeElement).toBe(list);
    // The second click of a pair, on the challenge that has moved up. It must add no action.
    press(await accept(), 2);
    expect(actions.map(({ args }) => args)).toEqual([{ challenge: first, status: 'ACCEPTED' }]);
  });

  it('counts the time that is left in its largest unit', () => {
    const HOUR = 3_600_000;
    // 51 hours are 2 days and 3 hours, of which the days remain; 23.9 hours are cut to 23, not
    // rounded up. A time that has passed gives 0 and no negative count.
    expect(
      [51 * HOUR, 29 * HOUR, 23.9 * HOUR, 59_000, -1].map((left) => timeLeft(left, 0)),
    ).toEqual([
      { count: 2, unit: 'days' },
      { count: 1, unit: 'day' },
      { count: 23, unit: 'hours' },
      { count: 0, unit: 'minutes' },
      { count: 0, unit: 'minutes' },
    ]);
  });
});

it('saves a challenge with the times that show, and none that ends before it starts', async () => {
  const { actions, game, tell } = open(GamificationChallengesContainerComponent);
  game.gameData.set({ maxPointsForGame: 150 } as GamificationGameData);
  // Months count from 0, so 2 is March. The third number is seconds: `day(11, 59)` is 11:00:59,
  // which the field shows as 11:00.
  const day = (hour: number, seconds = 0) => new Date(2027, 2, 5, hour, 0, seconds).getTime();
  const { challenge: challengeModel } = challenge(1);
  tell('CHALLENGES_SHOW_CREATE_CHALLENGE', {
    challengeModel: { ...challengeModel, startDate: day(9), endDate: day(11, 59) },
  });
  const time = await vi.waitFor(() => {
    const end = document.querySelectorAll<HTMLInputElement>('[role=combobox]')[1];
    expect(end?.value).toBe('11:00');
    return end!;
  });
  // Before the start at 09:00, so saving must dispatch nothing.
  enter(time, '08:30');
  (await button('save')).click();
  expect(actions).toEqual([]);
  enter(time, '12:45');
  // Presses again on each try, until a save has gone through.
  await vi.waitFor(async () => {
    (await button('save')).click();
    expect(actions).toHaveLength(1);
  });
  // 12:00:59 and 45 minutes are 12:45:59: the new time keeps the 59 seconds that the field doesn't
  // show.
  expect(actions[0]!.args).toMatchObject({
    challengeModel: { id: 10, startDate: day(9), endDate: day(12, 59) + 45 * 60_000 },
  });
});

it("keeps its buttons clear of Android's own bar, which comes with the keyboard", async () => {
  const hide = vi.fn();
  // The layer makes room only if the bridge has a `navigationBar`.
  window.phoneBridge = { navigationBar: { hide } };
  const { page, tell } = open(GamificationChallengesContainerComponent);
  tell('CHALLENGES_SHOW_CREATE_CHALLENGE');
  const title = await field('challenges_title');
  const bar = page.querySelector<HTMLElement>('#vl-gamification-create-action-container header')!;
  title.focus();
  await vi.waitFor(() => expect(bar.style.paddingRight).toBe('45px'));
  // The layer hides the bar and gives the room back 100 ms after the focus has left, hence the
  // wait.
  title.blur();
  await vi.waitFor(() => expect(bar.style.paddingRight).toBe('0px'));
  expect(hide).toHaveBeenCalledOnce();
});

it('finds colleagues who do not take part yet, and invites them', async () => {
  // The position serves as the id: Ann is 0, Bo 1 and Cleo 2.
  const people = ['Ann', 'Bo', 'Cleo'].map((name, userid) => ({ userid, name }));
  const { actions, requests, tell } = open(GamificationChallengeParticipantsComponent, {
    '/10/participants': [{ ...people[0], status: 'PENDING', statusText: '' }],
    '/usersearch': people,
  });
  tell('CHALLENGES_SHOW_MANAGE_PARTICIPANTS', { challengeModel: challenge(1).challenge });
  const query = await field('search_by');
  enter(query, 'any');
  query.form!.requestSubmit();
  (await button('add Bo')).click();
  // Who was taken by mistake can be taken again.
  (await button('remove Bo')).click();
  // Waits until Bo is on offer again, which shows that he has been taken off.
  await button('add Bo');
  (await button('add Cleo')).click();
  (await button('done')).click();
  (await button('no_dont_send')).click();
  await vi.waitFor(() => expect(actions).toHaveLength(1));
  const post = requests.find(({ method }) => method === 'POST');
  // Only Cleo is sent: Ann takes part already, and Bo was removed.
  expect(String(post?.body)).toBe('sendNotifications=false&ids=2');
});
