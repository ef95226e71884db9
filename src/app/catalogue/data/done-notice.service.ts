import { inject, Service } from '@angular/core';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { type ConfirmDialogData, VlConfirmDialogIconType } from '@app/ui/kit/confirm-dialog-data';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { Store } from '@ngrx/store';
import { defer, filter, type Observable } from 'rxjs';

/** Says that something is done, in a dialog that has only to be read. */
@Service()
export class DoneNotice {
  private readonly confirmDialog = inject(ConfirmDialogV2Service);
  private readonly url = inject(Store).selectSignal(selectUrl);

  /**
   * Call it when the user asks for the thing, and subscribe once it's done. It emits when the user has
   * read the notice, unless they have gone to another page since they asked.
   */
  tell$(description: string, more: ConfirmDialogData = {}): Observable<unknown> {
    const url = this.url();
    return defer(() =>
      this.confirmDialog.confirm({
        description,
        icon: VlConfirmDialogIconType.OK,
        showCancelBtn: false,
        ...more,
      }),
    ).pipe(filter(() => this.url() === url));
  }
}
