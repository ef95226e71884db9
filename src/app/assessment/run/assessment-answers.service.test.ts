/*
 * Exercises when answers are posted, tried again, replied to or saved as drafts, with the events
 * and player services injected and the course's trouble service replaced. `show` registers an
 * answer in an injector of its own, so destroying that injector plays an element leaving the page.
 * The service remembers between calls what is registered, sent or on its way, so the order of the
 * steps within a test matters.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { CourseTroubleService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { AssessmentAnswersService, type ElementAnswer } from './assessment-answers.service';
import { type AssessmentData, AssessmentPlayerState } from './assessment-data';
import { AssessmentPlayerService } from './assessment-player.service';

/**
 * One mock serves the whole file, so its calls are cleared before each test.
 */
const tell = vi.fn();
/** Takes a step until it works, as the service does. */
const attempt = async (step: () => Promise<unknown>): Promise<unknown> =>
  step().catch(() => attempt(step));
let answers: AssessmentAnswersService;
let events: EventsService;
let replies: unknown[];

/** Shows an element, and gives what takes it away. */
function show(answer: Partial<ElementAnswer>): () => void {
  // An empty child injector provides the DestroyRef that `register` hooks into.
  const page = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  const whole = {
    // By default an answer is known, changed and posted without trouble, and a test overrides only
    // what it is about.
    isKnown: () => true,
    hasChanged: () => true,
    post: async () => undefined,
    ...answer,
  };
  // `register` calls `inject`, which throws outside of an injection context.
  page.runInContext(() => answers.register(whole));
  return () => page.destroy();
}

beforeEach(() => {
  tell.mockReset();
  TestBed.configureTestingModule({
    providers: [provideStore(), { provide: CourseTroubleService, useValue: { attempt, tell } }],
  });
  // Creating the service is also what subscribes it to the event, so this has to come before a
  // broadcast.
  answers = TestBed.inject(AssessmentAnswersService);
  events = TestBed.inject(EventsService);
  replies = [];
  events.on('answerHasBeenPostedForElementNotification', (reply) => replies.push(reply));
});

it('replies once, and posts nothing that was never read', async () => {
  const unread = vi.fn();
  show({ isKnown: () => false, post: unread });
  show({ post: async () => ({ title: 'Right' }) });
  events.broadcast('questionsShouldPostAnswersNotification');
  await expect(answers.areSaved()).resolves.toBe(true);
  // The unknown answer is filtered out before posting, so the first reply is that of the second
  // element.
  expect(replies).toEqual([{ title: 'Right' }]);
  expect(unread).not.toHaveBeenCalled();
});

it('also replies where there is nothing to post', async () => {
  events.broadcast('questionsShouldPostAnswersNotification');
  await answers.areSaved();
  // With no answers `Promise.all` gives an empty array, so the reply is undefined, but the event
  // still goes out.
  expect(replies).toEqual([undefined]);
});

it('lets the learner try again when an answer could not be saved', async () => {
  const { assessmentPlayerState } = TestBed.inject(AssessmentPlayerService);
  // A state other than READY, so that the check below proves that the service set it back.
  assessmentPlayerState.set(AssessmentPlayerState.NAVIGATING_TO_NEXT_PAGE);
  const resumed = vi.fn();
  events.on('playbackShouldResume', resumed);
  // This error doesn't count as lost, so the service turns it into a result. If it were thrown on,
  // `attempt` would repeat the step for ever.
  show({ post: () => Promise.reject(new Error('No network')) });
  events.broadcast('questionsShouldPostAnswersNotification');
  await expect(answers.areSaved()).resolves.toBe(false);
  expect(replies).toEqual([]);
  expect(assessmentPlayerState()).toBe(AssessmentPlayerState.READY);
  expect(resumed).toHaveBeenCalledOnce();
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('could not be saved'));
});

it('goes on by itself where only the answer of the server was lost', async () => {
  const post = vi.fn<() => Promise<unknown>>().mockResolvedValue('Right');
  // The first call fails with status 0 and the second resolves. Posting is part of the attempted
  // step, so trying again posts again, and only the success is replied to.
  show({ post: post.mockRejectedValueOnce(new HttpErrorResponse({ status: 0 })) });
  events.broadcast('questionsShouldPostAnswersNotification');
  await expect(answers.areSaved()).resolves.toBe(true);
  expect(replies).toEqual(['Right']);
});

it('saves what a learner leaves with the player, but not what they have moved on from', async () => {
  const player = TestBed.inject(AssessmentPlayerService);
  // Two separate objects, since the service tells elements apart by identity.
  player.assessmentData.set({ elements: [{}, {}] } as AssessmentData);
  player.assessmentPlayerState.set(AssessmentPlayerState.READY);
  const [first, second] = [vi.fn(async () => undefined), vi.fn(async () => undefined)];
  const takeAway = show({ post: first });
  // The index moves before the element goes, so the current element is no longer the one it was
  // registered under, and nothing counts as left behind.
  player.currentAssessmentElementIndex.set(1);
  takeAway();
  // Registered and taken away at the same index, as when the whole player goes. Posting starts
  // right then, and `saveDraft()` waits for it.
  show({ post: second })();
  await answers.saveDraft();
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledOnce();
});

it('leaves alone what the learner has only looked at: it may be older than what the server has', async () => {
  TestBed.inject(AssessmentPlayerService).assessmentPlayerState.set(AssessmentPlayerState.READY);
  const post = vi.fn(async () => undefined);
  // Known, but neither changed nor sent before, so it is passed over in all four steps that
  // follow: window, post, removal and draft.
  const takeAway = show({ hasChanged: () => false, post });
  answers.saveWithWindow();
  await answers.post();
  takeAway();
  await answers.saveDraft();
  expect(post).not.toHaveBeenCalled();
});

it('sends an answer that was taken back after the window had been hidden', () => {
  TestBed.inject(AssessmentPlayerService).assessmentPlayerState.set(AssessmentPlayerState.READY);
  const post = vi.fn(async () => undefined);
  let hasChanged = true;
  show({ hasChanged: () => hasChanged, post });
  answers.saveWithWindow();
  // The answer is back to what was read, but the first save has marked it as sent. It counts as
  // new for that reason, or the server would keep the version that was taken back.
  hasChanged = false;
  answers.saveWithWindow();
  expect(post).toHaveBeenCalledTimes(2);
});

it('sends the answer itself when the window closes, not first what goes with it', () => {
  TestBed.inject(AssessmentPlayerService).assessmentPlayerState.set(AssessmentPlayerState.READY);
  const [post, postAtOnce] = [vi.fn(async () => undefined), vi.fn(async () => undefined)];
  show({ post, postAtOnce });
  answers.saveWithWindow();
  expect([post, postAtOnce].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

it('does so, too, while the files of an answer are on their way', () => {
  const postAtOnce = vi.fn(async () => undefined);
  // Promises that never settle keep both answers on their way.
  const [plain, withFiles] = [vi.fn(() => new Promise(() => {})), () => new Promise(() => {})];
  show({ post: plain });
  show({ post: withFiles, postAtOnce });
  events.broadcast('questionsShouldPostAnswersNotification');
  answers.saveWithWindow();
  // The plain answer is skipped, because its only request is already out. The other one goes
  // through `postAtOnce` without waiting for its files.
  expect([plain, postAtOnce].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
