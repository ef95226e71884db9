/*
 * Shows an error dialog with a translated heading, at most one line of text and an OK button. The
 * opener passes the text's key as the dialog's data, and both buttons close it with `true`. The
 * upload service names the heading's id as the dialog's label, so the two must change together.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActionButtonComponent } from '../kit/action-button.component';
import { CloseButtonComponent } from '../kit/close-button.component';

/** Says why no picture could be taken; without a text, only that it didn't work. */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    CloseButtonComponent,
    EnterLeaveAnimation,
    I18nKeyV2Pipe,
    MatDialogClose,
  ],
  template: `
    <div class="vl-profile-change-password-dialog">
      <header>
        <h2 id="camera-error-title">{{ 'core::error' | i18nkeyv2 | async }}</h2>
        <vl-close-button [mat-dialog-close]="true" />
      </header>
      @if (textKey) {
        <p class="profile-change-password-error-message" enterLeaveAnimation>
          {{ textKey | i18nkeyv2 | async }}
        </p>
      }
      <footer>
        <vl-action-button [mat-dialog-close]="true">
          {{ 'core::ok' | i18nkeyv2 | async }}
        </vl-action-button>
      </footer>
    </div>
  `,
})
export class CameraErrorDialogComponent {
  /**
   * A key that the pipe translates, not the text itself. When it is undefined, the paragraph is
   * left out.
   */
  protected readonly textKey = inject<string | undefined>(MAT_DIALOG_DATA);
}
