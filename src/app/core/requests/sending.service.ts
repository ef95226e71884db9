import { inject, Service } from '@angular/core';
import {
  defer,
  mergeMap,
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

/** After so long without an answer, in milliseconds, the user hears what the app waits for. */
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
      let hasTold = false;
      const telling = timer(this.watch.isAway() ? 0 : PATIENCE).subscribe(() => {
        hasTold = true;
        void this.notice.tell(undefined, 'core::still_starting');
      });
      const stopTelling = () => {
        telling.unsubscribe();
        if (hasTold) this.notice.withdraw();
        hasTold = false;
      };
      const end = givenUp.pipe(mergeMap(() => throwError(() => new Overtaken())));
      return race(this.watch.whenThere, end).pipe(
        switchMap(request),
        tap({ next: stopTelling, error: stopTelling, finalize: stopTelling }),
      );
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
