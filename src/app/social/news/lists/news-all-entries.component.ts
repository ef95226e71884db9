/*
 * Lays out a whole list of news as tiles below a heading, for the pages that pass in their entries
 * and state. After the tiles comes one of three things: a failure with a retry, two placeholders
 * while nothing has arrived yet, or the content that the page has put into the element. The retry
 * dispatches the load action held by the failure, so the page needs no handler for it.
 */
import { Component, inject, input } from '@angular/core';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import type { NewsItem } from '../news';
import { NewsTileComponent } from '../tile/news-tile.component';

/**
 * A page with all news of a list, below its heading. What the page puts into the element follows the
 * last of them.
 */
@Component({
  selector: 'vl-news-all-entries',
  imports: [
    BillboardComponent,
    BitByBitPipe,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    FailedListComponent,
    NewsTileComponent,
    SafePipe,
  ],
  template: `
    <vl-billboard displayType="MINIMAL" [centerOnLargeDisplays]="false">
      <span title [innerHTML]="heading() | safe: 'html'"></span>
    </vl-billboard>
    <vl-contentelement-container [displayScrollButtons]="false">
      @for (entry of entries() | bitByBit; track entry.classid) {
        <vl-news-tile [item]="entry" [maximizeOnPhones]="true" />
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
  /**
   * Protected rather than private, as the template dispatches the retry through it.
   */
  protected readonly store = inject(Store);

  /** May be HTML. */
  readonly heading = input.required<string | null | undefined>();
  /**
   * The tiles are tracked by classid, which must be unique in the list. Entries stay visible when
   * a later load fails, with the failure below them.
   */
  readonly entries = input.required<NewsItem[]>();
  /**
   * Brings up the placeholders only while there are no entries. Once there are some, the page's
   * own content stays during a load, so a button for more can show its spinner.
   */
  readonly entriesLoading = input.required<boolean>();
  /**
   * Takes precedence over loading and over the page's own content, so both are hidden until it is
   * undefined again.
   */
  readonly failure = input.required<LoadFailure | undefined>();
}
