import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { MatDialogRef } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { SecureStorage } from '../bridge/secure-storage';
import { Log } from '../events/log';
import { refusalOf } from '../requests/refusal';
import { AppService } from '../session/app.service';
import { I18nKeyPipe } from '../view/i18nkey.pipe';
import { SafePipe } from '../view/safe.pipe';
import { CasingPolicyPipe } from '../view/text.pipes';
import { DialogLayoutComponent } from './dialog-layout.component';

/** Stays until the server has taken a new password, and then closes with true. */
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
    <!-- Fetched before it is needed, for a silent server couldn't deliver it then. -->
    @let unknownReason = 'core::error' | i18nkey;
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
        <p class="error" role="alert">
          @if (passworderrormessage() !== undefined) {
            {{ passworderrormessage() || unknownReason }}
          }
        </p>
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
export class ChangePasswordDialogComponent {
  private readonly appService = inject(AppService);
  private readonly dialog = inject<MatDialogRef<unknown, true>>(MatDialogRef);
  private readonly log = inject(Log);
  private readonly secureStorage = inject(SecureStorage);

  /** Why the server refused; an empty text when it gave no reason. */
  protected readonly passworderrormessage = signal<string | undefined>(undefined);
  protected readonly passwords = form(signal({ password: '', repeatPassword: '' }), {
    submission: { action: () => this.saveUserPassword() },
  });

  private async saveUserPassword(): Promise<void> {
    const { password, repeatPassword } = this.passwords().value();
    this.passworderrormessage.set(undefined);
    try {
      await this.appService.validatePassword(password, repeatPassword);
      await this.appService.savePassword(password);
    } catch (error) {
      this.log.warn('ERROR', error);
      this.passworderrormessage.set(refusalOf(error) ?? '');
      return;
    }
    await this.secureStorage.replace('loginScreenPassword', password);
    this.dialog.close(true);
  }
}
