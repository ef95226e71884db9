/*
 * Welcomes a newly registered user and offers either an immediate sign-in or the way to the
 * sign-in page. The credentials arrive through the runtime store, are copied into the component
 * and then deleted from the store. The card appears once the texts and the server's permission
 * have been loaded. From there its state steers everything: 'dim' while signing in, 'show' again
 * after a failure, and 'hide' to fade out before the router moves on to the sign-in page.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import {
  type CardState,
  FadingCardComponent,
  injectScreenTexts,
  patiently,
  postSecurityCheck,
} from '@app/account/sign-in';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { injectTurns } from '@app/core/requests/turns';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { LoginService } from '@app/core/session/login.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { injectRouteLanguage } from './route-language';

/** Welcomes a new user, whose first sign-in is one press away where the server allows it. */
@Component({
  selector: 'vl-registration-successful',
  imports: [CasingPolicyPipe, EnterLeaveAnimation, FadingCardComponent, SpinnerComponent],
  template: `
    <div class="vl-sign-in__content vl-registration-flex-item">
      <vl-fading-card
        class="vl-registration-card"
        [state]="registrationSuccessfulCardAnimationState()"
        (faded)="registrationSuccessfulCardAnimationDone()"
      >
        @let texts = i18nkeys();
        <h1 class="vl-registration-sucessful-banner">
          <span class="vl-registration-sucessful-checkmark material-icons" aria-hidden="true">
            check_circle
          </span>
          {{ texts.registrationSuccessfulbanner | casingpolicy }}
        </h1>
        <p>{{ texts.registrationSuccessfulline1 }}</p>
        <p>{{ texts.registrationSuccessfulline2 }}</p>
        <p>{{ texts.registrationSuccessfulline3 }}</p>

        @if (autologin()) {
          <form #form id="login" name="form" (submit)="$event.preventDefault(); login(form)">
            <input type="hidden" id="loginpassword" name="j_password" />
            <input type="hidden" id="loginusername" name="j_username" />
            <button class="vl-largebtn vl-registration-successful-logon-btn">
              {{ texts.registrationSuccessfullogin | casingpolicy }}
            </button>
          </form>
        } @else {
          <button
            type="button"
            class="vl-largebtn vl-registration-successful-logon-btn"
            (click)="userRequestedGoToLoginPageButton()"
          >
            {{ texts.registrationSuccessfullogin | casingpolicy }}
          </button>
        }
      </vl-fading-card>
    </div>
    @if (registrationSuccessfulCardAnimationState() !== 'show') {
      <vl-spinner class="loginspinner" enterLeaveAnimation />
    }
  `,
  host: {
    class: 'vl-sign-in vl-registration-container',
    // The browser's back button can bring the page back as it was when the form was posted.
    '(window:pageshow)': "$event.persisted && registrationSuccessfulCardAnimationState.set('show')",
  },
})
export class RegistrationSuccessfulComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly loginService = inject(LoginService);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly nextLogin = injectTurns();
  private readonly screenTexts = injectScreenTexts({
    registrationSuccessfulbanner: 'registration::registration.successfulbanner',
    registrationSuccessfulline1: 'registration::registration.successfulline1',
    registrationSuccessfulline2: 'registration::registration.successfulline2',
    registrationSuccessfulline3: 'registration::registration.successfulline3',
    registrationSuccessfullogin: 'registration::registration.successfullogin',
  });

  /**
   * Field initializers run before the constructor's body, so both values are read before they are
   * deleted there. Moving the reads after the deletion would leave nothing to sign in with.
   */
  private readonly username = this.runtime.getValueForKey('registrationusername');
  private readonly password = this.runtime.getValueForKey('registrationpassword');
  private readonly language = injectRouteLanguage();

  protected readonly i18nkeys = this.screenTexts.texts;
  /**
   * False until the server has agreed, which makes the button lead to the sign-in page by default.
   */
  protected readonly autologin = signal(false);
  /**
   * Any state but 'show' also brings up the spinner, so the page starts with the spinner alone.
   */
  protected readonly registrationSuccessfulCardAnimationState = signal<CardState>('hide');

  constructor() {
    // From here on the credentials live only in this component's fields, and opening the page a
    // second time finds none in the store.
    this.runtime.deleteWithKey('registrationusername');
    this.runtime.deleteWithKey('registrationpassword');
    void this.show();
  }

  /**
   * Reached by submitting the form, which is rendered only while autologin is true. The app signs
   * in through the login service and navigates by itself; elsewhere the form is handed over with
   * the credentials.
   */
  protected async login(form: HTMLFormElement): Promise<void> {
    // A second press finds the card dimmed and is ignored, so one sign-in runs at a time.
    if (this.registrationSuccessfulCardAnimationState() !== 'show') return;
    this.registrationSuccessfulCardAnimationState.set('dim');
    // A value that was never handed over becomes an empty string.
    const { username = '', password = '' } = this;
    if (!this.device.deviceIsApp()) {
      postSecurityCheck(form, username, password);
    } else if (
      await this.nextLogin()(this.loginService.login(username, password, this.autologin()))
    ) {
      // Announced before the navigation, so listeners are told while this page is still the
      // current one.
      this.events.broadcast('loginWasSuccessful');
      void this.router.navigate(['/frontinit']);
    } else {
      // Shows the button again and reopens the guard at the top of the method. The credentials are
      // still in the fields, so the next press can repeat the sign-in.
      this.registrationSuccessfulCardAnimationState.set('show');
    }
  }

  /**
   * Doesn't navigate itself: hiding the card starts the fading, and the card's faded event then
   * leads to the sign-in page.
   */
  protected userRequestedGoToLoginPageButton(): void {
    this.registrationSuccessfulCardAnimationState.set('hide');
  }

  /**
   * Called when the card has faded out. The automatic sign-in never hides the card, so it doesn't
   * pass through here.
   */
  protected registrationSuccessfulCardAnimationDone(): void {
    void this.router.navigate(['/login']);
  }

  /**
   * Waits for the permission as well as the texts, so the card doesn't appear with one kind of
   * button and then switch to the other.
   */
  private async show(): Promise<void> {
    await patiently(Promise.all([this.screenTexts.load(this.language), this.readAutologin()]));
    this.registrationSuccessfulCardAnimationState.set('show');
  }

  /** Whoever opens the page without having registered has nothing to sign in with. */
  private async readAutologin(): Promise<void> {
    // The permission isn't even asked for then, and autologin stays false.
    if (!this.username) return;
    const isAllowed = this.coreWebServices.getWsBooleanProperty(
      'context',
      'login.register.autologin',
    );
    // A failed request counts as not allowed. Without the catch it would reject the Promise.all in
    // show() and take the loaded texts down with it.
    this.autologin.set(await isAllowed.catch(() => false));
  }
}
