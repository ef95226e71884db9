/*
 * Draws a range input that follows the progress in the shared controls state, and turns the
 * learner's handling of it into broadcasts. A search begins with a request to pause and a notice
 * of the start, goes on with a progress value for each input event, and ends with one notice of
 * the stop. The component doesn't set the progress itself: it shows what the state holds.
 */
import { Component, computed, inject, input } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { ContentTypes, SequencerService } from '@app/course/sequencer';
import { ControlsState } from './controls-state';
import { playbackTimestamp } from './playback-timestamp';

/** Shows how far the page has come, and lets the learner search it. */
@Component({
  selector: 'vl-playback-progress-bar',
  template: `
    @if (isVisible()) {
      <input
        type="range"
        min="0"
        max="1"
        step="any"
        [attr.aria-label]="title()"
        [attr.aria-valuetext]="time()"
        [disabled]="!state.pageIsReady()"
        [value]="state.progress()"
        [style.--progress]="state.progress()"
        (pointerdown)="startDrag()"
        (input)="drag(+progress.value)"
        (change)="stopDrag()"
        (pointerup)="stopDrag()"
        (pointercancel)="stopDrag()"
        #progress
      />
    }
  `,
  styleUrl: './playback-progress-bar.component.scss',
})
export class PlaybackProgressBarComponent {
  private readonly events = inject(EventsService);
  private readonly sequencer = inject(SequencerService);
  protected readonly state = inject(ControlsState);

  readonly contentType = input<number>();
  readonly progressbarEnabled = input<boolean>();

  protected readonly isVisible = computed(() => {
    const resultPage = this.state.resultPage();
    const isWanted =
      this.progressbarEnabled() === true && this.contentType() === ContentTypes.TYPE_PAGE;
    // 'gone' shows the bar whatever the inputs say, and 'shown' hides it even on an enabled page.
    // For other values the inputs decide, and an undefined progressbarEnabled counts as off.
    return resultPage === 'gone' || (isWanted && resultPage !== 'shown');
  });
  protected readonly title = computed(() => this.sequencer.currentSequenceItem()?.title);
  protected readonly time = computed(() => playbackTimestamp(this.state.time()));

  private isDragging = false;

  protected startDrag(): void {
    // drag() comes through here for every input event, so the flag keeps both broadcasts to one
    // per search.
    if (this.isDragging || !this.state.pageIsReady()) return;
    this.isDragging = true;
    this.events.broadcast('playbackShouldPause');
    this.events.broadcast('progressBarDragStarted');
  }

  protected drag(progress: number): void {
    // The keyboard comes without a press.
    this.startDrag();
    this.events.broadcast('setProgressWithUserInteraction', progress);
  }

  protected stopDrag(): void {
    // Letting go can fire pointerup and change. The first clears the flag, and the second ends
    // here.
    if (!this.isDragging) return;
    this.isDragging = false;
    this.events.broadcast('progressBarDragStopped');
  }
}
