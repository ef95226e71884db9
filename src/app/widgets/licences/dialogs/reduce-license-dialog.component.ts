/*
 * Asks for a number and hands it on as the amount by which a purchase shrinks. The field has to
 * hold something, but how much is not checked before sending. Only the number leaves the dialog;
 * which purchase it concerns is known to the function that opened it.
 */
import { Component, inject, signal } from '@angular/core';
import {
  form,
  FormField,
  MAX_NUMBER,
  metadata,
  MIN_NUMBER,
  required,
} from '@angular/forms/signals';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { CourseLicense } from '../course-license';
import { LicenseDialogComponent } from './license-dialog.component';
import { closeWhenSent, type LicenseQuestion } from './license-question';

/** Asks how many free licences to give up. */
@Component({
  selector: 'vl-widget-licensemanager-reducelicense-dialog',
  imports: [FormField, I18nKeyPipe, LicenseDialogComponent, MatFormField, MatInput, MatLabel],
  template: `
    <vl-license-dialog
      heading="licensemanager::reduce_license"
      confirm="licensemanager::reduce_license_confirm"
      [takesAway]="true"
      [form]="reduction"
      [product]="question.subject.product"
    >
      <mat-form-field subscriptSizing="dynamic">
        <mat-label>{{ 'licensemanager::reduce_amount' | i18nkey }}</mat-label>
        <input matInput cdkFocusInitial type="number" [formField]="reduction.amount" />
      </mat-form-field>
    </vl-license-dialog>
  `,
})
export class ReduceLicenseDialogComponent {
  readonly question = inject<LicenseQuestion<CourseLicense, number>>(MAT_DIALOG_DATA);

  /**
   * Null is what the field gives once it is emptied.
   */
  private readonly entered = signal({ amount: 0 as number | null });
  protected readonly reduction = form(
    this.entered,
    (path) => {
      // Refuses null but not 0, so confirming without typing sends the 0 from above.
      required(path.amount);
      // For the field's steps only: the server decides about the amount.
      metadata(path.amount, MIN_NUMBER, () => 1);
      // With 3 free licences the arrows stop at 3, yet a typed 5 is still sent. A max() rule in
      // its place would block the sending.
      metadata(path.amount, MAX_NUMBER, () => this.question.subject.unassigned);
    },
    closeWhenSent(() => this.question.send(this.entered().amount!), this.question.changed),
  );
}
