import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { TypedTexts } from '../navigation/typed-texts.service';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';
import { lastSignOut } from '../server/last-sign-out';
import { BootstrapRouteService } from '../session/bootstrap-route.service';
import { setAuthenticated } from '../session/front-end-env.actions';
import { selectAuthenticated } from '../session/front-end-env.selectors';
import { LoginService } from '../session/login.service';
import { SessionUser } from '../session/session-user.service';
import { LazyDialogs, MUST_BE_ANSWERED } from '../view/lazy-dialogs';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { HeartbeatService } from './heartbeat.service';

const SESSION_ENDED = 'session-ended';

const loadSessionEndedDialog = () =>
  import('./session-ended-dialog.component').then((file) => file.SessionEndedDialogComponent);

/**
 * Lets the user go on when the session has run out under an open screen, which stays with everything
 * that was typed. The phone app signs in again by itself where it remembers the user, and else asks
 * for the password. A browser needs another page for it, so the user is offered another tab.
 */
@Service()
export class SessionRenewalService {
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly dialogs = inject(LazyDialogs);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly login = inject(LoginService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly snackBar = inject(LazySnackBar);
  private readonly store = inject(Store);
  private readonly typedTexts = inject(TypedTexts);
  private readonly user = inject(SessionUser);
  private readonly isSignedIn = this.store.selectSignal(selectAuthenticated);
  private readonly signOutBefore = lastSignOut();
  private running?: Promise<void>;

  constructor() {
    this.events.on('logoutWasSuccessful', () => this.dialogs.close(SESSION_ENDED));
  }

  /**
   * To be called when the session may have run out: the server has refused a request for want of
   * one, or the phone has brought the app back.
   */
  renew(): Promise<void> {
    this.running ??= this.askServer().finally(() => (this.running = undefined));
    return this.running;
  }

  private async askServer(): Promise<void> {
    // A visitor, whom public news have brought here, wants something that only users have.
    if (!this.isSignedIn() && this.signOutBefore === lastSignOut()) {
      return this.bootstrapRoute.openSignIn();
    }
    const isAlive = await this.heartbeat.beat().catch(() => undefined);
    // The server may have refused just this one thing. Nobody is signed in after a sign-out, or while
    // the user looks up the key of a second factor: the sign-in must then stay as it is.
    if (isAlive !== 'false' || !this.isSignedIn()) return;
    this.user.awaitReturn();
    if (this.device.deviceIsApp()) await this.signInOnPhone();
    else await this.offerOtherTab();
  }

  private async signInOnPhone(): Promise<void> {
    const user = readCurrentUser()?.userdata;
    const isSignedIn = await this.login.signInAgain();
    if (isSignedIn) return this.user.lookForReturn();
    // Without an answer, nobody has refused anything: the next request brings the question back.
    if (isSignedIn === undefined) return;
    const isSameUser = user !== undefined && user.id === readCurrentUser()?.userdata.id;
    if (isSameUser && !user.impersonate && this.coreWebServices.isFormEnabled) {
      const isBack = await this.dialogs.open<boolean>(
        SESSION_ENDED,
        loadSessionEndedDialog,
        MUST_BE_ANSWERED,
      );
      if (isBack) return this.user.lookForReturn();
      if (!this.isSignedIn()) return;
    }
    // Somebody else may sign in next. The same user comes back to this screen, or to the one that a
    // tapped notification is opening.
    this.typedTexts.giveUp();
    this.store.dispatch(setAuthenticated({ authenticated: false }));
    this.bootstrapRoute.openSignIn();
  }

  private async offerOtherTab(): Promise<void> {
    const release = this.events.on('sessionIsBack', () => this.snackBar.dismiss());
    const isWanted = await this.snackBar.open(
      'Your session has ended. Please sign in again in another tab, and go on here. What you have typed stays.',
      'Sign in',
      { panelClass: ['update', 'belowNavigation'], verticalPosition: 'top' },
    );
    release();
    if (isWanted) this.opener.open(location.href.replace(/#.*/, ''));
  }
}
