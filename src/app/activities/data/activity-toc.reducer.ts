/*
 * Holds one course's contents rows in the store: the success action fills them, while a new
 * request or a purge puts the initial state back.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import type { TocItem } from './activity';
import * as actions from './activity.actions';

/** The table of contents of the details page's course. */
export interface ActivityTocState extends LoadStatus<{ tocItems: boolean }> {
  tocItems: TocItem[];
}

const initialState: ActivityTocState = { tocItems: [], loadingStatus: { tocItems: false } };

/**
 * Emptying on getToc keeps the rows of the course before from showing under the next one.
 */
export const activityTocReducer = withLoads(
  { tocItems: load(actions.getToc, actions.getTocSuccess) },
  createReducer(
    initialState,
    on(actions.getToc, actions.purgeToc, () => initialState),
    on(actions.getTocSuccess, (state, { activityToc }) => ({ ...state, ...activityToc })),
  ),
);
