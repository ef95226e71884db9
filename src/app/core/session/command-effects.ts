import { inject } from '@angular/core';
import { Actions, createEffect, type CreateEffectMetadata, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { catchError, exhaustMap, type Observable, of, takeUntil, tap } from 'rxjs';
import { refusalOf } from '../server/refusal';
import { FailureNotice } from '../view/failure-notice.service';
import { requestFailed } from './loading.actions';
import { signedOut } from './signed-out';

/**
 * Has the server do something that the user wants, and tells a refusal. A second press while it runs
 * does nothing, unless `flatten` is another operator: `mergeMap` for requests that don't concern each
 * other, `concatMap` where the last press counts.
 */
export function requestEffect<C extends ActionCreator>(
  on: C,
  request: (action: ReturnType<C>) => Observable<Action>,
  flatten: typeof exhaustMap = exhaustMap,
): Observable<Action> & CreateEffectMetadata {
  const actions$ = inject(Actions);
  const failureNotice = inject(FailureNotice);
  return createEffect(() =>
    actions$.pipe(
      ofType(on),
      flatten((action) =>
        request(action).pipe(
          catchError((error: unknown) => {
            void failureNotice.tell(error);
            return of(requestFailed({ load: action as Action, reason: refusalOf(error) }));
          }),
          takeUntil(signedOut(actions$)),
        ),
      ),
    ),
  );
}

/** Does something on the screen, such as going elsewhere. */
export function screenEffect<C extends ActionCreator>(
  on: C,
  act: (action: ReturnType<C>) => void,
): Observable<unknown> & CreateEffectMetadata {
  const actions$ = inject(Actions);
  return createEffect(() => actions$.pipe(ofType(on), tap(act)), { dispatch: false });
}
