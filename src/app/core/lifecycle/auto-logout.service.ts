import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { RuntimeService } from '../events/runtime.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { CoreWebServices } from '../server/core-web-services';
import type { LandingInfo } from '../session/bootstrap-route.service';
import { selectAuthenticated } from '../session/front-end-env.selectors';
import { SignOutService } from './sign-out.service';

const CHECK_INTERVAL = 10_000;

/** Signs the user out after a while without input, and leaves the signed-in screens after every sign-out. */
@Service()
export class AutoLogoutService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly isSignedIn = inject(Store).selectSignal(selectAuthenticated);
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
  /** What repeats for ever says nothing about the user. */
  private readonly notePlaying = ({ target }: Event) => {
    if (!(target as HTMLMediaElement).loop) this.noteActivity();
  };
  private lastActivity = 0;
  /** In milliseconds; 0 means that nobody is signed out for being inactive. */
  private maxInactivityPeriod = 0;
  private checkForActivityInterval?: number;
  /** All tabs of a browser share one session: a tab that rests must not end it for a busy one. */
  private otherTabs?: BroadcastChannel;

  constructor() {
    // The page of a course plays.
    inject(EventsService).on('updateContentProgressWithValue', this.noteActivity);
  }

  async handleAutoLogout(): Promise<void> {
    const property = await this.coreWebServices
      .getWsProperty('context', 'core.security.auto.logout.time')
      .catch(() => undefined);
    // eslint-disable-next-line app/late-answer -- it's the same for everybody
    this.maxInactivityPeriod = Number(property?.value) || 0;
    if (this.maxInactivityPeriod > 0) this.initializeAutoLogout();
  }

  destroy(): void {
    this.watch(window, 'removeEventListener');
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
    this.watch(window);
    const otherTabs = new BroadcastChannel('last-activity');
    this.otherTabs = otherTabs;
    otherTabs.onmessage = ({ data }: MessageEvent<number>) => {
      this.lastActivity = Math.max(this.lastActivity, data);
    };
    this.checkForActivityInterval = window.setInterval(() => {
      this.watch(window);
      const isInactive = Date.now() - this.lastActivity > this.maxInactivityPeriod;
      if (!isInactive) otherTabs.postMessage(this.lastActivity);
      // A visitor would only lose what stands in the registration.
      else if (this.isSignedIn()) void this.signOut.signOut();
    }, CHECK_INTERVAL);
  }

  /**
   * Input in a frame, such as that of an editor or a course, doesn't reach the window around it. Frames
   * come and go, so they are looked for again and again: whoever listens already isn't added twice.
   */
  private watch(
    watched: Window,
    change: 'addEventListener' | 'removeEventListener' = 'addEventListener',
  ): void {
    const options = { capture: true, passive: true };
    for (const event of this.userActiveEvents) watched[change](event, this.noteActivity, options);
    watched[change]('timeupdate', this.notePlaying, options);
    const frames = watched.document.querySelectorAll<HTMLIFrameElement>('iframe, frame');
    for (const { contentDocument } of frames) {
      // One from elsewhere has none to show.
      if (contentDocument?.defaultView) this.watch(contentDocument.defaultView, change);
    }
  }
}
