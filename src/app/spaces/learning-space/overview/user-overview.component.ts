/*
 * Hands the state of the space to the shared learning path, which does the drawing. Apart from the
 * steps, which get another shape, the values pass from the selectors as they are. Nothing is
 * loaded or dispatched here, so the space has to be in the store already.
 */
import { Component, computed, inject, input } from '@angular/core';
import { LearningPathComponent } from '@app/activities/learning-path';
import { Store } from '@ngrx/store';
import * as selectors from '../learning-space.selectors';

/** The steps of the space, for those who take them. */
@Component({
  selector: 'vl-learningspacev2-user-overview',
  imports: [LearningPathComponent],
  template: `
    <vl-learningpath
      [isEmbedded]="true"
      [viewOnly]="viewOnly()"
      [steps]="steps()"
      [currentStepIndex]="currentStepIndex()"
      [activitiesCount]="activitiesCount()"
      [completedActivitiesCount]="completedActivitiesCount()"
      [progress]="progress()"
      [currentActivity]="currentActivity()"
    />
  `,
})
export class LearningSpaceUserOverviewComponent {
  /**
   * Off unless the parent binds it, as the structure tab does with the facilitator view.
   */
  readonly viewOnly = input(false);

  private readonly store = inject(Store);
  private readonly eduSteps = this.store.selectSignal(selectors.selectUserSpaceEduSteps);

  /**
   * Adds the activities under a second name, children. Each step is copied, so the step in the
   * store gains no property, but both names still point to the store's own array.
   */
  protected readonly steps = computed(() =>
    this.eduSteps().map((step) => ({ ...step, children: step.activities })),
  );
  protected readonly currentStepIndex = this.store.selectSignal(
    selectors.selectUserSpaceCurrentStepIndex,
  );
  protected readonly activitiesCount = this.store.selectSignal(
    selectors.selectUserSpaceActivitiesCount,
  );
  protected readonly completedActivitiesCount = this.store.selectSignal(
    selectors.selectUserSpaceCompletedActivitiesCount,
  );
  protected readonly progress = this.store.selectSignal(selectors.selectUserSpaceProgress);
  protected readonly currentActivity = this.store.selectSignal(
    selectors.selectUserSpaceCurrentActivity,
  );
}
