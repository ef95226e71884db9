/*
 * Holds what the buttons for the next and the previous page share: whether they are shown, and
 * whether they can be pressed. Events of the content and of the navigation switch isEnabled, and
 * subclasses supply the direction through canNavigate.
 */
import { booleanAttribute, computed, Directive, inject, input, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { CourseMovesService, SequencerService } from '@app/course/sequencer';

/** Leads to a neighbouring page, once the content is ready to be left. */
@Directive()
export abstract class PageMoveButton {
  protected readonly moves = inject(CourseMovesService);
  protected readonly sequencer = inject(SequencerService);

  /** The course wants the button. */
  readonly isVisible = input(false, { transform: booleanAttribute });

  protected readonly isEnabled = signal(false);
  /**
   * A course with a single visible page gets no button, even if isVisible is set.
   */
  protected readonly isShown = computed(
    () => this.isVisible() && this.sequencer.numberOfVisiblePages() > 1,
  );

  constructor() {
    const disable = () => this.isEnabled.set(false);
    listenToEvents({
      CourseContentsDidInitializeNotification: () => this.enable(),
      DelayedOrNoApiInitializationNotification: () => this.enable(),
      itemHasUnfulfilledPrerequisitesNotification: () => this.enable(),
      navigationFromLMSWillOccurNotification: disable,
      LegacyAssessmentPlayerHasPassedOrFailedItemIdentifierNotification: disable,
    });
  }

  protected abstract canNavigate(): boolean;

  /**
   * Takes the answer of this moment. A later change in the sequencer has no effect until the next
   * event calls this again.
   */
  protected enable(): void {
    this.isEnabled.set(this.canNavigate());
  }
}
