import { createFeatureSelector, createSelector } from '@ngrx/store';
import { tagKey, type TagRow } from './activity';
import type { PortfolioState } from './portfolio.reducer';

const selectState = createFeatureSelector<PortfolioState>('portfolio');

export const selectPortfolio = createSelector(selectState, ({ portfolio }) => portfolio);
export const selectPortfolioLoading = createSelector(
  selectState,
  ({ loadingStatus }) => loadingStatus.portfolio,
);

export const selectPortfolioTags = createSelector(selectState, ({ tags }) => tags);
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
/** Absent while the list isn't loaded. */
export const selectPortfolioActivitiesOfTag = (tagId: number) =>
  createSelector(selectPortfolioActivitiesByTagIdMap, (lists) => lists[tagKey(tagId)]);
export const selectHasPortfolioActivitiesOfTag = (tagId: number) =>
  createSelector(selectPortfolioActivitiesByTagIdMap, (lists) => tagKey(tagId) in lists);
export const selectPortfolioActivitiesOfTagFailure = (tagId: number) =>
  createSelector(selectState, ({ failures }) => failures?.activitiesByTagId?.[tagId]);

const WITHOUT_TAG: TagRow = { id: -1, title: 'No Tags' };

/** The tags of the whole portfolio, each of them where it first appears. */
export const selectPortfolioDerivedTags = createSelector(selectPortfolio, (portfolio = []) => {
  const rows = new Map<number, TagRow>();
  for (const { tags } of portfolio) {
    for (const { id, title } of tags?.length ? tags : [WITHOUT_TAG]) {
      if (!rows.has(id)) rows.set(id, { id, title, hasIntersected: false });
    }
  }
  return [...rows.values()];
});
