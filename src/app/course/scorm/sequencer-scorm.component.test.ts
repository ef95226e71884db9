/*
 * Plays packages in the SCORM component against a fake server, with the tests taking the
 * launcher's part. play() has to come first in a test: it configures the services, fills the
 * shared variables and creates the component, and it takes the fake server's answers from a record
 * that a test can change later. After that, say() sends what the launcher would post to the
 * window, and load() imitates a loaded frame with a chosen status. The results are read from the
 * runtime, the collected notifications and the spies.
 */
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CourseMovesService, type SequenceItem, SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { oneDialogWith } from '@testing/dialogs';
import { finderIn, press } from '@testing/page';
import { SequencerSCORMComponent } from './sequencer-scorm.component';

describe('The player of packages', () => {
  let runtime: RuntimeService;
  let exitCourse: ReturnType<typeof vi.spyOn>;
  let news: string[];
  let server: Record<string, unknown>;

  async function play(preview = false) {
    server = { '/prerequisites/5/7': [] };
    TestBed.configureTestingModule({
      providers: [
        provideStore({ i18n: () => ({}), frontEndEnv: () => ({ hasFrontEndV2: false }) }),
        fakeServer(server).provider,
      ],
    });
    const sequencer = TestBed.inject(SequencerService);
    sequencer.currentComponentAccessId = 7;
    // The space, "?", "=" and "&" would break up the launcher's own query if the address went into
    // it unencoded.
    sequencer.updateCurrentSequenceItem({ id: 5, runtimeurl: '/a b?c=d&e' } as SequenceItem);
    vi.spyOn(sequencer, 'handleEndNavigate').mockResolvedValue();
    exitCourse = vi.spyOn(sequencer, 'exitCourse').mockReturnValue();
    runtime = TestBed.inject(RuntimeService);
    runtime.setValueWithKey('preview', preview);
    news = [];
    // Listening starts before the component exists, so that nothing it announces early is missed.
    for (const name of [
      'CourseContentsDidInitializeNotification',
      'DelayedOrNoApiInitializationNotification',
      'SCORMDidTerminateNotification',
    ] as const) {
      TestBed.inject(EventsService).on(name, () => void news.push(name));
    }
    const fixture = TestBed.createComponent(SequencerSCORMComponent);
    return { fixture, frame: await finderIn(fixture)<HTMLIFrameElement>('iframe') };
  }

  // The origin can be chosen because the component must ignore messages from other origins.
  const say = (message: string, origin = location.origin) =>
    window.dispatchEvent(new MessageEvent('message', { data: { message }, origin }));

  it('gives the launcher the package, and the course what the launcher tells', async () => {
    const { fixture, frame } = await play();
    const { pathname, searchParams } = new URL(frame.src);
    expect(pathname).toMatch(/\/sequencer-ng\/appscolauncher\/appscolauncher\.html$/);
    expect(searchParams.get('runtimeurl')).toMatch(/\/a b\?c=d&e$/);
    expect(searchParams.get('componentaccessid')).toBe('7');

    say('scormApi2004Intialized', 'https://elsewhere.example');
    expect(runtime.isApiInUse()).toBe(false);
    say('scormApi2004Intialized');
    expect(runtime.isApiInUse()).toBe(true);
    expect(document.activeElement, 'the keyboard goes on in the package').toBe(frame);
    say('scormApiTerminatedOrFinished');
    // The next package has begun when the first one says it again.
    await vi.waitFor(() => expect(runtime.isApiInUse()).toBe(false));
    // The end has been announced by now, so this repetition must not add a second
    // "SCORMDidTerminateNotification" to the news.
    say('scormApiTerminatedOrFinished');
    fixture.detectChanges();
    expect(news).toEqual([
      'CourseContentsDidInitializeNotification',
      'SCORMDidTerminateNotification',
    ]);
  });

  it('closes the session when the window closes', async () => {
    const beacons: string[] = [];
    // push() returns the new length, here 1, which passes for the true of an accepted beacon.
    Object.assign(navigator, { sendBeacon: (url: string) => beacons.push(url) });
    await play();
    window.dispatchEvent(new Event('pagehide'));
    // No content has begun yet, so there is no session to close.
    expect(beacons).toEqual([]);
    say('scormApi1_2Intialized');
    window.dispatchEvent(new Event('pagehide'));
    expect(beacons).toEqual([expect.stringMatching(/\/tracking\/api\/exitBeacon$/)]);
  });

  it('leaves a preview when its package ends, and lets nobody wait for it', async () => {
    await play(true);
    say('scormApi2004Intialized');
    expect(runtime.isApiInUse()).toBe(false);
    say('scormApiTerminatedOrFinished');
    await vi.waitFor(() => expect(exitCourse).toHaveBeenCalled());
  });

  /** The frame has loaded, and shows what the server answered with this status. */
  function load(frame: HTMLIFrameElement, responseStatus: number) {
    const page = { document: frame.contentDocument, performance: {} };
    vi.spyOn(frame, 'contentWindow', 'get').mockReturnValue(page as Window);
    Object.assign(page.performance, { getEntriesByType: () => [{ responseStatus }] });
    frame.dispatchEvent(new Event('load'));
  }

  it('offers to try again when a package cannot be loaded', async () => {
    const { fixture, frame } = await play();
    load(frame, 500);
    await oneDialogWith('can’t go on yet');
    await press('Try again');
    // Without this wait, the search below could find the old frame again.
    await vi.waitFor(() => expect(frame.isConnected).toBe(false));
    const next = await finderIn(fixture)<HTMLIFrameElement>('iframe');
    expect(next.src).toBe(frame.src);
  });

  it('lets the learner go on from a package that never says a word', async () => {
    const { frame } = await play();
    // The clock is replaced after play() has found the frame but before the load, so that the wait
    // starting with the load runs on the fake clock.
    vi.useFakeTimers();
    load(frame, 200);
    vi.advanceTimersByTime(10_000);
    expect(news).toEqual(['DelayedOrNoApiInitializationNotification']);
  });

  it('lets a package end only when the server can get what it tells', async () => {
    const { fixture, frame } = await play();
    say('scormApi2004Intialized');
    // The key ends with the access id 7 from play(). While this request fails, reset() has to
    // reject before it asks the content to end.
    server['/cmis/7'] = 401;
    const ask = vi.spyOn(frame.contentWindow!, 'postMessage');
    await expect(fixture.componentInstance.reset(false)).rejects.toBeDefined();
    expect(ask).not.toHaveBeenCalled();
    server['/cmis/7'] = [];
    await fixture.componentInstance.reset(false);
    expect(ask).toHaveBeenCalledWith({ message: 'TriggerCourseExitEvent' }, '*');
  });

  it('frees whoever waits when the learner has left in the middle', async () => {
    vi.stubGlobal('fetch', async () => new Response('true'));
    Object.assign(navigator, { sendBeacon: () => true });
    const { fixture } = await play();
    say('scormApi2004Intialized');
    fixture.destroy();
    // This wait is part of the test: if leaving didn't free those who wait, the promise would stay
    // pending and the test would time out.
    await TestBed.inject(CourseMovesService).contentIsSaved();
    expect(runtime.isApiInUse()).toBe(false);
  });
});
