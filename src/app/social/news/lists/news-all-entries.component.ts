import { Component, inject, input } from '@angular/core';
import type { LoadFailure } from '@app/core/session/loading.actions';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import type { NewsItem } from '../news';
import { NewsTileComponent } from '../tile/news-tile.component';

/** All news of a list. What the page puts into the element follows the last of them. */
@Component({
  selector: 'vl-news-all-entries',
  imports: [
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    FailedListComponent,
    NewsTileComponent,
  ],
  template: `
    <vl-contentelement-container [displayScrollButtons]="false">
      @for (entry of entries(); track entry.classid) {
        <vl-news-tile [item]="entry" [maximizeOnPhones]="true" />
      }
      @if (failure(); as failure) {
        <vl-failed-list [text]="failure.reason" (retry)="store.dispatch(failure.load)" />
      } @else if (entriesLoading() && !entries().length) {
        <vl-contentelement-placeholder />
        <vl-contentelement-placeholder />
      } @else {
        <ng-content />
      }
    </vl-contentelement-container>
  `,
  styles: `
    @use 'cssv2/breakpoints';

    // Takes the place of the tile that asked for more.
    vl-news-tile ~ vl-failed-list {
      @include breakpoints.from(768) {
        display: inline-block;
        width: var(--tile-width);
        padding-block: 0;
        vertical-align: top;
      }
    }
  `,
})
export class NewsAllEntriesComponent {
  protected readonly store = inject(Store);

  readonly entries = input.required<NewsItem[]>();
  readonly entriesLoading = input.required<boolean>();
  readonly failure = input.required<LoadFailure | undefined>();
}
