/*
 * Turns the requests for an activity and for its table of contents into service calls, and the
 * answers into the success actions that the reducers store. Neither request action carries ids:
 * both calls read them from the route's parameters, so the route must already name the activity by
 * then. The end of a launched course empties both parts of the store.
 */
import { inject } from '@angular/core';
import { getCatalogActivity } from '@app/catalogue/data/browsing/catalogue.actions';
import { selectRouteParams } from '@app/core/navigation/router.selectors';
import { resetLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { loadEffect } from '@app/core/requests/load-effect';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { ActivitiesV2Service } from './activities-v2.service';
import { catalogueListenerOf } from './activity';
import * as actions from './activity.actions';

/** Loads what the details page of an activity shows. Its address says which activity that is. */
export class ActivityEffects {
  private readonly actions$ = inject(Actions);
  private readonly activities = inject(ActivitiesV2Service);
  private readonly route = inject(Store).selectSignal(selectRouteParams);

  readonly activityReadmoreEffect$ = loadEffect({
    on: actions.getActivity,
    refreshOn: 'v2/activities/readmore/',
    onlyLatest: true,
    request: () => {
      const { type, classid, instanceid } = this.route();
      return this.activities.getActivity$(type!, classid!, instanceid!);
    },
    success: (activity) => actions.getActivitySuccess({ activity }),
    // The activity's listeners may name a catalogue entry, which is then asked for too, by its own
    // classid. Without such an entry, or when the listeners' JSON can't be parsed, the empty list
    // adds no action.
    followUp: (activity) => {
      const entry = catalogueListenerOf(activity);
      return entry ? [getCatalogActivity({ classid: entry.classid })] : [];
    },
  });

  readonly activityReadmoreTOCEffect$ = loadEffect({
    on: actions.getToc,
    refreshOn: 'v2/activities/readmore/',
    onlyLatest: true,
    request: () => {
      const { classid, instanceid } = this.route();
      return this.activities.getActivityToc$(classid!, instanceid!);
    },
    // The rows are wrapped because the reducer spreads activityToc straight into its state.
    success: (tocItems) => actions.getTocSuccess({ activityToc: { tocItems } }),
  });

  /** A course that was started from here has ended, and what is known of it is out of date. */
  readonly purgeAfterCourse$ = createEffect(() =>
    this.actions$.pipe(
      ofType(resetLaunchedViaFrontendV2),
      mergeMap(() => [actions.purgeActivity(), actions.purgeToc()]),
    ),
  );
}
