/*
 * Requests and shows the steps of one learner, knowing only the user id. An effect dispatches the
 * request, and selectors made for this id bring back the steps or the failure, so the details of
 * several learners can be open side by side. Missing steps mean that no answer has come yet and
 * show placeholders, unless there is a failure; an empty list shows nothing.
 */
import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { CheckmarkIconComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';
import { getFacilitatorUserSpace } from '../learning-space.actions';
import {
  selectFacilitatorUserSpaceEduSteps,
  selectFacilitatorUserSpaceFailure,
} from '../learning-space.selectors';

/** The steps of the space with what a learner has done of them. */
@Component({
  selector: 'vl-learningspace-facilitator-overview-user-details',
  imports: [CheckmarkIconComponent, FailedListComponent, PlaceholderItemComponent, PlainTextPipe],
  template: `
    @if (failure(); as failed) {
      <vl-failed-list [failure]="failed" (retry)="tryAgain(failed)" />
    }
    @for (step of steps(); track $index) {
      <section>
        <h4>{{ step.title | plaintext }}</h4>
        @for (activity of step.activities; track $index) {
          <div class="activity">
            <span class="title">{{ activity.title | plaintext }}</span>
            @if (activity.status === 'PASSED') {
              <vl-checkmark-icon />
            }
            <span>{{ activity.statusText }}</span>
          </div>
        }
      </section>
    } @empty {
      @if (!steps() && !failure()) {
        <div class="placeholders">
          <vl-placeholder-item />
          <vl-placeholder-item />
          <vl-placeholder-item />
        </div>
      }
    }
  `,
  styleUrl: './facilitator-overview-user-details.component.scss',
})
export class FacilitatorOverviewUserDetailsComponent {
  readonly userId = input.required<number>();

  private readonly store = inject(Store);

  /**
   * The selector belongs to one id, so it is made inside the computed, which follows the input.
   * The call at the end reads the resulting signal, so changes in the store count as well.
   */
  protected readonly steps = computed(() =>
    this.store.selectSignal(selectFacilitatorUserSpaceEduSteps(this.userId()))(),
  );
  protected readonly failure = computed(() =>
    this.store.selectSignal(selectFacilitatorUserSpaceFailure(this.userId()))(),
  );

  constructor() {
    // The required input has no value yet in the constructor. The effect runs once it is bound,
    // and again for each new id.
    effect(() => {
      const userId = this.userId();
      // Untracked, so that no signal read during the dispatch can make the effect run, and ask,
      // again.
      untracked(() => this.store.dispatch(getFacilitatorUserSpace({ userId })));
    });
  }

  /**
   * Repeats the action kept with this learner's failure, and leaves the other learners alone.
   */
  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
