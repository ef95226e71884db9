/*
 * Lets the user pick a product and an amount, and passes both on as numbers. The products are
 * loaded as the dialog is created; meanwhile the select is there with a spinner, and if loading
 * fails a notice with its place replaces it. Form and model share one signal, which is read at the
 * moment of sending. Both fields are required, but the amount has no enforced limits.
 */
import { Component, inject, signal } from '@angular/core';
import { form, FormField, metadata, MIN_NUMBER, required } from '@angular/forms/signals';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel, MatSuffix } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { LicenseManagerService } from '../license-manager.service';
import { LicenseDialogComponent } from './license-dialog.component';
import { closeWhenSent, type LicenseQuestion } from './license-question';

/** Asks for which product to buy licences, and how many. */
@Component({
  selector: 'vl-widget-licensemanager-buylicenses-dialog',
  imports: [
    FailedListComponent,
    FormField,
    I18nKeyPipe,
    LicenseDialogComponent,
    MatFormField,
    MatInput,
    MatLabel,
    MatSuffix,
    SpinnerComponent,
  ],
  template: `
    <vl-license-dialog
      heading="licensemanager::buy_licenses"
      confirm="licensemanager::buy_license_confirm"
      [form]="purchase"
    >
      @if (products.error()) {
        <vl-failed-list [answer]="products" />
      } @else {
        <!-- There at once, since the dialog opens with the focus on it. -->
        <mat-form-field subscriptSizing="dynamic">
          <mat-label>{{ 'licensemanager::product' | i18nkey }}</mat-label>
          <select matNativeControl [formField]="purchase.productId">
            <option value="" hidden></option>
            @for (product of products.value(); track product.id) {
              <option [value]="product.id">{{ product.title }}</option>
            }
          </select>
          @if (products.isLoading()) {
            <vl-spinner matSuffix />
          }
        </mat-form-field>
      }
      <mat-form-field subscriptSizing="dynamic">
        <mat-label>{{ 'licensemanager::buy_amount' | i18nkey }}</mat-label>
        <input matInput type="number" [formField]="purchase.amount" />
      </mat-form-field>
    </vl-license-dialog>
  `,
  styles: `
    vl-spinner {
      width: 20px;
      margin-right: 12px;
    }
  `,
})
export class BuyLicensesDialogComponent {
  private readonly service = inject(LicenseManagerService);
  /**
   * There is no subject, because the product is chosen only here. The dialog therefore passes none
   * to its frame, which then leaves out the line with the name.
   */
  readonly question =
    inject<LicenseQuestion<undefined, { productId: number; amount: number }>>(MAT_DIALOG_DATA);

  protected readonly products = reloadable(() => this.service.getProducts());
  /**
   * The id is text, since the value of a select is text. The amount allows null, which is what an
   * emptied number field gives.
   */
  private readonly entered = signal({ productId: '', amount: 1 as number | null });
  protected readonly purchase = form(
    this.entered,
    (path) => {
      // Nothing is chosen at first, so confirming straight away is refused and the focus goes to
      // this field.
      required(path.productId);
      required(path.amount);
      // For the field's steps only: the server decides about the amount.
      metadata(path.amount, MIN_NUMBER, () => 1);
    },
    closeWhenSent(() => {
      // Runs only once the form is valid, so a product is chosen and the amount isn't null, which
      // the exclamation mark tells the compiler. The id "12" becomes 12 here.
      const { productId, amount } = this.entered();
      return this.question.send({ productId: Number(productId), amount: amount! });
    }, this.question.changed),
  );
}
