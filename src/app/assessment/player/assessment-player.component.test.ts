/*
 * Runs the assessment player against a fake server, on a fake clock and with dialogs that stay
 * open until a test closes them. Requests, dialogs, posted answers and reports to the course leave
 * a word in one list, in the order in which they happen. A test drives the player by broadcasting
 * events, lets time pass with settle() and compares what taken() returns. The template is emptied,
 * so the tests see states and calls but no markup.
 */
import type { HttpRequest } from '@angular/common/http';
import { createEnvironmentInjector, EnvironmentInjector, type Type } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { provideRouter } from '@angular/router';
import {
  AssessmentAnswersService,
  type AssessmentData,
  AssessmentDiplomaType,
  AssessmentPlayerService,
  AssessmentPlayerState,
  unfinishedHandIns,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { CourseMovesService, SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { Subject } from 'rxjs';
import { AssessmentPlayerComponent } from './assessment-player.component';
import { AssessmentFeedbackDialogComponent } from './dialogs/feedback-dialog.component';
import {
  AssessmentHandinDialogComponent,
  AssessmentIssavingDialogComponent,
  AssessmentStatusDialogComponent,
  AssessmentTimelimitDialogComponent,
} from './dialogs/message-dialogs';

/**
 * The words under which an opened dialog appears in the list.
 */
const DIALOGS = new Map<Type<unknown>, string>([
  [AssessmentFeedbackDialogComponent, 'feedback'],
  [AssessmentHandinDialogComponent, 'hand in?'],
  [AssessmentIssavingDialogComponent, 'saving'],
  [AssessmentStatusDialogComponent, 'status'],
  [AssessmentTimelimitDialogComponent, 'time is up'],
]);

/**
 * Two tests, of which the second has the first as its prerequisite. Moving on to item 2 shows that
 * the course went on.
 */
const ITEMS = [3, 3].map((type, index) => ({
  id: index + 1,
  type,
  title: `Test ${index + 1}`,
  identifierref: `ref-${index + 1}`,
  hidden: false,
  items: [],
}));

const page = { layers: [], events: [], triggers: [], backgroundcolor: '', backgroundimage: '' };

/** What the server does at the end of each path; a function makes its answer. */
let server: Record<string, unknown>;
/** What has been asked of the server and of the learner. */
let told: string[];
let fixture: ComponentFixture<AssessmentPlayerComponent>;
/**
 * Set anew by each dialog that opens, so it closes the latest one.
 */
let closeDialog: (answer?: boolean) => void;
/**
 * Called through a function when the answer is posted, so a test can replace it after the
 * registration.
 */
let postAnswer: () => Promise<unknown>;
let events: EventsService;

/**
 * Advancing the clock asynchronously also lets pending promises run, so even a short time carries
 * a chain of requests through.
 */
const settle = (time = 50) => vi.advanceTimersByTimeAsync(time);
const state = () => TestBed.inject(AssessmentPlayerService).assessmentPlayerState();
/**
 * Returns the list and empties it, so each call gives only what came since the one before.
 */
const taken = () => told.splice(0);

/** Starts a test of three comments. */
async function start(data: Partial<AssessmentData> = {}): Promise<void> {
  // A startelementindex of 2 therefore opens the last page, from where the next step is the
  // hand-in.
  const elements = [11, 12, 13].map((elementid) => ({ elementid, contenttype: 3 }));
  server['/start/20/1'] = {
    resultid: 900,
    startelementindex: 0,
    status: 'DISPLAY',
    timeLimit: 0,
    diploma: AssessmentDiplomaType.DIPLOMA_SHOW,
    elements,
    ...data,
  };
  fixture = TestBed.createComponent(AssessmentPlayerComponent);
  TestBed.tick();
  await settle();
}

async function next(): Promise<void> {
  events.broadcast('userRequestedNextButtonNotification');
  await settle();
}

beforeEach(async () => {
  vi.useFakeTimers();
  told = [];
  const tell =
    (text: string, answer: unknown = '') =>
    () => {
      told.push(text);
      return answer;
    };
  // Of all that the player sets in the course's session, only the success status and the
  // navigation request are recorded. This is where "passed" comes from.
  const set = ({ body }: HttpRequest<URLSearchParams>) => {
    const [element, value] = ['element', 'value'].map((name) => body!.get(name));
    if (element === 'cmi.success_status' || element === 'adl.nav.request') told.push(value!);
    return 'true';
  };
  // A string or an object is the answer itself, a function makes one, and a bare number is an HTTP
  // status. Built anew for each test, so that tests may change it.
  server = {
    '/component/10/20': { componentid: 10, componentaccessid: 20, items: ITEMS },
    '/prerequisites/1/20': [],
    '/prerequisites/2/20': [{ id: 1, title: 'Test 1' }],
    '/currentitem': '',
    '/initialize': 'true',
    '/getvalue': 'unknown',
    '/getlasterror': '0',
    '/setvalue': set,
    '/commit': 'true',
    '/terminate': tell('session ends', 'true'),
    '/assessment/item/1/11': tell('page 11', page),
    '/assessment/item/1/12': tell('page 12', page),
    '/assessment/item/1/13': tell('page 13', page),
    '/assessment/end/1/900': tell('hands in'),
    '/assessment/result/1/900': { score: 80, passingScore: 60, correctcount: 4, totalcount: 5 },
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideRouter([{ path: '**', children: [] }]),
      fakeServer(server).provider,
    ],
  });
  TestBed.overrideComponent(AssessmentPlayerComponent, { set: { template: '', imports: [] } });
  // Closes at once without a choice, unlike the dialogs below.
  vi.spyOn(TestBed.inject(LazyDialogs), 'open').mockImplementation(async (name) => {
    told.push(name);
  });
  vi.spyOn(TestBed.inject(MatDialog), 'open').mockImplementation(((dialog: Type<unknown>) => {
    told.push(DIALOGS.get(dialog)!);
    // A Subject doesn't repeat what it has sent, so the player has to be listening before a test
    // calls closeDialog.
    const closed = new Subject<boolean | undefined>();
    const close = (answer?: boolean) => {
      closed.next(answer);
      closed.complete();
    };
    closeDialog = close;
    return { close, afterClosed: () => closed };
  }) as never);
  events = TestBed.inject(EventsService);
  postAnswer = async () => void told.push('answer');
  const element = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  // Stands in for the exercise on the page. It always claims to have changed, so each save posts
  // again and shows up in the list.
  element.runInContext(() =>
    TestBed.inject(AssessmentAnswersService).register({
      isKnown: () => true,
      hasChanged: () => true,
      post: () => postAnswer(),
    }),
  );
  // The player takes its component and item from the sequencer, so the sequence has to be there
  // before start().
  await TestBed.inject(SequencerService).getSequence(10, 20, null);
});

