import type { Params } from '@angular/router';
import { createReducer, on } from '@ngrx/store';
import * as history from './history.actions';

export interface RouteStackEntry {
  /** The address without its query part, with its leading "/". */
  path: string;
  params: Params;
}

export interface HistoryState {
  /** Counts the completed navigations of the run, of both front ends. */
  navigationId: number;
  /** The visited routes of front end 2, oldest first. */
  routeStack: RouteStackEntry[];
}

export const initialHistoryState: HistoryState = { navigationId: 0, routeStack: [] };

export const historyReducer = createReducer(
  initialHistoryState,
  on(history.historyPush, (state, { path, params }) => ({
    ...state,
    routeStack: [...state.routeStack, { path, params }],
  })),
  on(history.historyPop, (state) => ({ ...state, routeStack: state.routeStack.slice(0, -1) })),
  on(history.historyPurge, (state) => ({ ...state, routeStack: [] })),
  on(history.incrementRouterNavigationId, (state) => ({
    ...state,
    navigationId: state.navigationId + 1,
  })),
);
