import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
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
  imports: [AsyncPipe, BillboardComponent, I18nKeyV2Pipe, NewsAllEntriesComponent],
  template: `
    <vl-billboard displayType="MINIMAL" [centerOnLargeDisplays]="false">
      <span title>{{ 'news::favorites' | i18nkeyv2 | async }}</span>
    </vl-billboard>
    <vl-news-all-entries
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
  protected readonly failures = this.store.selectSignal(selectNewsFailures);

  constructor() {
    this.store.dispatch(getFavoriteNews());
  }
}
