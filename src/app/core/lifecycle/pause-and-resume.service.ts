/*
 * Passes the phone's pause and resume on as app-wide events, and answers the resume itself by
 * renewing the session and clearing the badge. Outside the phone app nothing is registered.
 */
import { inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { NotificationService } from '../session/notification.service';
import { SessionRenewalService } from './session-renewal.service';

/** Tells the app that the phone put it aside or brought it back, when the session may have run out. */
@Service()
export class PauseAndResumeService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly notifications = inject(NotificationService);
  private readonly sessionRenewal = inject(SessionRenewalService);
  private releases: (() => void)[] = [];

  handlePauseAndResume(): void {
    if (!this.device.deviceIsApp()) return;
    this.events.on('appDidResumeNotification', () => {
      // Not awaited, so the badge is cleared without waiting for the renewal.
      void this.sessionRenewal.renew();
      this.notifications.clearNotificationBadge();
    });
    this.releases = [
      this.bridge.on('pause', () => this.events.broadcast('appWillPauseNotification')),
      this.bridge.on('resume', () => this.events.broadcast('appDidResumeNotification')),
    ];
  }

  destroy(): void {
    // splice(0) empties the list as it hands the entries over, so a second call releases nothing
    // twice.
    for (const release of this.releases.splice(0)) release();
  }
}
