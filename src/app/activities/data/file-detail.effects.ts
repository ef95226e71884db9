import { inject } from '@angular/core';
import { selectRouteParams } from '@app/core/navigation/router.selectors';
import { loadEffect } from '@app/core/session/load-effect';
import { FileSharingV2Mk2Service } from '@app/spaces/file-sharing';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import * as actions from './file-detail.actions';

export class FileDetailEffects {
  private readonly files = inject(FileSharingV2Mk2Service);
  private readonly route = inject(Store).selectSignal(selectRouteParams);

  readonly filesharingReadmoreEffect$ = loadEffect({
    on: actions.getFile,
    refreshOn: 'v2/activities/readmore/FILESHARING/',
    onlyLatest: true,
    request: () => {
      const { classid, instanceid } = this.route();
      return this.files
        .getFile$(Number(classid))
        .pipe(map((file) => ({ ...file, instanceid: Number(instanceid) })));
    },
    success: (file) => actions.getFileSuccess({ file }),
  });
}
