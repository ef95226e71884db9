import {
  Component,
  computed,
  DestroyRef,
  inject,
  injectAsync,
  type OnDestroy,
  type OnInit,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router, RouterOutlet, RoutesRecognized } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { loadPatiently } from '@app/core/device/network';
import { listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { AppUpdateRedeemAndDownloadModalComponent } from '@app/core/lifecycle/app-update-redeem-and-download-modal.component';
import { CookiePolicyService } from '@app/core/lifecycle/cookie-policy.service';
import { readCurrentUser } from '@app/core/server/current-user';
import { markSignInBegin } from '@app/core/server/last-sign-in';
import { BootstrapRouteService, isSignInScreen } from '@app/core/session/bootstrap-route.service';
import { BootstrapService } from '@app/core/session/bootstrap.service';
import { setFrontendVersion } from '@app/core/session/front-end-env.actions';
import { LoginService } from '@app/core/session/login.service';
import { NotificationService } from '@app/core/session/notification.service';
import { LangService } from '@app/core/texts/lang.service';
import { loadLocaleData } from '@app/core/texts/locale-data';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { Store } from '@ngrx/store';
import { CookieBannerComponent } from './cookie-banner.component';
import { SignedInSession } from './signed-in-session';

/** How long a signed-out user stays on the requested screen before the sign-in takes its place. */
const DELAY_OF_SIGN_IN = 1000;

/** How long the first screen may take before the user sees what there is of it. */
const PATIENCE = 5000;

const loadBackground = () =>
  import('@app/core/lifecycle/background.service').then((file) => file.BackgroundService);

/** The one screen that the app starts: it starts the session, and shows every other screen. */
@Component({
  selector: 'my-app',
  imports: [AppUpdateRedeemAndDownloadModalComponent, CookieBannerComponent, RouterOutlet],
  template: `
    @if (isStarting()) {
      <svg class="spinner loadingmessage" width="66" height="66" viewBox="0 0 66 66">
        <circle fill="none" stroke-width="6" stroke-linecap="round" cx="33" cy="33" r="30" />
      </svg>
      @defer (on timer(5s)) {
        <p class="still-starting" role="status">{{ texts.getplugin('core', 'still_starting') }}</p>
      }
    }
    @if (displayFrontEnd()) {
      <router-outlet />
    }
    @defer (when cookiePolicy.cookiePolicyEnabled() && !isStarting()) {
      <vl-cookie-banner />
    }
    @defer (when includeB2BAppDownloadModal() && !isStarting()) {
      <app-update-redeem-and-download-modal />
    }
  `,
  host: { '[class.starting]': 'isStarting()' },
})
export class RootComponent implements OnInit, OnDestroy {
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly loginService = inject(LoginService);
  private readonly router = inject(Router);
  private readonly session = inject(SignedInSession);

  private readonly background = injectAsync(loadBackground);
  private readonly bootstrap = inject(BootstrapService);
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  protected readonly cookiePolicy = inject(CookiePolicyService);
  private readonly loginPage = injectAsync(() =>
    import('@app/account/sign-in/login/login-page.service').then((file) => file.LoginPageService),
  );
  private readonly lang = inject(LangService);
  private readonly notifications = inject(NotificationService);
  protected readonly texts = inject(Ri18nService);

  /** True once it is known whether the user is signed in. */
  protected readonly displayFrontEnd = signal(false);
  private readonly hasFirstScreen = signal(false);
  /** The spinner of the host page stays, and the frame out of sight, until there is a screen to see. */
  protected readonly isStarting = computed(() => !this.displayFrontEnd() || !this.hasFirstScreen());
  protected readonly includeB2BAppDownloadModal = signal(false);

  /** Until somebody signs in, or a notification opens a screen that is for everybody. */
  private mustOpenSignIn = true;

  constructor() {
    listenToEvents({
      loginWasSuccessful: () => this.initialize(),
      logoutWasSuccessful: () => {
        this.session.end();
        void this.background().then(
          (background) => background.leaveSignedInScreens(),
          () => location.reload(),
        );
      },
      clearLoginNavigationTimeout: () => {
        this.mustOpenSignIn = false;
        this.hasFirstScreen.set(true);
      },
    });
    // The router takes what stands before the "#" off the address.
    if (location.href.includes('embedded=true')) {
      inject(RuntimeService).setValueWithKey('simpleuser', true);
    }
    const store = inject(Store);
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof RoutesRecognized) {
        // Screens that don't say otherwise belong to front end 1.
        const version = event.state.root.firstChild?.data['frontendVersion'] as number | undefined;
        store.dispatch(setFrontendVersion({ frontendVersion: version || 1 }));
      } else if (event instanceof NavigationEnd && isSignInScreen(event.urlAfterRedirects)) {
        this.hasFirstScreen.set(true);
      }
    });
  }

  ngOnInit(): void {
    this.guardSession();
    this.bootstrap.hideSplashScreen();
    // A notification that started the app is heard before the sign-in decides where it leads.
    void this.notifications.initializePushNotifications().then(() => this.handleAuthentication());
    if (!readCurrentUser()) this.expectVisitor();
    void loadPatiently(loadBackground)
      .then(() => this.background())
      .then(
        (background) => background.start(),
        () => undefined,
      );
    this.lang.populateLangAttribute();
  }

  ngOnDestroy(): void {
    this.notifications.destroy();
  }

  /** A session may begin with this start, or as soon as the sign-in page is left: other tabs beware. */
  private guardSession(): void {
    markSignInBegin();
    const leave = () => isSignInScreen(this.router.url) && markSignInBegin();
    window.addEventListener('pagehide', leave);
    this.destroyRef.onDestroy(() => window.removeEventListener('pagehide', leave));
  }

  /** Most who aren't known here have to sign in: what that takes needn't wait for the server's word. */
  private expectVisitor(): void {
    if (/^#\/login\b/.test(location.hash)) this.displayFrontEnd.set(true);
    else
      void this.loginPage().then(
        (page) => page.prefetch(),
        () => undefined,
      );
  }

  private async handleAuthentication(): Promise<void> {
    await this.loginService.authenticated().catch(() => undefined);
    // Only now is it known whose acceptance counts. The phone app asks nobody.
    if (!this.device.deviceIsApp()) void this.cookiePolicy.handleCookiePolicy();
    await loadLocaleData();
    // Without an answer, the user of the last run goes on, unless another tab has signed out since.
    if (readCurrentUser()) {
      this.initialize();
    } else {
      setTimeout(() => {
        if (!this.mustOpenSignIn) return;
        if (this.bootstrapRoute.isOnPublicScreen()) this.hasFirstScreen.set(true);
        else this.bootstrapRoute.openSignIn();
      }, DELAY_OF_SIGN_IN);
      // Its code comes meanwhile.
      import('@app/account/sign-in/landing.routes').catch(() => undefined);
    }
    this.displayFrontEnd.set(true);
  }

  private initialize(): void {
    this.mustOpenSignIn = false;
    this.hasFirstScreen.set(false);
    const showScreen = () => this.hasFirstScreen.set(true);
    void this.session.start().then(showScreen);
    const showWhatThereIs = () => {
      const { url } = this.router;
      // Nobody can read front end 2 without its style sheet.
      const isUnreadable = url.startsWith('/v2/') && !this.bootstrap.hasStyleSheet();
      if (url === '/' || isUnreadable) setTimeout(showWhatThereIs, PATIENCE);
      else showScreen();
    };
    setTimeout(showWhatThereIs, PATIENCE);
    this.includeB2BAppDownloadModal.set(this.device.deviceIsIOS() || this.device.deviceIsAndroid());
  }
}
