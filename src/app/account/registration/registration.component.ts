/*
 * Takes a visitor from an optional choice of country through the server's form to a new account.
 * One state signal drives the screen: loading leads to the country picker or the form, a
 * submission dims the card, and success or going back hides it, whereupon the router moves on.
 * Fields and entries live in a RegistrationForm that is provided here and shared with the field
 * components; this class loads it, checks it and sends it. A new account's credentials are left in
 * the runtime store for the welcome page.
 */
import { afterNextRender, Component, computed, inject, Injector, signal } from '@angular/core';
import { MatTooltip } from '@angular/material/tooltip';
import { Router } from '@angular/router';
import {
  type CardState,
  FadingCardComponent,
  injectScreenTexts,
  MessageRowComponent,
  patiently,
} from '@app/account/sign-in';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { failureOf, refusalOf } from '@app/core/server/failure';
import { keepTyped } from '@app/core/view/keep-typed';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { CaptchaComponent } from './captcha.component';
import { CountryPickerComponent } from './country-picker.component';
import { HelpDialogComponent } from './help-dialog.component';
import type { RegistrationCountry } from './registration';
import { RegistrationFieldComponent } from './registration-field.component';
import { RegistrationForm } from './registration-form';
import { cleanRegistrationText, hasHelp, REGISTRATION_TEXT_KEYS } from './registration-texts';
import { RegistrationService } from './registration.service';
import { injectRouteLanguage } from './route-language';
import { UserPolicyDialogComponent } from './user-policy-dialog.component';

/**
 * The country step is skipped where there is nothing to choose. A failed submission goes from
 * SUBMITTED back to ONGOING; SUCCESSFUL and GO_BACK both hide the card and differ in the page that
 * follows.
 */
enum registrationStates {
  REGISTRATION_LOADING,
  REGISTRATION_SELECT_COUNTRY,
  REGISTRATION_ONGOING,
  REGISTRATION_SUBMITTED,
  REGISTRATION_SUCCESSFUL,
  REGISTRATION_GO_BACK,
}

/**
 * States that aren't listed hide the card, so a new state stays invisible until it is added here.
 */
const CARD_STATES: Partial<Record<registrationStates, CardState>> = {
  [registrationStates.REGISTRATION_ONGOING]: 'show',
  [registrationStates.REGISTRATION_SUBMITTED]: 'dim',
};

/** Lets people without an account register, through the form that the server describes. */
@Component({
  selector: 'vl-registration',
  imports: [
    CaptchaComponent,
    CasingPolicyPipe,
    CountryPickerComponent,
    EnterLeaveAnimation,
    FadingCardComponent,
    HelpDialogComponent,
    MatTooltip,
    MessageRowComponent,
    RegistrationFieldComponent,
    SpinnerComponent,
    UserPolicyDialogComponent,
  ],
  providers: [RegistrationForm, RegistrationService],
  templateUrl: './registration.component.html',
  host: { class: 'vl-sign-in vl-registration-container', '(input)': 'hasTyped = true' },
})
export class RegistrationComponent {
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly screenTexts = injectScreenTexts(REGISTRATION_TEXT_KEYS, cleanRegistrationText);
  private readonly service = inject(RegistrationService);

  protected readonly language = injectRouteLanguage();
  /** Until a country is picked, the server takes the language's code for one. */
  private registrationCountry = this.language;

  protected readonly form = inject(RegistrationForm);
  protected readonly texts = this.screenTexts.texts;
  /**
   * Started once and kept: each call of show() waits for this same promise, so picking a country
   * doesn't load the texts again.
   */
  private readonly textsArrived = patiently(this.screenTexts.load(this.language));

  protected readonly states = registrationStates;
  protected readonly registrationState = signal(registrationStates.REGISTRATION_LOADING);
  protected readonly isSubmitted = computed(
    () => this.registrationState() === registrationStates.REGISTRATION_SUBMITTED,
  );
  protected readonly cardState = computed(() => CARD_STATES[this.registrationState()] ?? 'hide');

  protected readonly languageModels = signal<RegistrationCountry[]>([]);
  /** The characters of the captcha; nothing where there is none. */
  protected readonly answer = signal<string | undefined>(undefined);
  /** The visitor has tried to send the form: what is missing is marked. */
  protected readonly isChecked = signal(false);
  /**
   * Other missing fields don't prevent pressing the button, because the attempt is what marks
   * them. A policy that isn't accepted does.
   */
  protected readonly canBeSubmitted = computed(
    () => this.form.isPolicyAccepted() && !this.form.optionsLoading() && !this.isSubmitted(),
  );
  protected readonly registrationErrorMessage = signal<string | undefined>('');
  protected readonly enableHelpButton = computed(() => hasHelp(this.texts()));

  /**
   * Set by any input event inside the component, through the host listener.
   */
  protected hasTyped = false;

  constructor() {
    // What was typed matters only while the card is visible. After success or going back the card
    // is already hidden, so the condition no longer holds when the router leaves.
    keepTyped(() => this.hasTyped && this.cardState() !== 'hide');
    void this.show(this.loadFirstStep());
  }

  protected selectRegistrationLanguage({ a2 }: RegistrationCountry): void {
    // The server gets the code in lower case: 'DK' becomes 'dk'. This must precede loadForm(),
    // which reads the country.
    this.registrationCountry = a2.toLowerCase();
    this.registrationState.set(registrationStates.REGISTRATION_LOADING);
    void this.show(this.loadForm());
  }

