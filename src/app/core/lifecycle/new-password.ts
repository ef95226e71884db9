import { Directive, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { MatDialogRef, MatDialogState } from '@angular/material/dialog';
import { SecureStorage } from '../bridge/secure-storage';
import { listenToEvents } from '../events/events.service';
import { attempt } from '../requests/attempt';
import { refusalOf } from '../server/failure';
import { Ri18nService } from '../texts/ri18n.service';

/** What all dialogs for a new password do: they stay until the server has taken one, and close with true. */
@Directive()
export abstract class NewPassword {
  protected readonly dialog = inject<MatDialogRef<unknown, true>>(MatDialogRef);
  private readonly secureStorage = inject(SecureStorage);
  private readonly texts = inject(Ri18nService);

  /** Why the server hasn't taken it. */
  protected readonly failure = signal('');
  protected readonly passwords = form(signal({ password: '', repeatPassword: '' }), {
    submission: { action: () => this.saving.run() },
  });
  private readonly saving = attempt(async () => {
    const { password, repeatPassword } = this.passwords().value();
    this.failure.set('');
    try {
      await this.validate(password, repeatPassword);
      // Whoever has closed the dialog meanwhile keeps the old one.
      if (this.dialog.getState() !== MatDialogState.OPEN) return;
      await this.change(password);
    } catch (error) {
      // It may have worked, if only the answer was lost. Then the same once more does no harm.
      this.failure.set(refusalOf(error) || this.texts.getplugin('core', 'error'));
      return;
    }
    // The phone's next sign-in would otherwise be filled in with the old one.
    await this.secureStorage.replace('loginScreenPassword', password);
    this.dialog.close(true);
  });

  constructor() {
    // It may have been that nobody was signed in.
    listenToEvents({ sessionIsBack: () => this.failure.set('') });
  }

  protected abstract validate(password: string, repeatPassword: string): Promise<unknown>;
  protected abstract change(password: string): Promise<unknown>;
}
