/*
 * Shows one drawing in a dialog, with a button that closes it. The image's address is the data
 * that the dialog was opened with, and the image shrinks with the dialog while it keeps its
 * proportions.
 */
import { Component, inject } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';

@Component({
  selector: 'vl-zoom-drawing-dialog',
  imports: [I18nKeyPipe, MatDialogActions, MatDialogClose, MatDialogContent, SafePipe],
  template: `
    <mat-dialog-content>
      <img
        width="1024"
        height="580"
        [src]="picture | safe: 'url'"
        [alt]="'assessment::assessmentYourAnswer' | i18nkey"
      />
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      <button type="button" class="btn btn-start" mat-dialog-close>
        {{ 'core::close' | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    img {
      display: block;
      max-width: 100%;
      height: auto;
    }
  `,
})
export class ZoomDrawingDialogComponent {
  /**
   * Whoever opens the dialog must give a plain string: the type is only stated here, and nothing
   * checks it.
   */
  protected readonly picture = inject<string>(MAT_DIALOG_DATA);
}
