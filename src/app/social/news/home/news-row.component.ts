/*
 * Draws one horizontal row of news tiles from what its parent passes in, and reports a click on
 * the heading. It has no access to the store itself: the parent supplies items and loading state
 * and decides where the heading leads. Items come first, then the loading state, and with neither
 * the element stays empty.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { ChevronRightComponent } from '@app/ui/status-icons/status-icons';
import type { NewsItem } from '../news';
import { NewsTileComponent } from '../tile/news-tile.component';

/** A row of news, whose heading leads to a page with all of them. Without any, there is no row. */
@Component({
  selector: 'vl-news-row',
  imports: [
    AsyncPipe,
    ChevronRightComponent,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    I18nKeyV2Pipe,
    NewsTileComponent,
    PlaceholderItemComponent,
  ],
  template: `
    @if (items().length) {
      <vl-contentelement-container>
        <h2 vl-contentelement-container-title>
          <button type="button" (click)="chooseAll.emit()">
            {{ heading() | i18nkeyv2 | async }}<vl-chevron-right />
          </button>
        </h2>
        @for (item of items(); track item.classid) {
          <vl-news-tile [item]="item" />
        }
      </vl-contentelement-container>
    } @else if (isLoading()) {
      <vl-contentelement-container>
        <h2 vl-contentelement-container-title><vl-placeholder-item /></h2>
        <vl-contentelement-placeholder />
      </vl-contentelement-container>
    }
  `,
  styles: `
    vl-placeholder-item {
      width: 300px;
      height: 28px;
    }
  `,
})
export class NewsRowComponent {
  /** The key of its text. */
  readonly heading = input.required<string>();
  /**
   * Tiles are tracked by classid, so it has to be unique within a row. When a new list arrives,
   * tiles whose id is still in it are kept rather than built again.
   */
  readonly items = input.required<NewsItem[]>();
  /**
   * Has an effect only while there are no items. A row that is already filled doesn't fall back to
   * the placeholder when it is loaded again.
   */
  readonly isLoading = input.required<boolean>();
  /**
   * Carries no value, as the row doesn't know which list it shows. The parent binds a handler of
   * its own for each row.
   */
  readonly chooseAll = output();
}
