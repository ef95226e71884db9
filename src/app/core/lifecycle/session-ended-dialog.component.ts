/*
 * Asks for the password of the user whom readCurrentUser names, and then for a confirmation key if
 * the login service wants a second factor. One form with a single secret field serves both steps,
 * and mustGiveKey tells which of them a submit belongs to. Each submit runs signIn, which moves on
 * to the key, closes the dialog, or puts a text into message and leaves the form open for another
 * try.
 */
import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import { MatDialogClose, MatDialogRef } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { readCurrentUser } from '../server/current-user';
import { refusalOf } from '../server/failure';
import { LoginService } from '../session/login.service';
import { DialogLayoutComponent } from '../view/dialog-layout.component';

const FAILURE = 'That did not work. Please try again.';

/**
 * Lets the phone app's user sign in over the screen, which stays with everything that was typed. It
 * closes with true when that has worked, else when the user prefers the sign-in page.
 */
@Component({
  selector: 'vl-session-ended-dialog',
  imports: [
    DialogLayoutComponent,
    FormField,
    FormRoot,
    MatDialogClose,
    MatFormField,
    MatInput,
    MatLabel,
  ],
  template: `
    <form [formRoot]="entries">
      <vl-dialog-layout heading="Your session has ended">
        <p>Please sign in again, and go on here. What you have typed stays.</p>
        <mat-form-field subscriptSizing="dynamic">
          <mat-label>{{ mustGiveKey() ? 'Confirmation key' : 'Password' }}</mat-label>
          <input
            matInput
            type="password"
            autocomplete="current-password"
            [formField]="entries.secret"
          />
        </mat-form-field>
        <p class="error" role="alert">{{ message() }}</p>
        <button class="btn btn-start" [attr.aria-disabled]="entries().submitting()">Sign in</button>
        <button type="button" class="btn btn-default" [mat-dialog-close]="false">
          Sign in another way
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
export class SessionEndedDialogComponent {
  private readonly dialog = inject<MatDialogRef<unknown, boolean>>(MatDialogRef);
  private readonly login = inject(LoginService);
  /**
   * Read once, when the dialog is created, so both steps sign in the same name even if the stored
   * user changes meanwhile.
   */
  private readonly username = readCurrentUser()?.username ?? '';

  /** The password was right, and the server has sent the user a key. */
  protected readonly mustGiveKey = signal(false);
  protected readonly message = signal('');
  protected readonly entries = form(signal({ secret: '' }), {
    submission: { action: () => this.signIn() },
  });

  private async signIn(): Promise<void> {
    const { secret } = this.entries().value();
    // Emptied first, so that the refusal of the last try doesn't stand there while the new one
    // runs.
    this.message.set('');
    try {
      // Once the key is asked for, the left side is false and the server isn't asked about a
      // second factor again: the next submit goes straight to signInAgainWith, with the key as its
      // secret.
      if (!this.mustGiveKey() && (await this.login.needsSecondFactor(this.username))) {
        await this.login.performTwoFactorPreAuth(this.username, secret);
        this.mustGiveKey.set(true);
        // The same field takes the key next, so the password must not stay in it.
        this.entries.secret().value.set('');
      } else {
        const isSignedIn = await this.login.signInAgainWith(this.username, secret);
        // Three results count: true closes, undefined means that no answer came and shows the
        // general text, and false asks isUserLocked for the reason.
        if (isSignedIn) this.dialog.close(true);
        else if (isSignedIn === undefined) this.message.set(FAILURE);
        else this.message.set((await this.login.isUserLocked(this.username)).value ?? FAILURE);
      }
    } catch (error) {
      this.message.set(refusalOf(error) ?? FAILURE);
    }
  }
}
