/*
 * Reads two slices of the store: one has the rows and the state of their loads, the other the
 * lists by tag key. The selectors for a tag's own page combine these with the tagid of the route,
 * and the one for the rows puts lists, loads and failures together. A list that isn't there shows
 * as undefined, which differs from an empty one.
 */
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ActivitiesByTagIdState } from './activities-by-tag-id.reducer';
import type { ActivitiesTagsState } from './activities-tags.reducer';
import { tagKey } from './activity';
import type { RowContents } from './row-contents';

const selectTagsState = createFeatureSelector<ActivitiesTagsState>('activitiesTags');
const selectTagid = selectRouteParam('tagid');

export const selectActivitiesTags = createSelector(
  selectTagsState,
  ({ activitiesTags }) => activitiesTags,
);
/** What needn't be asked for. */
export const selectCurrentActivitiesTags = createSelector(
  selectTagsState,
  ({ activitiesTags, isOutOfDate }) => (isOutOfDate ? undefined : activitiesTags),
);
/**
 * The reducer's initial state has this at true, so the rows count as loading before the first
 * request.
 */
export const selectActivitiesTagsLoading = createSelector(
  selectTagsState,
  ({ loadingStatus }) => loadingStatus.activitiesTags,
);
/**
 * Stays undefined as long as no failure is recorded.
 */
export const selectActivitiesTagsFailure = createSelector(
  selectTagsState,
  ({ failures }) => failures?.activitiesTags,
);
/**
 * The route gives text while ids are numbers, so "5" is turned into 5 first. Without a tagid the
 * number is NaN, which equals no id, and no row is found.
 */
export const selectActivitiesTagOfRoute = createSelector(
  selectActivitiesTags,
  selectTagid,
  (tags, tagid) => tags.find(({ id }) => id === Number(tagid)),
);

export const selectActivitiesByTagIdMap =
  createFeatureSelector<ActivitiesByTagIdState>('activitiesByTagId');
/** @public */
export const selectActivitiesOfTag = (tagId: number) =>
  createSelector(selectActivitiesByTagIdMap, (lists) => lists[tagKey(tagId)]);
/** @public */
export const selectHasActivitiesOfTag = (tagId: number) =>
  createSelector(selectActivitiesOfTag(tagId), Boolean);
/**
 * This becomes undefined again when the reducer drops the list, for instance after a course has
 * ended.
 */
export const selectActivitiesOfRouteTag = createSelector(
  selectActivitiesByTagIdMap,
  selectTagid,
  (lists, tagid) => lists[tagKey(tagid ?? '')],
);
/** Why the list hasn't come. */
export const selectActivitiesOfRouteTagFailure = createSelector(
  selectTagsState,
  selectTagid,
  ({ failures }, tagid) => failures?.activitiesByTagId?.[tagid ?? ''],
);
/** The lists of the rows, and how their loads are doing. */
export const selectActivityRowContents = createSelector(
  selectActivitiesByTagIdMap,
  selectTagsState,
  (lists, { loadingStatus, failures }): RowContents => ({
    lists,
    loading: loadingStatus.activitiesByTagId,
    failures: failures?.activitiesByTagId ?? {},
  }),
);
