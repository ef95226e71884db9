/*
 * Runs SCORMService, and the wrapper and asynchronous interface below it, against a server in
 * memory. Each test starts a page, changes what single operations answer, and compares the
 * recorded calls and whether the runtime still has a session in use. Emptying the list of calls in
 * between limits a comparison to what follows. The cases are about ending a page once and
 * completely, despite failures, refusals, late answers and sessions closed from elsewhere.
 */
import type { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CourseTroubleService, SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { centisecsToISODuration } from './duration';
import { endSessionWithWindow } from './end-with-window';
import { SCORMAPIWrapperService } from './scorm-api-wrapper.service';
import { SCORMService } from './scorm.service';

/** A server that keeps values, and what it was asked. */
function start(values: Record<string, string> = {}) {
  const calls: string[] = [];
  /** A function makes its answer. */
  const answers: Record<string, unknown> = {};
  const answer = ({ url, body }: HttpRequest<{ get(name: string): string | null }>): unknown => {
    // The last part of the path, such as 'setvalue'.
    const operation = url.split('/').pop()!;
    const element = body!.get('element') ?? '';
    const value = body!.get('value');
    // Empty parts drop out: a commit with the element '' is recorded as 'commit', a write as
    // 'setvalue cmi.completion_status incomplete'.
    calls.push([operation, element, value].filter(Boolean).join(' '));
    const special = answers[operation];
    // Comes before the defaults. A number such as 500 makes the request fail, and a promise holds
    // the answer back.
    if (special !== undefined) return typeof special === 'function' ? special() : special;
    if (operation === 'getlasterror') return '0';
    if (operation === 'getvalue') return values[element] ?? '';
    return 'true';
  };
  const { provider, requests } = fakeServer({ '': answer });
  TestBed.configureTestingModule({ providers: [provideStore(), provider] });
  // Set before any page loads, because Initialize takes it over into its session.
  TestBed.inject(SequencerService).currentComponentAccessId = 7;
  const scorm = TestBed.inject(SCORMService);
  return { scorm, runtime: TestBed.inject(RuntimeService), calls, answers, requests };
}

describe('SCORMService', () => {
  it('opens a page, and ends it with its time and status', async () => {
    vi.useFakeTimers();
    const { scorm, runtime, calls } = start({ 'cmi.completion_status': 'not attempted' });
    await scorm.loadPage();
    // The read is followed by a question for the error, since its value alone can't show a
    // refusal. The write needs none when it answers 'true'.
    expect(calls.splice(0)).toEqual([
      'initialize',
      'getvalue cmi.completion_status',
      'getlasterror',
      'setvalue cmi.completion_status incomplete',
    ]);
    expect(runtime.isApiInUse()).toBe(true);

    // 3,600,000 ms are the hour, 60,000 the minute and 500 the half second in PT1H1M0.5S. So long
    // a silence also brings the 'currentitem' call.
    vi.advanceTimersByTime(3_660_500);
    await scorm.unloadPage('completed');
    // Finds the page left already and adds no calls to the list below.
    await scorm.unloadPage('completed');
    expect(calls).toEqual([
      // On another device, the learner may have opened a different item since.
      'currentitem',
      'setvalue cmi.session_time PT1H1M0.5S',
      'commit',
      'setvalue cmi.completion_status completed',
      'terminate',
    ]);
    expect(runtime.isApiInUse()).toBe(false);
  });

  it('opens a session again that has been closed from elsewhere', async () => {
    const { scorm, runtime, calls, answers } = start();
    await scorm.loadPage();
    // Set after loading, as Initialize deletes it. That it survives shows that opening again takes
    // another way.
    runtime.setValueWithKey('adl.nav.request', '{target=next}choice');
    let isOpen = false;
    // Opens the session and answers 'true' in one go.
    answers['initialize'] = () => String((isOpen = true));
    answers['setvalue'] = answers['commit'] = () => String(isOpen);
    // 133 is among the codes for a missing session, so the refused write leads to Reopen and is
    // then repeated.
    answers['getlasterror'] = () => (isOpen ? '0' : '133');
    calls.length = 0;
    await scorm.unloadPage('completed');
    expect(calls.filter((call) => !call.includes('time'))).toEqual([
      'getlasterror',
      'currentitem',
      'initialize',
      'commit',
      'setvalue cmi.completion_status completed',
      'terminate',
    ]);
    expect(runtime.getValueForKey('adl.nav.request')).toBe('{target=next}choice');
  });

  it('leaves out the time in which the browser has put the page away', async () => {
    vi.useFakeTimers();
    const { scorm } = start();
    TestBed.runInInjectionContext(endSessionWithWindow);
    await scorm.loadPage();
    vi.advanceTimersByTime(60_000);
    dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }));
    vi.advanceTimersByTime(3_600_000);
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    vi.advanceTimersByTime(60_000);
    // One minute before the page was put away and one after it. The hour between them doesn't
    // count.
    expect(scorm.computeTimeForEmbedded()).toBe('PT2M');
  });

  it('can end a page again after a failure', async () => {
    const { scorm, runtime, calls, answers } = start();
    await scorm.loadPage();
    answers['commit'] = 500;
    await expect(scorm.unloadPage('completed')).rejects.toBeDefined();
    // The failed commit stops the steps before the end, so the second exit can go through them
    // all.
    expect(calls).not.toContain('terminate');
    expect(runtime.isApiInUse()).toBe(true);
    delete answers['commit'];
    await scorm.unloadPage('completed');
    expect(runtime.isApiInUse()).toBe(false);
  });

  it('ends a page whose first end was heard by the server, but not answered', async () => {
    const { scorm, runtime, calls, answers } = start();
    await scorm.loadPage();
    answers['terminate'] = 500;
    await expect(scorm.unloadPage('completed')).rejects.toBeDefined();
    // From here on, the first call shows whether the second try skips the steps before the end.
    calls.length = 0;
    // What it says to everything when the session is closed.
    Object.assign(answers, { terminate: 'false', setvalue: 'false', getlasterror: '112' });
    // The refusal is accepted, as the first try may have closed the session.
    await scorm.unloadPage('completed');
    expect(calls[0]).toBe('terminate');
    expect(runtime.isApiInUse()).toBe(false);
  });

  // A lost status warns, and so does an end refused at the first try. A refused commit alone is
  // passed over, because the status is written and the session ends after it.
  it.each([
    { refused: ['setvalue'], isWarned: true },
    { refused: ['setvalue', 'commit', 'terminate'], isWarned: true },
    { refused: ['commit'], isWarned: false },
  ])('ends a page whose session refuses $refused', async ({ refused, isWarned }) => {
    const { scorm, runtime, calls, answers } = start();
    // Replaced, so that the warning is counted and not carried out.
    const warn = vi.spyOn(TestBed.inject(CourseTroubleService), 'warnOfLoss').mockReturnValue();
    await scorm.loadPage();
    for (const operation of refused) answers[operation] = 'false';
    await scorm.unloadPage('completed');
    expect(calls).toContain('terminate');
    expect(runtime.isApiInUse()).toBe(false);
    expect(warn.mock.calls.length > 0).toBe(isWarned);
  });

  it('ends a session that opened, also when its page could not begin', async () => {
    const { scorm, runtime, answers } = start();
    // A first page is left before, so that the mark of having exited is set. The second must take
    // it back as soon as its session opens, or unloadPage would do nothing.
    await scorm.loadPage();
    await scorm.unloadPage('completed');
    answers['getvalue'] = 500;
    await expect(scorm.loadPage()).rejects.toBeDefined();
    await scorm.unloadPage('completed');
    expect(runtime.isApiInUse()).toBe(false);
  });

  it('ends a page once when it is asked twice at the same time', async () => {
    const { scorm, calls } = start();
    await scorm.loadPage();
    // The second exit takes the turn while the first waits for its first step. The first then
    // stops and waits for the second, which alone gets to the end.
    await Promise.all([scorm.navigateToPageWithIdentifierRef('x'), scorm.unloadPage('completed')]);
    expect(calls.filter((call) => call === 'terminate')).toHaveLength(1);
  });

  it('leaves the next page alone when the one before ends late', async () => {
    const { scorm, runtime, calls, answers, requests } = start();
    await scorm.loadPage();
    let answerLate = (_: string) => {};
    answers['commit'] = new Promise<string>((resolve) => (answerLate = resolve));
    // Caught at once, because it rejects while the test is still busy with the next page.
    const exit = scorm.unloadPage('completed').catch(() => 'given up');
    await vi.waitFor(() => expect(calls).toContain('commit'));
    // The next page gets its own access, so that the requests of both can be told apart.
    TestBed.inject(SequencerService).currentComponentAccessId = 8;
    await scorm.loadPage();
    answerLate('true');
    // Loading the next page has cleared the latest exit, so the old one finds nothing to wait for
    // and gives up after its commit.
    expect(await exit).toBe('given up');
    expect(calls).not.toContain('terminate');
    expect(runtime.isApiInUse()).toBe(true);
    const accessOf = ({ body }: (typeof requests)[number]) =>
      (body as { get(name: string): string }).get('componentaccessid');
    expect([requests[0]!, requests.at(-1)!].map(accessOf)).toEqual(['7', '8']);
  });

  it('rejects what the interface refuses, and says why', async () => {
    const { answers } = start();
    const api = TestBed.inject(SCORMAPIWrapperService);
    Object.assign(answers, { setvalue: 'false', getlasterror: '406', geterrorstring: 'Mismatch' });
    // The message has one line for each of code, text and diagnostic, and it is enough that it
    // contains the first two.
    await expect(api.doSetValue('cmi.score.scaled', 'x')).rejects.toThrow('406\nMismatch');
    // The server's answer is '', which would pass as a value if the error weren't 406.
    await expect(api.doGetValue('cmi.score.scaled')).rejects.toThrow('406');
  });

  it('keeps a preview from the server, and nothing that follows it', async () => {
    const { scorm, runtime, calls } = start();
    runtime.setValueWithKey('preview', true);
    await scorm.loadPage();
    await scorm.unloadPage('completed');
    expect(calls).toEqual([]);
    // The interface is chosen when a page loads, so this takes effect with the next one.
    runtime.setValueWithKey('preview', false);
    await scorm.loadPage();
    expect(calls[0]).toBe('initialize');
  });

  // Nothing and less than nothing give the same zero. 123.4 loses its fraction and becomes 1.23
  // seconds. 8,646,000 are 86,460 seconds, a day and a minute. 3,155,760,000 are 365.25 days,
  // which count as one year.
  it.each([
    [0, 'PT0H0M0S'],
    [-5, 'PT0H0M0S'],
    [123.4, 'PT1.23S'],
    [8_646_000, 'P1DT1M'],
    [3_155_760_000, 'P1Y'],
  ])('writes %d centiseconds as %s', (time, text) => {
    expect(centisecsToISODuration(time)).toBe(text);
  });
});
