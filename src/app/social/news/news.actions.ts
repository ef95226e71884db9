/*
 * Defines the messages by which screens, effects and the reducer deal with the news. A load is a
 * pair: the start action makes an effect send a request, and the success action carries the result
 * to the reducer. The reducer also ties its loading flags to these pairs, so a new load needs both
 * halves. The actions that go somewhere have no success half, as effects turn them into
 * navigation.
 */
import { createAction, props } from '@ngrx/store';
import type { LatestNewsItem, NewsAddress, NewsEntry, NewsItem, NewsTag } from './news';

/**
 * NgRx tells actions apart by these texts alone, so two equal ones would set off each other's
 * effects and reducers. `as const` keeps them as literal types, by which `on` and `ofType` infer
 * the payload.
 */
export const NewsActions = {
  GET_FEATURED_NEWS_START: '[News] Get Featured News',
  GET_FEATURED_NEWS_SUCCESS: '[News] Get Featured News Success',
  GET_FAVORITE_NEWS_START: '[News] Get Favorite news',
  GET_FAVORITE_NEWS_SUCCESS: '[News] Get Favorite news Success',
  GET_TAGS_START: '[News] Get news tags',
  GET_TAGS_SUCCESS: '[News] Get news tags Success',
  GET_TAGGED_NEWS_START: '[News] Get tagged news',
  GET_TAGGED_NEWS_SUCCESS: '[News] Get tagged news Success',
  GET_NEWS_ENTRY_START: '[News] Get news entry',
  GET_NEWS_ENTRY_SUCCESS: '[News] Get news entry Success',
  TOGGLE_NEWS_FAVORITE_START: '[News] Toggle news favorite',
  TOGGLE_NEWS_FAVORITE_SUCCESS: '[News] Toggle news favorite Success',
  GET_LATEST_NEWS: '[News] Get latest',
  GET_LATEST_NEWS_SUCCESS: '[News] Get latest succes',
  INC_LATEST_NEWS_PAGE: '[News] Inc. Latest News Page',
  SET_MORE_NEWS_AVAILABLE: '[News] Set more news available',
  GO_TO_NEWS_ENTRY: '[News] Go to news entry',
  GO_TO_TAG: '[News] Go to tag',
  GO_TO_ALL_LATEST_NEWS: '[News] Go to All Latest News',
  GO_TO_ALL_FAVOURITES: '[News] Go to All favourites',
  GO_TO_ALL_FEATURED: '[News] Go to All featured',
} as const;

/** With it, the server is asked also for what is known already. */
interface Force {
  forceUpdate?: boolean;
}

/**
 * The default lets a screen dispatch it without an argument, which leaves `forceUpdate` unset: a
 * list that is there already is then not asked for again.
 */
export const getFeaturedNews = createAction(
  NewsActions.GET_FEATURED_NEWS_START,
  (force: Force = {}) => force,
);
export const getFeaturedNewsSuccess = createAction(
  NewsActions.GET_FEATURED_NEWS_SUCCESS,
  props<{ featuredNews: NewsItem[] }>(),
);

export const getFavoriteNews = createAction(
  NewsActions.GET_FAVORITE_NEWS_START,
  (force: Force = {}) => force,
);
export const getFavoriteNewsSuccess = createAction(
  NewsActions.GET_FAVORITE_NEWS_SUCCESS,
  props<{ favoriteNews: NewsItem[] }>(),
);

export const getNewsTags = createAction(NewsActions.GET_TAGS_START, (force: Force = {}) => force);
export const getNewsTagsSuccess = createAction(
  NewsActions.GET_TAGS_SUCCESS,
  props<{ tags: NewsTag[] }>(),
);

/**
 * Takes no `forceUpdate`, because its effect names nothing as known: asking for a tag sends a
 * request even when its items are shown already.
 */
export const getTaggedNews = createAction(
  NewsActions.GET_TAGGED_NEWS_START,
  props<{ tagid: number }>(),
);
export const getTaggedNewsSuccess = createAction(
  NewsActions.GET_TAGGED_NEWS_SUCCESS,
  props<{ taggedNews: NewsItem[] }>(),
);

/**
 * Both ids are needed: the two make up the request's path, and `classid` alone is the key in the
 * store.
 */
export const getNewsEntry = createAction(
  NewsActions.GET_NEWS_ENTRY_START,
  props<NewsAddress & Force>(),
);
export const getNewsEntrySuccess = createAction(
  NewsActions.GET_NEWS_ENTRY_SUCCESS,
  props<{ entry: NewsEntry }>(),
);

/**
 * Toggling itself needs only `classid`. The instance id is there because the entry is asked for
 * again afterwards.
 */
export const toggleNewsFavorite = createAction(
  NewsActions.TOGGLE_NEWS_FAVORITE_START,
  props<NewsAddress>(),
);
/**
 * `favorited` is the state after the change, worked out by the effect from the stored entry and
 * not read from the answer to the toggle.
 */
export const toggleNewsFavoriteSuccess = createAction(
  NewsActions.TOGGLE_NEWS_FAVORITE_SUCCESS,
  props<{ classid: number; favorited: boolean }>(),
);

/** The first page of the latest news, unless some are there. With `forceUpdate`, the next page. */
export const getLatestNews = createAction(
  NewsActions.GET_LATEST_NEWS,
  (force: Force & { page?: number } = {}) => force,
);
/** They follow those that are there already, but the first page begins the list anew. */
export const getLatestNewsSuccess = createAction(
  NewsActions.GET_LATEST_NEWS_SUCCESS,
  props<{ entries: LatestNewsItem[]; page?: number }>(),
);
/** A page has come: the next request asks for the one after it. */
export const incLatestNewsPage = createAction(NewsActions.INC_LATEST_NEWS_PAGE);
/**
 * Sent after each page that arrives: true when it held at least one item, false when it was empty.
 */
export const setMoreNewsAvailable = createAction(
  NewsActions.SET_MORE_NEWS_AVAILABLE,
  props<{ moreNewsAvailable: boolean }>(),
);

/**
 * Carries the address only, so it can lead to an entry that isn't in the store yet.
 */
export const goToNewsEntry = createAction(NewsActions.GO_TO_NEWS_ENTRY, props<NewsAddress>());
export const goToTag = createAction(NewsActions.GO_TO_TAG, props<{ tagid: number }>());
export const goToAllLatestNews = createAction(NewsActions.GO_TO_ALL_LATEST_NEWS);
export const goToAllFavourites = createAction(NewsActions.GO_TO_ALL_FAVOURITES);
export const goToAllFeatured = createAction(NewsActions.GO_TO_ALL_FEATURED);
