/*
 * Drives attempt through failure, silence, recovery and departure, with fake timers in place of
 * real waits. The dialog is replaced by promises kept on a stack: a test settles the newest with a
 * choice, and a close by the service settles it with nothing. Each test begins a step, lets time
 * or an answer pass, and then awaits what the attempt gives.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Refusal } from '@app/core/server/failure';
import { Overtaken } from '@app/core/requests/overtaken';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { fakeServer } from '@testing/server';
import { CourseTroubleService } from './course-trouble.service';

describe('CourseTroubleService', () => {
  /** Questions wait until the test answers them, or somebody closes them. */
  function start() {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [fakeServer({ '/alive': 'true' }).provider] });
    const dialogs = TestBed.inject(LazyDialogs);
    const open: ((choice?: unknown) => void)[] = [];
    const ask = vi
      .spyOn(dialogs, 'open')
      .mockImplementation(() => new Promise((resolve) => open.push(resolve as () => void)));
    // Whatever name is closed, the newest question ends with undefined. After withdraw, the
    // service ignores that, because it has already cleared the object that stands for the dialog.
    vi.spyOn(dialogs, 'close').mockImplementation(() => open.pop()?.());
    const trouble = TestBed.inject(CourseTroubleService);
    const leave = vi.fn();
    trouble.leaveRequests.subscribe(leave);
    return { trouble, ask, answer: (choice: string) => open.pop()!(choice), leave };
  }
  const pass = (time = 0) => vi.advanceTimersByTimeAsync(time);

  it('asks once about all that has failed, and tries all of it again', async () => {
    const { trouble, ask, answer } = start();
    const steps = [1, 2].map((value) =>
      vi.fn<() => Promise<number>>().mockRejectedValueOnce('lost').mockResolvedValue(value),
    );
    const results = Promise.all(steps.map((step) => trouble.attempt(step)));
    await pass();
    expect(ask).toHaveBeenCalledOnce();
    // Both failures wait in one set, and only the first opened a dialog, so a single answer has to
    // restart both steps.
    answer('again');
    expect(await results).toEqual([1, 2]);
  });

  it('asks after half a minute, and takes an answer that still comes', async () => {
    const { trouble, ask } = start();
    const result = trouble.attempt(
      () => new Promise((resolve) => setTimeout(() => resolve('late'), 40_000)),
    );
    await pass(29_000);
    expect(ask).not.toHaveBeenCalled();
    await pass(2_000);
    expect(ask).toHaveBeenCalledOnce();
    // 29, 2 and 10 make 41 seconds: the step answers at 40, while the question from second 30 is
    // still open.
    await pass(10_000);
    expect(await result).toBe('late');
  });

  it('goes on by itself as soon as the server answers, but for what it refuses', async () => {
    const { trouble, ask } = start();
    const step = vi.fn().mockRejectedValueOnce(new HttpErrorResponse({ status: 0 }));
    const result = trouble.attempt(step.mockResolvedValue('back'));
    const refused = vi.fn().mockRejectedValue(new Refusal());
    void trouble.attempt(refused);
    // Twelve seconds stay below the 30 of PATIENCE, so a failure opens the question, not the
    // timer. Nobody answers it, yet the first step is run again, and the refused one isn't.
    await pass(12_000);
    expect(await result).toBe('back');
    expect(ask).toHaveBeenCalledOnce();
    expect(refused).toHaveBeenCalledOnce();
  });

  it('takes the answer to the latest try, though that has overtaken another', async () => {
    const { trouble, answer } = start();
    const tries: { resolve: (answer: string) => void; reject: (error: Error) => void }[] = [];
    const result = trouble.attempt(
      () => new Promise<string>((resolve, reject) => tries.push({ resolve, reject })),
    );
    await pass(30_000);
    answer('again');
    await pass();
    // The second try has ended the subscription to the first, so this rejection reaches nobody. If
    // it were still heard, the attempt would resolve with nothing before the answer came.
    tries[0]!.reject(new Overtaken());
    await pass();
    tries[1]!.resolve('there');
    expect(await result).toBe('there');
  });

  it('gives nothing to whoever leaves, and asks nobody who has left', async () => {
    const { trouble, ask, answer, leave } = start();
    const first = trouble.attempt(() => Promise.reject(new Error('lost')));
    await pass();
    answer('leave');
    expect(await first).toBeUndefined();
    expect(leave).toHaveBeenCalledOnce();

    const second = trouble.attempt(async () => {
      await new Promise((resolve) => setTimeout(resolve, 100));
      throw new Error('lost');
    });
    // The step is still under way here. When it fails after 100 ms, the visit has changed, so the
    // attempt resolves with nothing and the count of questions stays at one.
    trouble.forget();
    await pass(100);
    expect(await second).toBeUndefined();
    expect(ask).toHaveBeenCalledOnce();
  });
});
