import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { loadEffect } from '@app/core/session/load-effect';
import { FailureNotice } from '@app/core/view/failure-notice.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type ActionCreator, createSelector, Store } from '@ngrx/store';
import { filter, map, tap } from 'rxjs';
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

const SCREENS = 'v2/news';

/** Loads the news, and leads from one of their screens to the next. */
export class NewsEffects {
  private readonly actions$ = inject(Actions);
  private readonly failureNotice = inject(FailureNotice);
  private readonly news = inject(NewsV2Service);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly latestNewsPage = this.store.selectSignal(selectLatestNewsPage);
  private readonly url = this.store.selectSignal(selectUrl);

  readonly newsHotnewsEffect$ = loadEffect({
    on: actions.getFeaturedNews,
    refreshOn: SCREENS,
    known: selectFeaturedNews,
    request: () => this.news.getHotnews$().pipe(map(mapNewsModels)),
    success: (featuredNews) => actions.getFeaturedNewsSuccess({ featuredNews }),
  });

  readonly newsFavoriteNewsEffect$ = loadEffect({
    on: actions.getFavoriteNews,
    refreshOn: SCREENS,
    known: selectFavoriteNews,
    request: () => this.news.getFavoriteNews$().pipe(map(mapNewsModels)),
    success: (favoriteNews) => actions.getFavoriteNewsSuccess({ favoriteNews }),
  });

  readonly newsTagsEffect$ = loadEffect({
    on: actions.getNewsTags,
    refreshOn: SCREENS,
    known: selectNewsTags,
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

  readonly newsTaggedNewsEffect$ = loadEffect({
    on: actions.getTaggedNews,
    refreshOn: SCREENS,
    request: ({ tagid }) => this.news.getTaggedNews$(tagid).pipe(map(mapNewsModels)),
    success: (taggedNews) => actions.getTaggedNewsSuccess({ taggedNews }),
    onlyLatest: true,
  });

  readonly newsNewsEntryEffect$ = loadEffect({
    on: actions.getNewsEntry,
    refreshOn: SCREENS,
    known: ({ classid }) => createSelector(selectNewsEntries, (entries) => entries[classid]),
    request: ({ classid, instanceid }) =>
      this.news
        .getNewsEntry$(classid, instanceid)
        .pipe(map((entry) => ({ ...entry, classid, instanceid }))),
    success: (entry) => actions.getNewsEntrySuccess({ entry }),
    // The server takes it for read now, and the lists say what is.
    followUp: () => [
      actions.getNewsTags({ forceUpdate: true }),
      actions.getFavoriteNews({ forceUpdate: true }),
      actions.getFeaturedNews({ forceUpdate: true }),
    ],
  });

  readonly newsToggleFavoriteEffect$ = loadEffect({
    on: actions.toggleNewsFavorite,
    request: ({ classid }) =>
      this.news
        .toggleFavorite$(classid)
        .pipe(tap({ error: (error: unknown) => void this.failureNotice.tell(error) })),
    success: (_, { classid }) => actions.toggleNewsFavoriteSuccess({ classid }),
    followUp: (_, { classid, instanceid }) => [
      actions.getFavoriteNews({ forceUpdate: true }),
      actions.getNewsEntry({ classid, instanceid, forceUpdate: true }),
      actions.getFeaturedNews({ forceUpdate: true }),
    ],
  });

  readonly newsGetLatestEffect$ = loadEffect({
    on: actions.getLatestNews,
    known: selectLatestNews,
    request: ({ page = this.latestNewsPage() }) => this.news.getLatestNews$(page),
    success: (entries, { page }) => actions.getLatestNewsSuccess({ entries, page }),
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

  readonly newsGoToNewsEntryEffect$ = this.leadTo(
    actions.goToNewsEntry,
    ({ classid, instanceid }) => [classid, instanceid],
  );
  readonly newsGoToTagEffect$ = this.leadTo(actions.goToTag, ({ tagid }) => ['tag', tagid]);
  readonly newsGoToAllLatestNews$ = this.leadTo(actions.goToAllLatestNews, () => ['latest']);
  readonly newsGoToAllFavourites$ = this.leadTo(actions.goToAllFavourites, () => ['favourites']);
  readonly newsGoToAllFeatured$ = this.leadTo(actions.goToAllFeatured, () => ['featured']);

  private leadTo<C extends ActionCreator>(
    on: C,
    pathOf: (action: ReturnType<C>) => (string | number)[],
  ) {
    return createEffect(
      () =>
        this.actions$.pipe(
          ofType(on),
          tap((action) => void this.router.navigate(['v2', 'news', ...pathOf(action)])),
        ),
      { dispatch: false },
    );
  }
}
