/*
 * Runs ServerWatch on a fake clock against a fake server, and judges it by how often a path was
 * asked and what its readers heard. A number given as an answer makes the request fail with that
 * status, 0 being a lost connection. Several tests exchange the answers midway, so that the next
 * request meets the new ones.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { map } from 'rxjs';
import { EventsService } from '../events/events.service';
import { ServerWatch } from './server-watch.service';

const ALIVE = '/public/core/user/alive';

describe('ServerWatch', () => {
  function start(answers: Record<string, unknown>) {
    vi.useFakeTimers();
    const { provider, requests } = fakeServer(answers);
    TestBed.configureTestingModule({ providers: [provider] });
    const watch = TestBed.inject(ServerWatch);
    const http = TestBed.inject(HttpClient);
    const countTo = (path: string) => requests.filter(({ url }) => url.endsWith(path)).length;
    /** What has come of a list: its answers, and each failure that was told. */
    const read = (path: string) => {
      const heard: unknown[] = [];
      http
        .get(path)
        .pipe(watch.keepAsking(() => heard.push('failed')))
        .subscribe({ next: (value) => heard.push(value), error: () => heard.push('given up') });
      return heard;
    };
    // The async variant lets promises settle between timers: untilThere resolves through one, and
    // repeated requests wait for it.
    return { answers, watch, countTo, read, wait: (ms: number) => vi.advanceTimersByTimeAsync(ms) };
  }

  it('asks a silent server by one question for all, more and more slowly, until it is back', async () => {
    const { answers, watch, countTo, read, wait } = start({ '/a': 500, '/b': 0, [ALIVE]: 500 });
    const lists = [read('/a'), read('/b')];
    await wait(60_000);
    expect(lists).toEqual([['failed'], ['failed']]);
    expect([countTo('/a'), countTo('/b')]).toEqual([1, 1]);
    // Each pause is stretched or cut by a random factor from 0.75 to 1.25, so only a range can be
    // expected.
    expect(countTo(ALIVE)).toBeGreaterThan(5);
    expect(countTo(ALIVE)).toBeLessThan(14);
    expect(watch.isAway()).toBe(true);

    Object.assign(answers, { '/a': 'A', '/b': 'B', [ALIVE]: 'true' });
    await wait(12_000);
    expect(lists).toEqual([
      ['failed', 'A'],
      ['failed', 'B'],
    ]);
    expect(watch.isAway()).toBe(false);
  });

  it('tries thrice what fails while the server answers others, and a refusal once', async () => {
    const { countTo, read, wait } = start({ '/a': 504, '/b': 404, [ALIVE]: 'true' });
    const lists = [read('/a'), read('/b')];
    await wait(60_000);
    // Of three tries, the first two failures are told and the third is thrown to the subscriber.
    // The 404 is thrown at once, without being told.
    expect(lists).toEqual([['failed', 'failed', 'given up'], ['given up']]);
    expect([countTo('/a'), countTo('/b')]).toEqual([3, 1]);
  });

  it('asks for what nobody can try again by hand until it is there, more and more rarely', async () => {
    const { answers, watch, countTo, wait } = start({ '/text': 500, [ALIVE]: 'true' });
    const heard = vi.fn();
    TestBed.inject(HttpClient).get('/text').pipe(watch.insist()).subscribe(heard);
    await wait(600_000);
    // The pauses double from 1 to 64 seconds. The first six take 63 seconds together and eight of
    // 64 fit into the rest, which makes about 15 requests in ten minutes.
    expect(countTo('/text')).toBeGreaterThan(10);
    expect(countTo('/text')).toBeLessThan(20);
    answers['/text'] = 'Back';
    await wait(70_000);
    expect(heard).toHaveBeenCalledExactlyOnceWith('Back');
  });

  it('is content with an answer to anybody, and asks at once when there is a network again', async () => {
    const { watch, countTo, wait } = start({ [ALIVE]: 0 });
    TestBed.inject(EventsService).broadcast(
      'ServerUnreachableErrorNotification',
      undefined as never,
    );
    await wait(30_000);
    const before = countTo(ALIVE);
    window.dispatchEvent(new Event('online'));
    await wait(0);
    expect(countTo(ALIVE)).toBe(before + 1);
    expect(watch.isAway()).toBe(true);

    // This wins the race in untilThere against the question, whose retries end with it, so another
    // minute adds nothing to the count.
    watch.hear();
    await wait(60_000);
    expect(watch.isAway()).toBe(false);
    expect(countTo(ALIVE)).toBe(before + 1);
  });

  it('asks anew for what the end of a session has stopped, once the user is back', async () => {
    const { answers, read, wait } = start({ '/a': 401 });
    const list = read('/a');
    await wait(60_000);
    // The third failure would be final for other errors. Without a session it is told as well, and
    // then only sessionIsBack leads to a fourth request.
    expect(list).toEqual(['failed', 'failed', 'failed']);
    answers['/a'] = 'A';
    TestBed.inject(EventsService).broadcast('sessionIsBack');
    await wait(0);
    expect(list.at(-1)).toBe('A');
  });

  // The answer to the lookup decides. An order becomes the result; null turns into undefined and
  // so into the error of notTaken, with status 503; a 404 is a refusal, which brings back the lost
  // request's own error, with status 0.
  it.each([
    ['what was found', { id: 3 }, { id: 3 }],
    ['that it has not worked', null, { status: 503 }],
    ['nothing', 404, { status: 0 }],
  ])('looks up whether a lost request has worked, and tells %s', async (_, found, expected) => {
    const { watch, wait } = start({ '/order': 0, '/orders': found, [ALIVE]: 'true' });
    const http = TestBed.inject(HttpClient);
    const outcome = vi.fn();
    const look = http.get('/orders').pipe(map((one) => one ?? undefined));
    http
      .post('/order', null)
      .pipe(watch.orLookUp(look))
      .subscribe({ next: outcome, error: outcome });
    await wait(10_000);
    expect(outcome).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(expected));
  });
});
