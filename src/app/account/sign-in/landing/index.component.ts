import { Component, DestroyRef, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { SecureStorage } from '@app/core/bridge/secure-storage';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { NOTIFICATION_ROUTE_KEY } from '@app/core/session/bootstrap-route.service';
import { LoginService } from '@app/core/session/login.service';
import { LangService } from '@app/core/texts/lang.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { FadingCardComponent } from '../fading-card.component';
import { MessageRowComponent } from '../message-row.component';
import { SafariCachingIssueService } from '../safari-caching-issue.service';
import { injectScreenTexts, patiently, withoutPlaceholders } from '../screen-texts';
import { SupportCornersComponent } from '../support-corners.component';
import { SupportSignInService } from '../support-sign-in.service';
import { routeBeforeSignIn } from './route-before-sign-in';
import {
  configuredMethods,
  INDEX_TEXT_KEYS,
  OWN_INDEX_TEXTS,
  type SignInMethod,
} from './sign-in-methods';

/** How long the phone app waits before it opens the single sign-on, for the support staff's taps. */
const SUPPORT_CHANCE = 3000;

const RETURN_KEY = 'isReturningFromCustomAppLaunchRoute';

/**
 * Where visitors who have to sign in arrive. It finds out how they do that, and shows something
 * only when they have a choice.
 */
@Component({
  selector: 'index',
  imports: [
    CasingPolicyPipe,
    FadingCardComponent,
    I18nKeyPipe,
    MessageRowComponent,
    SpinnerComponent,
    SupportCornersComponent,
  ],
  templateUrl: './index.component.html',
  host: {
    class: 'vl-sign-in',
    // The browser's back button can bring the page back as it was when it left.
    '(window:pageshow)': '$event.persisted && !index() && signIn()',
  },
})
export class IndexComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly loginService = inject(LoginService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly queryParams = inject(ActivatedRoute).snapshot.queryParamMap;
  private readonly router = inject(Router);
  private readonly safariCachingIssue = inject(SafariCachingIssueService);
  private readonly secureStorage = inject(SecureStorage);
  private readonly supportSignIn = inject(SupportSignInService);
  private readonly watch = inject(ServerWatch);
  private readonly screenTexts = injectScreenTexts(
    INDEX_TEXT_KEYS,
    withoutPlaceholders,
    OWN_INDEX_TEXTS,
  );

  private readonly isApp = this.device.deviceIsApp();
  private readonly customAppLaunchRoute = this.defaultRoute('customapplaunchroute');
  private readonly offeredMethods = configuredMethods(this.coreWebServices).filter(
    ({ name }) => name !== 'form' || this.queryParams.get('goto') !== 'adfslogin',
  );
  private timer?: ReturnType<typeof setTimeout>;

  /** The other methods are pages of the server, which can't sign the phone app in. */
  protected readonly methods = this.offeredMethods.filter(
    ({ name }) => !this.isApp || name === 'form' || name === 'sso',
  );
  protected readonly indexMdWidth = Math.floor(12 / this.methods.length);
  protected readonly texts = this.screenTexts.texts;

  /** The visitor has to choose. */
  protected readonly index = signal(false);
  protected readonly showReturnToCustomAppLaunchRouteButton = signal(false);
  protected readonly ssoloading = signal(false);

  constructor() {
    this.destroyRef.onDestroy(() => clearTimeout(this.timer));
    inject(LangService).populateLangAttribute();
    this.keepSingleSignOnEntries();
    const routeBefore = routeBeforeSignIn(this.router);
    this.storeExistingRouteIfAny(routeBefore);
    if (routeBefore !== '/' || !this.leaveForDefaultLaunchPage()) void this.signIn();
  }

  protected goto({ name, address }: SignInMethod): void {
    if (!this.isApp) {
      this.opener.leaveFor(address);
    } else if (name === 'form') {
      this.open('/login');
    } else {
      this.ssoloading.set(true);
      this.open('/oauth2', SUPPORT_CHANCE);
    }
  }

  protected gotoSupport(): void {
    if (this.isApp) this.open('/oauth2');
    else this.opener.leaveFor(this.coreWebServices.supportResourceUrl);
  }

  protected gotoCustomAppLaunchRoute(): void {
    this.open(this.customAppLaunchRoute ?? '');
  }

  protected async signIn(): Promise<void> {
    if (this.isApp && (await this.signInWithRememberedToken())) {
      this.events.broadcast('loginWasSuccessful');
    } else if (!this.destroyRef.destroyed) {
      this.loginWithoutCookie();
    }
  }

  /** A server that didn't answer has refused nothing, and would take a password as little. */
  private async signInWithRememberedToken(): Promise<boolean | undefined> {
    const isSignedIn = await this.loginService.signInWithRememberedToken();
    if (isSignedIn !== undefined) return isSignedIn;
    await this.watch.untilThere();
    return !this.destroyRef.destroyed && this.loginService.signInWithRememberedToken();
  }

  private loginWithoutCookie(): void {
    const isReturning = localStorage.getItem(RETURN_KEY) === 'true';
    const hasNotification = localStorage.getItem(NOTIFICATION_ROUTE_KEY);
    if (this.customAppLaunchRoute && !isReturning && !hasNotification) {
      this.gotoCustomAppLaunchRoute();
      return;
    }
    if (this.methods.length > 1 && this.safariCachingIssue.handleSafariCachingIssue()) return;
    localStorage.removeItem(RETURN_KEY);
    const isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();
    this.showReturnToCustomAppLaunchRouteButton.set(this.isApp && isHandheld && isReturning);

    const [method, ...others] = this.methods;
    if (this.offeredMethods.length === 0) {
      this.supportSignIn.begin();
      this.gotoSupport();
    } else if (method && others.length === 0) {
      this.goto(method);
    } else {
      void patiently(this.screenTexts.load()).then(() => this.index.set(true));
    }
  }

  /** What another sign-on server handed over in the address, for the pages that want it. */
  private keepSingleSignOnEntries(): void {
    const name = this.queryParams.get('ssousername');
    const password = this.queryParams.get('ssopassword');
    if (name !== null && password !== null) {
      this.coreWebServices.attemptLocalStorage('ssousername', name);
      void this.secureStorage.set('ssopassword', password);
    } else {
      localStorage.removeItem('ssousername');
      void this.secureStorage.remove('ssopassword');
    }
  }

  private storeExistingRouteIfAny(routeBefore: string | undefined): void {
    const route = localStorage.getItem('webshop_route_before_login') || routeBefore;
    localStorage.removeItem('webshop_route_before_login');
    if (route) this.coreWebServices.attemptLocalStorage('route_before_login', route);
  }

  private leaveForDefaultLaunchPage(): boolean {
    const page = this.defaultRoute('defaultlaunchroute');
    if (!page) return false;
    const hasReturned = localStorage.getItem('returnFromDefaultLaunchURL') ?? 'false';
    localStorage.removeItem('returnFromDefaultLaunchURL');
    if (hasReturned !== 'false') return false;
    this.coreWebServices.attemptLocalStorage('launchedViaDefaultLaunchURL', 'true');
    return this.opener.leaveFor(this.coreWebServices.ngContext + page);
  }

  private open(route: string, delay = 0): void {
    // Never at once: the navigation that led here may not have ended.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.router.navigateByUrl(route), delay);
  }

  private defaultRoute(key: string): string | undefined {
    return this.coreWebServices.getDefaultWithKey(key) as string | undefined;
  }
}
