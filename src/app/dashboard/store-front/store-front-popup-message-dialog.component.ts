import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { DialogLayoutComponent } from '@app/core/view/dialog-layout.component';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';

/** Says why a tile without a course opens nothing. */
@Component({
  selector: 'vl-store-front-popup-message-dialog',
  imports: [DialogLayoutComponent, I18nKeyPipe, MatDialogClose, PlainTextPipe, SafePipe],
  template: `
    <vl-dialog-layout [heading]="data.title | plaintext">
      <p [innerHTML]="'storefront::storefront_popup_message' | i18nkey | safe: 'html'"></p>
      <button type="button" class="btn btn-start" [mat-dialog-close]="true">Close</button>
    </vl-dialog-layout>
  `,
})
export class StoreFrontPopupMessageDialogComponent {
  protected readonly data = inject<{ title?: string }>(MAT_DIALOG_DATA);
}
