/*
 * Builds the two kinds of NgRx effect that commands need: one that sends a request and dispatches
 * what comes of it, and one that only acts on the screen. Both call `inject`, so they must be
 * called in an injection context, such as a field initialiser of an effects class.
 */
import { inject } from '@angular/core';
import { refusalOf } from '@app/core/server/refusal';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { requestFailed } from '@app/core/session/loading.actions';
import { FailureNotice } from '@app/core/view/failure-notice.service';
import { Actions, createEffect, type CreateEffectMetadata, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { catchError, exhaustMap, filter, type Observable, of, takeUntil, tap } from 'rxjs';

/**
 * Has the server do something that the user wants. A second press while it runs does nothing, and a
 * refusal is told.
 */
export function requestEffect<C extends ActionCreator>(
  on: C,
  request: (action: ReturnType<C>) => Observable<Action>,
): Observable<Action> & CreateEffectMetadata {
  const actions$ = inject(Actions);
  const failureNotice = inject(FailureNotice);
  const signedOut$ = actions$.pipe(
    ofType(setAuthenticated),
    filter(({ authenticated }) => !authenticated),
  );
  // The error is caught inside `exhaustMap`, so it ends this one request and the effect goes on
  // listening. `takeUntil` comes last, so signing out drops the request and a late answer
  // dispatches nothing. Further presses are ignored until the inner observable completes, so
  // `request` has to return one that does.
  return createEffect(() =>
    actions$.pipe(
      ofType(on),
      exhaustMap((action) =>
        request(action).pipe(
          catchError((error: unknown) => {
            void failureNotice.tell(error);
            return of(requestFailed({ load: action as Action, reason: refusalOf(error) }));
          }),
          takeUntil(signedOut$),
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
  // Without `dispatch: false` the effect would dispatch the very action it listens to, and go
  // round for ever.
  return createEffect(() => actions$.pipe(ofType(on), tap(act)), { dispatch: false });
}
