import { Directive, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { MatDialogRef } from '@angular/material/dialog';
import { ProfileV2Service } from './profile-v2.service';

/** What both front ends' dialogs for a new password do: they stay until the server has taken one. */
@Directive()
export abstract class NewPassword {
  private readonly profile = inject(ProfileV2Service);
  private readonly dialog = inject(MatDialogRef);

  /** Why the server refused; an empty text when it gave no reason. */
  protected readonly failure = signal<string | undefined>(undefined);
  protected readonly passwords = form(signal({ password: '', repeatPassword: '' }), {
    submission: { action: () => this.save() },
  });

  private async save(): Promise<void> {
    const { password, repeatPassword } = this.passwords().value();
    this.failure.set(await this.profile.changePassword(password, repeatPassword));
    if (this.failure() === undefined) this.dialog.close();
  }
}
