/*
 * Renders one row of a course's table of contents as a button: a chapter as a heading, a page with
 * its state and score. An item of another type renders nothing. The parent passes in the item
 * along with its place in the list, and hears of a press through an output.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import type { TocItem } from '../../data';

/** A chapter or a page of a course, which starts there when it's chosen. */
@Component({
  selector: 'vl-sequencer-readmore-toc-item',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    @let item = tocItem();
    @if (item.type === 'CHAPTER') {
      <h3 [class.first]="first()">
        <button type="button" [disabled]="disabled()" (click)="choose.emit()">
          <span class="title">{{ item.title }}</span>
        </button>
      </h3>
    } @else if (item.type === 'PAGE') {
      <button
        type="button"
        [class.toc-item-alternate-row]="!isEvenRow()"
        [disabled]="disabled()"
        (click)="choose.emit()"
      >
        @if (isDone()) {
          <span
            class="fa fa-check-circle"
            role="img"
            [attr.aria-label]="'activities::passed' | i18nkeyv2 | async"
          ></span>
        } @else {
          <span class="fa fa-circle-o" aria-hidden="true"></span>
        }
        <span class="title">{{ item.title }}</span>
        <span class="score">{{ item.score }}</span>
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    h3 {
      margin: 16px 0 0;
      font-size: inherit;

      &.first {
        margin-top: 0;
      }
    }

    button {
      display: flex;
      gap: 12px;
      align-items: baseline;
      width: 100%;
      min-height: 44px;
      padding: 10px 12px;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      line-height: 24px;
      text-align: left;
      cursor: pointer;
      transition: background-color 0.25s ease-out;

      &.toc-item-alternate-row {
        background: var(--site-background-secondary);
      }

      &:hover:enabled {
        background: rgba(255, 255, 255, 0.1);
      }

      &:focus-visible {
        outline: 2px solid var(--text-01);
        outline-offset: -2px;
      }

      &:disabled {
        opacity: 0.5;
        cursor: default;
      }
    }

    h3 button {
      padding-inline: 0;
    }

    .fa {
      width: 16px;
    }

    .title {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class SequencerReadmoreTocItemComponent {
  readonly tocItem = input.required<TocItem>();
  /** Needs no distance to the rows above. */
  readonly first = input(false);
  /**
   * Left at false, a page gets the background of the alternate rows, so the parent has to set it
   * for the others. Chapters take no notice of it.
   */
  readonly isEvenRow = input(false);
  /**
   * Goes to the native button, which fires no click while disabled, so choose stays silent too.
   */
  readonly disabled = input(false);
  /**
   * Carries no value. The parent has to know from its own binding which item was pressed.
   */
  readonly choose = output();

  /**
   * Upper and lower case don't matter: "Passed" and "COMPLETED" both count as done. A missing
   * status becomes an empty text, which isn't in the list, so the row shows the open circle, as it
   * does for a status such as "failed".
   */
  protected readonly isDone = computed(() =>
    ['completed', 'passed'].includes(this.tocItem().scormStatus?.toLowerCase() ?? ''),
  );
}
