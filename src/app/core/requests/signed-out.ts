import { type Actions, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { filter, type Observable } from 'rxjs';
import { setAuthenticated } from '../session/front-end-env.actions';

/** Emits when the user signs out. An answer that comes after that belongs to nobody. */
export const signedOut = (actions$: Actions): Observable<Action> =>
  actions$.pipe(
    ofType(setAuthenticated),
    filter(({ authenticated }) => !authenticated),
  );
