import { DestroyRef, inject, type Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, defer, firstValueFrom, of } from 'rxjs';
import { Log } from '../events/log';
import { whileLost } from './another-try';
import { isAnswerLost } from './refusal';
import { FailureNotice } from './failure-notice.service';

export interface Attempt<A extends unknown[]> {
  /** True until the server has answered. */
  readonly isRunning: Signal<boolean>;
  /** Does nothing while it is running. */
  run(...values: A): Promise<void>;
}

/**
 * Something that the user asks of the server by a button: it happens once, however often the button
 * is pressed. When it fails, the user hears why and may press again; the steps after it don't happen.
 * What is told of a failure goes when the next attempt begins.
 *
 * What would be there twice after two attempts, such as an order or a message, has a second function,
 * which loads anew what the request changes, and resolves when it's there. When only the answer was lost,
 * the user first sees by it whether it has worked, and hears that it may have. Until then, the button
 * takes no second press. Where the app can see for itself that it has worked, the request takes `orFind`.
 *
 *     protected readonly removal = attempt(async (task: Task) => {
 *       await this.service.remove(task);
 *       this.tasks.reload();
 *     });
 *
 *     <button type="button" [disabled]="removal.isRunning()" (click)="removal.run(task)">
 */
export function attempt<A extends unknown[]>(
  action: (...values: A) => Promise<unknown>,
  reload?: () => unknown,
): Attempt<A> {
  const destroyRef = inject(DestroyRef);
  const failureNotice = inject(FailureNotice);
  const log = inject(Log);
  const isRunning = signal(false);
  return {
    isRunning: isRunning.asReadonly(),
    run: async (...values) => {
      if (isRunning()) return;
      isRunning.set(true);
      failureNotice.withdraw();
      const page = reload === SHOWN_ELSEWHERE ? undefined : failureNotice.page;
      try {
        await action(...values);
      } catch (error) {
        log.warn('error', error);
        if (reload && isAnswerLost(error)) {
          // The line that has dropped is down for the look, too.
          const look = defer(async () => reload()).pipe(
            whileLost(),
            catchError(() => of(undefined)),
            takeUntilDestroyed(destroyRef),
          );
          await firstValueFrom(look, { defaultValue: undefined });
          void failureNotice.tellThatItMayHaveWorked(page);
        } else {
          void failureNotice.tell(error);
        }
      } finally {
        isRunning.set(false);
      }
    },
  };
}

/** In place of a way to load it anew, for what the page doesn't show, such as an e-mail. */
export const SHOWN_ELSEWHERE = (): void => undefined;
