/*
 * Loads the shared file that the route names, and tells the other slices when a file has been
 * opened. The load takes its ids from the route and not from the action, so the route must have
 * changed before `getFile` is dispatched. The second effect turns a tracked opening into
 * `contentHasEnded`, on which the portfolio, for one, starts afresh.
 */
import { inject } from '@angular/core';
import { selectRouteParams } from '@app/core/navigation/router.selectors';
import { loadEffect } from '@app/core/requests/load-effect';
import { FileSharingV2Mk2Service } from '@app/files/data';
import { updateTrackingSuccess } from '@app/files/data/file-sharing.actions';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { contentHasEnded } from './activities.actions';
import * as actions from './file-detail.actions';

export class FileDetailEffects {
  private readonly actions$ = inject(Actions);
  private readonly files = inject(FileSharingV2Mk2Service);
  private readonly route = inject(Store).selectSignal(selectRouteParams);

  readonly filesharingReadmoreEffect$ = loadEffect({
    on: actions.getFile,
    refreshOn: 'v2/activities/readmore/FILESHARING/',
    onlyLatest: true,
    // Route parameters are texts, so "7" has to become 7. The file is requested by its class id
    // alone; the instance id is therefore added from the route and replaces one that the answer
    // may hold.
    request: () => {
      const { classid, instanceid } = this.route();
      return this.files
        .getFile$(Number(classid))
        .pipe(map((file) => ({ ...file, instanceid: Number(instanceid) })));
    },
    success: (file) => actions.getFileSuccess({ file }),
  });

  /** Whoever has opened a file has passed it, which the lists don't know yet. */
  readonly fileHasBeenOpened$ = createEffect(() =>
    this.actions$.pipe(
      ofType(updateTrackingSuccess),
      map(() => contentHasEnded()),
    ),
  );
}
