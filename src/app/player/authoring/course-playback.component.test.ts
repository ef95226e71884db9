/*
 * Plays a course of two pages against a fake server and a fake clock, through a small subclass of
 * the player. The tests change the server's answers first, then call `start`, and then report
 * layers or broadcast events as the stage and the controls would. What the server is asked and
 * what the page announces goes into one list, `told`, so that the order between the two can be
 * checked.
 */
import type { HttpRequest } from '@angular/common/http';
import { Component } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { CourseMovesService, SequencerService } from '@app/course/sequencer';
import type { LayerRecord, PagePlaybackData } from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { CoursePlaybackComponent } from './course-playback.component';
import { pagePlayerProviders } from './page-player-providers';

/**
 * The template is empty, so no layer draws itself or reports; the tests do that by `report`.
 */
@Component({ template: '', providers: pagePlayerProviders })
class Player extends CoursePlaybackComponent {
  /**
   * Takes the player's own steps in their order: `initializePlayerAndHandles` forgets what the
   * last page waited for, so it has to come before the new page is shown.
   */
  showFurtherPage(page: PagePlaybackData, exercises: number): void {
    this.additionalNumberOfRegisteringObjects = exercises;
    this.initializePlayerAndHandles();
    this.onGetPlaybackData(page);
  }
}

const pageWith = (layers: Partial<LayerRecord>[]): PagePlaybackData => ({
  layers: layers.map((layer) => ({ type: 1, rotation: 0, ...layer })) as LayerRecord[],
  events: layers.map(({ id = 0 }) => ({
    layerid: id,
    type: 1,
    time: 1,
    effect: 1,
    bindtolayerid: -1,
    bindeventid: -1,
    locale: '',
  })),
  triggers: [],
  backgroundcolor: '',
  backgroundimage: '',
});

/**
 * The ids return in the server's paths below, and `identifierref` is what a button of a page names
 * as its target.
 */
const ITEMS = [1, 2].map((id) => ({
  id,
  type: 1,
  title: `Page ${id}`,
  identifierref: `ref-${id}`,
  hidden: false,
  items: [],
}));

