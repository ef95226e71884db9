import { AsyncPipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ReplaceV2Pipe } from '@app/core/view/text.pipes';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import {
  ActivitiesService,
  ActivitiesV2Service,
  type Activity,
  activityKey,
  ActivityType,
  runtimeActivityOf,
} from '../data';
import { ActivityTileComponent, type TileMark } from '../tile';

/**
 * The steps of a plan with their activities, and a button for what comes next. The page that shows it
 * knows where the learner stands.
 */
@Component({
  selector: 'vl-learningpath',
  imports: [
    ActionButtonComponent,
    ActivityProgressComponent,
    ActivityTileComponent,
    AsyncPipe,
    ContentElementContainerComponent,
    EnterLeaveAnimation,
    I18nKeyV2Pipe,
    ReplaceV2Pipe,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './learning-path.component.html',
  styleUrl: './learning-path.component.scss',
})
export class LearningPathComponent {
  private readonly store = inject(Store);
  private readonly activities = inject(ActivitiesService);
  private readonly activitiesV2 = inject(ActivitiesV2Service);

  /** For somebody who looks at the path without walking it. */
  readonly viewOnly = input(false);
  readonly steps = input<readonly Activity[]>([]);
  /** Their number when the learner has done all of them. */
  readonly currentStepIndex = input<number>();
  readonly activitiesCount = input(0);
  readonly completedActivitiesCount = input(0);
  readonly teaser = input<string>();
  readonly description = input<string>();
  /** In percent. */
  readonly progress = input<number>();
  /** What the learner is to do next. */
  readonly currentActivity = input<Activity>();
  /** Keeps the rows within the page's margins. Otherwise they run to the edges of the screen. */
  readonly isEmbedded = input(false);

  protected readonly isStarting = this.activities.isStarting;
  protected readonly activityKey = activityKey;
  protected readonly marks: TileMark[] = ['padlock', 'checkmark', 'progressFromStart'];

  protected startNextActivity(): void {
    const next = this.currentActivity();
    if (next?.open) this.launchActivity(next);
  }

  protected onActivityClicked(event: Event, activity: Activity): void {
    event.stopPropagation();
    if (this.viewOnly()) return;
    if (activity.hideReadmore) this.launchActivity(activity);
    else this.activitiesV2.onActivityClicked(activity);
  }

  /** Courses start at once. Everything else has a page to begin from. */
  private launchActivity(activity: Activity): void {
    if (activity.type === ActivityType.SEQUENCER) {
      this.store.dispatch(setLaunchedViaFrontendV2());
      void this.activities.launchCourse(runtimeActivityOf(activity));
    } else {
      this.activitiesV2.onActivityClicked(activity);
    }
  }
}
