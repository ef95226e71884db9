import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { attempt } from './attempt';
import { FailureNotice } from './failure-notice.service';

it('happens once for two presses, says why it failed, and can be tried again', async () => {
  const tell = vi.fn();
  const withdraw = vi.fn();
  TestBed.configureTestingModule({
    providers: [{ provide: FailureNotice, useValue: { tell, withdraw } }],
  });
  const send = vi.fn().mockRejectedValueOnce('No seat').mockResolvedValue(undefined);
  const reload = vi.fn();
  const booking = TestBed.runInInjectionContext(() =>
    attempt(async (course: number) => {
      await send(course);
      reload();
    }),
  );

  const first = booking.run(5);
  expect(booking.isRunning()).toBe(true);
  await booking.run(5);
  await first;
  expect(send).toHaveBeenCalledExactlyOnceWith(5);
  expect(tell).toHaveBeenCalledExactlyOnceWith('No seat');
  expect(reload).not.toHaveBeenCalled();
  expect(booking.isRunning()).toBe(false);

  withdraw.mockClear();
  await booking.run(5);
  expect(withdraw).toHaveBeenCalledOnce();
  expect(reload).toHaveBeenCalledOnce();
});

it('lets nobody press again before the look after a lost answer has worked', async () => {
  vi.useFakeTimers();
  const lost = new HttpErrorResponse({ status: 0 });
  const tellThatItMayHaveWorked = vi.fn();
  const notice = { tellThatItMayHaveWorked, withdraw: () => undefined };
  TestBed.configureTestingModule({ providers: [{ provide: FailureNotice, useValue: notice }] });
  const reload = vi.fn().mockRejectedValueOnce(lost).mockResolvedValue(undefined);
  const order = TestBed.runInInjectionContext(() => attempt(() => Promise.reject(lost), reload));
  void order.run();
  await vi.advanceTimersByTimeAsync(4_000);
  expect(order.isRunning()).toBe(true);
  expect(tellThatItMayHaveWorked).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2_000);
  expect(order.isRunning()).toBe(false);
  expect(tellThatItMayHaveWorked).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

it.each([
  { status: 0, isLost: true },
  { status: 504, isLost: true },
  { status: 409, isLost: false },
])('loads anew what it changes when the answer is lost: %o', async ({ status, isLost }) => {
  const tell = vi.fn();
  const tellThatItMayHaveWorked = vi.fn();
  const notice = { tell, tellThatItMayHaveWorked, withdraw: () => undefined };
  TestBed.configureTestingModule({ providers: [{ provide: FailureNotice, useValue: notice }] });
  const reload = vi.fn();
  const order = TestBed.runInInjectionContext(() =>
    attempt(() => Promise.reject(new HttpErrorResponse({ status })), reload),
  );
  await order.run();
  expect(reload).toHaveBeenCalledTimes(isLost ? 1 : 0);
  expect(tellThatItMayHaveWorked).toHaveBeenCalledTimes(isLost ? 1 : 0);
  expect(tell).toHaveBeenCalledTimes(isLost ? 0 : 1);
});
