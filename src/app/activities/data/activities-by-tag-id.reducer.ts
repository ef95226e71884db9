/*
 * Keeps loaded lists under their tag keys. A new list replaces the old one of its key, and a list
 * that is out of date is dropped whole instead of being edited.
 */
import { createReducer, on } from '@ngrx/store';
import * as actions from './activities.actions';
import type { Activity } from './activity';

/** The activities of each tag that has come into view, by `tagKey`. */
export type ActivitiesByTagIdState = Record<string, Activity[]>;

const initialState: ActivitiesByTagIdState = {};

/**
 * When activity 5/7 goes, the lists that hold 5/7 disappear, while one that has just 5/8 stays.
 */
export const activitiesByTagIdReducer = createReducer(
  initialState,
  on(actions.getActivitiesByTagIdSuccess, (state, { activitiesByTagId }) => ({
    ...state,
    ...activitiesByTagId,
  })),
  on(actions.invalidateTagByActivity, (state, { classid, instanceid }) =>
    Object.fromEntries(
      Object.entries(state).filter(
        ([, list]) => !list.some((one) => one.classid === classid && one.instanceid === instanceid),
      ),
    ),
  ),
  on(actions.invalidateAllTags, actions.contentHasEnded, () => initialState),
);
