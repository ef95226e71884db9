import {
  getRouterSelectors,
  type MinimalRouterStateSnapshot,
  type RouterReducerState,
} from '@ngrx/router-store';
import { createFeatureSelector, createSelector } from '@ngrx/store';

const selectRouter = createFeatureSelector<
  RouterReducerState<MinimalRouterStateSnapshot> | undefined
>('router');

/** The address after the last completed navigation: path and query, with a leading "/". */
export const selectUrl = createSelector(selectRouter, (router) => router?.state?.url ?? '');

/**
 * `selectRouteParams` gives the parameters of the innermost route that is shown, as texts, and
 * `selectRouteParam('classid')` one of them. Without a route there are none.
 */
export const { selectRouteParams, selectRouteParam } = getRouterSelectors();
