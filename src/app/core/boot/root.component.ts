/*
 * Draws the spinner or the frame of the current front end, and leads the start from the splash
 * screen to the first usable screen. Two paths meet here: router events choose the frame, while
 * the authentication check either starts the session or, after a delay, opens the sign-in. Both
 * write to signals that the template reads, so the frame appears as soon as the check is done and
 * the spinner goes once a first screen is there as well. Later sign-ins and sign-outs arrive
 * through the events service and pass through the same methods.
 */
import { NgComponentOutlet } from '@angular/common';
import {
  ChangeDetectorRef,
  Component,
  computed,
  inject,
  type OnDestroy,
  type OnInit,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  ResolveEnd,
  Router,
  type RouterStateSnapshot,
  RoutesRecognized,
} from '@angular/router';
import { FrontendV1Component } from '@app/shell/v1/frontend-v1.component';
import { Store } from '@ngrx/store';
import { AppUpdateRedeemAndDownloadModalComponent } from '../lifecycle/app-update-redeem-and-download-modal.component';
import { AutoLogoutService } from '../lifecycle/auto-logout.service';
import { BrowserSupportService } from '../lifecycle/browser-support.service';
import { CheckPasswordService } from '../lifecycle/check-password.service';
import { ConnectivityService } from '../lifecycle/connectivity.service';
import { CookiePolicyService } from '../lifecycle/cookie-policy.service';
import { HeartbeatService } from '../lifecycle/heartbeat.service';
import { KeyboardService } from '../lifecycle/keyboard.service';
import { PauseAndResumeService } from '../lifecycle/pause-and-resume.service';
import { ScreenOrientationService } from '../lifecycle/screen-orientation.service';
import { ServerUpdateService } from '../lifecycle/server-update.service';
import {
  isSignInScreen,
  type LandingInfo,
  NOTIFICATION_ROUTE_KEY,
} from '../services/bootstrap-route.service';
import { BootstrapService } from '../services/bootstrap.service';
import { readCurrentUser } from '../services/current-user';
import { DeviceDiscoveryService } from '../services/device-discovery.service';
import { EventsService } from '../services/events.service';
import { LangService } from '../services/lang.service';
import { loadLocaleData } from '../services/locale-data';
import { LoginService } from '../services/login.service';
import { NotificationService } from '../services/notification.service';
import { setFrontendVersion } from '../store/front-end-env.actions';
import { CookieBannerComponent } from './cookie-banner.component';
import { FrontEnd2Frame } from './front-end-2-frame';
import { SignedInSession } from './signed-in-session';

/** How long a signed-out user stays on the requested screen before the sign-in takes its place. */
const DELAY_OF_SIGN_IN = 1000;

