import { inject } from '@angular/core';
import { Actions, createEffect, type CreateEffectMetadata, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { catchError, defer, exhaustMap, type Observable, takeUntil, tap } from 'rxjs';
import { isAnswerLost, refusalOf } from './refusal';
import { FailureNotice } from './failure-notice.service';
import { requestFailed } from './loading.actions';
import { onceOnline } from './once-online';
import { signedOut } from './signed-out';

interface CommandOptions<C extends ActionCreator> {
  /** What a second press does while the first one runs. Left out: nothing. */
  flatten?: typeof exhaustMap;
  /**
   * For what would be there twice after two tries, such as a message: loads anew what the request
   * changes. When only the answer was lost, the user sees by it whether it has worked.
   */
  reload?: (action: ReturnType<C>) => Action[];
}

/**
 * Has the server do something that the user wants, and tells a refusal. As `flatten`, `mergeMap` is for
 * requests that don't concern each other, `concatMap` where the last press counts.
 */
export function requestEffect<C extends ActionCreator>(
  on: C,
  request: (action: ReturnType<C>) => Observable<Action>,
  { flatten = exhaustMap, reload }: CommandOptions<C> = {},
): Observable<Action> & CreateEffectMetadata {
  const actions$ = inject(Actions);
  const failureNotice = inject(FailureNotice);

  const fail = (action: ReturnType<C>, error: unknown, page: string): Action[] => {
    const failure = requestFailed({ load: action as Action, reason: refusalOf(error) });
    if (reload && isAnswerLost(error)) {
      void failureNotice.tellThatItMayHaveWorked(page);
      return [...reload(action), failure];
    }
    void failureNotice.tell(error);
    return [failure];
  };

  return createEffect(() =>
    actions$.pipe(
      ofType(on),
      flatten((action) => {
        failureNotice.withdraw();
        const { page } = failureNotice;
        return defer(() => request(action)).pipe(
          onceOnline(failureNotice),
          catchError((error: unknown) => fail(action, error, page)),
          takeUntil(signedOut(actions$)),
        );
      }),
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
