/*
 * Shows the news of the area whose id comes in as an input, on the shared list page. Two loads run
 * side by side: the list of areas, needed for the title, and the news, asked for again whenever
 * the id changes. Heading, message and failure are all derived from whether a title is found for
 * the id.
 */
import { AsyncPipe } from '@angular/common';
import {
  Component,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  untracked,
} from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { Store } from '@ngrx/store';
import { getNewsTags, getTaggedNews } from '../news.actions';
import {
  selectNewsFailures,
  selectNewsTagsLoading,
  selectNewsTagTitle,
  selectTaggedNews,
  selectTaggedNewsLoading,
} from '../news.selectors';
import { NewsAllEntriesComponent } from './news-all-entries.component';

/** The news of an area. */
@Component({
  imports: [AsyncPipe, EmptyListComponent, I18nKeyV2Pipe, NewsAllEntriesComponent],
  template: `
    <vl-news-all-entries
      [heading]="title() || (tagsLoading() ? '' : ('news::areas' | i18nkeyv2 | async))"
      [entries]="news()"
      [entriesLoading]="isLoading()"
      [failure]="failure()"
    >
      @if (!news().length) {
        <vl-empty-list [text]="emptyText() | i18nkeyv2 | async" />
      }
    </vl-news-all-entries>
  `,
})
export class NewsTagComponent {
  /**
   * An address supplies text, so "3" becomes the number 3. Text that isn't a number becomes NaN.
   */
  readonly tagid = input.required({ transform: numberAttribute });

  private readonly store = inject(Store);
  private readonly failures = this.store.selectSignal(selectNewsFailures);
  protected readonly news = this.store.selectSignal(selectTaggedNews);
  protected readonly isLoading = this.store.selectSignal(selectTaggedNewsLoading);
  /**
   * Keeps the heading blank while the title may still arrive. Otherwise the general heading would
   * flash up first.
   */
  protected readonly tagsLoading = this.store.selectSignal(selectNewsTagsLoading);
  /** Nothing for an area that doesn't exist, or while none is known. */
  protected readonly title = computed(() =>
    this.store.selectSignal(selectNewsTagTitle(this.tagid()))(),
  );
  /**
   * With a title, or while one may still come, the area counts as merely empty. Without one, the
   * text says that nothing was found.
   */
  protected readonly emptyText = computed(() =>
    this.title() || this.tagsLoading()
      ? 'activities::it_appears_theres_nothing_here'
      : 'core::empty_search_result',
  );
  /**
   * Failed news come first. Failed areas count only if the title is lacking: with the title known,
   * the page can do without them.
   */
  protected readonly failure = computed(() => {
    const { taggedNews, tags } = this.failures();
    return taggedNews ?? (this.title() ? undefined : tags);
  });

  constructor() {
    this.store.dispatch(getNewsTags());
    // The page stays when the address leads on to another area.
    effect(() => {
      // Read outside untracked, so that a new id runs the effect again. The constructor itself
      // couldn't read it, as a required input has no value yet at that point.
      const tagid = this.tagid();
      // Keeps signals that might be read during the dispatch from becoming triggers of this
      // effect.
      untracked(() => this.store.dispatch(getTaggedNews({ tagid })));
    });
  }
}
