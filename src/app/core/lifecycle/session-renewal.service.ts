import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, fromEvent } from 'rxjs';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { CURRENT_USER_KEY } from '../server/current-user';
import { selectAuthenticated } from '../session/front-end-env.selectors';
import { LoginService } from '../session/login.service';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { HeartbeatService } from './heartbeat.service';

/**
 * Lets the user go on when the session has run out under an open screen, which stays with everything
 * that was typed. The phone app signs in again by itself where it remembers the user. A browser needs
 * another page for it, so the user is offered another tab.
 */
@Service()
export class SessionRenewalService {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly login = inject(LoginService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly snackBar = inject(LazySnackBar);
  private readonly isSignedIn = inject(Store).selectSignal(selectAuthenticated);
  private running?: Promise<void>;

  /** To be called when the server has refused a request for want of a session. */
  renew(): Promise<void> {
    this.running ??= this.askServer().finally(() => (this.running = undefined));
    return this.running;
  }

  private async askServer(): Promise<void> {
    const isAlive = await this.heartbeat.beat().catch(() => undefined);
    // The server may have refused just this one thing, or the user has signed out.
    if (isAlive !== 'false' || !this.isSignedIn()) return;
    if (this.device.deviceIsApp()) await this.login.signInAgain();
    else await this.offerOtherTab();
  }

  private async offerOtherTab(): Promise<void> {
    const signIns = fromEvent<StorageEvent>(window, 'storage')
      .pipe(filter(({ key, newValue }) => key === CURRENT_USER_KEY && newValue !== null))
      .subscribe(() => this.snackBar.dismiss());
    const isWanted = await this.snackBar.open(
      'Your session has ended. Please sign in again in another tab, and go on here. What you have typed stays.',
      'Sign in',
      { panelClass: ['update', 'belowNavigation'], verticalPosition: 'top' },
    );
    signIns.unsubscribe();
    if (isWanted) this.opener.open(location.href.replace(/#.*/, ''));
  }
}
