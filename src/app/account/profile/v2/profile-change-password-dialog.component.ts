import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { MatDialogClose, MatDialogRef } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { ProfileV2Service } from '../profile-v2.service';

/** Asks for a new password until the server takes one. */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    CloseButtonComponent,
    EnterLeaveAnimation,
    FormField,
    FormRoot,
    I18nKeyV2Pipe,
    MatDialogClose,
    MatFormField,
    MatInput,
    MatLabel,
  ],
  template: `
    <div class="vl-profile-change-password-dialog">
      <header>
        <h2>{{ 'profile::change_password' | i18nkeyv2 | async }}</h2>
        <vl-close-button [mat-dialog-close]="true" />
      </header>
      <form #entries [formRoot]="passwords" (keydown.enter)="entries.requestSubmit()">
        <mat-form-field>
          <mat-label>{{ 'profile::newPassword' | i18nkeyv2 | async }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="new-password"
            [formField]="passwords.password"
          />
        </mat-form-field>
        <mat-form-field>
          <mat-label>{{ 'profile::newPasswordRepeat' | i18nkeyv2 | async }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="new-password"
            [formField]="passwords.repeatPassword"
          />
        </mat-form-field>
      </form>
      @if (errorMessage() !== undefined) {
        <p class="profile-change-password-error-message" role="alert" enterLeaveAnimation>
          {{ errorMessage() || ('core::error' | i18nkeyv2 | async) }}
        </p>
      }
      <footer>
        <vl-action-button [disabled]="passwords().submitting()" (click)="entries.requestSubmit()">
          {{ 'profile::change' | i18nkeyv2 | async }}
        </vl-action-button>
      </footer>
    </div>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
  `,
})
export class ProfileChangePasswordDialogComponent {
  private readonly profile = inject(ProfileV2Service);
  private readonly dialog = inject(MatDialogRef);
  protected readonly errorMessage = signal<string | undefined>(undefined);

  protected readonly passwords = form(signal({ password: '', repeatPassword: '' }), {
    submission: { action: () => this.validatePassword() },
  });

  private async validatePassword(): Promise<void> {
    const { password, repeatPassword } = this.passwords().value();
    this.errorMessage.set(await this.profile.changePassword(password, repeatPassword));
    if (this.errorMessage() === undefined) this.dialog.close();
  }
}
