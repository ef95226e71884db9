import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogTitle,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '../view/i18nkey.pipe';
import type { BrowserVersionDialogData } from './browser-support.service';

@Component({
  selector: 'browser-version-dialog',
  imports: [
    I18nKeyPipe,
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
  ],
  template: `
    <h2 mat-dialog-title>
      {{
        (data.browserIsSupported ? 'core::browser_please_update' : 'core::browser_unsupported')
          | i18nkey
      }}
    </h2>
    <mat-dialog-content>
      {{ 'core::browser_your_browser' | i18nkey }} {{ data.browser }} version {{ data.version }}
      @if (data.browserIsSupported) {
        {{ 'core::browser_too_old' | i18nkey }} {{ data.minimumVersion }}
      } @else {
        {{ 'core::browser_not_supported' | i18nkey }}
      }
    </mat-dialog-content>
    <mat-dialog-actions align="end">
      <button type="button" matButton mat-dialog-close>Ok</button>
    </mat-dialog-actions>
  `,
})
export class BrowserVersionDialogComponent {
  protected readonly data = inject<BrowserVersionDialogData>(MAT_DIALOG_DATA);
}
