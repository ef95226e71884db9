/*
 * Brings together the parts of the news home page, with the store between them and the server. On
 * creation it asks for featured news, favourites and areas, while the latest news are requested by
 * their own component. Results, loading states and failures come back as signals for the template.
 * Clicks become navigation actions, and a retry dispatches again the actions that the failures
 * carry.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { ChevronRightComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';
import type { NewsTag } from '../news';
import * as actions from '../news.actions';
import * as selectors from '../news.selectors';
import { LatestNewsComponent } from './latest-news.component';
import { NewsRowComponent } from './news-row.component';

/** Where people find the news: the latest, those put forward, their favourites, and all areas. */
@Component({
  imports: [
    AsyncPipe,
    BillboardComponent,
    ChevronRightComponent,
    ContentElementComponent,
    ContentElementContainerComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyV2Pipe,
    LatestNewsComponent,
    NewsRowComponent,
    PlaceholderItemComponent,
    SafePipe,
  ],
  templateUrl: './news-home.component.html',
  styleUrl: './news-home.component.scss',
})
export class NewsHomeComponent {
  private readonly store = inject(Store);
  /**
   * Ends in the name of the query parameter, so an area's id has to be appended: for id 3 the
   * address ends in thumbnail.png?id=3.
   */
  protected readonly tagPictures = `${inject(CoreWebServices).cwsUrlPrefix}/tags/thumbnail.png?id=`;

  protected readonly featuredNews = this.store.selectSignal(selectors.selectFeaturedNews);
  /**
   * Kept apart from the list itself, since an empty list can mean that the news are still on their
   * way or that there are none. A row shows a placeholder only in the first case.
   */
  protected readonly featuredNewsLoading = this.store.selectSignal(
    selectors.selectFeaturedNewsLoading,
  );
  protected readonly favoriteNews = this.store.selectSignal(selectors.selectFavoriteNews);
  protected readonly favoritesLoading = this.store.selectSignal(
    selectors.selectFavoriteNewsLoading,
  );
  protected readonly tags = this.store.selectSignal(selectors.selectNewsTags);
  protected readonly tagsLoading = this.store.selectSignal(selectors.selectNewsTagsLoading);
  /**
   * Has an entry for each kind of list, also for those that this page doesn't show.
   */
  private readonly allFailures = this.store.selectSignal(selectors.selectNewsFailures);
  /**
   * Picks the four lists of this page, so a failure in the news of a single area isn't reported
   * here. If only featured news and areas have failed, the result holds those two, in this order.
   * With no failure it is an empty array.
   */
  protected readonly failures = computed(() => {
    const { latestNews, featuredNews, favoriteNews, tags } = this.allFailures();
    return [latestNews, featuredNews, favoriteNews, tags].filter((one) => one !== undefined);
  });

  /**
   * The latest news are missing here on purpose of division: their component dispatches that
   * action itself. Their failure is still gathered above, as it lies in the same store.
   */
  constructor() {
    this.store.dispatch(actions.getFeaturedNews());
    this.store.dispatch(actions.getFavoriteNews());
    this.store.dispatch(actions.getNewsTags());
  }

  protected tryAgain(): void {
    // The list is read once, before the first dispatch. The loop therefore gets through all
    // failures even if a dispatch clears one of them from the store at once. Each failure brings
    // its own load action, so no case has to be told apart here.
    for (const { load } of this.failures()) this.store.dispatch(load);
  }

  /**
   * The action calls the area's id tagid, the same name as the input of the area's page.
   */
  protected onTagClicked({ id }: NewsTag): void {
    this.store.dispatch(actions.goToTag({ tagid: id }));
  }

  protected onAllLatestNewsClicked(): void {
    this.store.dispatch(actions.goToAllLatestNews());
  }

  protected onAllFavouritesClicked(): void {
    this.store.dispatch(actions.goToAllFavourites());
  }

  protected onAllFeaturedClicked(): void {
    this.store.dispatch(actions.goToAllFeatured());
  }
}
