import { computed, inject, Service, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { SequencerService } from '@app/course/sequencer';
import { TimelineProgress } from './timeline-progress';

/** What the controls of one player know in common, as the course and its page tell it. */
@Service({ autoProvided: false })
export class ControlsState {
  private readonly timeline = inject(TimelineProgress, { optional: true });

  /** From 0 to 1. */
  readonly progress = signal(this.timeline?.progress ?? 0);
  /** In seconds. */
  readonly time = signal(this.timeline?.time ?? 0);
  readonly totalDuration = signal(this.timeline?.totalDuration ?? 0);

  /** The learner is on the way to another item, or out. */
  readonly isMoving = signal(false);
  readonly menuIsOpen = signal(false);
  /** On a phone, which has no room for it otherwise. */
  readonly progressBarIsOpen = signal(false);
  /** An assessment shows its result in place of a page, or has done so since the latest move. */
  readonly resultPage = signal<'shown' | 'gone' | undefined>(undefined);

  private readonly isBlocked =
    inject(SequencerService).currentSequenceItemHasUnfulfilledPrerequisites;
  /** There is a page whose time can be changed. */
  readonly pageIsReady = computed(
    () => !this.isMoving() && !this.isBlocked() && this.resultPage() !== 'shown',
  );

  constructor() {
    const arrive = () => {
      this.isMoving.set(false);
      this.resultPage.set(undefined);
    };
    listenToEvents({
      updateContentProgressWithValue: (progress, time, totalDuration) => {
        this.progress.set(progress);
        this.time.set(time);
        this.totalDuration.set(totalDuration);
      },
      itemHasUnfulfilledPrerequisitesNotification: () => {
        this.progress.set(0);
        this.time.set(0);
      },
      navigationFromLMSWillOccurNotification: () => {
        this.isMoving.set(true);
        this.menuIsOpen.set(false);
        this.progressBarIsOpen.set(false);
      },
      navigationFromLMSHasOccurredNotification: arrive,
      navigationFromSCOHasOccurredNotification: arrive,
      courseMenuWillShow: () => {
        this.menuIsOpen.set(true);
        this.progressBarIsOpen.set(false);
      },
      courseMenuWillHide: () => this.menuIsOpen.set(false),
      playbackToggledStateNotification: (isPlaying) => {
        if (!isPlaying) return;
        this.menuIsOpen.set(false);
        this.progressBarIsOpen.set(false);
      },
      toggleProgressBarWithStateNotification: (isVisible) => this.progressBarIsOpen.set(isVisible),
      assessmentResultPageDisplayNotification: ({ isDisplaying }) =>
        this.resultPage.set(isDisplaying ? 'shown' : 'gone'),
    });
  }
}
