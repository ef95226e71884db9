import { Directive, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { MatDialogRef, MatDialogState } from '@angular/material/dialog';
import { catchError, defer, firstValueFrom, map, type Observable, of } from 'rxjs';
import { SecureStorage } from '../bridge/secure-storage';
import { Log } from '../events/log';
import { isRefused } from '../requests/lasting-refusal';
import { orFind } from '../requests/or-find';
import { refusalOf } from '../requests/refusal';

/** What all dialogs for a new password do: they stay until the server has taken one, and close with true. */
@Directive()
export abstract class NewPassword {
  protected readonly dialog = inject<MatDialogRef<unknown, true>>(MatDialogRef);
  private readonly log = inject(Log);
  private readonly secureStorage = inject(SecureStorage);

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
      const change = defer(() => this.change(password));
      await firstValueFrom(change.pipe(orFind(this.findRefusal(password, repeatPassword))));
    } catch (error) {
      this.log.warn('The password was not changed', error);
      this.failure.set(refusalOf(error) ?? '');
      return;
    }
    // The phone's next sign-in would otherwise be filled in with the old one.
    await this.secureStorage.replace('loginScreenPassword', password);
    this.dialog.close(true);
  }

  /** What the server would have taken before, it refuses once the user has it. */
  private findRefusal(password: string, repeatPassword: string): Observable<unknown> {
    return defer(() => this.validate(password, repeatPassword)).pipe(
      map(() => undefined),
      catchError((error: unknown) => {
        if (isRefused(error)) return of(true);
        throw error;
      }),
    );
  }
}
