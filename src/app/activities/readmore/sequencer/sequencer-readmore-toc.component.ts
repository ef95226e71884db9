/*
 * Shows the translated heading and, while the store says that the contents have scores, a score
 * label at the other end of the same line. The rows come from the parent: the slot takes
 * vl-sequencer-readmore-toc-item elements, and other content put inside isn't shown.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { selectActivityTocHasScore } from '../../data';

/** The heading of a course's table of contents, above the rows that the page puts in it. */
@Component({
  selector: 'vl-sequencer-readmore-toc',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    <header>
      <h2>{{ 'sequencer::table_of_contents' | i18nkeyv2 | async }}</h2>
      @if (hasScore()) {
        <span>{{ 'sequencer::score' | i18nkeyv2 | async }}</span>
      }
    </header>
    <ng-content select="vl-sequencer-readmore-toc-item" />
  `,
  styles: `
    :host {
      display: block;
    }

    header {
      display: flex;
      justify-content: space-between;
      align-items: baseline;
      padding-right: 12px;
      font-weight: bold;
    }

    h2 {
      margin: 0 0 8px;
    }
  `,
})
export class SequencerReadmoreTocComponent {
  /**
   * A signal, so the label comes and goes with the store's contents.
   */
  protected readonly hasScore = inject(Store).selectSignal(selectActivityTocHasScore);
}
