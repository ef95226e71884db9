/*
 * Lists the surveys about an activity and starts the chosen one. To start, it asks the server for
 * an instance of the survey that belongs to the activity, then navigates to that instance. If no
 * instance comes or something fails on the way, the learner is told and can try again.
 */
import { Component, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { injectTurns } from '@app/core/requests/turns';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { ActivitiesService, type Activity, ActivityType, StatusPipe } from '../data';
import { ActivityPictureComponent } from '../entry';

/** The surveys that a learner is offered on the page of an activity after passing it. */
@Component({
  selector: 'surveylist',
  imports: [ActivityPictureComponent, CasingPolicyPipe, I18nKeyPipe, SafePipe, StatusPipe],
  templateUrl: './surveylist.component.html',
  styleUrl: './surveylist.component.scss',
})
export class SurveylistComponent {
  /** The one that was passed. */
  readonly activity = input<Activity>({});
  readonly surveys = input<readonly Activity[]>([]);

  private readonly activities = inject(ActivitiesService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly router = inject(Router);
  private readonly nextStart = injectTurns();
  protected readonly isStarting = signal(false);

  protected async startSurvey(survey: Activity): Promise<void> {
    // A second click during a start is ignored. The flag is set below before anything is awaited,
    // so no click can slip in between.
    if (this.isStarting()) return;
    // The defaults replace undefined only, so a null would be passed on.
    const { type = ActivityType.SEQUENCER, classid = -1, instanceid = -1 } = this.activity();
    const surveyid = survey.classid ?? -1;
    this.isStarting.set(true);
    try {
      const current = this.nextStart();
      const { instanceId } = await current(
        this.activities.getSurveyInstanceId(type, classid, instanceid, surveyid),
      );
      // An answer without an instance id isn't an error to the request, so it's told here, with no
      // error to pass along.
      if (instanceId) await this.router.navigate(['survey', surveyid, instanceId]);
      else void this.failureNotice.tell();
    } catch (error) {
      // Catches a failed request as well as a navigation that rejects.
      void this.failureNotice.tell(error);
    } finally {
      // The navigation is awaited above, so the flag stays set until it has settled.
      this.isStarting.set(false);
    }
  }
}
