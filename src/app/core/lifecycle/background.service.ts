/*
 * Sets the app-wide services going in one place and takes them down in two separate ways. `start`
 * registers two event handlers and then calls each service it starts once; from there on they work
 * by themselves. The event `appWillShutdownNotification` ends the checks, while the destruction of
 * this service releases the handling of the device.
 */
import { inject, type OnDestroy, Service } from '@angular/core';
import { EventsService } from '../events/events.service';
import { PageHeading } from '../navigation/page-heading.service';
import { AutoLogoutService } from './auto-logout.service';
import { BackButtonService } from './back-button.service';
import { BrowserSupportService } from './browser-support.service';
import { ConnectivityService } from './connectivity.service';
import { HeartbeatService } from './heartbeat.service';
import { KeyboardService } from './keyboard.service';
import { PauseAndResumeService } from './pause-and-resume.service';
import { ScreenOrientationService } from './screen-orientation.service';
import { ServerUpdateService } from './server-update.service';
import { SessionRenewalService } from './session-renewal.service';

/**
 * What runs beside the screens for as long as the app does. The first screen does without it, so its
 * code isn't part of the first download.
 */
@Service()
export class BackgroundService implements OnDestroy {
  private readonly autoLogout = inject(AutoLogoutService);
  private readonly backButton = inject(BackButtonService);
  private readonly browserSupport = inject(BrowserSupportService);
  private readonly connectivity = inject(ConnectivityService);
  private readonly events = inject(EventsService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly keyboard = inject(KeyboardService);
  private readonly pageHeading = inject(PageHeading);
  private readonly pauseAndResume = inject(PauseAndResumeService);
  private readonly screenOrientation = inject(ScreenOrientationService);
  private readonly serverUpdate = inject(ServerUpdateService);
  private readonly sessionRenewal = inject(SessionRenewalService);

  /**
   * Expects to be called once, as nothing here keeps the two event handlers from being registered
   * again.
   */
  start(): void {
    // Both handlers come before the services, so an event raised while these start already finds
    // them.
    this.events.on('appWillShutdownNotification', () => this.stopChecks());
    this.events.on('requestNeedsSession', () => void this.sessionRenewal.renew());
    this.screenOrientation.handleScreenOrientation();
    this.backButton.handleBackButton();
    this.keyboard.handleKeyboard();
    this.pageHeading.follow();
    this.pauseAndResume.handlePauseAndResume();
    // The `void` drops the result, so the services below start without waiting for the automatic
    // logout.
    void this.autoLogout.handleAutoLogout();
    this.browserSupport.testBrowserVersion();
    this.connectivity.handleConnectivity();
    this.serverUpdate.handleServerUpdateNotifications();
  }

  /**
   * Resets the automatic logout alone; whatever else `start` has set going is left as it is.
   */
  leaveSignedInScreens(): void {
    this.autoLogout.reset();
  }

  /**
   * Angular calls this when the injector that holds the service is destroyed. The heartbeat, the
   * server updates and the automatic logout aren't touched here, since they belong to
   * `stopChecks`.
   */
  ngOnDestroy(): void {
    this.screenOrientation.destroy();
    this.pauseAndResume.destroy();
    this.keyboard.destroy();
  }

  /**
   * Runs on the shutdown event only. Screen orientation, keyboard and pause handling go on until
   * `ngOnDestroy`.
   */
  private stopChecks(): void {
    this.heartbeat.stop();
    this.serverUpdate.destroy();
    this.autoLogout.destroy();
  }
}
