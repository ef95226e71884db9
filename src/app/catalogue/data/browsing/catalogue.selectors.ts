/*
 * Joins the catalogue's slice with the separate slice of its rows, and narrows both to the chosen
 * layout. The rows are found by `tagKey`, but their loads and failures by the bare tag id. What
 * depends on the address takes the tag from the route and leaves the layout aside.
 */
import { type RowContents, tagKey } from '@app/activities/data';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CatalogueLayout, CatalogueTagActivity } from './catalogue';
import type { CatalogueActivitiesByTagIdState } from './catalogue-activities-by-tag-id.reducer';
import type { CatalogueState } from './catalogue.reducer';

/**
 * The name has to be the one under which the reducer is registered, or everything below reads from
 * undefined.
 */
export const selectCatalogue = createFeatureSelector<CatalogueState>('coursecatalog');

/**
 * A text from the address, or undefined on a page without a tag.
 */
const selectTagid = selectRouteParam('tagid');

/** The rows that have come, by `tagKey`. */
export const selectCatalogueTagRows = createFeatureSelector<CatalogueActivitiesByTagIdState>(
  'coursecatalogActivitiesByTagId',
);
export const selectCatalogueTags = createSelector(selectCatalogue, ({ tags }) => tags);
export const selectCatalogueTagsLoading = createSelector(
  selectCatalogue,
  ({ loadingStatus }) => loadingStatus.tags,
);
/**
 * There may be no `failures` at all, hence the optional access.
 */
export const selectCatalogueTagsFailure = createSelector(
  selectCatalogue,
  ({ failures }) => failures?.tags,
);
export const selectCatalogueLayout = createSelector(selectCatalogue, ({ layout }) => layout);

/**
 * An activity without `instanceid` counts as -1 and is dropped, while 0 already stays.
 */
const forLayout = (row: CatalogueTagActivity[], layout: CatalogueLayout) =>
  layout === 'ALL' ? row : row.filter(({ instanceid = -1 }) => instanceid > -1);

/**
 * With "ALL" a tag stays even before its row has come. Otherwise a missing row counts as empty: of
 * the tags 1, 2 and 3, with an `instanceid` of 7 under `tagId1`, none under `tagId2` and no third
 * row, only tag 1 is left.
 */
export const selectCatalogueTagsForLayout = createSelector(
  selectCatalogueTags,
  selectCatalogueTagRows,
  selectCatalogueLayout,
  (tags, rows, layout) =>
    layout === 'ALL'
      ? tags
      : tags.filter(({ id }) => forLayout(rows[tagKey(id)] ?? [], layout).length > 0),
);
export const selectCatalogueTagCountForLayout = createSelector(
  selectCatalogueTagsForLayout,
  ({ length }) => length,
);
/** The rows as the list of rows wants them, with how their loads are doing. */
export const selectCatalogueRowContents = createSelector(
  selectCatalogue,
  selectCatalogueTagRows,
  ({ layout, loadingStatus, failures }, rows): RowContents => ({
    lists: Object.fromEntries(
      Object.entries(rows).map(([key, row]) => [key, forLayout(row, layout)]),
    ),
    loading: loadingStatus.activitiesByTagId,
    failures: failures?.activitiesByTagId ?? {},
  }),
);
/** Nothing while the row hasn't come. */
export const selectTagActivitiesForLayout = (tagId: number) =>
  createSelector(selectCatalogueRowContents, ({ lists }) => lists[tagKey(tagId)]);
/** @public */
export const selectTagHasActivitiesForLayout = (tagId: number) =>
  createSelector(selectTagActivitiesForLayout(tagId), (row = []) => row.length > 0);

/**
 * The ids are numbers and the parameter is a text, so it's converted first. Without a parameter
 * that gives NaN, which equals no id, and so no tag is found.
 */
export const selectRouteTag = createSelector(selectCatalogueTags, selectTagid, (tags, tagid) =>
  tags.find(({ id }) => id === Number(tagid)),
);
/** All there is under the tag, whatever the layout. */
export const selectRouteTagActivities = createSelector(
  selectCatalogueTagRows,
  selectTagid,
  (rows, tagid) => rows[tagKey(tagid ?? '')],
);
/**
 * The text from the address fits the numeric keys as it is, since object keys are texts anyway.
 */
export const selectRouteTagActivitiesFailure = createSelector(
  selectCatalogue,
  selectTagid,
  ({ failures }, tagid) => failures?.activitiesByTagId?.[tagid ?? ''],
);

export const selectCatalogueShowCalendar = createSelector(
  selectCatalogue,
  ({ properties }) => properties.showCalendar,
);
