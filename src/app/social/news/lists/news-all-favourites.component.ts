/*
 * Connects the favourites in the store with the shared list page: it asks for them on creation and
 * passes on list, loading state and failure.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { getFavoriteNews } from '../news.actions';
import {
  selectFavoriteNews,
  selectFavoriteNewsLoading,
  selectNewsFailures,
} from '../news.selectors';
import { NewsAllEntriesComponent } from './news-all-entries.component';

/** All news that the user has marked. */
@Component({
  imports: [AsyncPipe, I18nKeyV2Pipe, NewsAllEntriesComponent],
  template: `
    <vl-news-all-entries
      [heading]="'news::favorites' | i18nkeyv2 | async"
      [entries]="news()"
      [entriesLoading]="isLoading()"
      [failure]="failures().favoriteNews"
    />
  `,
})
export class NewsAllFavouritesComponent {
  private readonly store = inject(Store);
  protected readonly news = this.store.selectSignal(selectFavoriteNews);
  protected readonly isLoading = this.store.selectSignal(selectFavoriteNewsLoading);
  /**
   * Holds the failures of all news lists, of which the template passes on just the one for
   * favourites.
   */
  protected readonly failures = this.store.selectSignal(selectNewsFailures);

  /**
   * Dispatched here too, because the page can be opened by its address, without the home page
   * having asked first.
   */
  constructor() {
    this.store.dispatch(getFavoriteNews());
  }
}
