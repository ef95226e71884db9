/*
 * Checks the life of an attempt from the press of the button to success, refusal, lost answer or
 * giving up. The notice and the server watch are replaced, so the tests read what the user is told
 * and decide when the server is there. What lies between them and the attempt is the real code.
 * Two tests use fake timers, as they depend on waiting.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { MatDialogRef } from '@angular/material/dialog';
import { defer, of, Subject, take } from 'rxjs';
import { ServerWatch } from '../server/server-watch.service';
import { attempt } from './attempt';
import { FailureNotice } from './failure-notice.service';

const back = new Subject<void>();
let isAway: boolean;
const notice = { tell: vi.fn(), withdraw: vi.fn() };

beforeEach(() => {
  isAway = false;
  const watch = {
    // `defer` looks at `isAway` anew for each subscriber, so a test can change it after the setup.
    isAway: () => isAway,
    whenThere: defer(() => (isAway ? back.pipe(take(1)) : of(true))),
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: FailureNotice, useValue: notice },
      { provide: ServerWatch, useValue: watch },
      { provide: MatDialogRef, useValue: { beforeClosed: () => closing } },
    ],
  });
});

/**
 * The dialog's `beforeClosed` gives this subject, so a test can close the dialog without opening
 * one.
 */
const closing = new Subject<void>();

/**
 * `attempt` calls `inject`, which works only within an injection context.
 */
const attemptOf = (...args: Parameters<typeof attempt<[number]>>) =>
  TestBed.runInInjectionContext(() => attempt(...args));

it('happens once for two presses, says why it failed, and can be tried again', async () => {
  const send = vi.fn().mockRejectedValueOnce('No seat').mockResolvedValue(undefined);
  const next = vi.fn();
  const booking = attemptOf(async (course: number) => {
    await send(course);
    next();
  });

  const first = booking.run(5);
  // The flag is set before the first `await` in `run`, so the second press below finds it and
  // returns at once.
  expect(booking.isRunning()).toBe(true);
  await booking.run(5);
  await first;
  expect(send).toHaveBeenCalledExactlyOnceWith(5);
  expect(notice.tell).toHaveBeenCalledExactlyOnceWith('No seat');
  expect(next).not.toHaveBeenCalled();
  expect(booking.isRunning()).toBe(false);

  // Forgets the calls of the first try, so that the count below belongs to the second alone.
  notice.withdraw.mockClear();
  await booking.run(5);
  expect(notice.withdraw).toHaveBeenCalledOnce();
  expect(next).toHaveBeenCalledOnce();
});

// Status 0 means that no response came, and 504 that a gateway waited in vain: the request may
// have been carried out. 503 and 409 are answers.
it.each([
  { status: 0, isLost: true },
  { status: 504, isLost: true },
  { status: 503, isLost: false },
  { status: 409, isLost: false },
])('says that it may have worked only when the answer was lost: %o', async ({ status, isLost }) => {
  const error = new HttpErrorResponse({ status });
  const reload = vi.fn();
  await attemptOf(() => Promise.reject(error), reload).run(1);
  expect(reload).toHaveBeenCalledTimes(isLost ? 1 : 0);
  expect(notice.tell.mock.calls).toEqual(
    isLost ? [[undefined, 'core::may_have_worked']] : [[error]],
  );
});

it('begins only once the server is there, says what it waits for, and can be given up', async () => {
  vi.useFakeTimers();
  isAway = true;
  const send = vi.fn().mockResolvedValue(undefined);
  const order = attemptOf(send);
  void order.run(1);
  await vi.advanceTimersByTimeAsync(0);
  expect(notice.tell).toHaveBeenLastCalledWith(undefined, 'core::still_starting');
  // The button "Cancel" and a closing dialog both end the wait, and the attempt can run again
  // after either.
  for (const giveUp of [() => order.giveUp(), () => closing.next()]) {
    void order.run(1);
    giveUp();
    await vi.advanceTimersByTimeAsync(0);
    expect(order.isRunning()).toBe(false);
  }
  // Had one of the runs that were given up still been waiting, this would send it.
  back.next();
  expect(send).not.toHaveBeenCalled();

  void order.run(2);
  // `isAway` is still true, so the order has to wait; the subject replays nothing and must emit
  // after `run`.
  back.next();
  await vi.advanceTimersByTimeAsync(0);
  expect(send).toHaveBeenCalledExactlyOnceWith(2);
  expect(order.isRunning()).toBe(false);
});

it('says after eight seconds that it takes long, and sends nothing twice', async () => {
  vi.useFakeTimers();
  // A promise that never settles stands for a server that doesn't answer.
  const send = vi.fn(() => new Promise(() => undefined));
  const order = attemptOf(send);
  void order.run(1);
  await vi.advanceTimersByTimeAsync(7_900);
  expect(notice.tell).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(notice.tell).toHaveBeenCalledExactlyOnceWith(undefined, 'core::takes_longer');
  // Giving up only stops what hasn't been sent. This request is on its way, so the attempt goes on
  // running.
  order.giveUp();
  expect(order.isRunning()).toBe(true);
  expect(send).toHaveBeenCalledOnce();
});
