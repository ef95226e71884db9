import type { HttpErrorResponse } from '@angular/common/http';
import { type MonoTypeOperatorFunction, retry, throwError } from 'rxjs';
import { networkOr, pauseAfter } from '../device/network';

/**
 * Asks until the server answers, for texts and the like: whoever is without a network for a moment
 * would otherwise have buttons without names from then on.
 */
export const untilAnswered = <T>(): MonoTypeOperatorFunction<T> =>
  retry({
    delay: (error: HttpErrorResponse, tries) =>
      error.status > 0 && error.status < 500
        ? throwError(() => error)
        : networkOr(pauseAfter(tries)),
  });
