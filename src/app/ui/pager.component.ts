/*
 * Draws the range between two buttons and keeps no position of its own: `pages` supplies it, and a
 * press calls `turn` with -1 or 1. `begin` counts from 0 but the text from 1, so a begin of 50 and
 * an end of 100 read "51 - 100".
 */
import { Component, computed, input } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { Pages } from './pages';

/** Turns the pages of a card's list, and says where in it they are. A list of one page has none. */
@Component({
  selector: 'vl-pager',
  imports: [I18nKeyPipe],
  template: `
    @if (hasMore()) {
      <button
        type="button"
        class="btn btn-default"
        [attr.aria-label]="'core::previous' | i18nkey"
        [disabled]="pages().begin() === 0"
        (click)="pages().turn(-1)"
      >
        <span class="material-icons" aria-hidden="true">chevron_left</span>
      </button>
      <span role="status">
        {{ pages().begin() + 1 }} - {{ pages().end() }} of {{ pages().count() }}
      </span>
      <button
        type="button"
        class="btn btn-default"
        [attr.aria-label]="'core::next' | i18nkey"
        [disabled]="pages().end() === pages().count()"
        (click)="pages().turn(1)"
      >
        <span class="material-icons" aria-hidden="true">chevron_right</span>
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
    }

    /* The pages of front end 2 are dark. */
    button {
      color: inherit;
    }
  `,
})
export class PagerComponent {
  readonly pages = input.required<Pages<unknown>>();
  /**
   * Both sides are needed: on the last page, 50 to 70 of 70, nothing follows, but the way back
   * must stay. With 0 to 50 of 50 neither holds, and nothing is drawn.
   */
  protected readonly hasMore = computed(
    () => this.pages().begin() > 0 || this.pages().end() < this.pages().count(),
  );
}
