import {
  Component,
  computed,
  DestroyRef,
  inject,
  linkedSignal,
  signal,
  type WritableSignal,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { SecureStorage } from '@app/core/bridge/secure-storage';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { isSet } from '@app/core/server/config-reader';
import { LangService } from '@app/core/texts/lang.service';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { SafariCachingIssueService } from '../safari-caching-issue.service';
import { follow, injectScreenTexts, patiently } from '../screen-texts';
import { SupportCornersComponent } from '../support-corners.component';
import { LoginFormComponent } from './login-form.component';
import { LoginHelperTextComponent } from './login-helper-text.component';
import type { LoginModel } from './login-model';
import { LoginPageService, type LoginSetting } from './login-page.service';
import { cleanLoginText, HELPER_TEXTS, LOGIN_TEXT_KEYS, OWN_LOGIN_TEXTS } from './login-texts';
import { fetchNextScreens } from './next-screens';
import { OpenIdLoginComponent } from './open-id-login.component';
import { PublicWebshopLandingComponent } from './public-webshop-landing.component';
import { SimplifiedLoginComponent } from './simplified-login.component';

declare global {
  interface Window {
    /** Set by the host page of an installation whose visitors sign in by language. */
    __SIMPLIFIED_LOGIN__?: boolean;
  }
}

/**
 * The sign-in page. It stays hidden until the server has said that the visitor needn't sign in
 * elsewhere.
 */
@Component({
  selector: 'authenticate',
  imports: [
    LoginFormComponent,
    LoginHelperTextComponent,
    OpenIdLoginComponent,
    PublicWebshopLandingComponent,
    SimplifiedLoginComponent,
    SpinnerComponent,
    SupportCornersComponent,
  ],
  templateUrl: './authenticate.component.html',
  host: {
    class: 'vl-sign-in',
    // The browser's back button can bring the page back as it was when it left.
    '(window:pageshow)': "$event.persisted && loginAnimationState() === 'hide' && appear()",
  },
})
export class AuthenticateComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly lang = inject(LangService);
  private readonly log = inject(Log);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly page = inject(LoginPageService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly secureStorage = inject(SecureStorage);
  private readonly screenTexts = injectScreenTexts(
    LOGIN_TEXT_KEYS,
    cleanLoginText,
    OWN_LOGIN_TEXTS,
  );

  protected readonly isPhone = this.device.deviceIsPhone();
  protected readonly isPhoneOrTablet = this.isPhone || this.device.deviceIsTablet();
  protected readonly useSimplifiedLogin = window.__SIMPLIFIED_LOGIN__ === true;
  /** Visitors who may also use a password have chosen it on their way here. */
  protected readonly useOpenIDLogin =
    this.coreWebServices.isOpenIDEnabled && !this.coreWebServices.isFormEnabled;
  protected readonly usecustomlaunchroute = Boolean(
    this.coreWebServices.getDefaultWithKey('customapplaunchroute'),
  );

  protected readonly loginAnimationState = signal<'hide' | 'show'>('hide');
  protected readonly model = signal<LoginModel>({
    username: '',
    password: '',
    loginRememberMe: false,
  });
  protected readonly texts = this.screenTexts.texts;
  /** Stays true in a language without these texts, so that the form doesn't move. */
  private readonly hasHelperText = linkedSignal<boolean, boolean>({
    source: () => HELPER_TEXTS.some((name) => this.texts()[name]),
    computation: (hasText, previous) => hasText || (previous?.value ?? false),
  });
  protected readonly displayHelperText = computed(
    () => this.hasHelperText() && (this.useOpenIDLogin || !this.useSimplifiedLogin),
  );

  protected readonly displayWebShop = signal(false);
  protected readonly helpEnabled = signal(false);
  protected readonly i18nFlags = signal<string[] | undefined>(undefined);
  protected readonly registerEnabled = signal(false);
  protected readonly rememberMeEnabled = signal(false);
  protected readonly resetPasswordEnabled = signal(false);

  constructor() {
    this.lang.populateLangAttribute();
    listenToEvents({
      loginWasSuccessful: () => {
        this.log.log('loginWasSuccessful');
        this.loginAnimationState.set('hide');
      },
    });
    if (!inject(SafariCachingIssueService).handleSafariCachingIssue()) void this.appear();
  }

  protected changeLocale(language: string): void {
    this.lang.populateTag(language);
    void this.screenTexts.load(language);
  }

  protected openSupportSignIn(): void {
    void this.router.navigate(['/oauth2']);
  }

  protected async appear(): Promise<void> {
    const leaves = this.leaveForSingleSignOn();
    const contents = patiently(Promise.all([this.screenTexts.load(), this.readSettings()]));
    // A server that takes its time may still send the visitor on.
    if (await patiently(leaves)) return;
    await Promise.all([contents, new Promise((resolve) => setTimeout(resolve, 100))]);
    this.loginAnimationState.set('show');
    // What the screens behind the sign-in need comes while the visitor types.
    document.fonts?.load('24px "Material Icons"').catch(() => undefined);
    fetchNextScreens().catch(() => undefined);
  }

  /**
   * The server may know from the address or the cookies where the visitor signs in. That it didn't at
   * the last visit lets the page show itself, and only a fresh answer leads elsewhere.
   */
  private leaveForSingleSignOn(): Promise<boolean> {
    const query = Object.entries(this.route.snapshot.queryParams)
      .map(([name, value]) => `${name}=${value}&`)
      .join('');
    return new Promise((resolve) => {
      let latest: string | null = null;
      this.page.getSingleSignOn$(query).subscribe({
        next: (address) => {
          latest = address;
          if (!address) resolve(false);
        },
        complete: () =>
          resolve(!!latest && !this.destroyRef.destroyed && this.opener.leaveFor(latest)),
        // Then the visitor signs in here.
        error: () => resolve(false),
      });
    });
  }

  /** A setting that the server doesn't answer stays off. */
  private async readSettings(): Promise<void> {
    const readFlag = (key: LoginSetting, flag: WritableSignal<boolean>) =>
      follow(this.page.getSetting$(key), (value) => flag.set(isSet(value)));
    await Promise.allSettled([
      readFlag('login.help.enabled', this.helpEnabled),
      readFlag('login.password.reset.enabled', this.resetPasswordEnabled),
      readFlag('login.register.enabled', this.registerEnabled),
      !this.device.deviceIsApp() && readFlag('login.webshop.enabled', this.displayWebShop),
      // A browser signs in by a page of the server's, and would remember nothing.
      this.device.deviceIsApp() &&
        follow(this.page.getSetting$('login.app.rememberme.enabled'), (value) =>
          this.readRememberedLogin(value),
        ),
      follow(this.page.getSetting$('login.i18n.flags'), (codes) =>
        this.i18nFlags.set(codes?.split(',')),
      ),
    ]);
  }

  private async readRememberedLogin(isEnabled: string | null): Promise<void> {
    if (!['true', null].includes(isEnabled)) {
      this.rememberMeEnabled.set(false);
      localStorage.removeItem('loginScreenUserName');
      await this.secureStorage.remove('loginScreenPassword');
      return;
    }
    this.rememberMeEnabled.set(true);
    const loginRememberMe = (localStorage.getItem('loginRememberMe') ?? 'true') === 'true';
    const username = (loginRememberMe && localStorage.getItem('loginScreenUserName')) || '';
    const password = (username && (await this.secureStorage.get('loginScreenPassword'))) || '';
    // What the visitor has typed meanwhile comes first.
    this.model.update((model) =>
      model.username || model.password
        ? { ...model, loginRememberMe }
        : { username, password, loginRememberMe },
    );
  }
}
