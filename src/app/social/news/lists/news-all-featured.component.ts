/*
 * Connects the featured news in the store with the shared list page, which draws the tiles and
 * offers the retry. This class only asks for the list and selects its state.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { getFeaturedNews } from '../news.actions';
import {
  selectFeaturedNews,
  selectFeaturedNewsLoading,
  selectNewsFailures,
} from '../news.selectors';
import { NewsAllEntriesComponent } from './news-all-entries.component';

/** All news that the editors have put forward. */
@Component({
  imports: [AsyncPipe, I18nKeyV2Pipe, NewsAllEntriesComponent],
  template: `
    <vl-news-all-entries
      [heading]="'news::featured_news' | i18nkeyv2 | async"
      [entries]="news()"
      [entriesLoading]="isLoading()"
      [failure]="failures().featuredNews"
    />
  `,
})
export class NewsAllFeaturedComponent {
  private readonly store = inject(Store);
  protected readonly news = this.store.selectSignal(selectFeaturedNews);
  protected readonly isLoading = this.store.selectSignal(selectFeaturedNewsLoading);
  /**
   * The template takes only the entry for featured news, so a failure of another list doesn't show
   * up here.
   */
  protected readonly failures = this.store.selectSignal(selectNewsFailures);

  /**
   * Makes the page independent of the home page, which dispatches the same action.
   */
  constructor() {
    this.store.dispatch(getFeaturedNews());
  }
}
