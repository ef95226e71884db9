/*
 * Shows the first ten of the latest news as buttons with date and title. It asks the store for
 * them when it is created, reads them back through signals, and dispatches a navigation action
 * when one is clicked. A placeholder stands in while the list is empty and still loading. An empty
 * list that isn't loading shows nothing.
 */
import { Component, computed, inject } from '@angular/core';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import type { LatestNewsItem } from '../news';
import { getLatestNews, goToNewsEntry } from '../news.actions';
import { selectLatestNews, selectLatestNewsLoading } from '../news.selectors';
import { NewsDateComponent } from '../tile/news-date.component';

/**
 * An upper limit: of twelve items the first ten are shown, of three all three.
 */
const COUNT = 10;

/** The latest news along a line of time. */
@Component({
  selector: 'vl-latest-news',
  imports: [
    ContentElementContainerComponent,
    NewsDateComponent,
    PlaceholderItemComponent,
    PlainTextPipe,
  ],
  template: `
    <vl-contentelement-container alignScrollButtonsTo=".latest-news-element">
      @for (item of items(); track item.classid) {
        <button
          class="latest-news-element"
          type="button"
          role="link"
          (click)="onLatestNewsClicked(item)"
        >
          <span class="mark"></span>
          <vl-news-date [date]="item.startdate" [isNew]="item.read === false" />
          <span class="title">{{ item.title | plaintext }}</span>
        </button>
      } @empty {
        @if (isLoading()) {
          <vl-placeholder-item />
        }
      }
    </vl-contentelement-container>
  `,
  styleUrl: './latest-news.component.scss',
})
export class LatestNewsComponent {
  private readonly store = inject(Store);
  private readonly all = this.store.selectSignal(selectLatestNews);
  /**
   * Matters only while there are no items. During a later load the ones already there stay
   * visible.
   */
  protected readonly isLoading = this.store.selectSignal(selectLatestNewsLoading);
  /**
   * Relies on the order in the store, as nothing is sorted here. The slice is a copy, so the list
   * in the store, which other pages read too, isn't shortened.
   */
  protected readonly items = computed(() => this.all().slice(0, COUNT));

  constructor() {
    this.store.dispatch(getLatestNews());
  }

  /**
   * Passes on just the two ids that address an entry, not the whole item.
   */
  protected onLatestNewsClicked({ classid, instanceid }: LatestNewsItem): void {
    this.store.dispatch(goToNewsEntry({ classid, instanceid }));
  }
}
