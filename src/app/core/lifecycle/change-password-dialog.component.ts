/*
 * Lets the user type a new password twice and passes the entries on to the server. The form, its
 * submission and the failure text come from the base class `NewPassword`; this class supplies the
 * template and the two server calls. While a submission runs, the button carries `aria-disabled`
 * instead of `disabled`, so it can keep the focus.
 */
import { Component, inject } from '@angular/core';
import { FormField, FormRoot } from '@angular/forms/signals';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { AppService } from '../session/app.service';
import { DialogLayoutComponent } from '../view/dialog-layout.component';
import { I18nKeyPipe } from '../view/i18nkey.pipe';
import { SafePipe } from '../view/safe.pipe';
import { CasingPolicyPipe } from '../view/text.pipes';
import { NewPassword } from './new-password';

/** For users who have to change their password before they go on. */
@Component({
  selector: 'vl-change-password-dialog',
  imports: [
    CasingPolicyPipe,
    DialogLayoutComponent,
    FormField,
    FormRoot,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    SafePipe,
  ],
  template: `
    <form [formRoot]="passwords">
      <vl-dialog-layout [heading]="'core::changePassword' | i18nkey | casingpolicy">
        <p [innerHTML]="'core::change_password_message' | i18nkey | safe: 'html'"></p>
        <mat-form-field subscriptSizing="dynamic">
          <mat-label>{{ 'core::newPassword' | i18nkey }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="new-password"
            [formField]="passwords.password"
          />
        </mat-form-field>
        <mat-form-field subscriptSizing="dynamic">
          <mat-label>{{ 'core::confirmnewPassword' | i18nkey }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="new-password"
            [formField]="passwords.repeatPassword"
          />
        </mat-form-field>
        <p class="error" role="alert">{{ failure() }}</p>
        <p [innerHTML]="'core::passworddescription' | i18nkey | safe: 'html'"></p>
        <button class="btn btn-start" [attr.aria-disabled]="passwords().submitting()">
          {{ 'core::save' | i18nkey | casingpolicy }}
        </button>
      </vl-dialog-layout>
    </form>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
    .error {
      color: var(--mat-sys-error);
      font-size: smaller;
    }
    .error:empty {
      display: none;
    }
  `,
})
export class ChangePasswordDialogComponent extends NewPassword {
  private readonly appService = inject(AppService);

  /**
   * Both entries go to the server, because nothing in this class compares them. A rejected promise
   * keeps the password from being saved, and the text of a 400 answer, such as "Not the same",
   * appears under the fields.
   */
  protected validate(password: string, repeatPassword: string): Promise<unknown> {
    return this.appService.validatePassword(password, repeatPassword);
  }

  /**
   * One entry is enough here, as `validate` has already seen both. If this rejects, the dialog
   * stays open for another try. The copy of the password among the phone's secrets isn't updated
   * by this class.
   */
  protected change(password: string): Promise<unknown> {
    return this.appService.savePassword(password);
  }
}
