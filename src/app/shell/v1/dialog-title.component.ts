/*
 * Draws a dialog's title beside a button that closes the dialog without a result. Both Material
 * directives expect to stand inside an open dialog.
 */
import { Component, input } from '@angular/core';
import { MatDialogClose, MatDialogTitle } from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** The head of a dialog of front end 1 that its own "×" closes. */
@Component({
  selector: 'vl-dialog-title',
  imports: [I18nKeyPipe, MatDialogClose, MatDialogTitle],
  template: `
    <h2 mat-dialog-title>{{ title() }}</h2>
    <button
      type="button"
      class="btn btn-default"
      mat-dialog-close
      [aria-label]="'core::close' | i18nkey"
    >
      <span class="material-icons" aria-hidden="true">close</span>
    </button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      padding: 12px 8px 0 0;
    }
    h2 {
      padding-bottom: 0;
    }
    /* It would push the title below the middle of the button. */
    h2::before {
      display: none;
    }
  `,
})
export class DialogTitleComponent {
  /**
   * Shown as it is, unlike the label of the button, which goes through the text pipe. The opener
   * must therefore pass a finished text, not a text key.
   */
  readonly title = input.required<string>();
}
