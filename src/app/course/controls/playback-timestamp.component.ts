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
      transition: opacity 250ms;
    }

    .is-shown {
      opacity: 1;
    }
  `,
})
export class PlaybackTimestampComponent {
  protected readonly state = inject(ControlsState);

  readonly contentType = input<number>();
  readonly timestampEnabled = input<boolean>();

  protected readonly isShown = computed(() => {
    const resultPage = this.state.resultPage();
    const hasTime =
      this.timestampEnabled() === true &&
      this.contentType() === ContentTypes.TYPE_PAGE &&
      this.state.totalDuration() > 0;
    return (
      this.timestampEnabled() !== false &&
      (resultPage === 'gone' || (hasTime && resultPage !== 'shown'))
    );
  });
}
