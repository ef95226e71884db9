import type { HttpErrorResponse } from '@angular/common/http';
import { type MonoTypeOperatorFunction, retry, throwError, timer } from 'rxjs';

/** In milliseconds. With each try, it's that much longer. */
const PAUSE = 3_000;

/**
 * Asks for a text until the server answers: whoever is without a network for a moment would otherwise
 * have buttons without names from then on.
 */
export const untilAnswered = <T>(): MonoTypeOperatorFunction<T> =>
  retry({
    delay: (error: HttpErrorResponse, tries) =>
      error.status > 0 && error.status < 500 ? throwError(() => error) : timer(PAUSE * tries),
  });
