/*
 * Prints the day of publication as day/month/year and, for new items, a small highlighted label
 * after it. Both values come from the parent.
 */
import { AsyncPipe, DatePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/** When a news item came out, and whether it's new to the user. */
@Component({
  selector: 'vl-news-date',
  imports: [AsyncPipe, DatePipe, I18nKeyV2Pipe],
  template: `
    {{ date() | date: 'dd/MM/yyyy' }}
    @if (isNew()) {
      <span class="new">{{ 'news::new' | i18nkeyv2 | async }}</span>
    }
  `,
  styles: `
    .new {
      padding: 0 6px;
      border-radius: 8px;
      background: var(--semantic-notice);
      color: black;
      font-size: 12px;
    }
  `,
})
export class NewsDateComponent {
  /**
   * Null and undefined leave the date blank, since `DatePipe` returns null for them.
   */
  readonly date = input.required<string | number | null | undefined>();
  readonly isNew = input.required<boolean>();
}
