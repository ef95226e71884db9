/*
 * Collects user names in a text area and hands them on as an array, one entry for each line. The
 * form refuses to send an empty field; otherwise the answer goes through the question the dialog
 * was opened with, which knows the server call and the reloading. The dialog itself never says
 * which purchase is meant, so the function that opened it has to supply that.
 */
import { CdkTextareaAutosize } from '@angular/cdk/text-field';
import { Component, inject, signal } from '@angular/core';
import { form, FormField, required } from '@angular/forms/signals';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { CourseLicense } from '../course-license';
import { LicenseDialogComponent } from './license-dialog.component';
import { closeWhenSent, type LicenseQuestion } from './license-question';

/** Asks who gets a free licence: one user name in each line, sent as they were typed. */
@Component({
  selector: 'vl-widget-licensemanager-assignlicense-dialog',
  imports: [
    CdkTextareaAutosize,
    FormField,
    I18nKeyPipe,
    LicenseDialogComponent,
    MatFormField,
    MatInput,
    MatLabel,
  ],
  template: `
    <vl-license-dialog
      heading="licensemanager::assign_license"
      confirm="licensemanager::assign_license_confirm"
      [form]="assignment"
      [product]="question.subject.product"
    >
      <mat-form-field subscriptSizing="dynamic" floatLabel="always">
        <mat-label>{{ 'licensemanager::username' | i18nkey }}</mat-label>
        <textarea
          matInput
          cdkTextareaAutosize
          cdkAutosizeMinRows="5"
          cdkAutosizeMaxRows="10"
          autocapitalize="none"
          spellcheck="false"
          [placeholder]="'licensemanager::username_example' | i18nkey"
          [formField]="assignment.usernames"
        ></textarea>
      </mat-form-field>
    </vl-license-dialog>
  `,
})
export class AssignLicenseDialogComponent {
  readonly question = inject<LicenseQuestion<CourseLicense, string[]>>(MAT_DIALOG_DATA);

  private readonly entered = signal({ usernames: '' });
  /**
   * Built while the fields are set, because closeWhenSent() injects the dialog's reference. The
   * text is split only on sending, so another try takes what is in the field by then. Lines aren't
   * trimmed or dropped: "ada", a blank line and "ben" make three entries, the middle one empty.
   */
  protected readonly assignment = form(
    this.entered,
    (path) => required(path.usernames),
    closeWhenSent(
      () => this.question.send(this.entered().usernames.split('\n')),
      this.question.changed,
    ),
  );
}
