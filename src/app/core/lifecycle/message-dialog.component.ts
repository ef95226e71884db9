/*
 * Renders what the opener passes in as dialog data; the component has no logic of its own, and
 * mat-dialog-close hands the pressed button's value back as the dialog's result.
 */
import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogTitle,
} from '@angular/material/dialog';
import type { MessageDialogData } from './message-dialog';

/** Tells the user something in a sentence or two, and closes with the value of a button. */
@Component({
  selector: 'vl-message-dialog',
  imports: [MatButton, MatDialogActions, MatDialogClose, MatDialogContent, MatDialogTitle],
  template: `
    <h2 mat-dialog-title>{{ message.title() }}</h2>
    <mat-dialog-content>{{ message.text() }}</mat-dialog-content>
    <mat-dialog-actions align="end">
      @for (button of message.buttons; track button) {
        <button type="button" matButton [mat-dialog-close]="button.value">
          {{ button.label }}
        </button>
      }
    </mat-dialog-actions>
  `,
})
export class MessageDialogComponent {
  /**
   * Title and text are functions that the template calls whenever it is checked, so a changed text
   * can show while the dialog is open.
   */
  protected readonly message = inject<MessageDialogData<unknown>>(MAT_DIALOG_DATA);
}
