import { Component, inject } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';

/** What the dialog shows. Texts are text keys, except `htmltext`. */
export interface ConfirmDialogOptions {
  title?: string;
  text?: string;
  /** HTML to show after the text. */
  htmltext?: string;
  okText?: string;
  noText?: string;
  cancelText?: string;
  okBtnClass?: string;
  noBtnClass?: string;
  cancelBtnClass?: string;
  showNoBtn?: boolean;
  /** Shown unless the opener says otherwise. */
  showCancelBtn?: boolean;
  /** Only a button closes the dialog. */
  disableClose?: boolean;
}

/** The answer: OK, No or Cancel; nothing when the dialog was closed beside its buttons. */
export type ConfirmDialogResult = true | 'NO' | false | undefined;

/** The question that the screens of front end 1 ask. */
@Component({
  selector: 'vl-confirm-dialog',
  imports: [I18nKeyPipe, MatDialogActions, MatDialogContent, MatDialogTitle, SafePipe],
  template: `
    <h2 mat-dialog-title>{{ options.title || 'core::confirm' | i18nkey }}</h2>
    <mat-dialog-content>
      @if (options.text || !options.htmltext) {
        <p [innerHTML]="options.text || 'core::confirm' | i18nkey | safe: 'html'"></p>
      }
      <span [innerHTML]="options.htmltext | safe: 'html'"></span>
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      <button type="button" [class]="options.okBtnClass || 'btn btn-start'" (click)="close(true)">
        {{ options.okText || 'core::ok' | i18nkey }}
      </button>
      @if (options.showNoBtn) {
        <button
          type="button"
          [class]="options.noBtnClass || 'btn btn-start'"
          [attr.cdkFocusInitial]="beginsOnNo"
          (click)="close('NO')"
        >
          {{ options.noText || 'core::no' | i18nkey }}
        </button>
      }
      @if (options.showCancelBtn ?? true) {
        <button
          type="button"
          [class]="options.cancelBtnClass || 'btn btn-default'"
          [attr.cdkFocusInitial]="beginsOnNo"
          (click)="close(false)"
        >
          {{ options.cancelText || 'core::cancel' | i18nkey }}
        </button>
      }
    </mat-dialog-actions>
  `,
  styles: `
    p {
      margin: 0;
    }
    mat-dialog-actions {
      padding: 8px 24px 20px;
    }
  `,
})
export class ConfirmDialogComponent {
  private readonly dialog =
    inject<MatDialogRef<ConfirmDialogComponent, ConfirmDialogResult>>(MatDialogRef);

  protected readonly options =
    inject<ConfirmDialogOptions | null>(MAT_DIALOG_DATA, { optional: true }) ?? {};

  /** Where something is taken away, Enter alone mustn't do it. */
  protected readonly beginsOnNo = this.options.okBtnClass?.includes('btn-danger') ? '' : null;

  constructor() {
    if (this.options.disableClose) this.dialog.disableClose = true;
  }

  protected close(result: ConfirmDialogResult): void {
    this.dialog.close(result);
  }
}
