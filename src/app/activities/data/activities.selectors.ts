import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ActivitiesByTagIdState } from './activities-by-tag-id.reducer';
import type { ActivitiesTagsState } from './activities-tags.reducer';
import { tagKey } from './activity';

const selectTagsState = createFeatureSelector<ActivitiesTagsState>('activitiesTags');
const selectTagid = selectRouteParam('tagid');

export const selectActivitiesTags = createSelector(
  selectTagsState,
  ({ activitiesTags }) => activitiesTags,
);
export const selectActivitiesTagsLoading = createSelector(
  selectTagsState,
  ({ loadingStatus }) => loadingStatus.activitiesTags,
);
export const selectActivitiesTagsFailure = createSelector(
  selectTagsState,
  ({ failures }) => failures?.activitiesTags,
);
export const selectActivitiesTagOfRoute = createSelector(
  selectActivitiesTags,
  selectTagid,
  (tags, tagid) => tags.find(({ id }) => id === Number(tagid)),
);

export const selectActivitiesByTagIdMap =
  createFeatureSelector<ActivitiesByTagIdState>('activitiesByTagId');
/** Absent while the list isn't loaded. */
export const selectActivitiesOfTag = (tagId: number) =>
  createSelector(selectActivitiesByTagIdMap, (lists) => lists[tagKey(tagId)]);
export const selectHasActivitiesOfTag = (tagId: number) =>
  createSelector(selectActivitiesByTagIdMap, (lists) => tagKey(tagId) in lists);
export const selectActivitiesOfRouteTag = createSelector(
  selectActivitiesByTagIdMap,
  selectTagid,
  (lists, tagid) => lists[tagKey(tagid ?? '')],
);
/** Why the list of a tag hasn't come. */
export const selectActivitiesOfTagFailure = (tagId: number) =>
  createSelector(selectTagsState, ({ failures }) => failures?.activitiesByTagId?.[tagId]);