describe('CoursePlaybackComponent', () => {
  /** What the server does at the end of each path; a function makes its answer. */
  let server: Record<string, unknown>;
  // Both `splice(0)` and a new array empty it between two steps of a test; the callbacks read the
  // variable anew, so they write into the new array.
  let told: string[];
  let dialogs: string[];
  let events: EventsService;
  let fixture: ComponentFixture<Player>;

  // The async variant lets promises go on between the timers, which the chain of requests needs.
  const settle = (time = 50) => vi.advanceTimersByTimeAsync(time);
  const player = () => fixture.componentInstance;
  // Taken from the component's injector, so that it's the instance this player works with.
  const animation = () => fixture.debugElement.injector.get(AuthoringAnimationService);
  // Says that layers are drawn, in the given order. An id may come twice or be unknown to the
  // page.
  const report = (...ids: number[]) => {
    for (const id of ids) {
      const element = document.createElement('div');
      events.broadcast('authoringLayerDidInitializeNotification', { element, layer: { id } });
    }
  };

  beforeEach(async () => {
    vi.useFakeTimers();
    [told, dialogs] = [[], []];
    const set = ({ body }: HttpRequest<URLSearchParams>) => {
      told.push(`${body!.get('element')} = ${body!.get('value')}`);
      return 'true';
    };
    // Gives back a function, so that the name is noted when the request comes and not when the
    // table is made.
    const tell = (name: string, answer: string) => () => {
      told.push(name);
      return answer;
    };
    server = {
      '/component/10/20': { componentid: 10, componentaccessid: 20, items: ITEMS },
      '/prerequisites/1/20': [],
      '/prerequisites/2/20': [],
      '/currentitem': '',
      '/initialize': tell('opens', 'true'),
      '/getvalue': 'completed',
      '/getlasterror': '0',
      '/setvalue': set,
      '/commit': 'true',
      '/terminate': tell('ends', 'true'),
      '/authoring/item/1': pageWith([{ id: 1 }, { id: 2 }]),
      '/authoring/item/2': pageWith([]),
    };
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        provideRouter([{ path: '**', children: [] }]),
        fakeServer(server).provider,
      ],
    });
    // Resolves at once, as if the learner had closed the dialog, so whatever waits for an answer
    // goes on.
    vi.spyOn(TestBed.inject(LazyDialogs), 'open').mockImplementation(async (name) => {
      dialogs.push(name);
    });
    events = TestBed.inject(EventsService);
    events.on('CourseContentsDidInitializeNotification', () => told.push('ready'));
    events.on('TIMELINE_WILL_RUN', () => told.push('runs'));
    // Has to come before the component is made: `initialize` does nothing without a current item.
    await TestBed.inject(SequencerService).getSequence(10, 20, null);
  });

  afterEach(async () => {
    // The learner leaves, and what they did is saved.
    fixture.destroy();
    // The last requests still run by the fake clock, so they have to finish before the real one is
    // back.
    await settle();
    vi.useRealTimers();
  });

  // Not part of `beforeEach`, because a test may have to change the server's answers before the
  // player asks.
  async function start(): Promise<void> {
    fixture = TestBed.createComponent(Player);
    TestBed.tick();
    await settle();
  }

  it('plays a page when its last layer is there, and once only', async () => {
    await start();
    expect(told.splice(0)).toEqual(['opens', 'cmi.completion_status = completed']);
    // The second 1 and the unknown 7 take nothing from the set of missing layers, so 2 is still
    // awaited.
    report(1, 1, 7);
    expect([player().isLoading(), told]).toEqual([true, []]);
    report(2);
    await settle();
    // Once the page has started, nothing is missing any more, and late reports are dropped.
    report(2, 1);
    await settle();
    expect([player().isLoading(), told]).toEqual([false, ['ready', 'runs']]);
    expect(animation().registeredLayers.map(({ layer }) => layer)).toEqual(player().layers());
    expect(animation().totalDuration).toBe(10);
  });

  it('waits for an exercise beside the layers, but not for ever', async () => {
    await start();
    told = [];
    // Takes the place of the first page, which still waits for its layers 1 and 2.
    player().showFurtherPage(pageWith([{ id: 1 }]), 1);
    report(1);
    expect(told).toEqual([]);
    events.broadcast('authoringLayerDidInitializeNotification', undefined, { isRegistering: true });
    // Only "ready" so far: the timeline starts after an `await`, and this line runs before that.
    expect(told.splice(0)).toEqual(['ready']);
    // Comes before the page above could run. That one then finds other layers in place and leaves
    // its timeline alone, so "runs" is missing below.
    player().showFurtherPage(pageWith([]), 1);
    await settle(9000);
    expect(told.splice(0)).toEqual([]);
    // 9000 and 1500 make 10_500 ms, just past the 10_000 that a page waits for an exercise.
    await settle(1500);
    expect(told).toEqual(['ready', 'runs']);
  });

  it('goes to the next page when the session of the last one has ended', async () => {
    await start();
    report(1, 2);
    await settle();
    told = [];
    TestBed.inject(CourseMovesService).next();
    await settle();
    // The second page has no layers, so it's ready as soon as it comes, without a report.
    expect(told.filter((text) => !text.startsWith('cmi.'))).toEqual([
      'ends',
      'opens',
      'ready',
      'runs',
    ]);
    expect(player().currentSequenceItem()!.id).toBe(2);
  });

  it('goes where a button of the page leads', async () => {
    await start();
    report(1, 2);
    told = [];
    events.broadcast('authoringAdlNavRequestNotification', 'ref-2');
    // Ignored, since the first request sets `navigationItemHasBeenClicked` before it waits for
    // anything.
    events.broadcast('authoringAdlNavRequestNotification', 'ref-1');
    await settle();
    // The target has to be told while the session is open, so it comes before "ends".
    expect(told[0]).toBe('adl.nav.request = {target=ref-2}choice');
    expect(told.filter((text) => text === 'ends')).toHaveLength(1);
    expect(player().currentSequenceItem()!.id).toBe(2);
  });

  it('drops a page that comes when the learner has gone on', async () => {
    // Replaced by `resolve` as soon as the promise below is made, so the test decides when the
    // page arrives.
    let answer = (_: PagePlaybackData) => {};
    server['/authoring/item/1'] = new Promise<PagePlaybackData>((resolve) => (answer = resolve));
    await start();
    TestBed.inject(CourseMovesService).next();
    await settle();
    answer(pageWith([{ id: 5 }]));
    await settle();
    // Layer 5 would show here if the late page were drawn; the empty list is that of page 2.
    expect(player().layers()).toEqual([]);
    expect(told.at(-1)).toBe('runs');
  });

  it('plays nothing while other items have to come first', async () => {
    server['/prerequisites/1/20'] = [{ id: 9, title: 'Page 9' }];
    await start();
    expect([player().itemHasUnfulfilledPrerequisites(), player().isLoading()]).toEqual([
      true,
      false,
    ]);
    // Not even "opens": a blocked item gets no session.
    expect(told).toEqual([]);
  });

  it('tells the learner that nothing will be kept, and tries again', async () => {
    const { '/initialize': open } = server;
    server['/initialize'] = () => {
      // Puts the working answer back before failing, so only the first try fails. It notes nothing
      // itself, so the one "opens" below is the second try.
      server['/initialize'] = open;
      return 500;
    };
    await start();
    expect(dialogs).toEqual(['page-message']);
    expect(told).toEqual(['opens', 'cmi.completion_status = completed']);
  });

  it('lets controls and videos pause, search and play the page, and tells the others', async () => {
    await start();
    report(1, 2);
    await settle();
    const answers: unknown[] = [];
    events.on('TIMELINE_SAYS_PAUSE', (source) => answers.push(['pause', source]));
    events.on('TIMELINE_SAYS_PLAY', (source) => answers.push(['play', source]));
    events.on('TIMELINE_SAYS_SEEK_AND_PLAY', (...to) => answers.push(['seek', ...to]));
    events.broadcast('playbackShouldPause', 7);
    // Tells nobody, as the timeline rests already; that's why 8 is missing from the answers.
    events.broadcast('playbackShouldPause', 8);
    // Half of the page's 10 seconds, hence the 5 in the answer when the drag stops.
    events.broadcast('setProgressWithUserInteraction', 0.5);
    events.broadcast('progressBarDragStopped');
    events.broadcast('playbackToggledStateNotification', false);
    events.broadcast('playbackToggledStateNotification', true);
    events.broadcast('playBackShouldSeekTo', 7, 2);
    expect(answers).toEqual([
      ['pause', 7],
      ['seek', undefined, 5],
      ['pause', undefined],
      ['play', undefined],
      ['seek', 7, 2],
    ]);
    // The clock hasn't moved since the last search, so the time is still exactly 2.
    expect([animation().time, animation().isPlaying]).toEqual([2, true]);
  });

  it('stops at its end, and plays again from the beginning', async () => {
    await start();
    report(1, 2);
    const answers: string[] = [];
    events.on('TIMELINE_SAYS_PAUSE', () => answers.push('pause'));
    events.on('TIMELINE_SAYS_PLAY', () => answers.push('play'));
    events.on('TIMELINE_SAYS_SEEK_AND_PLAY', (_, seconds) => answers.push(`seek ${seconds}`));
    await settle(12_000);
    expect([answers.splice(0), animation().time]).toEqual([['pause'], 10]);
    // Does nothing at the end of a page. Only the toggle starts it again, by a search to 0 instead
    // of a "play".
    events.broadcast('playbackShouldResume');
    events.broadcast('playbackToggledStateNotification', true);
    await settle(1000);
    expect([answers, animation().isPlaying]).toEqual([['seek 0'], true]);
  });

  it('asks once for a press where the browser plays nothing by itself', async () => {
    const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValue(new Error('no'));
    await start();
    // The answer to the first page's question is kept, so the second page neither tries the
    // browser nor asks again, and both run.
    for (let page = 0; page < 2; page++) {
      player().showFurtherPage(pageWith([{ id: 1, autoplay: true }]), 0);
      report(1);
      await settle();
    }
    expect([dialogs, play.mock.calls.length]).toEqual([['question core::autoplayDisabled'], 1]);
    expect(told.filter((text) => text === 'runs')).toHaveLength(2);
  });

  it('ends the session of an embedded user when the window closes', async () => {
    // These requests go by `fetch` itself, so the fake server doesn't see them.
    const send = vi.spyOn(window, 'fetch').mockResolvedValue(new Response());
    await start();
    dispatchEvent(new Event('pagehide'));
    expect(send).not.toHaveBeenCalled();
    // Read when the window closes, so it still counts though the player has started.
    TestBed.inject(RuntimeService).setValueWithKey('simpleuser', true);
    dispatchEvent(new Event('pagehide'));
    const bodies = send.mock.calls.map(([, request]) => String(request!.body));
    expect(bodies).toEqual([
      expect.stringMatching(/^element=cmi.session_time&value=PT.*&componentaccessid=20$/),
      'element=&componentaccessid=20',
    ]);
  });
});