/** The one screen that the app starts: it starts the session and frames every other screen. */
@Component({
  selector: 'my-app',
  imports: [
    AppUpdateRedeemAndDownloadModalComponent,
    CookieBannerComponent,
    FrontendV1Component,
    NgComponentOutlet,
  ],
  template: `
    @if (isStarting()) {
      <svg class="spinner loadingmessage" width="66" height="66" viewBox="0 0 66 66">
        <circle fill="none" stroke-width="6" stroke-linecap="round" cx="33" cy="33" r="30" />
      </svg>
    }
    @if (displayFrontEnd()) {
      @switch (frame()) {
        @case (1) {
          <frontend-v1 />
        }
        @case (2) {
          <ng-container [ngComponentOutlet]="frontEnd2.component() ?? null" />
        }
      }
    }
    @defer (when cookiePolicy.cookiePolicyEnabled()) {
      <vl-cookie-banner />
    }
    @defer (when includeB2BAppDownloadModal()) {
      <app-update-redeem-and-download-modal />
    }
  `,
  host: { '[class.starting]': 'isStarting()' },
})
export class RootComponent implements OnInit, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly loginService = inject(LoginService);
  private readonly router = inject(Router);
  private readonly session = inject(SignedInSession);
  private readonly store = inject(Store);

  private readonly autoLogout = inject(AutoLogoutService);
  private readonly bootstrap = inject(BootstrapService);
  private readonly browserSupport = inject(BrowserSupportService);
  private readonly checkPassword = inject(CheckPasswordService);
  private readonly connectivity = inject(ConnectivityService);
  protected readonly cookiePolicy = inject(CookiePolicyService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly keyboard = inject(KeyboardService);
  private readonly lang = inject(LangService);
  private readonly notifications = inject(NotificationService);
  private readonly pauseAndResume = inject(PauseAndResumeService);
  private readonly screenOrientation = inject(ScreenOrientationService);
  private readonly serverUpdate = inject(ServerUpdateService);

  /** True once it is known whether the user is signed in. */
  protected readonly displayFrontEnd = signal(false);
  /**
   * Set by a finished navigation to a sign-in screen, by a started session, or by
   * clearLoginNavigationTimeout. A new session takes it back until it has started.
   */
  private readonly hasFirstScreen = signal(false);
  /** The spinner of the host page stays, and the frame out of sight, until there is a screen to see. */
  protected readonly isStarting = computed(() => !this.displayFrontEnd() || !this.hasFirstScreen());
  /** The front end that frames the current screen; none while the frames change. */
  protected readonly frame = signal<number | undefined>(undefined);
  /**
   * Its component is filled in while a route of front end 2 is being matched, so it is there
   * before frame becomes 2. Until then the outlet gets null and draws nothing.
   */
  protected readonly frontEnd2 = inject(FrontEnd2Frame);
  protected readonly includeB2BAppDownloadModal = signal(false);

  /**
   * Set only when the check at the start finds nobody signed in. Clearing it while it is undefined
   * does nothing, so the event may come at any time.
   */
  private loginNavigationTimeout?: ReturnType<typeof setTimeout>;
  /**
   * Each call of on returns the function that ends that subscription; ngOnDestroy calls them all.
   */
  private readonly releases = [
    this.events.on('appWillShutdownNotification', () => this.stopBackgroundChecks()),
    this.events.on('loginWasSuccessful', () => this.initialize()),
    this.events.on('logoutWasSuccessful', () => {
      this.session.end();
      this.autoLogout.reset();
    }),
    this.events.on('clearLoginNavigationTimeout', () => {
      clearTimeout(this.loginNavigationTimeout);
      // With the timer gone no sign-in screen may follow, so the spinner has to be ended here.
      this.hasFirstScreen.set(true);
    }),
  ];

  /**
   * takeUntilDestroyed without an argument needs an injection context, so the subscription is made
   * here and not in ngOnInit.
   */
  constructor() {
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      // Comes before ResolveEnd within a navigation, so the store learns the new version while the
      // old frame is still on the page.
      if (event instanceof RoutesRecognized) {
        const frontendVersion = frontEndOf(event.state);
        this.store.dispatch(setFrontendVersion({ frontendVersion }));
      } else if (event instanceof ResolveEnd && frontEndOf(event.state) !== this.frame()) {
        // The old frame goes before the new screen is made, which would otherwise be made twice:
        // once in each frame.
        this.frame.set(undefined);
        // Setting the signal only schedules a redraw, but the router goes on to activate the new
        // screen within the same navigation. Drawing at once destroys the old frame in time. From
        // front end 1 to v2/news, frame goes from 1 to undefined here and to 2 at NavigationEnd;
        // between screens of the same front end it stays untouched.
        this.changeDetector.detectChanges();
      } else if (event instanceof NavigationEnd) {
        this.showFrame();
        // A sign-in screen needs no session, so it ends the spinner by itself. Any other screen
        // waits for initialize or for the event above.
        if (isSignInScreen(event.urlAfterRedirects)) this.hasFirstScreen.set(true);
      } else if (event instanceof NavigationCancel || event instanceof NavigationError) {
        // The screen stays, unless another one is on its way already.
        if (this.router.currentNavigation()?.id === event.id) this.showFrame();
      }
    });
  }

  ngOnInit(): void {
    // The spinner takes over from the splash screen, since displayFrontEnd is still false.
    this.bootstrap.hideSplashScreen();
    // A notification that started the app is heard before the sign-in decides where it leads.
    void this.notifications.initializePushNotifications().then(() => this.handleAuthentication());
    // From here on nothing waits for the notifications or the authentication check: these handlers
    // are set up while both are still pending.
    this.screenOrientation.handleScreenOrientation();
    this.keyboard.handleKeyboard();
    this.pauseAndResume.handlePauseAndResume();
    void this.cookiePolicy.handleCookiePolicy();
    void this.autoLogout.handleAutoLogout();
    this.browserSupport.testBrowserVersion();
    this.connectivity.handleConnectivity();
    this.serverUpdate.handleServerUpdateNotifications();
    this.lang.populateLangAttribute();
  }

  /**
   * The router subscription ends by itself. The heartbeat, server update, auto-logout and password
   * checks are stopped in stopBackgroundChecks instead, upon the shutdown event.
   */
  ngOnDestroy(): void {
    for (const release of this.releases) release();
    this.screenOrientation.destroy();
    this.pauseAndResume.destroy();
    this.notifications.destroy();
    this.keyboard.destroy();
  }

  /**
   * Reads the state the router has settled on, not that of the event. After a cancelled move from
   * front end 1 to 2 this is still the old screen, so a frame emptied at ResolveEnd goes back to
   * 1.
   */
  private showFrame(): void {
    this.frame.set(frontEndOf(this.router.routerState.snapshot));
  }

  private async handleAuthentication(): Promise<void> {
    const isSignedIn = await this.loginService.authenticated().then(
      // Without an answer, the user of the last run goes on.
      () => readCurrentUser() !== undefined,
      () => false,
    );
    // Awaited on both paths, so neither the session nor the frame starts before it is done.
    await loadLocaleData();
    if (isSignedIn) this.initialize();
    else this.loginNavigationTimeout = setTimeout(() => this.openSignIn(), DELAY_OF_SIGN_IN);
    // Comes after initialize, which has set hasFirstScreen to false by then. In the other order
    // the spinner could go before the session has started.
    this.displayFrontEnd.set(true);
  }

  private openSignIn(): void {
    // A notification may have opened a screen for everybody, unless its own waits for the sign-in.
    const isForEverybody =
      this.notifications.appOpenedFromNotification && !localStorage.getItem(NOTIFICATION_ROUTE_KEY);
    // On a slow network the requested screen is still loading.
    const loading = this.router.currentNavigation()?.extractedUrl;
    // router.url changes only once a navigation gets through. If v2/news is still loading at the
    // first start, router.url is still the root path, and the user would land there after signing
    // in.
    const routeAfterSignIn = loading ? this.router.serializeUrl(loading) : this.router.url;
    if (!isForEverybody && !isSignInScreen(routeAfterSignIn)) {
      // The info travels with this one navigation and appears neither in the URL nor in the
      // browser's history state.
      void this.router.navigate(['index'], { info: { routeAfterSignIn } satisfies LandingInfo });
    }
  }

  /**
   * Runs for a user who is already signed in at the start and again after each successful login.
   * Taking hasFirstScreen back brings the spinner over the sign-in screen until the session has
   * started.
   */
  private initialize(): void {
    this.hasFirstScreen.set(false);
    void this.session.start().then(() => this.hasFirstScreen.set(true));
    // The modal sits in a deferred block, so its code is loaded only on iOS and Android, and not
    // before somebody is signed in.
    this.includeB2BAppDownloadModal.set(this.device.deviceIsIOS() || this.device.deviceIsAndroid());
  }

  private stopBackgroundChecks(): void {
    this.heartbeat.stop();
    this.serverUpdate.destroy();
    this.autoLogout.destroy();
    this.checkPassword.destroy();
  }
}

/** Screens that don't say otherwise belong to front end 1. */
const frontEndOf = ({ root }: RouterStateSnapshot): number =>
  (root.firstChild?.data['frontendVersion'] as number | undefined) || 1;
