import { Directive, inject } from '@angular/core';
import { NewPassword } from '@app/core/lifecycle/new-password';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { firstValueFrom } from 'rxjs';
import { ProfileV2Service } from './profile-v2.service';

/** The password that users change by themselves, in both front ends. */
@Directive()
export abstract class NewProfilePassword extends NewPassword {
  private readonly profile = inject(ProfileV2Service);

  constructor() {
    super();
    // Escape and a press beside it leave the dialog open. Android's back button, which sends a made-up
    // Escape, leads out of it.
    this.dialog
      .keydownEvents()
      .pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (event.key !== 'Escape' || event.isTrusted) return;
        event.preventDefault();
        this.dialog.close();
      });
  }

  protected validate(password: string, repeatPassword: string): Promise<unknown> {
    return firstValueFrom(this.profile.validatePassword$(password, repeatPassword));
  }

  protected change(password: string): Promise<unknown> {
    return firstValueFrom(this.profile.savePassword$(password));
  }
}
