/*
 * Asks the server now and then whether the current user has to change the password, and opens the
 * dialog if so. A round in `checkPassword` waits twice, for the server and for the dialog, and the
 * user may change during either wait. That is why the id taken at the start is compared again
 * after both.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { listenToEvents } from '../events/events.service';
import { CoreWebServices } from '../server/core-web-services';
import { AppService } from '../session/app.service';
import { selectAuthenticated } from '../session/front-end-env.selectors';
import { LazyDialogs, MUST_BE_ANSWERED } from '../view/lazy-dialogs';

const FIRST_CHECK = 1500;
const RECHECK = 300_000;
const CHANGE_PASSWORD = 'change-password';

/** Has the user choose a new password when the server asks for it. */
@Service()
export class CheckPasswordService {
  private readonly appService = inject(AppService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly dialogs = inject(LazyDialogs);
  private firstCheck?: number;
  private recheck?: number;
  /**
   * Stops further questions after a change, whatever the server still reports, until the user
   * signs out.
   */
  private passwordWasChanged = false;

  constructor() {
    listenToEvents({ appWillShutdownNotification: () => this.destroy() });
    // Nobody may answer for the user who has gone, and the next one is asked anew.
    inject(Store)
      .select(selectAuthenticated)
      .subscribe((isSignedIn) => {
        if (isSignedIn) return;
        this.dialogs.close(CHANGE_PASSWORD);
        this.passwordWasChanged = false;
      });
  }

  handleCheckPassword(): void {
    // Each call starts the first check afresh, while `??=` keeps a running interval. Two calls
    // within 1.5 seconds thus lead to one first check.
    window.clearTimeout(this.firstCheck);
    this.firstCheck = window.setTimeout(() => void this.checkPassword(), FIRST_CHECK);
    this.recheck ??= window.setInterval(() => void this.checkPassword(), RECHECK);
  }

  async checkPassword(): Promise<void> {
    // The interval goes on while the dialog is open, so each round has to look for it first.
    if (this.passwordWasChanged || this.dialogs.isOpen(CHANGE_PASSWORD)) return;
    const userId = this.coreWebServices.getCurrentUserId();
    // A failed question counts as "no"; a later round asks again.
    const mustChange = await this.appService.getPasswordStatus().catch(() => false);
    if (!mustChange || userId !== this.coreWebServices.getCurrentUserId()) return;
    const wasChanged = await this.dialogs.open<true>(
      CHANGE_PASSWORD,
      () =>
        import('./change-password-dialog.component').then(
          (file) => file.ChangePasswordDialogComponent,
        ),
      { ...MUST_BE_ANSWERED, minWidth: '50%', maxWidth: '90vw' },
    );
    if (wasChanged && userId === this.coreWebServices.getCurrentUserId())
      this.passwordWasChanged = true;
  }

  destroy(): void {
    window.clearTimeout(this.firstCheck);
    window.clearInterval(this.recheck);
    // Otherwise `??=` would find the old id and `handleCheckPassword` could never start another
    // interval.
    this.recheck = undefined;
  }
}
