import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import * as actions from './activities.actions';
import type { TagRow } from './activity';

export interface ActivitiesTagsState extends LoadStatus<{
  activitiesTags: boolean;
  /** The lists themselves stand in a slice of their own. */
  activitiesByTagId: Record<number, boolean>;
}> {
  activitiesTags: TagRow[];
  /** The learner has worked on something, which may have brought other rows. */
  isOutOfDate?: boolean;
}

const initialState: ActivitiesTagsState = {
  activitiesTags: [],
  loadingStatus: { activitiesTags: true, activitiesByTagId: {} },
};

export const activitiesTagsReducer = withLoads(
  {
    activitiesTags: load(actions.getActivitiesTags, actions.getActivitiesTagsSuccess),
    activitiesByTagId: load(
      actions.getActivitiesByTagId,
      actions.getActivitiesByTagIdSuccess,
      ({ tagId }) => tagId,
    ),
  },
  createReducer(
    initialState,
    on(actions.getActivitiesTagsSuccess, (state, { activitiesTags }) => ({
      ...state,
      // Rows whose lists are on their way keep their placeholders.
      activitiesTags: activitiesTags.map((row) => ({
        ...row,
        hasIntersected: row.hasIntersected || hasBeenSeen(state.activitiesTags, row.id),
      })),
      isOutOfDate: false,
    })),
    on(actions.contentHasEnded, (state) => ({ ...state, isOutOfDate: true })),
    on(actions.tagHasIntersected, (state, { tagId }) => ({
      ...state,
      activitiesTags: withIntersection(state.activitiesTags, tagId),
    })),
  ),
);

const hasBeenSeen = (rows: TagRow[], tagId: number): boolean =>
  rows.some(({ id, hasIntersected }) => id === tagId && hasIntersected);

/** The rows, with one of them marked as seen. */
export const withIntersection = <Row extends TagRow>(rows: Row[], tagId: number): Row[] =>
  rows.map((row) => (row.id === tagId ? { ...row, hasIntersected: true } : row));
