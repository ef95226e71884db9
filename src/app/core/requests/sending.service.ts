import { inject, Service } from '@angular/core';
import {
  defer,
  from,
  mergeMap,
  type MonoTypeOperatorFunction,
  NEVER,
  type Observable,
  type ObservableInput,
  race,
  switchMap,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { failureOf } from '../server/failure';
import { ServerWatch } from '../server/server-watch.service';
import { FailureNotice } from './failure-notice.service';
import { Overtaken } from './overtaken';

/** After so long without an answer, in milliseconds, the user hears that it takes long. */
const PATIENCE = 8_000;

/** How the app sends what a user wants, be it by `attempt` or by `requestEffect`. */
@Service()
export class Sending {
  private readonly notice = inject(FailureNotice);
  private readonly watch = inject(ServerWatch);

  /**
   * While the server is away, this says so and waits, and the user can still give it up. Then it begins,
   * and is never repeated by itself.
   */
  send<T>(request: () => ObservableInput<T>, givenUp: Observable<unknown> = NEVER): Observable<T> {
    return defer(() => {
      this.notice.withdraw();
      const end = givenUp.pipe(mergeMap(() => throwError(() => new Overtaken())));
      return race(this.watch.whenThere, end).pipe(
        this.tellMeanwhile('core::still_starting', 0),
        switchMap(() => from(request()).pipe(this.tellMeanwhile('core::takes_longer', PATIENCE))),
      );
    });
  }

  /** Says what the user waits for, unless that comes first, and takes the notice back when it has come. */
  private tellMeanwhile<T>(textKey: string, patience: number): MonoTypeOperatorFunction<T> {
    return (awaited) =>
      defer(() => {
        let hasTold = false;
        const telling = timer(patience).subscribe(() => {
          hasTold = true;
          void this.notice.tell(undefined, textKey);
        });
        const stop = () => {
          telling.unsubscribe();
          if (hasTold) this.notice.withdraw();
          hasTold = false;
        };
        return awaited.pipe(tap({ next: stop, error: stop, finalize: stop }));
      });
  }

  /** Says why it failed. When only the answer was lost, `reload` shows whether it has worked. */
  tellFailure(error: unknown, reload: () => unknown = () => undefined): void {
    if (failureOf(error) === 'lost') {
      reload();
      void this.notice.tell(undefined, 'core::may_have_worked');
    } else {
      void this.notice.tell(error);
    }
  }
}
