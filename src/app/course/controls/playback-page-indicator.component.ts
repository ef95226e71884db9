/*
 * Derives the text "page x of y" from the sequencer's current item and its number of visible
 * pages, and follows both through signals.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SequencerService } from '@app/course/sequencer';

/** Says where in the course the learner is. A hidden item has no number. */
@Component({
  selector: 'vl-playback-page-indicator',
  template: `
    @if (isShown()) {
      {{ sequencer.localizedSequencerPlayerPage }} {{ currentPage() }}
      {{ sequencer.localizedSequencerPlayerOf }} {{ sequencer.numberOfVisiblePages() }}
    }
  `,
  styles: `
    :host {
      min-width: 110px;
      padding: 0 12px;
      text-align: center;
      text-transform: uppercase;
      white-space: nowrap;
    }
  `,
})
export class PlaybackPageIndicatorComponent {
  /**
   * Only an explicit false turns the indicator off; left unset, it is shown.
   */
  readonly pageIndicatorEnabled = input<boolean>();

  protected readonly sequencer = inject(SequencerService);
  protected readonly currentPage = computed(
    () => this.sequencer.currentSequenceItem()?.humanReadableIndex,
  );
  /**
   * A course of one page needs no position. Without a current item, hidden is undefined and not
   * false, so nothing is shown then either.
   */
  protected readonly isShown = computed(
    () =>
      this.pageIndicatorEnabled() !== false &&
      this.sequencer.numberOfVisiblePages() > 1 &&
      this.sequencer.currentSequenceItem()?.hidden === false,
  );
}
