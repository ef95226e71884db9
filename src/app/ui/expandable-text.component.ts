/*
 * Measures a text by its plain words and chooses between three views. A text within the threshold
 * is shown whole as HTML, with no button. A longer one starts as a plain beginning, and the button
 * swaps that for the whole HTML and back. The cut is made in the plain text, so it can't split a
 * tag.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, input, signal } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { plainText } from '@app/core/view/text';

/** Shows the first words of a long text, and on request the text as it was written. */
@Component({
  selector: 'vl-expandable-text',
  imports: [AsyncPipe, I18nKeyV2Pipe, SafePipe],
  template: `
    @if (isLong()) {
      @if (isExpanded()) {
        <div class="expanded" [innerHTML]="text() | safe: 'html'"></div>
      } @else {
        <div>{{ beginning() }}</div>
      }
      <button type="button" [attr.aria-expanded]="isExpanded()" (click)="toggle()">
        &nbsp;...&nbsp;{{
          (isExpanded() ? 'core::read_less' : 'core::read_more') | i18nkeyv2 | async
        }}
      </button>
    } @else {
      <div [innerHTML]="text() | safe: 'html'"></div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    div ::ng-deep > :first-child {
      margin-top: 0;
    }

    div ::ng-deep > :last-child {
      margin-bottom: 0;
    }

    // Once it has grown there is no limit any more, or the end of a long text could never be read.
    .expanded {
      overflow: hidden;
      animation: grow 0.5s;
    }

    @keyframes grow {
      from {
        max-height: 100px;
      }
      to {
        max-height: 1000px;
      }
    }

    button {
      padding: 0;
      border: 0;
      background: none;
      color: var(--text-02-legible, var(--text-02));
      font: inherit;
      font-weight: bold;
      cursor: pointer;
    }

    button:focus-visible {
      outline: 2px solid var(--text-01);
    }
  `,
})
export class ExpandableTextComponent {
  /** May hold HTML. */
  readonly text = input.required<string>();
  /** The number of characters, without those of tags, up to which a text is shown as a whole. */
  readonly threshold = input<number>();

  /**
   * Belongs to the component, not to the text: a new text keeps the state that the last one was
   * left in.
   */
  protected readonly isExpanded = signal(false);
  private readonly words = computed(() => plainText(this.text()));
  /**
   * A text exactly as long as the threshold is still whole. Without a threshold no text is long.
   */
  protected readonly isLong = computed(() => this.words().length > (this.threshold() ?? Infinity));
  /** Ends between two words, if there are any. */
  protected readonly beginning = computed(() => {
    // The template asks for the beginning of long texts only, and those have a threshold, so the 0
    // never shows there.
    const threshold = this.threshold() ?? 0;
    // Looks one character further than allowed, so that a word which ends right at the threshold
    // is kept: with 7, "One two three" gives "One two " and the space at index 7.
    const lastSpace = this.words()
      .slice(0, threshold + 1)
      .search(/\s\S*$/);
    // Without a space (-1), or with only a leading one (0), the text is cut at the threshold, even
    // within a word.
    return this.words().slice(0, lastSpace > 0 ? lastSpace : threshold);
  });

  /**
   * The button stands outside the inner choice, so it stays the same element and keeps the focus.
   */
  protected toggle(): void {
    this.isExpanded.update((isExpanded) => !isExpanded);
  }
}
