import { createAction, props } from '@ngrx/store';
import type { Activity, TocItem } from './activity';

export const ActivityActions = {
  GET_ACTIVITY_START: '[Activity] Get Activity',
  GET_ACTIVITY_SUCCESS: '[Activity] Get Activity Success',
  PURGE_ACTIVITY: '[Activity] Purge Activity',
} as const;

export const TocActions = {
  GET_TOC_START: '[Toc] Get Toc',
  GET_TOC_SUCCESS: '[Toc] Get Toc Success',
  PURGE_TOC: '[Toc] Purge Toc',
} as const;

/** The activity that the address of the page names. */
export const getActivity = createAction(ActivityActions.GET_ACTIVITY_START);
export const getActivitySuccess = createAction(
  ActivityActions.GET_ACTIVITY_SUCCESS,
  props<{ activity: Activity }>(),
);
export const purgeActivity = createAction(ActivityActions.PURGE_ACTIVITY);

/** The table of contents of the course that the address names. */
export const getToc = createAction(TocActions.GET_TOC_START);
export const getTocSuccess = createAction(
  TocActions.GET_TOC_SUCCESS,
  props<{ activityToc: { tocItems: TocItem[] } }>(),
);
export const purgeToc = createAction(TocActions.PURGE_TOC);
