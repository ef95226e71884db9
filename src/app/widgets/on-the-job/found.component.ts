import { Component, computed, input } from '@angular/core';
import type { Reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';

/** The server finds no more than this. */
const LIMIT = 100;

const TEXTS = {
  course: { limit: 'onthejob::course_search_limit', none: 'onthejob::no_courses_found' },
  user: { limit: 'onthejob::user_search_limit', none: 'onthejob::no_users_found' },
};

/**
 * Shows what a search has found, or how it stands. Before the first search, there is nothing to see.
 *
 *     <vl-onthejob-found what="course" [answer]="courses">
 *       @for (course of courses.value(); track course.id) { … }
 *     </vl-onthejob-found>
 */
@Component({
  selector: 'vl-onthejob-found',
  imports: [EmptyListComponent, FailedListComponent, I18nKeyPipe, SpinnerComponent],
  template: `
    @if (count(); as count) {
      @if (count >= limit) {
        <p>{{ texts().limit | i18nkey }}</p>
      }
      <ng-content />
    } @else if (count() === 0) {
      <vl-empty-list [text]="texts().none | i18nkey" />
    } @else if (answer().error()) {
      <vl-failed-list [answer]="answer()" />
    } @else if (answer().isLoading()) {
      <vl-spinner />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    p {
      margin: 0 0 12px;
      font-style: italic;
      text-align: center;
    }

    vl-spinner {
      margin: 24px auto;
    }
  `,
})
export class FoundComponent {
  readonly what = input.required<keyof typeof TEXTS>();
  readonly answer = input.required<Reloadable<unknown[]>>();

  protected readonly limit = LIMIT;
  protected readonly texts = computed(() => TEXTS[this.what()]);
  protected readonly count = computed(() => this.answer().value()?.length);
}
