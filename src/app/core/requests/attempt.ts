import { DestroyRef, inject, type Signal, signal } from '@angular/core';
import { MatDialogRef } from '@angular/material/dialog';
import { firstValueFrom, Subject } from 'rxjs';
import { Log } from '../events/log';
import { Sending } from './sending.service';

export interface Attempt<A extends unknown[]> {
  /** True until the server has answered. */
  readonly isRunning: Signal<boolean>;
  /** Does nothing while it is running. */
  run(...values: A): Promise<void>;
  /** For "Cancel" in what stays on the page: what still waits for the server isn't sent any more. */
  giveUp(): void;
}

/**
 * Something that the user asks of the server by a button: it happens once, however often the button
 * is pressed. When it fails, the user hears why and may press again; the steps after it don't happen.
 * Ask the user whatever there is to ask before it runs.
 *
 * Where the page shows what the request changes, a second function loads that anew: when only the answer
 * was lost, the user sees by it whether it has worked.
 *
 *     protected readonly removal = attempt(
 *       async (task: Task) => {
 *         await this.service.remove(task);
 *         this.tasks.reload();
 *       },
 *       () => this.tasks.reload(),
 *     );
 *
 *     <button type="button" [disabled]="removal.isRunning()" (click)="removal.run(task)">
 */
export function attempt<A extends unknown[]>(
  action: (...values: A) => Promise<unknown>,
  reload: () => unknown = () => undefined,
): Attempt<A> {
  const log = inject(Log);
  const sending = inject(Sending);
  const givenUp = new Subject<void>();
  const isRunning = signal(false);
  inject(DestroyRef).onDestroy(() => givenUp.next());
  // A dialog is still there while it fades out.
  inject(MatDialogRef, { optional: true })
    ?.beforeClosed()
    .subscribe(() => givenUp.next());
  return {
    isRunning: isRunning.asReadonly(),
    run: async (...values) => {
      if (isRunning()) return;
      isRunning.set(true);
      try {
        await firstValueFrom(sending.send(() => action(...values), givenUp));
      } catch (error) {
        log.warn('error', error);
        sending.tellFailure(error, reload);
      } finally {
        isRunning.set(false);
      }
    },
    giveUp: () => givenUp.next(),
  };
}
