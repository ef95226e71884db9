/*
 * Defines the store actions of the way back: the reducer answers those that change the stack or
 * the count, while going back changes no state itself and only sets off an effect.
 */
import type { Params } from '@angular/router';
import { createAction, props } from '@ngrx/store';

export const HistoryActions = {
  GO_BACK: '[History] Go Back',
  INCREMENT_ROUTER_NAVIGATION_ID: '[History] Inc. Nav. Id',
  PUSH: '[History] Push',
  POP: '[History] Pop',
  PURGE: '[History] Purge',
} as const;

/** Leaves the current screen for the one that it was opened from. */
export const historyGoBack = createAction(HistoryActions.GO_BACK);
/**
 * Dispatched for cancelled navigations as well as for completed ones.
 */
export const incrementRouterNavigationId = createAction(
  HistoryActions.INCREMENT_ROUTER_NAVIGATION_ID,
);
export const historyPush = createAction(
  HistoryActions.PUSH,
  props<{ path: string; params: Params }>(),
);
export const historyPop = createAction(HistoryActions.POP);
export const historyPurge = createAction(HistoryActions.PURGE);
