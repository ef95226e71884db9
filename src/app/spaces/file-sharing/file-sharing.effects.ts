/*
 * Sends a tracking request for updateTracking and reports success with the file id of that action;
 * what the server answers is not used.
 */
import { inject } from '@angular/core';
import { loadEffect } from '@app/core/session/load-effect';
import { FileSharingV2Mk2Service } from './file-sharing-v2-mk2.service';
import * as actions from './file-sharing.actions';

export class FileSharingEffects {
  private readonly files = inject(FileSharingV2Mk2Service);

  readonly fileSharingUpdateTrackingEffect$ = loadEffect({
    on: actions.updateTracking,
    request: ({ fileId }) => this.files.updateTracking$(fileId),
    success: (_, { fileId }) => actions.updateTrackingSuccess({ fileId }),
  });
}
