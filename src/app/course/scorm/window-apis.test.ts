/*
 * Calls the SCORM interfaces as content would, with both ways to the server replaced. Blocking
 * calls go through the fake XMLHttpRequest, and late posts go through the fake fetch. Both write
 * to the same list, so a test can compare the order across the two. Tests steer the server by
 * changing the shared variables between calls, and often empty the list after Initialize to look
 * only at what follows.
 */
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { SessionUser } from '@app/core/session/session-user.service';
import { SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { Scorm1_2SynchronousService } from './scorm-1-2-synchronous.service';
import { Scorm2004APIService } from './scorm-2004-api.service';
import { windowApiProviders } from './window-apis';

describe('The interfaces on the window', () => {
  /** What the server gets, in its order. */
  let calls: string[];
  let answer: { status: number; responseText: string };
  /** What the server says before that, in its order. */
  let first: string[];
  /** A page is closing, and the browser refuses to wait for answers. */
  let closes: boolean;
  let api: Scorm2004APIService;

  beforeEach(() => {
    [calls, answer, first, closes] = [[], { status: 200, responseText: 'true' }, [], false];
    // An entry is the last part of the path, the element and the value, with a missing one left
    // empty. A commit therefore reads "commit" with two spaces after it. The list is looked up at
    // each call, so tests may replace it with a new one.
    const take = (url: string, body: URLSearchParams) =>
      calls.push(`${url.split('/').pop()} ${body.get('element') ?? ''} ${body.get('value') ?? ''}`);
    class Request {
      private url = '';
      /**
       * Read when the request is created, so a changed answer counts from the next request on.
       */
      readonly status = answer.status;
      responseText = '';
      open(_method: string, url: string) {
        this.url = url;
      }
      send(body?: URLSearchParams) {
        // This also stops the bodiless probe in canBlock(), which is how TrackingPosts notices
        // that the page is closing.
        if (closes) throw new DOMException('', 'NetworkError');
        // The probe ends here, unrecorded and before the check for status 0. Silence from the
        // server is thus a lost connection, not a closing page.
        if (!body) return;
        if (answer.status === 0) throw new DOMException('', 'NetworkError');
        take(this.url, body);
        // An empty string in the queue is an answer, too; only an exhausted queue falls back to
        // the general one.
        this.responseText = first.shift() ?? answer.responseText;
      }
    }
    vi.stubGlobal('XMLHttpRequest', Request);
    const post = async (url: string, { body }: { body: URLSearchParams }) => {
      // The first one is the slowest.
      await new Promise((resolve) => setTimeout(resolve, 20 - 5 * calls.length));
      // Recorded after the delay, so the list shows when posts arrive and not when they were
      // started.
      take(url, body);
      return { ok: true };
    };
    vi.stubGlobal('fetch', vi.fn(post));
    TestBed.configureTestingModule({ providers: [provideStore(), windowApiProviders] });
    TestBed.inject(SequencerService).currentComponentAccessId = 7;
    vi.spyOn(TestBed.inject(SequencerService), 'handleEndNavigate').mockResolvedValue();
    api = TestBed.inject(Scorm2004APIService);
  });

  afterEach(() => vi.unstubAllGlobals());

  it('stand on the window from their exposure to their withdrawal', () => {
    const old = TestBed.inject(Scorm1_2SynchronousService);
    api.exposeApi();
    old.exposeApi();
    // Not compared by value: everything hangs together by what services inject.
    const exposed = window as unknown as Record<string, unknown>;
    expect([exposed['API'] === old, exposed['API_1484_11'] === api]).toEqual([true, true]);
    api.destroyApi();
    old.destroyApi();
    expect('API' in window || 'API_1484_11' in window).toBe(false);
  });

  it('tell the course when content begins and ends, and what it wants next', async () => {
    const ends = vi.fn();
    TestBed.inject(EventsService).on('SCORMDidTerminateWithAdlNavRequestNotification', ends);
    api.Initialize('');
    expect(TestBed.inject(RuntimeService).isApiInUse()).toBe(true);
    // The value holds "&", "=", "+" and "%", which have a meaning in form data and must arrive
    // unchanged.
    api.SetValue('adl.nav.request', '{target=a&b=c+d%}choice');
    expect(api.Terminate('')).toBe('true');
    await vi.waitFor(() => expect(ends).toHaveBeenCalledWith('{target=a&b=c+d%}choice'));
    expect(calls[1]).toBe('setvalue adl.nav.request {target=a&b=c+d%}choice');
  });

  it.each([
    ['an error', { status: 500, responseText: 'true' }],
    ['a page in place of an answer', { status: 200, responseText: '<!doctype html><html>' }],
    ['silence', { status: 0, responseText: '' }],
  ])('take %s for a failure', (_, failure) => {
    answer = failure;
    expect(api.GetValue('cmi.location')).toBe('');
    expect(api.SetValue('cmi.location', '3')).toBe('false');
    expect(api.GetLastError()).toBe('101');
    expect(api.Commit('')).toBe('false');
    // What the server says of its own accord goes through.
    answer = { status: 200, responseText: '351' };
    // The latest call was the Commit that failed, so its own error stands and the server isn't
    // asked.
    expect(api.GetLastError()).toBe('101');
    api.GetValue('cmi.location');
    expect(api.GetLastError()).toBe('351');
  });

  it('keep from the next item what content says after its end', async () => {
    const old = TestBed.inject(Scorm1_2SynchronousService);
    api.Initialize('');
    // TrackingPosts compares this promise by identity with the one it kept when it was created. A
    // new promise means that another item is registered, and nothing more is sent for this
    // content.
    TestBed.inject(SequencerService).latestRegistration = Promise.resolve();
    calls = [];
    const tries: [() => string, answer: string, error: string][] = [
      [() => api.SetValue('cmi.score.raw', '90'), 'false', '133'],
      [() => api.GetValue('cmi.score.raw'), '', '123'],
      [() => api.Commit(''), 'false', '143'],
      [() => api.Terminate(''), 'false', '113'],
    ];
    for (const [call, said, error] of tries)
      expect([call(), api.GetLastError()]).toEqual([said, error]);
    expect([old.LMSSetValue('cmi.score.raw', '90'), old.LMSGetLastError()]).toEqual([
      'false',
      '301',
    ]);
    await new Promise((resolve) => setTimeout(resolve, 10));
    expect(calls).toEqual([]);
    // The next item's session goes on.
    expect(TestBed.inject(RuntimeService).isApiInUse()).toBe(true);
  });

  it('keep a result also when the course was open at another device meanwhile', () => {
    api.Initialize('');
    calls = [];
    // Packages that save by themselves are never silent for long.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
    // These answer the registration, the first attempt to set the value and the question about the
    // error. 132 tells that the session is gone, so initialize and the second attempt follow, both
    // answered with "true".
    first = ['', 'false', '132'];
    expect(api.SetValue('cmi.score.raw', '90')).toBe('true');
    api.Commit('');
    // The commit comes without another "currentitem": the clock stands still at 10 seconds, and
    // the answered call has moved the latest moment there.
    expect(calls).toEqual([
      'currentitem  ',
      'setvalue cmi.score.raw 90',
      'getlasterror  ',
      'initialize  ',
      'setvalue cmi.score.raw 90',
      'commit  ',
    ]);

    // After its end, nothing begins again, however often the content still speaks.
    api.Terminate('');
    calls = [];
    // Each round adds 60 seconds to the mocked time. The second would show a pause, and with it a
    // registration, if the first commit had started the clock again.
    for (let i = 0; i < 2; i++) {
      vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
      api.Commit('');
    }
    expect(calls).toEqual(['commit  ', 'commit  ']);
  });

  it('save what content tells while it closes, in order and before the course goes on', async () => {
    api.Initialize('');
    calls = [];
    closes = true;
    // More than the pause of 2 seconds, so the registration has to go out ahead of the first
    // value, and only once.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    expect(api.SetValue('cmi.location', '3')).toBe('true');
    expect(api.GetLastError()).toBe('0');
    // Some contents look first what they have told before.
    expect(api.GetValue('cmi.location')).toBe('3');
    api.SetValue('cmi.score.raw', '90');
    api.Terminate('');
    const runtime = TestBed.inject(RuntimeService);
    await new Promise<void>((resolve) => runtime.onceContentEnds(resolve));
    expect(calls).toEqual([
      'currentitem  ',
      'setvalue cmi.location 3',
      'setvalue cmi.score.raw 90',
      'terminate  ',
    ]);
  });

  it('save what content tells last also while somebody signs in in another tab', async () => {
    const user = TestBed.inject(SessionUser);
    vi.spyOn(user, 'isKnown').mockReturnValue(false);
    const confirm = vi
      .spyOn(user, 'confirm')
      .mockImplementation(() => new Promise((resolve) => setTimeout(resolve)));
    closes = true;
    api.SetValue('cmi.location', '3');
    // Nothing was initialized, so no pause is counted and no registration precedes the value.
    await vi.waitFor(() => expect(calls).toEqual(['setvalue cmi.location 3']));
    expect(confirm).toHaveBeenCalledOnce();
  });

  it('never block while the window closes, which Firefox could not show again', async () => {
    const ends = vi.spyOn(TestBed.inject(RuntimeService), 'scormApiTerminatedOrFinished');
    api.Initialize('');
    calls = [];
    window.dispatchEvent(new Event('pagehide'));
    expect([api.SetValue('cmi.location', '3'), api.GetLastError()]).toEqual(['true', '0']);
    api.Terminate('');
    // Blocking requests would still work here, as only the event tells of the closing, and they
    // would be in the list at once. That it is empty proves that none was made.
    expect(calls).toEqual([]);
    // A plain Event has no persisted property, which tells that the browser brings the page back
    // from its cache.
    window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
    await vi.waitFor(() => expect(calls).toEqual(['setvalue cmi.location 3', 'terminate  ']));
    api.Initialize('');
    expect(calls).toHaveLength(3);
    // The content begins anew, and the course doesn't go on.
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(ends).not.toHaveBeenCalled();
  });

  it('send again what has got no answer until the content ends', async () => {
    api.Initialize('');
    calls = [];
    answer = { status: 0, responseText: '' };
    api.SetValue('cmi.location', '3');
    api.SetValue('cmi.score.raw', '90');
    api.SetValue('cmi.location', '4');
    // The page isn't closing, so the content hears of the failure, while all that is unheard is
    // handed over for sending.
    expect(api.Terminate('')).toBe('false');
    vi.mocked(fetch).mockRejectedValueOnce(new TypeError('No connection'));
    const runtime = TestBed.inject(RuntimeService);
    await new Promise<void>((resolve) => runtime.onceContentEnds(resolve));
    // Location 3 was replaced by 4, which took its place after the score. The post that failed
    // once was repeated without upsetting the order.
    expect(calls).toEqual(['setvalue cmi.score.raw 90', 'setvalue cmi.location 4', 'terminate  ']);
  });
});
