/*
 * Fills the shared content element with one news item and turns a click on it into a store action.
 * Icons, date and label are derived from the item in the template, so the tile keeps no state.
 */
import { Component, inject, input } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { CheckmarkIconComponent, PadlockIconComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';
import type { NewsItem } from '../news';
import { goToNewsEntry } from '../news.actions';
import { NewsDateComponent } from './news-date.component';

/** A news item as a tile, which leads to its page. */
@Component({
  selector: 'vl-news-tile',
  imports: [
    CheckmarkIconComponent,
    ContentElementComponent,
    NewsDateComponent,
    PadlockIconComponent,
    SafePipe,
  ],
  template: `
    <vl-contentelement
      [contentElement]="item()"
      [thumbnailImageUrl]="pictures + item().thumbnail"
      [maximizeOnPhones]="maximizeOnPhones()"
      (click)="open()"
    >
      @if (item().open !== true) {
        <vl-padlock-icon />
      }
      @if (item().read === true) {
        <vl-checkmark-icon />
      }
      <vl-news-date custom [date]="item().published" [isNew]="item().read === false" />
      <span title [innerHTML]="item().title | safe: 'html'"></span>
      <span teaser [innerHTML]="item().teaser | safe: 'html'"></span>
    </vl-contentelement>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class NewsTileComponent {
  private readonly store = inject(Store);
  /**
   * The template appends the item's `thumbnail` to this prefix.
   */
  protected readonly pictures = `${inject(CoreWebServices).cwsUrlPrefix}/vfs/news/`;

  /**
   * The template compares with exact booleans. An item without `open` still gets the padlock, and
   * one without `read` gets neither the checkmark nor the label for new items.
   */
  readonly item = input.required<NewsItem>();
  /** Lets the tile take the page's whole width on phones. */
  readonly maximizeOnPhones = input(false);

  /**
   * Reads the item at the time of the click, so a replaced input opens the new item.
   */
  protected open(): void {
    const { classid, instanceid } = this.item();
    this.store.dispatch(goToNewsEntry({ classid, instanceid }));
  }
}
