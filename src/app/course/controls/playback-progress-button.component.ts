/*
 * Renders a button whose pie fills with the shared progress, and asks by broadcast for the
 * progress bar to open or close. Whether the bar is open is read from the shared state, which a
 * click doesn't write here.
 */
import { Component, computed, inject, input } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { ContentTypes, SequencerService } from '@app/course/sequencer';
import { ControlsState } from './controls-state';

/** Shows a phone how far the page has come, and opens the progress bar. */
@Component({
  selector: 'vl-playback-progress-button',
  template: `
    @if (isVisible()) {
      <button
        type="button"
        [attr.aria-label]="title()"
        [attr.aria-expanded]="state.progressBarIsOpen()"
        [disabled]="!state.pageIsReady()"
        (click)="toggleProgressBar()"
      >
        <span class="pie" [style.--progress]="state.progress()"></span>
      </button>
    }
  `,
  styleUrls: ['./control-button.scss', './playback-progress-button.component.scss'],
})
export class PlaybackProgressButtonComponent {
  private readonly events = inject(EventsService);
  private readonly sequencer = inject(SequencerService);
  protected readonly state = inject(ControlsState);

  readonly contentType = input<number>();
  readonly progressbarEnabled = input<boolean>();

  /**
   * Both inputs are undefined until they are bound, which keeps the button away.
   */
  protected readonly isVisible = computed(
    () => this.progressbarEnabled() === true && this.contentType() === ContentTypes.TYPE_PAGE,
  );
  protected readonly title = computed(() => this.sequencer.currentSequenceItem()?.title);

  protected toggleProgressBar(): void {
    // Read before the first broadcast: whatever its listeners do to the state, the second one asks
    // for the opposite of what the learner saw.
    const isOpen = this.state.progressBarIsOpen();
    this.events.broadcast('courseMenuWillHide');
    this.events.broadcast('toggleProgressBarWithStateNotification', !isOpen);
  }
}