afterEach(async () => {
  // Destroyed while the clock is still fake, so that what the player does on leaving ends before
  // the next test.
  fixture.destroy();
  await settle();
  vi.useRealTimers();
});

it('begins without the result of the test before', async () => {
  const player = TestBed.inject(AssessmentPlayerService);
  player.assessmentPlayerState.set(AssessmentPlayerState.RESULT_PAGE_READY);
  fixture = TestBed.createComponent(AssessmentPlayerComponent);
  // Nothing has been awaited, so it is the constructor that clears the state, before any data is
  // loaded.
  expect(state()).toBe(AssessmentPlayerState.BUSY);
});

it('posts each answer before it moves, and hands in when the learner is sure', async () => {
  await start();
  await next();
  events.broadcast('userRequestedPreviousButtonNotification');
  await settle();
  // Page 11 opens, next posts and opens 12, previous posts and opens 11 again. Each answer stands
  // before the page that follows it.
  expect(taken()).toEqual(['page 11', 'answer', 'page 12', 'answer', 'page 11']);
  await next();
  await next();
  taken();

  await next();
  // Whoever isn't sure stays on the page, and nothing has been posted.
  closeDialog(false);
  await settle();
  expect([taken(), state()]).toEqual([['hand in?'], AssessmentPlayerState.READY]);
  await next();
  closeDialog(true);
  await settle();
  // The course hears of the pass before its session ends. Since there is a result to see, the
  // sequence stays at item 1.
  const handIn = ['hand in?', 'answer', 'saving', 'hands in', 'passed', 'session ends'];
  expect([taken(), state()]).toEqual([handIn, AssessmentPlayerState.RESULT_PAGE_READY]);
  expect(TestBed.inject(SequencerService).currentSequenceItem()?.id).toBe(1);
});

