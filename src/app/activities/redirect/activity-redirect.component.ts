import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationError, Router } from '@angular/router';
import { injectStepBack } from '@app/core/navigation/step-back';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ActivitiesService, type ActivityType } from '../data';
import { FrontEndV2RedirectService } from './front-end-v2-redirect.service';

/** Sends the user on to an activity's screen in the front end that the user has. */
@Component({
  selector: 'vl-activity-redirect',
  imports: [SpinnerComponent],
  template: '<vl-spinner />',
  styles: `
    vl-spinner {
      margin: 200px auto 0;
    }
  `,
})
export class ActivityRedirectComponent {
  constructor() {
    const { paramMap, queryParams } = inject(ActivatedRoute).snapshot;
    const activities = inject(ActivitiesService);
    const type = paramMap.get('type') as ActivityType;
    const classid = Number(paramMap.get('classid'));
    const instanceid = Number(paramMap.get('instanceid'));
    // The browser's back button would lead here, and so forward again.
    const extras = { queryParams, replaceUrl: true };

    inject(FrontEndV2RedirectService)
      .handleFrontEndV2Redirect(type, classid, instanceid, extras)
      .pipe(takeUntilDestroyed())
      .subscribe((isSentOn) => {
        if (!isSentOn) activities.navigateToActivity(type, classid, instanceid, null, extras);
      });

    // Not every activity can be opened. There's nothing to stay for here.
    const stepBack = injectStepBack();
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (event instanceof NavigationError) stepBack();
      });
  }
}
