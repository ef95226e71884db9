/*
 * Holds the news slice of the store and works out its next state from the news actions.
 * `withLoads` wraps a plain reducer: the table of action pairs drives the loading flags, while the
 * inner reducer stores what the success actions bring. Most lists are simply replaced, but entries
 * are gathered by class id and the latest news grow page by page. Opening or marking an entry also
 * changes the lists that show it, so that they agree before any reload is done.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import { type LatestNewsItem, type NewsEntry, type NewsItem, type NewsTag, toItem } from './news';
import * as actions from './news.actions';

/**
 * The type argument names what can be loading. Single lists have one flag, whereas entries and
 * marks have one per class id, as several can be under way together.
 */
export interface NewsState extends LoadStatus<{
  featuredNews: boolean;
  favoriteNews: boolean;
  tags: boolean;
  taggedNews: boolean;
  latestNews: boolean;
  entries: Record<string, boolean>;
  /** Whether the user's mark of an entry is on its way to the server. */
  favorites: Record<string, boolean>;
}> {
  featuredNews: NewsItem[];
  favoriteNews: NewsItem[];
  tags: NewsTag[];
  /** Those of the tag that was asked for last. */
  taggedNews: NewsItem[];
  /**
   * Undefined until a tag is asked for. Asking for the same tag again keeps its items on show
   * while they load; another tag empties the list first.
   */
  taggedNewsTagId?: number;
  /** All that the user has opened, by class id. */
  entries: Record<string, NewsEntry>;
  /**
   * A later page is appended and repeats are dropped by class id: [5, 4] and [4, 3] give [5, 4,
   * 3]. The `Map` leaves item 4 in its old place but takes the newer record. It compares strictly,
   * so the ids must be numbers throughout.
   */
  latestNews: {
    /**
     * In the order in which the pages came. When an entry is opened, its item here is marked as
     * read, since this list isn't loaded anew.
     */
    entries: LatestNewsItem[];
    /** The one that the next request asks for. */
    page: number;
    /**
     * False until the first page with items has come.
     */
    moreNewsAvailable: boolean;
  };
}

/**
 * Pages count from 1, so the first request without a page of its own asks for page 1.
 */
const initialState: NewsState = {
  featuredNews: [],
  favoriteNews: [],
  tags: [],
  taggedNews: [],
  entries: {},
  latestNews: { entries: [], page: 1, moreNewsAvailable: false },
  loadingStatus: {
    featuredNews: false,
    favoriteNews: false,
    tags: false,
    taggedNews: false,
    latestNews: false,
    entries: {},
    favorites: {},
  },
};

/**
 * The keys of the table have to match those of `loadingStatus`. Where there is a flag per item,
 * the third argument finds its key, and it has to work for both actions: an entry's start action
 * carries `classid` itself, its success action only within `entry`. A first page sets the page
 * number to 1, and the increment that follows makes it 2.
 */
export const newsReducer = withLoads<NewsState>(
  {
    featuredNews: load(actions.getFeaturedNews, actions.getFeaturedNewsSuccess),
    favoriteNews: load(actions.getFavoriteNews, actions.getFavoriteNewsSuccess),
    tags: load(actions.getNewsTags, actions.getNewsTagsSuccess),
    taggedNews: load(actions.getTaggedNews, actions.getTaggedNewsSuccess),
    latestNews: load(actions.getLatestNews, actions.getLatestNewsSuccess),
    entries: load(actions.getNewsEntry, actions.getNewsEntrySuccess, (action) =>
      'entry' in action ? action.entry.classid : action.classid,
    ),
    favorites: load(
      actions.toggleNewsFavorite,
      actions.toggleNewsFavoriteSuccess,
      ({ classid }) => classid,
    ),
  },
  createReducer(
    initialState,
    on(actions.getFeaturedNewsSuccess, (state, { featuredNews }) => ({ ...state, featuredNews })),
    on(actions.getFavoriteNewsSuccess, (state, { favoriteNews }) => ({ ...state, favoriteNews })),
    on(actions.getNewsTagsSuccess, (state, { tags }) => ({ ...state, tags })),
    on(actions.getTaggedNews, (state, { tagid }) => ({
      ...state,
      taggedNews: tagid === state.taggedNewsTagId ? state.taggedNews : [],
      taggedNewsTagId: tagid,
    })),
    on(actions.getTaggedNewsSuccess, (state, { taggedNews }) => ({ ...state, taggedNews })),
    on(actions.getNewsEntrySuccess, (state, { entry }) => ({
      ...state,
      entries: { ...state.entries, [entry.classid]: entry },
      latestNews: {
        ...state.latestNews,
        // All other lists are loaded anew.
        entries: state.latestNews.entries.map((item) =>
          item.classid === entry.classid ? { ...item, read: true } : item,
        ),
      },
    })),
    // All of it is loaded anew, but that may take a while, or fail.
    on(actions.toggleNewsFavoriteSuccess, (state, { classid, favorited }) => {
      const entry = state.entries[classid];
      // Without the stored entry there is no title or picture to make a list item from, so the
      // reloads have to bring the change.
      if (!entry) return state;
      // Taken out in either case, so that marking an item that is listed already doesn't show it
      // twice.
      const others = state.favoriteNews.filter((item) => item.classid !== classid);
      // With 1 and 2 listed, marking 3 gives 1, 2, 3, and unmarking 1 gives 2.
      return {
        ...state,
        entries: { ...state.entries, [classid]: { ...entry, favorited } },
        favoriteNews: favorited ? [...others, toItem(entry)] : others,
      };
    }),
    on(actions.getLatestNewsSuccess, (state, { entries, page }) => ({
      ...state,
      latestNews:
        page === 1
          ? { ...state.latestNews, entries, page }
          : {
              ...state.latestNews,
              entries: withoutRepetition([...state.latestNews.entries, ...entries]),
            },
    })),
    on(actions.incLatestNewsPage, (state) => ({
      ...state,
      latestNews: { ...state.latestNews, page: state.latestNews.page + 1 },
    })),
    on(actions.setMoreNewsAvailable, (state, { moreNewsAvailable }) => ({
      ...state,
      latestNews: { ...state.latestNews, moreNewsAvailable },
    })),
  ),
);

/** News that came out since the last page have pushed some of its items onto the next one. */
const withoutRepetition = <Item extends NewsItem>(items: Item[]): Item[] => [
  ...new Map(items.map((item) => [item.classid, item])).values(),
];
