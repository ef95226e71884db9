/*
 * Words the warning from the data that the browser check passes in: one heading and sentence for a
 * supported browser that is too old, another for a browser that isn't supported. It decides
 * nothing itself.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { DialogLayoutComponent } from '../view/dialog-layout.component';
import { I18nKeyPipe } from '../view/i18nkey.pipe';
import type { BrowserVersionDialogData } from './browser-support.service';

@Component({
  selector: 'browser-version-dialog',
  imports: [DialogLayoutComponent, I18nKeyPipe, MatDialogClose],
  template: `
    <vl-dialog-layout
      [heading]="
        (data.browserIsSupported ? 'core::browser_please_update' : 'core::browser_unsupported')
          | i18nkey
      "
    >
      <p>
        {{ 'core::browser_your_browser' | i18nkey }} {{ data.browser }} version {{ data.version }}
        @if (data.browserIsSupported) {
          {{ 'core::browser_too_old' | i18nkey }} {{ data.minimumVersion }}
        } @else {
          {{ 'core::browser_not_supported' | i18nkey }}
        }
      </p>
      <button type="button" class="btn btn-start" mat-dialog-close>Ok</button>
    </vl-dialog-layout>
  `,
})
export class BrowserVersionDialogComponent {
  /**
   * `minimumVersion` is missing for an unsupported browser, so the template reads it only where
   * `browserIsSupported` is true, as with Chrome 90 and a minimum of 100.
   */
  protected readonly data = inject<BrowserVersionDialogData>(MAT_DIALOG_DATA);
}
