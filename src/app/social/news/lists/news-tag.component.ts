import {
  Component,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  untracked,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { getNewsTags, getTaggedNews } from '../news.actions';
import {
  selectNewsFailures,
  selectNewsTags,
  selectTaggedNews,
  selectTaggedNewsLoading,
} from '../news.selectors';
import { NewsAllEntriesComponent } from './news-all-entries.component';

/** The news of an area. */
@Component({
  imports: [NewsAllEntriesComponent],
  template: `
    <vl-news-all-entries
      [heading]="title()"
      [entries]="news()"
      [entriesLoading]="isLoading()"
      [failure]="failures().taggedNews"
    />
  `,
})
export class NewsTagComponent {
  readonly tagid = input.required({ transform: numberAttribute });

  private readonly store = inject(Store);
  private readonly tags = this.store.selectSignal(selectNewsTags);
  protected readonly news = this.store.selectSignal(selectTaggedNews);
  protected readonly isLoading = this.store.selectSignal(selectTaggedNewsLoading);
  protected readonly failures = this.store.selectSignal(selectNewsFailures);
  protected readonly title = computed(
    () => this.tags().find(({ id }) => id === this.tagid())?.title,
  );

  constructor() {
    this.store.dispatch(getNewsTags());
    // The page stays when the address leads on to another area.
    effect(() => {
      const tagid = this.tagid();
      untracked(() => this.store.dispatch(getTaggedNews({ tagid })));
    });
  }
}
