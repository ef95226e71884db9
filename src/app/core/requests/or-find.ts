import { catchError, map, type MonoTypeOperatorFunction, type Observable, of } from 'rxjs';
import { whileLost } from './another-try';
import { isAnswerLost } from './refusal';

/**
 * When only the answer was lost, looks whether what was sent is there, and goes on with what is found, as
 * if the answer had come. So nobody sends it twice. With nothing found, the request has failed. A line
 * that has dropped is down for the look, too: it's repeated until it has worked.
 */
export const orFind = <T>(look: Observable<T | undefined>): MonoTypeOperatorFunction<T> =>
  catchError((error: unknown) => {
    if (!isAnswerLost(error)) throw error;
    return look.pipe(
      whileLost(),
      catchError(() => of(undefined)),
      map((found) => {
        if (found === undefined) throw error;
        return found;
      }),
    );
  });
