import { inject, Injector, Service } from '@angular/core';
import type { ConfirmDialogData } from './confirm-dialog-data';

/** Opens the confirmation of front end 2, whose code is loaded with the first question. */
@Service()
export class ConfirmDialogV2Service {
  private readonly injector = inject(Injector);

  /** True or false for the button pressed, and nothing when the user left the dialog otherwise. */
  async confirm(data: ConfirmDialogData = {}): Promise<boolean | undefined> {
    const { openConfirmDialogV2 } = await import('./confirm-dialog-v2.component');
    return openConfirmDialogV2(this.injector, data);
  }
}
