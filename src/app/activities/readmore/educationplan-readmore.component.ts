/*
 * Shows an education plan as a learning path below a head that prefers the current activity to the
 * plan itself. The base class asks for the plan on each change of the address and tells whether
 * it's loaded, loading or failed; this class adds what the path needs from the same store. The
 * template shows the path once the plan is loaded, and a failure brings a list whose retry calls
 * the inherited load().
 */
import { Component, computed } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import {
  billboardImageOf,
  selectActivityActivitiesCount,
  selectActivityCompletedActivitiesCount,
  selectActivityCurrentActivity,
  selectActivityCurrentStepIndex,
} from '../data';
import { LearningPathComponent } from '../learning-path';
import { ActivityReadmoreBaseComponent } from './activity-readmore-base.component';
import { TextPlaceholderComponent } from './text-placeholder.component';

/** The details of an education plan. Its head shows what the learner is to do next. */
@Component({
  selector: 'vl-educationplan-readmore',
  imports: [
    BillboardComponent,
    FailedListComponent,
    LearningPathComponent,
    PlaceholderItemComponent,
    SafePipe,
    TextPlaceholderComponent,
  ],
  template: `
    <vl-billboard [centerOnLargeDisplays]="false" [backgroundImageUrl]="computedActivityImage()">
      @if (isLoading()) {
        <vl-placeholder-item title />
      } @else {
        <span title [innerHTML]="computedActivityTitle() | safe: 'html'"></span>
      }
    </vl-billboard>
    <div class="vl-responsive-margins">
      @if (failure(); as failed) {
        <vl-failed-list [failure]="failed" (retry)="load()" />
      }
      @if (isLoaded()) {
        <vl-learningpath
          [steps]="activity().children"
          [currentStepIndex]="currentStepIndex()"
          [activitiesCount]="activitiesCount()"
          [completedActivitiesCount]="completedActivitiesCount()"
          [progress]="activity().progress"
          [currentActivity]="currentActivity()"
        />
      } @else if (isLoading()) {
        <vl-text-placeholder />
      }
    </div>
  `,
  styles: `
    vl-placeholder-item {
      width: 300px;
      height: 24px;
    }
  `,
})
export class EducationplanReadmoreComponent extends ActivityReadmoreBaseComponent {
  protected readonly currentStepIndex = this.store.selectSignal(selectActivityCurrentStepIndex);
  protected readonly activitiesCount = this.store.selectSignal(selectActivityActivitiesCount);
  protected readonly completedActivitiesCount = this.store.selectSignal(
    selectActivityCompletedActivitiesCount,
  );
  /**
   * May be undefined, which the title and the image below take as "show the plan itself".
   */
  protected readonly currentActivity = this.store.selectSignal(selectActivityCurrentActivity);

  /**
   * The fallback depends on the activity, not on its title: a current activity without a title
   * doesn't borrow the one of the plan.
   */
  protected readonly computedActivityTitle = computed(
    () => (this.currentActivity() ?? this.activity()).title,
  );
  /**
   * Without a current activity the image comes from the address, so the head can have one before
   * the plan is there. Once there is a current activity, its own image takes over.
   */
  protected readonly computedActivityImage = computed(() => {
    const next = this.currentActivity();
    // Only the missing activity leads to the fallback. If billboardImageOf finds nothing for the
    // current one, the plan's image isn't used instead.
    return next ? billboardImageOf(next) : this.activityImageUrl();
  });
}
