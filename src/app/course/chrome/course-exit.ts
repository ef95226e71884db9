import { inject, type Signal, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { CourseMovesService } from '@app/course/sequencer';

/** How long the next screen may take to appear, before the learner may ask for it again. */
const PATIENCE = 3_000;

export interface CourseExit {
  /** The learner has asked for it already. */
  readonly isRequested: Signal<boolean>;
  request(): void;
}

/** Leaves the course once, however often the learner presses. Call it where `inject` works. */
export function injectCourseExit(): CourseExit {
  const moves = inject(CourseMovesService);
  const isRequested = signal(false);
  const offerAgain = () => isRequested.set(false);
  listenToEvents({
    // They would rather go on with another item.
    navigationFromLMSHasOccurredNotification: offerAgain,
    navigationFromSCOHasOccurredNotification: offerAgain,
    exitFromLMSHasOccurredNotification: () => setTimeout(offerAgain, PATIENCE),
  });
  return {
    isRequested,
    request: () => {
      if (isRequested()) return;
      isRequested.set(true);
      moves.exit();
    },
  };
}
