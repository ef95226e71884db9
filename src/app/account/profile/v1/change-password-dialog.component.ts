import { Component } from '@angular/core';
import { FormField, FormRoot } from '@angular/forms/signals';
import { MatDialogActions, MatDialogContent } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';
import { NewProfilePassword } from '../new-profile-password';

/** Asks for a new password until the server takes one. */
@Component({
  imports: [
    CasingPolicyPipe,
    DialogTitleComponent,
    FormField,
    FormRoot,
    I18nKeyPipe,
    MatDialogActions,
    MatDialogContent,
    MatFormField,
    MatInput,
    MatLabel,
  ],
  template: `
    <vl-dialog-title [title]="'profile::change_password' | i18nkey | casingpolicy" />
    <form [formRoot]="passwords">
      <mat-dialog-content>
        <mat-form-field>
          <mat-label>{{ 'profile::newPassword' | i18nkey }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="new-password"
            [formField]="passwords.password"
          />
        </mat-form-field>
        <mat-form-field>
          <mat-label>{{ 'profile::newPasswordRepeat' | i18nkey }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="new-password"
            [formField]="passwords.repeatPassword"
          />
        </mat-form-field>
      </mat-dialog-content>
      <mat-dialog-actions>
        <span role="alert">{{ failure() }}</span>
        <button class="btn btn-start" [attr.aria-disabled]="passwords().submitting()">
          {{ 'profile::change' | i18nkey | casingpolicy }}
        </button>
      </mat-dialog-actions>
    </form>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
    mat-dialog-actions {
      justify-content: space-between;
      gap: 16px;
      padding: 0 24px 20px;
    }
    span {
      flex: 1;
      color: var(--mat-sys-error);
    }
  `,
})
export class ChangePasswordDialogComponent extends NewProfilePassword {}
