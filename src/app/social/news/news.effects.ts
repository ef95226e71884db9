/*
 * Answers the news actions with requests and navigation. The loads share one pattern: an action
 * comes in, the store is checked for what is known where a load names it, the service is asked,
 * and a success action takes the result to the reducer. Some loads then set off others: an opened
 * entry has the lists loaded anew, and a page of the latest news moves the page number on. The
 * current state is read through signals at the moment a request is made.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { requestEffect, screenEffect } from '@app/core/requests/request-effect';
import { selectAuthenticated } from '@app/core/session/front-end-env.selectors';
import { loadEffect } from '@app/core/requests/load-effect';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import { filter, map, mergeMap } from 'rxjs';
import { mapNewsModels, type NewsTag } from './news';
import { NewsV2Service } from './news-v2.service';
import * as actions from './news.actions';
import {
  selectFavoriteNews,
  selectFeaturedNews,
  selectLatestNews,
  selectLatestNewsPage,
  selectNewsEntries,
  selectNewsTags,
} from './news.selectors';

/**
 * Digits must follow, so `v2/news/1/9` is an entry, but `v2/news/tag/3` and `v2/news/latest` are
 * not.
 */
const onEntry = (address: string): boolean => /^v2\/news\/\d+\//.test(address);
/** An entry has the lists loaded anew by itself. */
const onLists = (address: string): boolean => address.startsWith('v2/news') && !onEntry(address);

/** Loads the news, and leads from one of their screens to the next. */
export class NewsEffects {
  /**
   * Fields are set from top to bottom, and the signals and effects below use the injected ones
   * while they are being set. The injections therefore have to stay above them.
   */
  private readonly actions$ = inject(Actions);
  private readonly news = inject(NewsV2Service);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly watch = inject(ServerWatch);
  /**
   * The page to ask for next, not the last one that came.
   */
  private readonly latestNewsPage = this.store.selectSignal(selectLatestNewsPage);
  private readonly entries = this.store.selectSignal(selectNewsEntries);
  private readonly authenticated = this.store.selectSignal(selectAuthenticated);
  private readonly url = this.store.selectSignal(selectUrl);

  readonly newsHotnewsEffect$ = loadEffect({
    on: actions.getFeaturedNews,
    refreshOn: onLists,
    known: selectFeaturedNews,
    // Reduces the records to the fields that the lists show before they reach the store.
    request: () => this.news.getHotnews$().pipe(map(mapNewsModels)),
    success: (featuredNews) => actions.getFeaturedNewsSuccess({ featuredNews }),
  });

  readonly newsFavoriteNewsEffect$ = loadEffect({
    on: actions.getFavoriteNews,
    refreshOn: onLists,
    known: selectFavoriteNews,
    request: () => this.news.getFavoriteNews$().pipe(map(mapNewsModels)),
    success: (favoriteNews) => actions.getFavoriteNewsSuccess({ favoriteNews }),
  });

  readonly newsTagsEffect$ = loadEffect({
    on: actions.getNewsTags,
    refreshOn: onLists,
    known: selectNewsTags,
    // Copies the four fields one by one, so whatever else the server sends with a tag stays out of
    // the store.
    request: () =>
      this.news
        .getTags$()
        .pipe(
          map((tags): NewsTag[] =>
            tags.map(({ id, title, sticky, unreadCount }) => ({ id, title, sticky, unreadCount })),
          ),
        ),
    success: (tags) => actions.getNewsTagsSuccess({ tags }),
  });

  /**
   * Names nothing as known, since the stored list may belong to another tag. With `onlyLatest`, a
   * slow answer for an earlier tag can't replace the items of the one asked for last.
   */
  readonly newsTaggedNewsEffect$ = loadEffect({
    on: actions.getTaggedNews,
    refreshOn: 'v2/news/tag/',
    request: ({ tagid }) => this.news.getTaggedNews$(tagid).pipe(map(mapNewsModels)),
    success: (taggedNews) => actions.getTaggedNewsSuccess({ taggedNews }),
    onlyLatest: true,
  });

