/*
 * Draws the row of one learner and, while it is expanded, the details below. Whether it is
 * expanded is kept in the store under the user id: a press dispatches the toggle, and the selector
 * brings back the new state. The details exist only while the row is open and send their request
 * when they are created, so nothing is asked for a learner whose row stays closed.
 */
import { Component, computed, inject, input } from '@angular/core';
import { EnterLeaveAnimationWithHeightAndMarginBottom } from '@app/core/view/animations';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { Store } from '@ngrx/store';
import type { LearningSpaceMember } from '../learning-space';
import { toggleFacilitatorUserSpace } from '../learning-space.actions';
import { selectFacilitatorUserSpaceExpanded } from '../learning-space.selectors';
import { FacilitatorOverviewUserDetailsComponent } from './facilitator-overview-user-details.component';

/** How far a learner is. A press anywhere on the row shows what they have done. */
@Component({
  selector: 'vl-learningspace-facilitator-overview-user',
  imports: [
    ActivityProgressComponent,
    EnterLeaveAnimationWithHeightAndMarginBottom,
    FacilitatorOverviewUserDetailsComponent,
    PercentagePipe,
  ],
  template: `
    <div class="learner">
      <h3 class="typography-heading-04">
        <button type="button" [attr.aria-expanded]="isExpanded()" (click)="onToggle()">
          {{ learner().firstname }} {{ learner().lastname }}
        </button>
      </h3>
      <vl-activity-progress [pct]="learner().progress" />
      <span>{{ learner().progress | percentage: '1.0-1' }}</span>
      <span class="material-icons" aria-hidden="true" [class.expanded]="isExpanded()">
        {{ isExpanded() ? 'expand_more' : 'expand_less' }}
      </span>
    </div>
    @if (isExpanded()) {
      <vl-learningspace-facilitator-overview-user-details
        enterLeaveAnimationWithHeightAndMarginBottom
        [userId]="learner().userid"
      />
    }
  `,
  styleUrl: './facilitator-overview-user.component.scss',
})
export class FacilitatorOverviewUserComponent {
  readonly learner = input.required<LearningSpaceMember>();

  private readonly store = inject(Store);
  /**
   * Made inside a computed because the selector depends on the learner's id; reading its signal at
   * once makes the row follow the store, too.
   */
  protected readonly isExpanded = computed(() =>
    this.store.selectSignal(selectFacilitatorUserSpaceExpanded(this.learner().userid))(),
  );

  /**
   * Asks for a flip without naming the new state, so the store remains the only place that knows
   * it.
   */
  protected onToggle(): void {
    this.store.dispatch(toggleFacilitatorUserSpace({ userId: this.learner().userid }));
  }
}
