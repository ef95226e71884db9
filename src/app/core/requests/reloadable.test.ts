/*
 * Plays the server by hand: `start` builds a `reloadable` whose requests are subjects, and the
 * tests decide when each one answers, fails or completes. A request goes out only when
 * `TestBed.tick()` runs the effect, so a tick follows each `reload()` or change of course before
 * the new subject is used. The tests then compare value, loading and error together.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { EventsService } from '../events/events.service';
import { UnreadableAnswer } from '../server/answers';
import { reloadable } from './reloadable';

describe('reloadable', () => {
  /** With the requests in the order in which they were made, each waiting for its answers. */
  const start = (course = signal<number | undefined>(1)) => {
    // A repeated request adds a subject and replaces none, so a test can still answer an old one,
    // and the length tells how often the server was asked.
    const requests: Subject<string>[] = [];
    const tasks = TestBed.runInInjectionContext(() =>
      reloadable((_id: number) => {
        requests.push(new Subject());
        return requests.at(-1)!;
      }, course),
    );
    const state = () => [tasks.value(), tasks.isLoading(), tasks.error()];
    // Runs the effect for the first time, which makes `requests[0]` if there is a course.
    TestBed.tick();
    return { course, requests, tasks, state };
  };
  const reaches = (state: () => unknown[], expected: unknown[]) =>
    vi.waitFor(() => expect(state()).toEqual(expected));

  it("shows the last visit's answer, keeps it when the fresh one fails, and asks again", async () => {
    const { requests, tasks, state } = start();
    expect(state()).toEqual([undefined, true, undefined]);
    requests[0]!.next('last visit');
    await reaches(state, ['last visit', true, undefined]);
    // An answer alone leaves `isLoading` true; only the end of the request, by an error or by
    // completing, makes it false. The error is put beside the value and doesn't replace it.
    requests[0]!.error('offline');
    expect(state()).toEqual(['last visit', false, 'offline']);

    tasks.reload();
    TestBed.tick();
    expect(state()).toEqual(['last visit', true, undefined]);
    requests[1]!.next('fresh');
    requests[1]!.complete();
    await reaches(state, ['fresh', false, undefined]);
  });

  it('says that a list may be out of date when it could not be loaded anew, until it could', async () => {
    const { requests, tasks, state } = start();
    const lost = new Error('500');
    requests[0]!.next('old');
    requests[0]!.error(lost);
    // At a visit, what is kept may stay as it is.
    await reaches(state, ['old', false, lost]);
    // `isOutdated` needs a reload before the failure, besides a value and an error. The same
    // failure after `reload()` below makes it true.
    expect(tasks.isOutdated()).toBe(false);

    tasks.reload();
    TestBed.tick();
    requests[1]!.error(new Error('500'));
    await reaches(state, ['old', false, new Error('500')]);
    expect(tasks.isOutdated()).toBe(true);
    tasks.reload();
    TestBed.tick();
    requests[2]!.next('fresh');
    requests[2]!.complete();
    await reaches(state, ['fresh', false, undefined]);
    expect(tasks.isOutdated()).toBe(false);
  });

  it('asks again for what the end of the session has stopped', async () => {
    const { requests, state } = start();
    const events = TestBed.inject(EventsService);
    const over = new HttpErrorResponse({ status: 401 });
    requests[0]!.error(over);
    await reaches(state, [undefined, false, over]);
    events.broadcast('sessionIsBack');
    TestBed.tick();
    requests[1]!.next('contents');
    requests[1]!.complete();
    await reaches(state, ['contents', false, undefined]);

    // The second request has completed, so nothing is left to be repeated: the count stays at 2.
    events.broadcast('sessionIsBack');
    TestBed.tick();
    expect(requests).toHaveLength(2);
  });

  it('lets only the latest request count', async () => {
    const { requests, tasks, state } = start();
    tasks.reload();
    TestBed.tick();
    requests[0]!.next('Svenska');
    requests[1]!.next('English');
    await reaches(state, ['English', true, undefined]);

    tasks.reload();
    TestBed.tick();
    // Setting a value unsubscribes from `requests[2]`, so 'late' is dropped. It changes neither
    // the course nor the count of reloads, so the tick after it makes no fourth request.
    tasks.set('typed meanwhile');
    requests[2]!.next('late');
    expect(state()).toEqual(['typed meanwhile', false, undefined]);
    TestBed.tick();
    expect(requests).toHaveLength(3);
  });

  it('shows nothing of the last course in the next one', async () => {
    const { course, requests, tasks, state } = start();
    requests[0]!.next('of course 1');
    await reaches(state, ['of course 1', true, undefined]);
    course.set(2);
    TestBed.tick();
    // The new course has reset the state and ended the subscription to the first request, so this
    // answer can't show up under course 2.
    requests[0]!.next('late');
    expect(state()).toEqual([undefined, true, undefined]);
    requests[1]!.error('refused');
    await reaches(state, [undefined, false, 'refused']);
    course.set(undefined);
    TestBed.tick();
    expect(state()).toEqual([undefined, false, undefined]);
    // Without a course, `reload()` returns before it changes anything: `isLoading` stays false and
    // no third request is made.
    tasks.reload();
    TestBed.tick();
    expect(requests).toHaveLength(2);
  });

  it('fails when the server answers nothing, rather than to wait for ever', async () => {
    const { requests, state } = start();
    // Null counts as a failure only once loading is over, so the error appears with `complete()`,
    // not with this answer.
    requests[0]!.next(null as unknown as string);
    requests[0]!.complete();
    await reaches(state, [null, false, new UnreadableAnswer(null)]);
  });
});
