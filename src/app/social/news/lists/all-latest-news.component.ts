/*
 * Feeds the shared list page with the latest news and adds a button for more at its end. The first
 * load is asked for on creation, later ones by that button, and all results arrive through the
 * store.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { getLatestNews } from '../news.actions';
import {
  selectLatestNews,
  selectLatestNewsLoading,
  selectMoreNewsAvailable,
  selectNewsFailures,
} from '../news.selectors';
import { LoadMoreComponent } from './load-more.component';
import { NewsAllEntriesComponent } from './news-all-entries.component';

/** The news of all areas, page after page. */
@Component({
  imports: [AsyncPipe, I18nKeyV2Pipe, LoadMoreComponent, NewsAllEntriesComponent],
  template: `
    <vl-news-all-entries
      [heading]="'news::latest_news' | i18nkeyv2 | async"
      [entries]="news()"
      [entriesLoading]="isLoading()"
      [failure]="failures().latestNews"
    >
      @if (hasMore()) {
        <vl-load-more
          [maximizeOnPhones]="true"
          [isLoading]="isLoading()"
          (click)="onMoreButtonClicked()"
        />
      }
    </vl-news-all-entries>
  `,
})
export class AllLatestNewsComponent {
  private readonly store = inject(Store);
  protected readonly news = this.store.selectSignal(selectLatestNews);
  protected readonly isLoading = this.store.selectSignal(selectLatestNewsLoading);
  /**
   * When the latest news have failed, the list page shows the failure in place of the button, and
   * a retry starts from there.
   */
  protected readonly failures = this.store.selectSignal(selectNewsFailures);
  protected readonly hasMore = this.store.selectSignal(selectMoreNewsAvailable);

  constructor() {
    this.store.dispatch(getLatestNews());
  }

  protected onMoreButtonClicked(): void {
    // The button isn't disabled while it shows its spinner, so clicks still arrive and are dropped
    // here. Unlike the first request, this one sets forceUpdate, since a list is already there.
    if (!this.isLoading()) this.store.dispatch(getLatestNews({ forceUpdate: true }));
  }
}