it('saves the open page when it gets hidden, since a phone may end the app then', async () => {
  await start();
  taken();
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  document.dispatchEvent(new Event('visibilitychange'));
  // No time passes in between: the post has to begin within the event itself.
  expect(taken()).toEqual(['answer']);
});

it('stays where an answer could not be saved', async () => {
  await start();
  postAnswer = () => Promise.reject(new Error('No network'));
  await next();
  events.broadcast('questionsShouldPostAnswersNotification');
  events.broadcast('navigateToElementIdNotification', 13);
  await settle();
  // Only the pages count here, as a failed post may put other words in the list. Neither the next
  // button nor the jump to element 13 may open one.
  expect(taken().filter((text) => text.startsWith('page'))).toEqual(['page 11']);
  expect(state()).toBe(AssessmentPlayerState.READY);
});

it('shows what the server says to an answer before the next page', async () => {
  await start({ assessmentusesfeedback: true });
  // This replacement leaves no word of its own, so "answer" is missing from the lists below.
  postAnswer = async () => '{"text":"Right!"}';
  taken();
  await next();
  expect(taken()).toEqual(['feedback']);
  closeDialog();
  await settle();
  expect(taken()).toEqual(['page 12']);
});

describe('the end of the time', () => {
  it.each([
    { when: 'on a page', startelementindex: 0, asked: [] },
    { when: 'while they are asked whether to hand in', startelementindex: 2, asked: ['hand in?'] },
  ])('hands in what the learner has answered $when', async ({ startelementindex, asked }) => {
    // Five seconds are left, and the settle(5000) below uses them up. In the second case the
    // question about the hand-in is still open when the time ends.
    await start({ timeLimit: 60, timeLeft: 5, startelementindex });
    taken();
    if (asked.length) await next();
    await settle(5000);
    // Nobody has closed the message yet.
    expect(taken()).toEqual([...asked, 'answer', 'time is up']);
    closeDialog();
    await settle();
    expect(taken()).toEqual(['saving', 'hands in', 'passed', 'session ends']);
  });

  it('changes nothing while the learner hands in', async () => {
    await start({ timeLimit: 60, timeLeft: 5, startelementindex: 2, disableConfirmHandin: true });
    // The hand-in takes 9 seconds and the time ends after 5, so the limit falls in the middle of
    // it. As this function leaves no word, "hands in" is missing below.
    server['/assessment/end/1/900'] = () =>
      new Promise((resolve) => setTimeout(() => resolve(''), 9000));
    taken();
    await next();
    await settle(10_000);
    expect(taken()).toEqual(['answer', 'saving', 'passed', 'session ends']);
  });
});

it.each([
  { after: 'goes on with the course', maxAttemptsAction: 0 as const, item: 2 },
  { after: 'shows the last result', maxAttemptsAction: 1 as const, item: 1 },
])('$after when no attempt is left', async ({ maxAttemptsAction, item }) => {
  // The course holds a pass already, so none is reported again.
  server['/getvalue'] = 'passed';
  await start({ status: 'MAX_ATTEMPTS', maxAttemptsAction });
  expect(taken()).toEqual(['status']);
  closeDialog();
  await settle();
  expect(taken()).toEqual(['session ends']);
  // Checks both ways: the result page has to show for item 1 and must not for item 2.
  expect(state() === AssessmentPlayerState.RESULT_PAGE_READY).toBe(item === 1);
  expect(TestBed.inject(SequencerService).currentSequenceItem()?.id).toBe(item);
});

// The result has 80 points where 60 are enough. Each case changes one thing about it: with a score
// of 10, for instance, the session ends without a pass.
it.each([
  { result: 'a pass', changes: {}, told: ['passed', 'session ends'] },
  { result: 'no failure', changes: { score: 10 }, told: ['session ends'] },
  {
    result: 'nothing that a manager has rejected',
    changes: { reviewstatus: 'REJECTED' },
    told: ['session ends'],
  },
  {
    result: 'nothing that a manager has yet to read',
    changes: { reviewstatus: 'UNREVIEWED' },
    told: ['session ends'],
  },
])('tells the course of $result when no attempt is left', async ({ changes, told: expected }) => {
  Object.assign(server['/assessment/result/1/900'] as object, changes);
  await start({ status: 'MAX_ATTEMPTS', maxAttemptsAction: 1 });
  taken();
  closeDialog();
  await settle();
  expect(taken()).toEqual(expected);
});

