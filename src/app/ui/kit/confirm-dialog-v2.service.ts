import { inject, Service } from '@angular/core';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import type { ConfirmDialogData } from './confirm-dialog-data';

/** Opens the confirmation of front end 2, whose code is loaded with the first question. */
@Service()
export class ConfirmDialogV2Service {
  private readonly dialogs = inject(LazyDialogs);

  /** True or false for the button pressed, and nothing when the user left the dialog otherwise. */
  confirm(data: ConfirmDialogData = {}): Promise<boolean | undefined> {
    return this.dialogs.open(
      `confirmation ${data.description}`,
      () => import('./confirm-dialog-v2.component').then((file) => file.ConfirmDialogV2Component),
      {
        backdropClass: 'vl-conform-dialog-backdrop',
        ariaLabelledBy: 'vl-confirm-dialog-text',
        data,
      },
    );
  }
}
