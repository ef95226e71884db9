/*
 * Writes the time played and the total length, both taken in seconds from the shared state.
 * Unwanted, the text turns invisible but stays in the page, so that it can fade and its neighbours
 * don't move.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ContentTypes } from '@app/course/sequencer';
import { ControlsState } from './controls-state';
import { PlaybackTimestampPipe } from './playback-timestamp';

/** Says how long the page has been playing, and how long it is. */
@Component({
  selector: 'vl-playback-timestamp',
  imports: [PlaybackTimestampPipe],
  template: `
    <span [class.is-shown]="isShown()">
      {{ state.time() | playbacktimestamp }} / {{ state.totalDuration() | playbacktimestamp }}
    </span>
  `,
  styles: `
    :host {
      width: 140px;
      text-align: center;
      white-space: nowrap;
    }

    span {
      opacity: 0;
      visibility: hidden;
      transition:
        opacity 250ms,
        visibility 250ms;
    }

    .is-shown {
      opacity: 1;
      visibility: visible;
    }
  `,
})
export class PlaybackTimestampComponent {
  protected readonly state = inject(ControlsState);

  readonly contentType = input<number>();
  readonly timestampEnabled = input<boolean>();

  protected readonly isShown = computed(() => {
    const resultPage = this.state.resultPage();
    const isWanted =
      this.timestampEnabled() === true && this.contentType() === ContentTypes.TYPE_PAGE;
    // An explicit false hides the text even when the result page is 'gone', while undefined still
    // lets it show then. A total of 0 or NaN fails the comparison and hides it, too.
    return (
      this.timestampEnabled() !== false &&
      this.state.totalDuration() > 0 &&
      (resultPage === 'gone' || (isWanted && resultPage !== 'shown'))
    );
  });
}
