import { inject } from '@angular/core';
import { contentHasEnded, invalidateAllTags } from '@app/activities/data/activities.actions';
import { purgeActivity, purgeToc } from '@app/activities/data/activity.actions';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { resetLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ROUTER_NAVIGATED } from '@ngrx/router-store';
import { Store } from '@ngrx/store';
import { filter, map, mergeMap, startWith, switchMap, take } from 'rxjs';
import { purgeUserSpace } from './learning-space.actions';

/** After a course, a file or a booking, what the screens know of the user's progress is out of date. */
export class LearningSpaceInvalidateEffects {
  private readonly actions$ = inject(Actions);
  private readonly url = inject(Store).selectSignal(selectUrl);

  readonly learningSpaceInvalidateStoreWithExitCourse$ = createEffect(() =>
    this.actions$.pipe(
      ofType(resetLaunchedViaFrontendV2),
      mergeMap(() => [purgeUserSpace(), purgeActivity(), purgeToc()]),
    ),
  );
  readonly learningSpaceInvalidateStoreWithEndOfContent$ = createEffect(() =>
    this.actions$.pipe(
      ofType(contentHasEnded, invalidateAllTags),
      // A file that was opened in the space itself leaves the user there. So the space stays until
      // they go.
      switchMap(() =>
        this.actions$.pipe(
          ofType(ROUTER_NAVIGATED),
          startWith(undefined),
          filter(() => !this.url().startsWith('/v2/learningspace/')),
          take(1),
        ),
      ),
      map(() => purgeUserSpace()),
    ),
  );
}
