import { createAction, props } from '@ngrx/store';
import type { Activity, TagRow } from './activity';

export const ActivitiesActions = {
  GET_TAGS_START: '[Activities] Get Tags',
  GET_TAGS_SUCCESS: '[Activities] Get Tags Success',
  TAG_HAS_INTERSECTED: '[Activities] Tag has intersected',
  GET_BY_TAG_ID_START: '[Activities] Get By Tag Id',
  GET_BY_TAG_ID_SUCCESS: '[Activities] Get By Tag Id Success',
  INVALIDATE_TAG_BY_ACTIVITY: '[Activities] Invalidate Tag By Activity',
  INVALIDATE_ALL_TAGS: '[Activities] Invalidate All Tags',
  CONTENT_HAS_ENDED: '[Activities] Content Has Ended',
} as const;

/** The rows of the start page. With `discardCache` the server is asked again. */
export const getActivitiesTags = createAction(
  ActivitiesActions.GET_TAGS_START,
  ({ discardCache = false }: { discardCache?: boolean } = {}) => ({
    discardCache,
    forceUpdate: discardCache,
  }),
);
export const getActivitiesTagsSuccess = createAction(
  ActivitiesActions.GET_TAGS_SUCCESS,
  props<{ activitiesTags: TagRow[] }>(),
);

/** A row has come into view, so that it's worth filling. */
export const tagHasIntersected = createAction(
  ActivitiesActions.TAG_HAS_INTERSECTED,
  props<{ tagId: number }>(),
);
export const getActivitiesByTagId = createAction(
  ActivitiesActions.GET_BY_TAG_ID_START,
  props<{ tagId: number }>(),
);
export const getActivitiesByTagIdSuccess = createAction(
  ActivitiesActions.GET_BY_TAG_ID_SUCCESS,
  props<{ tagId: number; activitiesByTagId: Record<string, Activity[]> }>(),
);

/** The activity has gone: every list that holds it is out of date. */
export const invalidateTagByActivity = createAction(
  ActivitiesActions.INVALIDATE_TAG_BY_ACTIVITY,
  props<{ classid: number; instanceid: number }>(),
);
export const invalidateAllTags = createAction(ActivitiesActions.INVALIDATE_ALL_TAGS);

/** The user has worked on something: what was known of the results is out of date. */
export const contentHasEnded = createAction(ActivitiesActions.CONTENT_HAS_ENDED);
