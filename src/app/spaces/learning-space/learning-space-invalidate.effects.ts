import { inject } from '@angular/core';
import { purgeActivity, purgeToc } from '@app/activities/data/activity.actions';
import { resetLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mergeMap } from 'rxjs';
import { purgeUserSpace } from './learning-space.actions';

/** After a course, what the screens know of the user's progress is out of date. */
export class LearningSpaceInvalidateEffects {
  private readonly actions$ = inject(Actions);

  readonly learningSpaceInvalidateStoreWithExitCourse$ = createEffect(() =>
    this.actions$.pipe(
      ofType(resetLaunchedViaFrontendV2),
      mergeMap(() => [purgeUserSpace(), purgeActivity(), purgeToc()]),
    ),
  );
}
