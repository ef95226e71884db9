/*
 * Takes a user name and password from the typed entries to a sign-in, in one step or two. signIn
 * checks the entries, sets loading and lets Sending run sendEntries, which picks the next move:
 * try the password and ask for a key, log in by request in the app, or post the form in a browser.
 * twoFactorPreAuthHasBeenSubmitted tells which step the password field serves. Errors thrown on
 * the way land in signIn and end, like refusals, in fail, which shows a text and lets the user
 * submit again.
 */
import { AutofillMonitor } from '@angular/cdk/text-field';
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  input,
  model,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { SecureStorage } from '@app/core/bridge/secure-storage';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { HeartbeatService } from '@app/core/lifecycle/heartbeat.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { Sending } from '@app/core/requests/sending.service';
import { failureOf, isSilence, refusalOf } from '@app/core/server/failure';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { LoginService } from '@app/core/session/login.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { ValignOnKbdFocusDirective } from '@app/core/view/valign-on-kbd-focus.directive';
import { LanguageFlagComponent } from '@app/ui/language-flag/language-flag.component';
import { languageName } from '@app/ui/language-flag/language-name';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { firstValueFrom } from 'rxjs';
import { DrawnIconComponent } from '../drawn-icon.component';
import { FadingCardComponent } from '../fading-card.component';
import { MessageRowComponent } from '../message-row.component';
import { postSecurityCheck } from '../security-check';
import type { LoginModel } from './login-model';
import { getAuthLogin } from './login-name';
import type { LoginTexts } from './login-texts';

/**
 * The sign-in with user name and password. Where the server wants a second factor, the password is
 * tried first, and the same field then takes the confirmation key that the user was sent.
 */
@Component({
  selector: 'loginform',
  imports: [
    CasingPolicyPipe,
    DrawnIconComponent,
    EnterLeaveAnimation,
    FadingCardComponent,
    LanguageFlagComponent,
    MessageRowComponent,
    RouterLink,
    SafePipe,
    SpinnerComponent,
    ValignOnKbdFocusDirective,
  ],
  templateUrl: './login-form.component.html',
  // The browser's back button can bring the page back as it was when the form was posted.
  host: { '(window:pageshow)': '$event.persisted && loading.set(false)' },
})
export class LoginFormComponent {
  readonly model = model.required<LoginModel>();
  readonly hasGeneralPurposeField = input.required<LoginTexts>();
  readonly i18nFlags = input<string[]>();
  readonly helpEnabled = input(false);
  readonly resetPasswordEnabled = input(false);
  readonly registerEnabled = input(false);
  readonly rememberMeEnabled = input(false);
  readonly usecustomlaunchroute = input(false);
  readonly localeChanged = output<string>();