  readonly newsNewsEntryEffect$ = loadEffect({
    on: actions.getNewsEntry,
    refreshOn: onEntry,
    // What is known depends on the action: the selector is made for the one entry it names, so
    // other opened entries don't count.
    known: ({ classid }) => createSelector(selectNewsEntries, (entries) => entries[classid]),
    // The ids of the action overwrite those of the answer. That makes them numbers for sure, and
    // the entry lands under the key by which it was asked for.
    request: ({ classid, instanceid }) =>
      this.news
        .getNewsEntry$(classid, instanceid)
        .pipe(map((entry) => ({ ...entry, classid, instanceid }))),
    success: (entry) => actions.getNewsEntrySuccess({ entry }),
    // The server takes it for read now, and the lists say what is. Visitors have none.
    followUp: () =>
      !this.authenticated()
        ? []
        : [
            actions.getNewsTags({ forceUpdate: true }),
            actions.getFavoriteNews({ forceUpdate: true }),
            actions.getFeaturedNews({ forceUpdate: true }),
          ],
  });

  /**
   * Marks on different entries may be under way side by side; `mergeMap` keeps one from cancelling
   * another.
   */
  readonly newsToggleFavoriteEffect$ = requestEffect(
    actions.toggleNewsFavorite,
    ({ classid, instanceid }) => {
      // Has to be read before the toggle is sent, as the store changes afterwards. An entry that
      // isn't stored counts as unmarked, so the wanted state is then true.
      const favorited = !this.entries()[classid]?.favorited;
      // Tells whether a toggle with a lost answer worked after all: it gives the entry if the
      // server holds the wanted state, and `undefined` if not. A missing `favorited` counts as
      // false. No request is sent unless the lookup is needed.
      const look = this.news
        .getNewsEntry$(classid, instanceid)
        .pipe(map((entry) => (Boolean(entry.favorited) === favorited ? entry : undefined)));
      // The success action goes first, so that the store shows the new mark at once and keeps it
      // even if the reloads after it fail.
      return this.news.toggleFavorite$(classid).pipe(
        this.watch.orLookUp<unknown>(look),
        mergeMap(() => [
          actions.toggleNewsFavoriteSuccess({ classid, favorited }),
          actions.getFavoriteNews({ forceUpdate: true }),
          actions.getNewsEntry({ classid, instanceid, forceUpdate: true }),
          actions.getFeaturedNews({ forceUpdate: true }),
        ]),
      );
    },
    {
      flatten: mergeMap,
      // A second press would take it back. The entry has the lists loaded anew.
      reload: ({ classid, instanceid }) => [
        actions.getNewsEntry({ classid, instanceid, forceUpdate: true }),
      ],
    },
  );

  readonly newsGetLatestEffect$ = loadEffect({
    on: actions.getLatestNews,
    known: selectLatestNews,
    // A page in the action wins, as with the 1 of a refresh. Otherwise the store's number is read
    // when the request is made, so a failed page is asked for again.
    request: ({ page = this.latestNewsPage() }) => this.news.getLatestNews$(page),
    // Hands on the page only if the action named one. By that the reducer tells a new beginning,
    // page 1, from a page to append.
    success: (entries, { page }) => actions.getLatestNewsSuccess({ entries, page }),
    // The number moves on only after a page with items: after pages 1 and 2 it is 3, and if page 3
    // is empty it stays 3, with no more on offer.
    followUp: ({ length }) => [
      ...(length ? [actions.incLatestNewsPage()] : []),
      actions.setMoreNewsAvailable({ moreNewsAvailable: length > 0 }),
    ],
    // Two screens may ask for the same page.
    onlyLatest: true,
  });

  /** A pull begins them anew, however many pages there are. */
  readonly newsRefreshLatestEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(refreshContents),
      filter(() => /^\/?v2\/news(\/latest)?$/.test(this.url())),
      map(() => actions.getLatestNews({ forceUpdate: true, page: 1 })),
    ),
  );

  /**
   * The navigations differ only in the path they hand to `goTo`.
   */
  readonly newsGoToNewsEntryEffect$ = screenEffect(
    actions.goToNewsEntry,
    ({ classid, instanceid }) => this.goTo(classid, instanceid),
  );
  readonly newsGoToTagEffect$ = screenEffect(actions.goToTag, ({ tagid }) =>
    this.goTo('tag', tagid),
  );
  readonly newsGoToAllLatestNews$ = screenEffect(actions.goToAllLatestNews, () =>
    this.goTo('latest'),
  );
  readonly newsGoToAllFavourites$ = screenEffect(actions.goToAllFavourites, () =>
    this.goTo('favourites'),
  );
  readonly newsGoToAllFeatured$ = screenEffect(actions.goToAllFeatured, () =>
    this.goTo('featured'),
  );

  /**
   * Puts the parts behind `v2/news`: `goTo('tag', 3)` leads to `v2/news/tag/3`. The router's
   * promise isn't waited for.
   */
  private goTo(...path: (string | number)[]): void {
    void this.router.navigate(['v2', 'news', ...path]);
  }
}
