import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { RuntimeService } from '../events/runtime.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { CoreWebServices } from '../server/core-web-services';
import type { LandingInfo } from '../session/bootstrap-route.service';
import { SignOutService } from './sign-out.service';

const CHECK_INTERVAL = 10_000;

/** Signs the user out after a while without input, and leaves the signed-in screens after every sign-out. */
@Service()
export class AutoLogoutService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly signOut = inject(SignOutService);

  private readonly userActiveEvents = [
    'mousemove',
    'mousedown',
    'mousewheel',
    'touchmove',
    'keyup',
  ];
  private readonly noteActivity = () => (this.lastActivity = Date.now());
  private lastActivity = 0;
  /** In milliseconds; 0 means that nobody is signed out for being inactive. */
  private maxInactivityPeriod = 0;
  private checkForActivityInterval?: number;
  /** All tabs of a browser share one session: a tab that rests must not end it for a busy one. */
  private otherTabs?: BroadcastChannel;

  async handleAutoLogout(): Promise<void> {
    const property = await this.coreWebServices
      .getWsProperty('context', 'core.security.auto.logout.time')
      .catch(() => undefined);
    // eslint-disable-next-line app/late-answer -- it's the same for everybody
    this.maxInactivityPeriod = Number(property?.value) || 0;
    if (this.maxInactivityPeriod > 0) this.initializeAutoLogout();
  }

  destroy(): void {
    for (const event of this.userActiveEvents) {
      window.removeEventListener(event, this.noteActivity);
    }
    window.clearInterval(this.checkForActivityInterval);
    this.checkForActivityInterval = undefined;
    this.otherTabs?.close();
  }

  /** Called after every sign-out, whoever asked for it. */
  reset(): void {
    if (this.device.deviceIsApp()) {
      for (const id of ['appComponentInnerContainer', 'appComponentOuterContainer']) {
        document.getElementById(id)?.removeAttribute('style');
      }
      // The next user may be another one.
      const info: LandingInfo = { routeAfterSignIn: '/' };
      void this.router.navigate(['index'], { info });
      return;
    }
    const redirect = this.runtime.getValueForKey('logoutredirect');
    if (redirect && this.opener.leaveFor(redirect)) return;
    this.opener.leaveFor(`${this.coreWebServices.ngContext}/public/loggedout.jsf?t=${Date.now()}`);
  }

  private initializeAutoLogout(): void {
    this.noteActivity();
    for (const event of this.userActiveEvents) {
      window.addEventListener(event, this.noteActivity, { passive: true });
    }
    const otherTabs = new BroadcastChannel('last-activity');
    this.otherTabs = otherTabs;
    otherTabs.onmessage = ({ data }: MessageEvent<number>) => {
      this.lastActivity = Math.max(this.lastActivity, data);
    };
    this.checkForActivityInterval = window.setInterval(() => {
      if (Date.now() - this.lastActivity > this.maxInactivityPeriod) void this.signOut.signOut();
      else otherTabs.postMessage(this.lastActivity);
    }, CHECK_INTERVAL);
  }
}
