import { Directive, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { MatDialogRef, MatDialogState } from '@angular/material/dialog';
import { SecureStorage } from '../bridge/secure-storage';
import { Log } from '../events/log';
import { failureOf, refusalOf } from '../server/failure';
import { Ri18nService } from '../texts/ri18n.service';

/** What all dialogs for a new password do: they stay until the server has taken one, and close with true. */
@Directive()
export abstract class NewPassword {
  protected readonly dialog = inject<MatDialogRef<unknown, true>>(MatDialogRef);
  private readonly log = inject(Log);
  private readonly secureStorage = inject(SecureStorage);
  private readonly texts = inject(Ri18nService);

  /** Why the server refused; an empty text when it gave no reason. */
  protected readonly failure = signal<string | undefined>(undefined);
  protected readonly passwords = form(signal({ password: '', repeatPassword: '' }), {
    submission: { action: () => this.save() },
  });

  protected abstract validate(password: string, repeatPassword: string): Promise<unknown>;
  protected abstract change(password: string): Promise<unknown>;

  private async save(): Promise<void> {
    const { password, repeatPassword } = this.passwords().value();
    this.failure.set(undefined);
    try {
      await this.validate(password, repeatPassword);
      // Whoever has closed the dialog meanwhile keeps the old one.
      if (this.dialog.getState() !== MatDialogState.OPEN) return;
      await this.change(password);
    } catch (error) {
      this.log.warn('The password was not changed', error);
      const mayHaveWorked = this.texts.getplugin('core', 'may_have_worked');
      this.failure.set(refusalOf(error) ?? (failureOf(error) === 'lost' ? mayHaveWorked : ''));
      return;
    }
    // The phone's next sign-in would otherwise be filled in with the old one.
    await this.secureStorage.replace('loginScreenPassword', password);
    this.dialog.close(true);
  }
}
