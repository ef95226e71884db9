/*
 * Keeps the play button in step with the page. A click, the menu or leaving the page goes through
 * setPlaying, which broadcasts the new state; events from the timeline only update the button, so
 * they aren't echoed back. A flag remembers whether the menu did the pausing.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ContentTypes } from '@app/course/sequencer';
import { ControlsState } from './controls-state';

/** Plays and pauses the page. The open course menu pauses it, too. */
@Component({
  selector: 'vl-playback-playpause-button',
  imports: [I18nKeyPipe],
  template: `
    @if (isVisible()) {
      <button
        type="button"
        [attr.aria-label]="'core::play' | i18nkey"
        [attr.aria-pressed]="isPlaying()"
        [disabled]="!state.pageIsReady()"
        (click)="togglePlayback()"
      >
        <span class="material-icons" aria-hidden="true">{{
          isPlaying() ? 'pause' : 'play_arrow'
        }}</span>
      </button>
    }
  `,
  styleUrl: './control-button.scss',
})
export class PlaybackPlaypauseButtonComponent {
  private readonly events = inject(EventsService);
  protected readonly state = inject(ControlsState);

  readonly contentType = input<number>();
  readonly playpauseEnabled = input<boolean>();

  protected readonly isPlaying = signal(true);
  /** The menu has paused the page, which goes on when it closes. */
  private isPausedByMenu = false;

  protected readonly isVisible = computed(
    () =>
      // What was paused for a result can always be played again.
      this.state.resultPage() === 'gone' ||
      (this.playpauseEnabled() === true && this.contentType() === ContentTypes.TYPE_PAGE),
  );

  constructor() {
    const play = () => {
      this.isPausedByMenu = false;
      this.isPlaying.set(true);
    };
    // The next page begins by playing.
    const leavePage = () => {
      // Tells the page being left to pause, then sets the button back to playing without a
      // broadcast, since that would start the old page again.
      this.setPlaying(false);
      play();
    };
    listenToEvents({
      courseMenuWillShow: () => {
        // A page the learner has paused stays unmarked, and so stays paused when the menu closes.
        if (!this.isPlaying()) return;
        this.setPlaying(false);
        // Has to follow setPlaying, which clears the flag.
        this.isPausedByMenu = true;
      },
      courseMenuWillHide: () => {
        if (this.isPausedByMenu) this.setPlaying(true);
      },
      TIMELINE_SAYS_PAUSE: () => this.isPlaying.set(false),
      TIMELINE_SAYS_PLAY: play,
      TIMELINE_SAYS_SEEK_AND_PLAY: play,
      TIMELINE_WILL_RUN: play,
      navigationFromLMSWillOccurNotification: leavePage,
      assessmentResultPageDisplayNotification: ({ isDisplaying }) =>
        isDisplaying ? leavePage() : play(),
    });
  }

  protected togglePlayback(): void {
    this.setPlaying(!this.isPlaying());
  }

  private setPlaying(isPlaying: boolean): void {
    // Any toggle ends the menu's claim: after a click while the menu is open, closing it no longer
    // changes the playback.
    this.isPausedByMenu = false;
    this.isPlaying.set(isPlaying);
    this.events.broadcast('playbackToggledStateNotification', isPlaying);
  }
}
