import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../services/device-discovery.service';
import { EventsService } from '../services/events.service';
import { setAuthenticated } from '../store/front-end-env.actions';
import { HeartbeatService } from './heartbeat.service';

/** Tells the app that the phone put it aside or brought it back, and whether the session lasted. */
@Service()
export class PauseAndResumeService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private releases: (() => void)[] = [];

  handlePauseAndResume(): void {
    if (!this.device.deviceIsApp()) return;
    this.events.on('appDidResumeNotification', () => void this.checkSession());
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
    if (isAlive !== 'false') return;
    // Somebody else may sign in next.
    this.store.dispatch(setAuthenticated({ authenticated: false }));
    void this.router.navigate(['index']);
  }
}
