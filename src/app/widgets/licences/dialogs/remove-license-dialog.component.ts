/*
 * Shows whose licence for which product is about to be taken back and waits for a yes. There is
 * nothing to enter, but the shared frame and the sending both work through a form, so it has an
 * empty one. The dialog passes no id on; the function that opened it must know the assignment.
 */
import { Component, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import type { LicenseAssignment } from '../course-license';
import { LicenseDialogComponent } from './license-dialog.component';
import { closeWhenSent, type LicenseQuestion } from './license-question';

/** Asks whether to take somebody's licence back. */
@Component({
  selector: 'vl-widget-licensemanager-removelicense-dialog',
  imports: [I18nKeyPipe, LicenseDialogComponent, SafePipe],
  template: `
    <vl-license-dialog
      heading="licensemanager::remove_license"
      confirm="licensemanager::remove_license_confirm"
      [takesAway]="true"
      [form]="removal"
      [product]="question.subject.product"
    >
      <p>
        {{ 'licensemanager::username' | i18nkey }}:
        <span [innerHTML]="question.subject.username | safe: 'html'"></span>
      </p>
    </vl-license-dialog>
  `,
})
export class RemoveLicenseDialogComponent {
  readonly question = inject<LicenseQuestion<LicenseAssignment, void>>(MAT_DIALOG_DATA);

  /**
   * Without fields there is nothing to be invalid, so confirming leads straight to sending.
   */
  protected readonly removal = form(
    signal({}),
    closeWhenSent(() => this.question.send(), this.question.changed),
  );
}
