/*
 * Drives CourseMovesService through a real router, runtime registry and sequencer, against a fake
 * server and two small players. Players and the registration handler write into `story`, so most
 * tests compare the order in which content is asked to end, an item is registered and its player
 * starts. Before each test item 1 is already playing and the story is emptied. Content ends when a
 * test calls `contentEnds`, except where the service stops waiting by itself. Time is faked, so
 * the twenty seconds of patience pass at once, while messages between windows need the real clock.
 */
import { HttpErrorResponse, type HttpRequest } from '@angular/common/http';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { CourseMovesService } from './course-moves.service';
import type { CoursePlayer } from './course-player';
import { CourseWindowsService } from './course-windows.service';
import { ContentTypes, type SequenceItem } from './sequence';
import { SequencerService } from './sequencer.service';

const { TYPE_CHAPTER, TYPE_LTI, TYPE_PAGE, TYPE_SCORM } = ContentTypes;

/**
 * Fields in `more` win over the defaults, so `item(7, TYPE_LTI, { hidden: true })` is a hidden
 * item titled "Item 7" with the reference `ref-7`. The cast covers the fields of SequenceItem that
 * are not filled in.
 */
const item = (id: number, type: ContentTypes, more: Partial<SequenceItem> = {}) =>
  ({
    id,
    type,
    title: `Item ${id}`,
    hidden: false,
    items: [],
    identifierref: `ref-${id}`,
    ...more,
  }) as SequenceItem;

/** Pages 1, 2 and 3, a package 4, a page 6 in a chapter 5, and what this app can't show. */
const ITEMS = [
  item(1, TYPE_PAGE),
  item(2, TYPE_PAGE),
  item(3, TYPE_PAGE),
  item(4, TYPE_SCORM),
  item(5, TYPE_CHAPTER, { items: [item(6, TYPE_PAGE)] }),
  item(7, TYPE_LTI, { hidden: true }),
];

/**
 * Has to be taken before `beforeEach` installs fake timers, which replace the global function.
 * `hearOthers` would otherwise wait on a clock that stands still.
 */
const realTimeout = globalThis.setTimeout;

/** Everything that happens, in its order. */
let story: string[];
/** What the server refuses, or answers late, by the end of the path. */
let server: Record<string, unknown>;

/** Plays an item until the test lets its content end. */
@Component({ template: '' })
class PagePlayer implements CoursePlayer {
  /**
   * Ids of items that have unfulfilled prerequisites. It is static because the router creates the
   * players, so a test has no instance to configure beforehand; `beforeEach` clears it.
   */
  static blocked: number[] = [];
  /** Resolves when the session is open. */
  static opening: Promise<void> | undefined;

  /**
   * The explicit `string` lets the subclass override the value. A readonly field without it would
   * have the literal type 'page'.
   */
  protected readonly kind: string = 'page';
  readonly itemHasUnfulfilledPrerequisites = signal(false);
  private readonly runtime = TestBed.inject(RuntimeService);
  private readonly sequencer = TestBed.inject(SequencerService);

  constructor() {
    // `attach` injects a DestroyRef, so it needs the injection context that a constructor has. It
    // begins the item after the next render, not here.
    TestBed.inject(CourseMovesService).attach(this);
  }

  /**
   * The promise stays pending until the session is open, and the service does not call `reset`
   * before that, unless its patience runs out first.
   */
  async initialize(): Promise<void> {
    const { id } = this.sequencer.currentSequenceItem()!;
    this.itemHasUnfulfilledPrerequisites.set(PagePlayer.blocked.includes(id));
    story.push(`${this.kind} plays ${id}`);
    // A blocked item opens no session, so there is nothing to wait for when the learner moves on.
    if (this.itemHasUnfulfilledPrerequisites()) return;
    await PagePlayer.opening;
    this.runtime.scormApiIntialized();
  }

  /**
   * Only records the request and leaves the session open. The test decides when the content ends,
   * which is how it can look at the state in between.
   */
  reset(isFinishing: boolean): void {
    story.push(isFinishing ? 'finish' : 'end');
  }
}

@Component({ selector: 'vl-package', template: '' })
class PackagePlayer extends PagePlayer {
  /**
   * Set after the base constructor has run. That is early enough, because `kind` is first read in
   * `initialize`, after rendering.
   */
  protected override readonly kind = 'package';
}

@Component({ template: '' })
class Screen {}