  private readonly bridge = inject(PhoneBridge);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly loginService = inject(LoginService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly router = inject(Router);
  private readonly secureStorage = inject(SecureStorage);
  private readonly sending = inject(Sending);

  protected readonly hasBeenSubmitted = signal(false);
  /**
   * Guards against a second submit while one is under way. A finished app login or a browser's
   * post leaves it set; fail and the end of the first step clear it.
   */
  protected readonly loading = signal(false);
  protected readonly error = signal('');
  protected readonly hidePassword = signal(true);
  protected readonly disableHidePassword = signal(false);
  protected readonly ssoEnabled = this.coreWebServices.isSSOEnabled;
  /** The first step is done: the password field takes the confirmation key. */
  protected readonly twoFactorPreAuthHasBeenSubmitted = signal(false);

  /**
   * Undefined until the server has told it, and used only to choose the message. Whether a user
   * needs the second step is asked anew in sendEntries.
   */
  private readonly authenticationType = signal<string | undefined>(undefined);
  private readonly language = signal<string | undefined>(undefined);
  /**
   * The password that passed the first step. The field then holds the key, so this copy is what
   * going back restores and what gets remembered.
   */
  private twoFactorPreAuthPassword = '';

  private readonly form = viewChild.required<ElementRef<HTMLFormElement>>('form');
  private readonly passwordField = viewChild.required<ElementRef<HTMLInputElement>>('password');

  /** The browser has filled in what it remembers, but tells so only when the user does something. */
  private readonly isAutofilled = signal(false);

  /**
   * A name of blanks counts as missing, as it is trimmed before it is sent, but a password of
   * blanks counts as typed. With autofill the model may still be empty, so the entries pass as
   * complete.
   */
  protected readonly isIncomplete = computed(() => {
    const { username, password } = this.model();
    return !this.isAutofilled() && (!username.trim() || !password);
  });

  /**
   * An error from an attempt goes before the hint about missing entries. The hint waits for a
   * submit, so an untouched form shows none.
   */
  protected readonly message = computed(() => {
    if (this.error()) return this.error();
    const lacksEntry = this.hasBeenSubmitted() && this.isIncomplete();
    return lacksEntry && this.authenticationType() !== 'TWO_FACTOR'
      ? this.hasGeneralPurposeField().username_or_password_invalid
      : undefined;
  });

  constructor() {
    const autofill = inject(AutofillMonitor);
    afterNextRender(() => setTimeout(() => this.hasSettled.set(true)));
    // The password field is a required view query, which can't be read before the view is
    // rendered.
    afterNextRender(() =>
      autofill
        .monitor(this.passwordField())
        .subscribe(({ isAutofilled }) => this.isAutofilled.set(isAutofilled)),
    );
    this.destroyRef.onDestroy(() => autofill.stopMonitoring(this.passwordField()));
    const buttons = inject(AndroidHardwareButtonService);
    // The hardware button leads back to the first step only while the second one shows. The
    // cleanup gives the button up when the signal turns false or the component goes away.
    effect((onCleanup) => {
      if (!this.twoFactorPreAuthHasBeenSubmitted()) return;
      const goBack = () => this.userRequestedGoBackFromTwoFactorAuthView();
      onCleanup(buttons.registerBackButtonCallback(goBack));
    });
    void this.loginService
      .getAuthenticationType()
      .then((type) => this.authenticationType.set(type));
    this.coreWebServices.getWsBooleanProperty('context', 'login.showpassword.disabled').then(
      (isDisabled) => this.disableHidePassword.set(isDisabled),
      // The eye stays.
      () => undefined,
    );
  }

  /** The browser takes its time to find the names of languages: the form comes first. */
  protected readonly hasSettled = signal(false);
  protected readonly languageName = languageName;
  protected readonly value = (event: Event): string => (event.target as HTMLInputElement).value;

  /**
   * Typing takes away the last error. The model is replaced rather than changed in place, since a
   * signal given the same object would tell nobody.
   */
  protected edit(change: Partial<LoginModel>): void {
    this.error.set('');
    this.model.update((model) => ({ ...model, ...change }));
  }

  protected async signIn(): Promise<void> {
    // Set before the check below, so that a submit with missing entries brings up the hint.
    this.hasBeenSubmitted.set(true);
    if (this.isIncomplete() || this.loading()) return;
    this.loading.set(true);
    try {
      const signIn = this.sending.send(() => this.sendEntries());
      // Whoever leaves while it still waits for the server isn't signed in later.
      await firstValueFrom(signIn.pipe(takeUntilDestroyed(this.destroyRef)), {
        defaultValue: undefined,
      });
    } catch (error) {
      // An answer that never came says nothing about the password, so it gets its own text instead
      // of a refusal.
      const isLost = failureOf(error) === 'lost';
      this.fail(isLost ? this.hasGeneralPurposeField().no_answer : refusalOf(error));
    }
  }

  private async sendEntries(): Promise<void> {
    const { username, password } = this.model();
    const name = username.trim();
    if (this.device.deviceIsApp()) this.prepareDevice();
    // The second step skips the question, so a submitted key goes straight on to the login. For a
    // user who is exempt the answer is false, and the password itself is sent at once.
    const isFirstOfTwoSteps =
      !this.twoFactorPreAuthHasBeenSubmitted() && (await this.loginService.needsSecondFactor(name));
    if (isFirstOfTwoSteps) await this.performTwoFactorPreAuth(name, password);
    else if (this.device.deviceIsApp()) await this.performLoginOnDevices(name, password);
    else await this.performLoginOnDesktop(name, password);
  }

  /**
   * The step is reset first, and then the field gets back the password it held before the key.
   * edit also clears an error about the key.
   */
  protected userRequestedGoBackFromTwoFactorAuthView(): void {
    this.twoFactorPreAuthHasBeenSubmitted.set(false);
    this.edit({ password: this.twoFactorPreAuthPassword });
  }

  protected changeLocale(code: string): void {
    this.language.set(code);
    this.localeChanged.emit(code);
  }

  /**
   * Adds the language only once the visitor has picked one: 'register' gives ['/', 'register'],
   * and after a change to 'sv' it gives ['/', 'register', 'sv'].
   */
  protected routeInLanguage(route: string): string[] {
    return ['/', route, this.language() ?? []].flat();
  }

  protected gotoCustomLaunchRoute(): void {
    void this.router.navigateByUrl(
      String(this.coreWebServices.getDefaultWithKey('customapplaunchroute')),
    );
  }

  protected onBackButtonClicked(): void {
    if (this.device.deviceIsApp()) void this.router.navigate(['/index']);
    else this.opener.leaveFor(this.coreWebServices.cwsUrlPrefix);
  }

  private prepareDevice(): void {
    const { loginRememberMe } = this.model();
    this.coreWebServices.attemptLocalStorage('loginRememberMe', String(loginRememberMe));
    this.bridge.plugins.keyboard?.hide();
    this.bridge.plugins.navigationBar?.hide();
  }

  private async performTwoFactorPreAuth(name: string, password: string): Promise<void> {
    // A refused password throws here, before any state has changed, so the form stays in its first
    // step with its entries.
    await this.loginService.performTwoFactorPreAuth(name, password);
    this.twoFactorPreAuthPassword = password;
    this.twoFactorPreAuthHasBeenSubmitted.set(true);
    // The key field starts out empty; without this reset it could be met by the hint about missing
    // entries.
    this.hasBeenSubmitted.set(false);
    this.edit({ password: '' });
    // The key is sent by another submit, which signIn would ignore while loading is set.
    this.loading.set(false);
    this.passwordField().nativeElement.focus();
  }

  private async performLoginOnDevices(name: string, secret: string): Promise<void> {
    const { loginRememberMe } = this.model();
    // The user may go back to the first step before the answer is there.
    const password = this.twoFactorPreAuthHasBeenSubmitted()
      ? this.twoFactorPreAuthPassword
      : secret;
    const authLogin = await getAuthLogin(name, this.coreWebServices.config);
    // In the second step secret is the confirmation key, and password above is still the one from
    // the first step. The server gets the former, the storage the latter.
    const isSignedIn = await this.loginService.login(authLogin, secret, loginRememberMe);
    if (isSignedIn) {
      this.events.broadcast('loginWasSuccessful');
      if (this.rememberMeEnabled() && loginRememberMe) {
        this.coreWebServices.attemptLocalStorage('loginScreenUserName', name);
        await this.secureStorage.set('loginScreenPassword', password);
      } else await this.forgetEntries();
      return;
    }
    // Undefined means that no answer came, so the remembered entries stay. False is a refusal,
    // after which they are forgotten.
    if (isSignedIn === undefined) return this.fail(this.hasGeneralPurposeField().no_answer);
    await this.forgetEntries();
    // The server's reason is shown if it gives one; an empty value falls back to the general text
    // in fail.
    this.fail((await this.loginService.isUserLocked(name)).value);
  }

  private async performLoginOnDesktop(name: string, secret: string): Promise<void> {
    // A page about a missing network or server would take the place of this one, with all that was
    // typed.
    await this.heartbeat.beat().catch((error: unknown) => {
      if (isSilence(error)) throw error;
    });
    const authLogin = await getAuthLogin(name, this.coreWebServices.config);
    // Nothing clears loading after this, as the answer to the post replaces the page.
    postSecurityCheck(this.form().nativeElement, authLogin, secret);
  }

  /**
   * Counterpart of what a remembered login stores: the name lies in localStorage, the password in
   * the secure storage, and both have to go together.
   */
  private async forgetEntries(): Promise<void> {
    localStorage.removeItem('loginScreenUserName');
    await this.secureStorage.remove('loginScreenPassword');
  }

  private fail(text: string | null | undefined): void {
    // An empty text counts as none, too. The ellipsis is the last resort when the texts have no
    // general failure, so that message never treats a failed attempt as free of errors.
    this.error.set(text || this.hasGeneralPurposeField().failure || '…');
    this.loading.set(false);
  }
}
