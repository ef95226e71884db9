import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActionButtonComponent } from './action-button.component';
import { InfoIconComponent, OkIconComponent, WarnIconComponent } from './circle-icons';
import { type ConfirmDialogData, VlConfirmDialogIconType } from './confirm-dialog-data';

/**
 * Asks before something that can't be undone, or tells what has happened. It closes with true, with
 * false, or with nothing when the user left it otherwise. Its look is part of the theme, since other
 * dialogs share it.
 */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    I18nKeyV2Pipe,
    InfoIconComponent,
    MatDialogClose,
    OkIconComponent,
    SafePipe,
    WarnIconComponent,
  ],
  templateUrl: './confirm-dialog-v2.component.html',
})
export class ConfirmDialogV2Component {
  protected readonly icons = VlConfirmDialogIconType;
  protected readonly data: Required<ConfirmDialogData> = {
    icon: VlConfirmDialogIconType.WARN,
    title: '',
    description: 'core::confirm',
    okText: 'core::ok',
    cancelText: 'core::cancel',
    showOkBtn: true,
    showCancelBtn: true,
    ...inject<ConfirmDialogData | null>(MAT_DIALOG_DATA, { optional: true }),
  };
}
