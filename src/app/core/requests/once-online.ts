import { defer, type MonoTypeOperatorFunction, retry, tap, throwError } from 'rxjs';
import { networkOr, PAUSE } from '../device/network';
import type { FailureNotice } from './failure-notice.service';
import { isAnswerLost } from './refusal';

/**
 * Whatever is sent without a network has reached nobody: it goes out again as soon as there is one, and
 * the user hears what the app waits for.
 */
export const onceOnline =
  <T>(notice: FailureNotice): MonoTypeOperatorFunction<T> =>
  (request) =>
    defer(() => {
      if (navigator.onLine) return request;
      let wasOffline: boolean;
      void notice.tell(undefined, 'core::still_starting');
      return defer(() => {
        wasOffline = !navigator.onLine;
        return request;
      }).pipe(
        retry({
          delay: (error) =>
            wasOffline && isAnswerLost(error)
              ? networkOr(PAUSE)
              : throwError(() => error as unknown),
        }),
        tap({ next: () => notice.withdraw(), error: () => notice.withdraw() }),
      );
    });
