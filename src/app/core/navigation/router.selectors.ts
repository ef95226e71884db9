import type { MinimalRouterStateSnapshot, RouterReducerState } from '@ngrx/router-store';
import { createFeatureSelector, createSelector } from '@ngrx/store';

const selectRouter = createFeatureSelector<
  RouterReducerState<MinimalRouterStateSnapshot> | undefined
>('router');

/** The address after the last completed navigation: path and query, with a leading "/". */
export const selectUrl = createSelector(selectRouter, (router) => router?.state?.url ?? '');
