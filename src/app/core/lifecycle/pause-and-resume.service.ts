import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { BootstrapRouteService } from '../session/bootstrap-route.service';
import { setAuthenticated } from '../session/front-end-env.actions';
import { selectAuthenticated } from '../session/front-end-env.selectors';
import { LoginService } from '../session/login.service';
import { NotificationService } from '../session/notification.service';
import { HeartbeatService } from './heartbeat.service';

/** Tells the app that the phone put it aside or brought it back, and whether the session lasted. */
@Service()
export class PauseAndResumeService {
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly login = inject(LoginService);
  private readonly notifications = inject(NotificationService);
  private readonly store = inject(Store);
  private readonly isSignedIn = this.store.selectSignal(selectAuthenticated);
  private releases: (() => void)[] = [];

  handlePauseAndResume(): void {
    if (!this.device.deviceIsApp()) return;
    this.events.on('appDidResumeNotification', () => {
      void this.checkSession();
      this.notifications.clearNotificationBadge();
    });
    this.releases = [
      this.bridge.on('pause', () => this.events.broadcast('appWillPauseNotification')),
      this.bridge.on('resume', () => this.events.broadcast('appDidResumeNotification')),
    ];
  }

  destroy(): void {
    for (const release of this.releases.splice(0)) release();
  }

  private async checkSession(): Promise<void> {
    const isAlive = await this.heartbeat.beat().catch(() => undefined);
    // Whoever left the app for the key of a second factor must find the sign-in as it was.
    if (isAlive !== 'false' || !this.isSignedIn()) return;
    // Then the screen stays, with everything that was typed.
    if (await this.login.signInAgain()) return;
    // Somebody else may sign in next. The same user comes back to this screen, or to the one that a
    // tapped notification is opening.
    this.store.dispatch(setAuthenticated({ authenticated: false }));
    this.bootstrapRoute.openSignIn();
  }
}
