/*
 * Draws the title, text and buttons that its opener passes as dialog data, calling their functions
 * each time the template is checked. The pressed button's value becomes the result of the dialog,
 * which `LazyDialogs.open` hands back to the caller.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { DialogLayoutComponent } from './dialog-layout.component';
import type { MessageDialogData } from './message-dialog';

/** Tells the user something in a sentence or two, and closes with the value of a button. */
@Component({
  selector: 'vl-message-dialog',
  imports: [DialogLayoutComponent, MatDialogClose],
  template: `
    <vl-dialog-layout [heading]="message.title()">
      <p>{{ message.text() }}</p>
      @for (button of message.buttons; track button; let isFirst = $first) {
        <button
          type="button"
          class="btn"
          [class]="isFirst ? 'btn-start' : 'btn-default'"
          [mat-dialog-close]="button.value"
        >
          {{ button.label() }}
        </button>
      }
    </vl-dialog-layout>
  `,
  styles: `
    p {
      white-space: pre-line;
    }
  `,
})
export class MessageDialogComponent {
  /**
   * The type is not checked at run time: whoever opens the dialog must pass data of this shape.
   */
  protected readonly message = inject<MessageDialogData<unknown>>(MAT_DIALOG_DATA);
}
