import { inject } from '@angular/core';
import { Actions, createEffect, type CreateEffectMetadata, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { catchError, exhaustMap, filter, type Observable, takeUntil, tap } from 'rxjs';
import { refusalOf } from '../server/failure';
import { Drafts } from './drafts.service';
import { giveUp, requestFailed } from './loading.actions';
import { Sending } from './sending.service';
import { signedOut } from './signed-out';

interface CommandOptions<C extends ActionCreator> {
  /** What a second press does while the first one runs. Left out: nothing. */
  flatten?: typeof exhaustMap;
  /** Loads anew what the request changes: when only the answer was lost, the user sees it by that. */
  reload?: (action: ReturnType<C>) => Action[];
}

/**
 * Has the server do something that the user wants, and tells a refusal. It outlives the page: "Cancel"
 * dispatches `giveUp`. As `flatten`, `mergeMap` is for requests that don't concern each other,
 * `concatMap` where the last press counts.
 */
export function requestEffect<C extends ActionCreator>(
  on: C,
  request: (action: ReturnType<C>) => Observable<Action>,
  { flatten = exhaustMap, reload = () => [] }: CommandOptions<C> = {},
): Observable<Action> & CreateEffectMetadata {
  const actions$ = inject(Actions);
  const drafts = inject(Drafts);
  const sending = inject(Sending);
  return createEffect(() =>
    actions$.pipe(
      ofType(on),
      flatten((action) => {
        const sent = action as Action;
        const givenUp = actions$.pipe(
          ofType(giveUp),
          filter(({ load }) => load === sent),
        );
        return sending
          .send(() => {
            drafts.follow(sent, 'left');
            return request(action);
          }, givenUp)
          .pipe(
            tap({
              complete: () => drafts.follow(sent, 'taken'),
              error: () => drafts.follow(sent, 'failed'),
            }),
            catchError((error: unknown) => {
              const next: Action[] = [];
              sending.tellFailure(error, () => next.push(...reload(action)));
              return [...next, requestFailed({ load: sent, reason: refusalOf(error) })];
            }),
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
