import { type Action, createAction, props } from '@ngrx/store';

export interface LoadFailure {
  /** What was asked for. Dispatched again, it tries again. */
  load: Action;
  /** The server's, when it gave one. */
  reason?: string;
  /** The user has no right to it. */
  isForbidden?: boolean;
}

export const LoadingActions = {
  REQUEST_FAILED: '[Loading] Request Failed',
  GIVE_UP: '[Loading] Give Up',
} as const;

/** Something that a slice wanted from the server hasn't come. */
export const requestFailed = createAction(LoadingActions.REQUEST_FAILED, props<LoadFailure>());

/** The user doesn't want it any more. What still waits for the server isn't sent, and has failed. */
export const giveUp = createAction(LoadingActions.GIVE_UP, props<{ load: Action }>());
