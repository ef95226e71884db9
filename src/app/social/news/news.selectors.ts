import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { NewsState } from './news.reducer';

const selectNews = createFeatureSelector<NewsState>('news');
const selectLoadingStatus = createSelector(selectNews, ({ loadingStatus }) => loadingStatus);

export const selectFeaturedNews = createSelector(selectNews, ({ featuredNews }) => featuredNews);
export const selectFavoriteNews = createSelector(selectNews, ({ favoriteNews }) => favoriteNews);
export const selectNewsTags = createSelector(selectNews, ({ tags }) => tags);
export const selectTaggedNews = createSelector(selectNews, ({ taggedNews }) => taggedNews);

export const selectFeaturedNewsLoading = createSelector(
  selectLoadingStatus,
  ({ featuredNews }) => featuredNews,
);
export const selectFavoriteNewsLoading = createSelector(
  selectLoadingStatus,
  ({ favoriteNews }) => favoriteNews,
);
export const selectNewsTagsLoading = createSelector(selectLoadingStatus, ({ tags }) => tags);
export const selectTaggedNewsLoading = createSelector(
  selectLoadingStatus,
  ({ taggedNews }) => taggedNews,
);
export const selectLatestNewsLoading = createSelector(
  selectLoadingStatus,
  ({ latestNews }) => latestNews,
);
/** Why something hasn't come, by the names of the slice. */
export const selectNewsFailures = createSelector(selectNews, ({ failures }) => failures ?? {});

/** All that the user has opened, by class id. */
export const selectNewsEntries = createSelector(selectNews, ({ entries }) => entries);
export const selectNewsEntriesLoading = createSelector(
  selectLoadingStatus,
  ({ entries }) => entries,
);
export const selectNewsFavoritesLoading = createSelector(
  selectLoadingStatus,
  ({ favorites }) => favorites,
);

const selectLatest = createSelector(selectNews, ({ latestNews }) => latestNews);
export const selectLatestNews = createSelector(selectLatest, ({ entries }) => entries);
export const selectLatestNewsPage = createSelector(selectLatest, ({ page }) => page);
export const selectMoreNewsAvailable = createSelector(
  selectLatest,
  ({ moreNewsAvailable }) => moreNewsAvailable,
);
