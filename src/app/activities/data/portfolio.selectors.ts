/** @public */

import { createFeatureSelector, createSelector } from '@ngrx/store';
import { type TagRow, tagKey } from './activity';
import type { PortfolioState } from './portfolio.reducer';
import type { RowContents } from './row-contents';

const selectState = createFeatureSelector<PortfolioState>('portfolio');

export const selectPortfolio = createSelector(selectState, ({ portfolio }) => portfolio);
export const selectPortfolioLoading = createSelector(
  selectState,
  ({ loadingStatus }) => loadingStatus.portfolio,
);

export const selectPortfolioTags = createSelector(selectState, ({ tags }) => tags);
/**
 * Only a plain true counts as loading.
 */
export const selectPortfolioTagsLoading = createSelector(
  selectState,
  ({ loadingStatus }) => loadingStatus.tags === true,
);
export const selectPortfolioTagsFailure = createSelector(
  selectState,
  ({ failures }) => failures?.tags,
);

export const selectPortfolioActivitiesByTagIdMap = createSelector(
  selectState,
  ({ activitiesByTagId }) => activitiesByTagId,
);
/**
 * Each call makes a new selector with a memory of its own, so keep the result instead of calling
 * this for every read.
 */
export const selectPortfolioActivitiesOfTag = (tagId: number) =>
  createSelector(selectPortfolioActivitiesByTagIdMap, (lists) => lists[tagKey(tagId)]);
/**
 * True for an empty list, too: it tells whether the list is there, not whether anything is in it.
 */
export const selectHasPortfolioActivitiesOfTag = (tagId: number) =>
  createSelector(selectPortfolioActivitiesOfTag(tagId), Boolean);
/** The lists of the rows, and how their loads are doing. */
export const selectPortfolioRowContents = createSelector(
  selectState,
  ({ activitiesByTagId, loadingStatus, failures }): RowContents => ({
    lists: activitiesByTagId,
    loading: loadingStatus.activitiesByTagId,
    failures: failures?.activitiesByTagId ?? {},
  }),
);

/**
 * Gives activities without tags a row of their own, under an id that takes part in the grouping
 * like the others.
 */
const WITHOUT_TAG: TagRow = { id: -1, title: 'No Tags' };

/** The tags of the whole portfolio, each of them where it first appears. */
export const selectPortfolioDerivedTags = createSelector(selectPortfolio, (portfolio = []) => {
  // A map keeps the order of insertion, so the first appearance decides both the place and the
  // title of a row. Activities with the tags 3 and 5, with none, and with 5 and 8 give the rows 3,
  // 5, -1, 8.
  const rows = new Map<number, TagRow>();
  for (const { tags } of portfolio) {
    for (const { id, title } of tags?.length ? tags : [WITHOUT_TAG]) {
      // A new object for each row, so neither the activities' own tags nor the shared constant end
      // up in the result.
      if (!rows.has(id)) rows.set(id, { id, title, hasIntersected: false });
    }
  }
  return [...rows.values()];
});
