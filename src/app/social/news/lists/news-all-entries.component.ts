import { Component, computed, inject, input, signal } from '@angular/core';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ListEndComponent } from '@app/ui/list-end.component';
import { Store } from '@ngrx/store';
import type { NewsItem } from '../news';
import { NewsTileComponent } from '../tile/news-tile.component';

/** How many tiles are drawn at once. */
const PART = 24;

/**
 * A page with all news of a list, below its heading. What the page puts into the element follows the
 * last of them.
 */
@Component({
  selector: 'vl-news-all-entries',
  imports: [
    BillboardComponent,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    FailedListComponent,
    ListEndComponent,
    NewsTileComponent,
    SafePipe,
  ],
  template: `
    <vl-billboard displayType="MINIMAL" [centerOnLargeDisplays]="false">
      <span title [innerHTML]="heading() | safe: 'html'"></span>
    </vl-billboard>
    <vl-contentelement-container [displayScrollButtons]="false">
      @for (entry of drawn(); track entry.classid) {
        <vl-news-tile [item]="entry" [maximizeOnPhones]="true" />
      }
      @if (drawn().length < entries().length) {
        <vl-list-end (near)="count.set(count() + part)" />
      }
      @if (failure(); as failure) {
        <vl-failed-list [failure]="failure" (retry)="store.dispatch(failure.load)" />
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

  /** May be HTML. */
  readonly heading = input.required<string | null | undefined>();
  readonly entries = input.required<NewsItem[]>();
  readonly entriesLoading = input.required<boolean>();
  readonly failure = input.required<LoadFailure | undefined>();

  protected readonly part = PART;
  protected readonly count = signal(PART);
  protected readonly drawn = computed(() => this.entries().slice(0, this.count()));
}