it.each([
  { way: 'closes the course', leave: () => TestBed.inject(CourseMovesService).exit() },
  { way: 'goes back', leave: () => fixture.destroy() },
])('tells the course of a test whose learner $way while it is handed in', async ({ leave }) => {
  await start({ startelementindex: 2, disableConfirmHandin: true });
  // Still under way when the learner leaves, and done within the 10 seconds that follow. The
  // report has to wait for it and still come before the end of the session.
  server['/assessment/end/1/900'] = () =>
    new Promise((resolve) => setTimeout(() => resolve(''), 5000));
  await next();
  taken();
  leave();
  await settle(10_000);
  expect(taken()).toEqual(['passed', 'session ends']);
});

// A kept entry makes this hand-in a second try. A 409 then means that the first one got through,
// so the result is fetched. Where the result is refused as well, the entry is dropped and the test
// begins at page 11.
it.each([
  {
    run: 'from its start',
    answers: {},
    told: ['saving', 'hands in', 'passed', 'session ends'],
  },
  {
    run: 'also where the server takes it only once',
    answers: { '/assessment/end/1/900': 409 },
    told: ['saving', 'passed', 'session ends'],
  },
  {
    run: 'unless the server has dropped it',
    answers: { '/assessment/end/1/900': 404, '/assessment/result/1/900': 404 },
    told: ['saving', 'page 11'],
  },
])('finishes a hand-in that was cut off, $run', async ({ answers, told: expected }) => {
  Object.assign(server, answers);
  const data = { resultid: 900, diploma: AssessmentDiplomaType.DIPLOMA_SHOW, elements: [] };
  // Kept before the player starts, as if the app had been closed during the hand-in.
  unfinishedHandIns.keep(20, 1, data as Partial<AssessmentData> as AssessmentData);
  await start();
  expect(taken()).toEqual(expected);
  expect(unfinishedHandIns.find(20, 1)).toBeUndefined();
});

it('shows the result where the course refuses it', async () => {
  // The course refuses every call that would store something or end the session.
  Object.assign(server, { '/setvalue': 'false', '/commit': 'false', '/terminate': 'false' });
  await start({ startelementindex: 2, disableConfirmHandin: true });
  await next();
  expect(state()).toBe(AssessmentPlayerState.RESULT_PAGE_READY);
});

it('takes a broken entry for no hand-in', async () => {
  // The key holds the access id 20 and the item 1. Its JSON breaks off in the middle, so it can't
  // be parsed.
  localStorage.setItem('handin_20_1', '{"resultid":900,"elem');
  await start();
  expect(taken()).toEqual(['page 11']);
});

it('keeps no hand-in that the server refuses', async () => {
  await start({ startelementindex: 2, disableConfirmHandin: true });
  server['/assessment/end/1/900'] = 403;
  await next();
  // A refused first try leaves nothing to resume, so the next start won't hand in again.
  expect(unfinishedHandIns.find(20, 1)).toBeUndefined();
  expect(state()).toBe(AssessmentPlayerState.NAVIGATING_TO_NEXT_PAGE);
});

it('hands in by itself as soon as the server is back', async () => {
  await start({ startelementindex: 2, disableConfirmHandin: true });
  Object.assign(server, { '/assessment/end/1/900': 503, '/alive': 503 });
  // The learner doesn't answer the question what to do.
  vi.mocked(TestBed.inject(LazyDialogs)).open.mockReturnValue(new Promise(() => undefined));
  await next();
  await settle(20_000);
  // A server that is down is no refusal, so the entry has to outlast the 20 seconds and still be
  // there for a later start.
  expect(unfinishedHandIns.find(20, 1)).toBeDefined();
  Object.assign(server, { '/assessment/end/1/900': '', '/alive': 'true' });
  // Long enough for the player to notice by itself that the server answers again.
  await settle(12_000);
  expect(state()).toBe(AssessmentPlayerState.RESULT_PAGE_READY);
});

it('keeps the answer of a learner who leaves in the middle', async () => {
  await start();
  taken();
  TestBed.inject(CourseMovesService).exit();
  await settle();
  // The draft is posted before the session ends, but the test isn't handed in.
  expect(taken()).toEqual(['answer', 'session ends']);
});