describe('CourseMovesService', () => {
  let moves: CourseMovesService;
  let runtime: RuntimeService;
  let sequencer: SequencerService;
  let router: Router;
  /** The learner's answers to the questions that come. */
  let answers: unknown[];
  // The first argument of each dialog opened: a name such as 'course-trouble', or a text for the
  // learner.
  let questions: string[];

  const contentEnds = (request?: string) => runtime.scormApiTerminatedOrFinished(request);
  /** Lets everything happen that doesn't wait for time to pass. */
  const settle = () => vi.advanceTimersByTimeAsync(50);

  /** Messages between windows take real time. */
  const hearOthers = () => new Promise((resolve) => realTimeout(resolve, 50));

  beforeEach(async () => {
    vi.useFakeTimers();
    [story, server, answers, questions] = [[], {}, [], []];
    PagePlayer.blocked = [];
    PagePlayer.opening = undefined;
    // Notes the request before answering, so refused and unanswered registrations appear in the
    // story too. The answer is looked up anew for each request; a function may return a promise to
    // delay it or throw to refuse it.
    const register = ({ body }: HttpRequest<{ get(name: string): string }>) => {
      story.push(`register ${body!.get('itemid')}`);
      const answer = server['currentitem'];
      return typeof answer === 'function' ? answer() : (answer ?? '');
    };
    // Cloned because the sequencer numbers the visible items by writing `humanReadableIndex` into
    // them, which would otherwise carry over into ITEMS and the next test.
    const course = { componentid: 10, componentaccessid: 20, items: structuredClone(ITEMS) };
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        fakeServer({
          currentitem: register,
          '/component/10/20': course,
          alive: () => server['alive'],
        }).provider,
        provideRouter([
          { path: 'authoring/item/:id', component: PagePlayer },
          { path: 'sequencer/scorm/:id', component: PackagePlayer },
          { path: '**', component: Screen },
        ]),
      ],
    });
    // Answers are used up in order. Once they run out, a dialog resolves with undefined.
    vi.spyOn(TestBed.inject(LazyDialogs), 'open').mockImplementation(async (name) => {
      questions.push(name);
      return answers.shift() as never;
    });
    [moves, runtime, sequencer, router] = [
      TestBed.inject(CourseMovesService),
      TestBed.inject(RuntimeService),
      TestBed.inject(SequencerService),
      TestBed.inject(Router),
    ];
    await RouterTestingHarness.create();
    await sequencer.getSequence(10, 20, 1);
    await moves.show((await sequencer.getSequenceItemRoute(sequencer.currentSequenceItem()!))!);
    await settle();
    // `splice(0)` returns the entries and empties the story at once, so each test sees just what
    // follows the start of item 1.
    expect(story.splice(0)).toEqual(['register 1', 'page plays 1']);
  });

  it('registers the next item only when the content has ended, and begins it once', async () => {
    // The second call returns early because the first has set `navigationItemHasBeenClicked`.
    // Without that check it would step on to item 3.
    moves.next();
    moves.next();
    await settle();
    expect(story).toEqual(['end']);
    contentEnds();
    await settle();
    expect(story).toEqual(['end', 'register 2', 'page plays 2']);
  });

  it('lets the latest wish take the place of the one before, whose item is never registered', async () => {
    moves.next();
    // Unlike `next`, `to` does not heed that flag. Chapter 5 resolves to its first playable item,
    // 6. The content is not asked twice, since an end is already awaited.
    moves.to(5);
    await settle();
    contentEnds();
    await settle();
    expect(story).toEqual(['end', 'register 6', 'page plays 6']);
  });

  it('drops an item that was being registered when the learner wanted another one', async () => {
    let answer = (_: string) => {};
    server['currentitem'] = () => new Promise<string>((resolve) => (answer = resolve));
    moves.next();
    contentEnds();
    await settle();
    server['currentitem'] = '';
    // Item 1 has ended already, so `hasEnded` keeps a second 'end' out of the story. Item 3 is
    // registered only after the answer for item 2 has come.
    moves.to(3);
    await settle();
    expect(story).toEqual(['end', 'register 2']);
    answer('');
    await settle();
    expect(story).toEqual(['end', 'register 2', 'register 3', 'page plays 3']);
  });

  it('opens the player of another kind, and asks nothing of the one before', async () => {
    moves.to(4);
    contentEnds();
    await settle();
    moves.previous();
    contentEnds();
    await settle();
    // There is no 'finish' here: the old player is destroyed while the service itself is opening a
    // screen, so that does not count as leaving in the middle.
    expect(story).toEqual([
      'end',
      'register 4',
      'package plays 4',
      'end',
      'register 3',
      'page plays 3',
    ]);
  });

  // No row expects 'end', because nobody asked the content to end. The last row names item 3 by
  // its id instead of its `identifierref`.
  it.each([
    { request: undefined, follows: ['register 2', 'page plays 2'] },
    { request: '{target=ref-4}choice', follows: ['register 4', 'package plays 4'] },
    { request: '{target=VELMORA_ITEM_3}choice', follows: ['register 3', 'page plays 3'] },
  ])('follows content that ends by itself with the request $request', async (one) => {
    contentEnds(one.request);
    await settle();
    expect(story).toEqual(one.follows);
  });

  it('leaves the course after the last item', async () => {
    moves.to(6);
    contentEnds();
    await settle();
    // The first end closes item 1, this one item 6. The flattened list is 1, 2, 3, 4, 6, 7; after
    // 6 only the hidden 7 remains, so there is no next page.
    contentEnds();
    await settle();
    expect(router.url).toBe('/sequencer/componentexit/10/20');
  });

  it('says so and leaves when it has no player for an item, which is never registered', async () => {
    // A request by name is what leads to item 7, as plain next and previous steps skip hidden
    // items.
    contentEnds('{target=ref-7}choice');
    await vi.advanceTimersByTimeAsync(200);
    expect(questions).toEqual([expect.stringContaining('Item 7')]);
    expect(story).toEqual([]);
    expect(router.url).toBe('/sequencer/redirecttocourse/10/20');
  });

  it('leads home who would not wait for a way out that cannot be had', async () => {
    const path = 'sequencer/redirecttocourse/:classid/:instanceid';
    const load = () => Promise.reject(new Error('There is no network'));
    // Placed first so that it matches before the '**' route, which would open the exit without
    // trouble. 'again' makes it fail a second time, then 'leave' leads home.
    router.resetConfig([{ path, loadChildren: load }, ...router.config]);
    answers = ['again', 'leave'];
    moves.exit();
    contentEnds();
    await vi.advanceTimersByTimeAsync(500);
    expect(questions).toEqual(['course-trouble', 'course-trouble']);
    expect(router.url).toBe('/frontinit');
  });

  it('leaves once when the learner closes the course, also while the next item comes', async () => {
    let answer = (_: string) => {};
    server['currentitem'] = () => new Promise<string>((resolve) => (answer = resolve));
    contentEnds();
    await settle();
    moves.exit();
    moves.exit();
    await settle();
    answer('');
    await vi.advanceTimersByTimeAsync(200);
    // 'end' appears although the content had ended by itself: `hasEnded` is set only when the
    // service has asked. With no session in use, that wait is over at once, and the second `exit`
    // adds nothing.
    expect(story).toEqual(['register 2', 'end']);
    expect(router.url).toBe('/sequencer/redirecttocourse/10/20');
  });

  it('goes on from an item that others have to come before', async () => {
    PagePlayer.blocked = [2];
    moves.next();
    contentEnds();
    await settle();
    // No `contentEnds` follows, since item 2 never opened a session. `slice(1)` below drops the
    // 'end' of item 1.
    moves.to(1);
    await settle();
    expect(story.slice(1)).toEqual([
      'register 2',
      'page plays 2',
      'end',
      'register 1',
      'page plays 1',
    ]);
  });

  it('asks content to end only when its session is open', async () => {
    let open = () => {};
    PagePlayer.opening = new Promise((resolve) => (open = resolve));
    moves.next();
    contentEnds();
    await settle();
    // Accepted although item 2 is still opening, because `play` clears
    // `navigationItemHasBeenClicked` before it calls `initialize`. The end then waits for the
    // start.
    moves.next();
    await settle();
    expect(story).toEqual(['end', 'register 2', 'page plays 2']);
    open();
    await settle();
    expect(story.at(-1)).toBe('end');
    contentEnds();
    await settle();
    expect(story.slice(-2)).toEqual(['register 3', 'page plays 3']);
  });

  it('gives the course up to another window, which waits until everything is saved', async () => {
    // Created by hand, so it is a different instance from the injected one, whose `giveUp` the
    // service has set. It plays the other window.
    const other = new CourseWindowsService();
    const isFree = vi.fn();
    // The course being played has the access id 20, so a claim on 21 leaves it alone and is
    // granted without saving anything.
    void other.take(21).then(isFree);
    await hearOthers();
    await vi.advanceTimersByTimeAsync(250);
    expect(isFree).toHaveBeenCalledOnce();
    expect(story).toEqual([]);

    void other.take(20).then(isFree);
    await hearOthers();
    await vi.advanceTimersByTimeAsync(1_000);
    expect(story).toEqual(['end']);
    expect(isFree).toHaveBeenCalledOnce();
    contentEnds();
    await settle();
    await hearOthers();
    expect(isFree).toHaveBeenCalledTimes(2);
    await vi.advanceTimersByTimeAsync(200);
    expect(router.url).toBe('/sequencer/redirecttocourse/10/20');
  });

  describe('when content does not end', () => {
    it('asks it again if the learner wants that, or goes on without', async () => {
      answers = [true, false];
      moves.next();
      // Two waits of 20 seconds fit into 45. After the first question the content is asked again;
      // after the second the service closes the session itself and goes on.
      await vi.advanceTimersByTimeAsync(45_000);
      expect(questions).toHaveLength(2);
      expect(story).toEqual(['end', 'end', 'register 2', 'page plays 2']);
    });

    /** The learner doesn't answer. */
    function hesitate() {
      // The dialog stays open until something closes it. The wrapper around `close` reads the
      // variable when called, so it reaches the latest dialog.
      const dialogs = TestBed.inject(LazyDialogs);
      let close = () => {};
      vi.spyOn(dialogs, 'open').mockImplementation(
        () => new Promise((resolve) => (close = () => resolve(undefined))),
      );
      vi.spyOn(dialogs, 'close').mockImplementation(() => close());
    }

    it('takes the question back once it has ended after all', async () => {
      hesitate();
      moves.next();
      // The question comes after 20 seconds, so it has been open for about five when the content
      // ends. A single 'end' shows that closing it does not count as asking again.
      await vi.advanceTimersByTimeAsync(25_000);
      contentEnds();
      await settle();
      expect(story).toEqual(['end', 'register 2', 'page plays 2']);
    });

    it('lets it save by itself once the server is back', async () => {
      hesitate();
      server['alive'] = 503;
      // Spying on the prototype also reaches the player that `beforeEach` has already put on the
      // screen. The replaced method writes no 'end' into the story.
      const reset = vi.spyOn(PagePlayer.prototype, 'reset');
      reset.mockImplementation(() => Promise.reject(new HttpErrorResponse({ status: 0 })) as never);
      moves.next();
      await vi.advanceTimersByTimeAsync(12_000);
      expect(story).toEqual([]);
      reset.mockImplementation(() => contentEnds());
      server['alive'] = 'true';
      await vi.advanceTimersByTimeAsync(12_000);
      expect(story).toEqual(['register 2', 'page plays 2']);
      // Counted so that attempts still running after the item has been left would show up in the
      // next 20 seconds.
      const tries = reset.mock.calls.length;
      await vi.advanceTimersByTimeAsync(20_000);
      expect(reset).toHaveBeenCalledTimes(tries);
    });
  });

  describe('when an item can not be registered', () => {
    const refuse = () => {
      server['currentitem'] = () => {
        // Removes itself before throwing, so just the first registration fails and a second try
        // gets the usual empty answer.
        delete server['currentitem'];
        throw new HttpErrorResponse({ status: 500 });
      };
    };

    it('tries again', async () => {
      refuse();
      answers = ['again'];
      moves.next();
      contentEnds();
      await settle();
      expect(story).toEqual(['end', 'register 2', 'register 2', 'page plays 2']);
    });

    it('leaves the course if the learner wants that', async () => {
      refuse();
      answers = ['leave'];
      moves.next();
      contentEnds();
      await vi.advanceTimersByTimeAsync(200);
      expect(story).toEqual(['end', 'register 2']);
      expect(router.url).toBe('/sequencer/redirecttocourse/10/20');
    });
  });

  describe('when the learner leaves in the middle', () => {
    it('saves what they did, moves nowhere, and lets the next item wait for it', async () => {
      // The test navigates, not the service, so the destroyed player counts as left in the middle
      // and is asked to save with `reset(true)`.
      await router.navigateByUrl('/news');
      expect(story).toEqual(['finish']);
      const route = sequencer.routingMessageForSequenceItem(ITEMS[1]!)!;
      void moves.show(route);
      await settle();
      expect(story).toEqual(['finish']);
      contentEnds();
      await settle();
      // `show` opens a screen without registering or changing the current item, so item 1 resumes
      // even though the route was made for item 2. It starts once the old content has saved.
      expect(story).toEqual(['finish', 'page plays 1']);
      expect(runtime.getValueForKey('userRequestedTopLevelNavigation')).toBeUndefined();
    });

    it('forgets a move that was under way', async () => {
      moves.next();
      await settle();
      await router.navigateByUrl('/news');
      contentEnds();
      await settle();
      // No 'finish' is added, because the move had already asked the content to end and that same
      // wait is kept. Its wish has been replaced, so item 2 is not registered.
      expect(story).toEqual(['end']);
      expect(router.url).toBe('/news');
    });

    it('lets the shell go on as soon as the content has ended, and not to another item', async () => {
      moves.next();
      const signOut = vi.fn();
      // What the shell does.
      runtime.onceContentEnds(signOut);
      runtime.setValueWithKey('userRequestedTopLevelNavigation', true);
      TestBed.inject(EventsService).broadcast('coursePlayBackShouldFinishNotification');
      await settle();
      expect(signOut).not.toHaveBeenCalled();
      // The content even asks for item 4 as it ends. The flag set above keeps that from being
      // followed, so the story stays at 'end'.
      contentEnds('{target=ref-4}choice');
      await settle();
      expect(signOut).toHaveBeenCalledOnce();
      expect(story).toEqual(['end']);
    });
  });
});