  protected goBack(): void {
    void this.router.navigate(['/index']);
  }

  /**
   * The state alone is changed; the navigation follows when the card has faded. A submission still
   * under way notices the new state and drops its result.
   */
  protected userRequestedBackButton(): void {
    this.registrationState.set(registrationStates.REGISTRATION_GO_BACK);
  }

  protected registrationCardAnimationDone(): void {
    const isSuccessful = this.registrationState() === registrationStates.REGISTRATION_SUCCESSFUL;
    // Flattening removes the empty array, so without a language the path has one segment; with
    // 'sv' it is '/registrationsuccessful' followed by 'sv'.
    const successPage = ['/registrationsuccessful', this.language ?? []].flat();
    void this.router.navigate(isSuccessful ? successPage : ['/login']);
  }

  /**
   * Checks the entries, sends them and moves to success or back to the form. The form element is
   * needed only to find the first invalid control.
   */
  protected async userRequestedSubmitRegistration(form: HTMLFormElement): Promise<void> {
    // The choices may be others in a moment.
    if (this.isSubmitted() || this.form.optionsLoading()) return;
    this.isChecked.set(true);
    // An empty answer means a captcha that nobody has filled in, whereas undefined means there is
    // none and doesn't hold up the form.
    if (this.form.missingFields().length > 0 || this.answer() === '') {
      this.registrationErrorMessage.set(this.texts().mandatory);
      const focusFirst = () => form.querySelector<HTMLElement>('[aria-invalid=true]')?.focus();
      // The marks appear only when the view has been rendered with isChecked set, so looking for
      // them at once could find nothing. The injector is passed because an event handler runs
      // outside an injection context.
      afterNextRender(focusFirst, { injector: this.injector });
      return;
    }
    this.registrationErrorMessage.set('');
    // Set before the request, so that a second press is turned away at the top while the first is
    // being answered.
    this.registrationState.set(registrationStates.REGISTRATION_SUBMITTED);
    try {
      const { username, password } = await this.service.attemptRegistrationWithUserEntries(
        this.entries(),
        this.language,
        this.registrationCountry,
      );
      // The visitor may have gone back meanwhile.
      if (!this.isSubmitted()) return;
      // Both must be stored before the state changes, since that starts the fading which ends on
      // the welcome page, and that page reads them as it is created.
      this.runtime.setValueWithKey('registrationusername', username);
      this.runtime.setValueWithKey('registrationpassword', password);
      this.registrationState.set(registrationStates.REGISTRATION_SUCCESSFUL);
    } catch (error) {
      this.log.warn('attemptRegistrationWithUserEntries', error);
      // After going back, a failure must not bring the card up again.
      if (!this.isSubmitted()) return;
      const { noAnswer, failure } = this.texts();
      // The server's own reason comes first. If the answer was lost, the account may exist all the
      // same, so the text differs from that of a plain failure.
      const reason = refusalOf(error) || (failureOf(error) === 'lost' ? noAnswer : failure);
      this.registrationErrorMessage.set(reason);
      // Only the state and the message change, so the entries are still there for another try.
      this.registrationState.set(registrationStates.REGISTRATION_ONGOING);
    }
  }

  /**
   * Adds the captcha's answer, under the name 'answer', behind the form's own entries; without a
   * captcha the form's entries go out alone.
   */
  private entries(): [name: string, value: string][] {
    const answer = this.answer();
    return answer === undefined ? this.form.toSend() : [...this.form.toSend(), ['answer', answer]];
  }

  private async loadFirstStep(): Promise<registrationStates> {
    // Anything but a real true, the text 'true' included, goes straight to the form.
    if ((await this.service.selectLanguageEnabled()) !== true) return this.loadForm();
    const countries = await this.service.availableCountries();
    // An empty picker would be a dead end, so the form is loaded with the language's code as the
    // country.
    if (!countries.length) return this.loadForm();
    this.languageModels.set(countries);
    return registrationStates.REGISTRATION_SELECT_COUNTRY;
  }

  /**
   * Fills the form before it returns the next state, so the card never shows the form step ahead
   * of its fields. If the request fails, the form's data stays untouched and show() handles the
   * rejection.
   */
  private async loadForm(): Promise<registrationStates> {
    this.form.formData.set(
      await this.service.getFormDataForUserRegistration(this.language, this.registrationCountry),
    );
    return registrationStates.REGISTRATION_ONGOING;
  }

  /** Shows the step once it is there with its texts, or says that the server has none. */
  private async show(loading: Promise<registrationStates>): Promise<void> {
    // Waits for both, even when one fails: the failure message below needs the texts. Only the
    // first result is looked at, so texts that fail to load don't keep the form away.
    const [step] = await Promise.allSettled([loading, this.textsArrived]);
    if (step.status === 'fulfilled') {
      this.registrationState.set(step.value);
      return;
    }
    this.log.warn('RegistrationComponent::getFormDataForUserRegistration:err', step.reason);
    this.registrationErrorMessage.set(refusalOf(step.reason) || this.texts().failure);
    // Shows the card although there is no form, because the message and the way back are on it.
    this.registrationState.set(registrationStates.REGISTRATION_ONGOING);
  }
}
