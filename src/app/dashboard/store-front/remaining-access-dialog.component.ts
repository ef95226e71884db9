import { Component } from '@angular/core';
import { MatDialogClose } from '@angular/material/dialog';
import { DialogLayoutComponent } from '@app/core/view/dialog-layout.component';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

/** Explains how long people keep their access. */
@Component({
  selector: 'vl-remaining-access-dialog',
  imports: [CasingPolicyPipe, DialogLayoutComponent, I18nKeyPipe, MatDialogClose, SafePipe],
  template: `
    <vl-dialog-layout>
      <p
        [innerHTML]="
          'storefront::storefront_remaining_access_popup_dialog_description'
            | i18nkey
            | safe: 'html'
        "
      ></p>
      <button type="button" class="btn btn-start" [mat-dialog-close]="true">
        {{ 'core::close' | i18nkey | casingpolicy }}
      </button>
    </vl-dialog-layout>
  `,
})
export class RemainingAccessDialogComponent {}
