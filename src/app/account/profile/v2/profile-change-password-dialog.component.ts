import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { FormField, FormRoot } from '@angular/forms/signals';
import { MatDialogClose } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { NewProfilePassword } from '../new-profile-password';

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
        <h2 id="change-password-title">{{ 'profile::change_password' | i18nkeyv2 | async }}</h2>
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
      @if (failure()) {
        <p class="profile-change-password-error-message" role="alert" enterLeaveAnimation>
          {{ failure() }}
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
export class ProfileChangePasswordDialogComponent extends NewProfilePassword {}
