/** @public */

import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { type NewsEntry, videoPlayerUrl } from './news';
import type { NewsState } from './news.reducer';

/**
 * The slice has to be registered under this very name. Before it is, the selector gives undefined,
 * and those built on it fail when they take it apart.
 */
const selectNews = createFeatureSelector<NewsState>('news');
const selectLoadingStatus = createSelector(selectNews, ({ loadingStatus }) => loadingStatus);

/**
 * This selector and the next two also tell the effects what is known already, so they decide
 * whether a request is sent.
 */
export const selectFeaturedNews = createSelector(selectNews, ({ featuredNews }) => featuredNews);
export const selectFavoriteNews = createSelector(selectNews, ({ favoriteNews }) => favoriteNews);
export const selectNewsTags = createSelector(selectNews, ({ tags }) => tags);
/**
 * Holds no word of which tag the items belong to. It is the one asked for last, and the list is
 * empty while a different tag is loading for the first time.
 */
export const selectTaggedNews = createSelector(selectNews, ({ taggedNews }) => taggedNews);
/** The empty text when there is no such tag, or none is known yet. */
export const selectNewsTagTitle = (tagId: number) =>
  createSelector(selectNewsTags, (tags) => tags.find(({ id }) => id === tagId)?.title ?? '');

/**
 * Says nothing about whether a load succeeded: it is false before the first request as well as
 * after a failure.
 */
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
/**
 * One flag per class id, with no key at all for an entry that was never asked for.
 */
export const selectNewsEntriesLoading = createSelector(
  selectLoadingStatus,
  ({ entries }) => entries,
);
/**
 * Follows the toggle request by class id, not the mark itself, which is `favorited` in the entry.
 */
export const selectNewsFavoritesLoading = createSelector(
  selectLoadingStatus,
  ({ favorites }) => favorites,
);

// The entry that the address names

const selectClassid = selectRouteParam('classid');
/**
 * The route's parameter is text and the store was filled with number ids, but object keys are text
 * either way: '1' finds the entry stored for 1. The result is undefined until that entry has been
 * loaded, whatever the type says.
 */
export const selectNewsEntry = createSelector(
  selectNewsEntries,
  selectClassid,
  (entries, classid = '') => entries[classid],
);
/**
 * Looks up the same key as the entry itself, so the flag and the content on a screen belong
 * together.
 */
export const selectNewsEntryLoading = createSelector(
  selectNewsEntriesLoading,
  selectClassid,
  (entries, classid = '') => entries[classid],
);
/**
 * Makes one selector per field and keeps the field's own type. The value is undefined while the
 * entry isn't there, also for fields that every entry has. Readers of a title aren't told when a
 * reload brings the same title again.
 */
const selectEntryField = <K extends keyof NewsEntry>(field: K) =>
  createSelector(selectNewsEntry, (entry) => entry?.[field]);

export const selectNewsEntryTitle = selectEntryField('title');
export const selectNewsEntryTeaser = selectEntryField('teaser');
export const selectNewsEntryDescription = selectEntryField('description');
export const selectNewsEntryPublished = selectEntryField('published');
export const selectNewsEntryExpires = selectEntryField('expires');
export const selectNewsEntryAuthor = selectEntryField('author');
export const selectNewsEntryContact = selectEntryField('contact');
export const selectNewsEntryContactEmail = selectEntryField('contactEmail');
export const selectNewsEntryImage = selectEntryField('image');
export const selectNewsEntryThumbnail = selectEntryField('thumbnail');
export const selectNewsEntryVimeoId = selectEntryField('vimeoId');
export const selectNewsEntryVimeoUrl = selectEntryField('vimeoUrl');
/**
 * A list that a reload replaces with a new array, so readers are told even if its contents are the
 * same.
 */
export const selectNewsEntryTags = selectEntryField('tags');
export const selectNewsEntryResources = selectEntryField('resources');
/**
 * Changes as soon as a toggle has gone through, before the reloaded entry arrives.
 */
export const selectNewsEntryFavorited = selectEntryField('favorited');
/** Nothing when it has no video. */
export const selectNewsEntryVideoPlayerUrl = createSelector(selectNewsEntryVimeoId, (id) =>
  Number(id) > 0 ? videoPlayerUrl(Number(id)) : undefined,
);

// The latest news, page by page

const selectLatest = createSelector(selectNews, ({ latestNews }) => latestNews);
/**
 * Also what the effect takes as known: once there are items here, coming back to the list sends no
 * request.
 */
export const selectLatestNews = createSelector(selectLatest, ({ entries }) => entries);
/**
 * One ahead of what is shown: with pages 1 and 2 loaded it gives 3.
 */
export const selectLatestNewsPage = createSelector(selectLatest, ({ page }) => page);
/**
 * False both before the first page has come and after an empty one, so on its own it doesn't mean
 * that the end was reached.
 */
export const selectMoreNewsAvailable = createSelector(
  selectLatest,
  ({ moreNewsAvailable }) => moreNewsAvailable,
);
