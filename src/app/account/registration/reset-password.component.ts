/*
 * Runs the screen for a forgotten password as a small state machine. One private signal holds the
 * state, and the card's look and the flags for the template are computed from it. It goes from
 * loading to ongoing when the texts have come, to submitted while a request runs, and from there
 * to successful or back to ongoing. Going back hides the card first; the login page follows in a
 * separate step. A result that comes in after that no longer changes the screen.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import {
  type CardState,
  FadingCardComponent,
  injectScreenTexts,
  MessageRowComponent,
  patiently,
} from '@app/account/sign-in';
import { SecureStorage } from '@app/core/bridge/secure-storage';
import { Log } from '@app/core/events/log';
import { failureOf, refusalOf } from '@app/core/server/failure';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { CaptchaComponent } from './captcha.component';
import { ResetpasswordService } from './resetpassword.service';
import { injectRouteLanguage } from './route-language';

/**
 * The values count from 0, so the loading state is falsy: compare states with `===` instead of
 * testing for truth.
 */
enum resetpasswordStates {
  RESETPASSWORD_LOADING,
  RESETPASSWORD_ONGOING,
  RESETPASSWORD_SUBMITTED,
  RESETPASSWORD_SUCCESSFUL,
  RESETPASSWORD_GO_BACK,
}

/**
 * More than looks: a submission is accepted only while this gives 'show', so 'dim' also blocks a
 * second one, during the request as well as after its success. A new state needs an entry here, or
 * the `Record` type doesn't compile.
 */
const CARD_STATES: Record<resetpasswordStates, CardState> = {
  [resetpasswordStates.RESETPASSWORD_LOADING]: 'hide',
  [resetpasswordStates.RESETPASSWORD_ONGOING]: 'show',
  [resetpasswordStates.RESETPASSWORD_SUBMITTED]: 'dim',
  [resetpasswordStates.RESETPASSWORD_SUCCESSFUL]: 'dim',
  [resetpasswordStates.RESETPASSWORD_GO_BACK]: 'hide',
};

/** Helps people who have forgotten their password: the server sends them a new one. */
@Component({
  selector: 'vl-resetpassword',
  imports: [
    CaptchaComponent,
    CasingPolicyPipe,
    EnterLeaveAnimation,
    FadingCardComponent,
    MessageRowComponent,
    SpinnerComponent,
  ],
  templateUrl: './reset-password.component.html',
  host: { class: 'vl-sign-in vl-resetpassword-container' },
})
export class ResetPasswordComponent {
  private readonly log = inject(Log);
  private readonly router = inject(Router);
  private readonly secureStorage = inject(SecureStorage);
  private readonly service = inject(ResetpasswordService);
  private readonly screenTexts = injectScreenTexts({
    title: 'core::user.resetpassword',
    description: 'core::user.resetpassworddescription',
    email: 'core::user.resetpasswordemail',
    goback: 'core::user.resetpasswordgoback',
    type_code: 'core::type_code',
    noentry: 'core::user.resetpasswordvalidationnoentry',
    invalidemail: 'core::user.resetpasswordvalidationinvalidemail',
    successfulreset: 'core::user.resetpasswordvalidationsuccessfulreset',
    // For a refusal without a reason.
    failure: 'core::error',
    // A second new password would end the first, which may be in the mailbox already.
    noAnswer: 'core::may_have_worked',
  });

  protected readonly texts = this.screenTexts.texts;
  private readonly resetpasswordState = signal(resetpasswordStates.RESETPASSWORD_LOADING);
  protected readonly cardState = computed(() => CARD_STATES[this.resetpasswordState()]);
  protected readonly isLoading = this.hasState(resetpasswordStates.RESETPASSWORD_LOADING);
  protected readonly isSubmitted = this.hasState(resetpasswordStates.RESETPASSWORD_SUBMITTED);
  protected readonly isSuccessful = this.hasState(resetpasswordStates.RESETPASSWORD_SUCCESSFUL);

  protected readonly email = signal('');
  protected readonly emailIsValid = signal(false);
  /** The characters of the captcha; nothing where there is none. */
  protected readonly answer = signal<string | undefined>(undefined);
  protected readonly message = signal<string | undefined>('');
  /** The visitor has tried to send the form: what is wrong is marked. */
  protected readonly isChecked = signal(false);

  constructor() {
    // `injectRouteLanguage` calls `inject`, so it has to run right here in the constructor; inside
    // the `then` callback it would throw.
    void patiently(this.screenTexts.load(injectRouteLanguage())).then(() =>
      this.resetpasswordState.set(resetpasswordStates.RESETPASSWORD_ONGOING),
    );
  }

  /**
   * Leaves the checks to the browser's own validation of the inputs, then sends the request. Each
   * outcome after that goes through `finish`, which sets message and state together.
   */
  protected async userRequestedSubmitResetPassword(form: HTMLFormElement): Promise<void> {
    // Ongoing is the only state with a shown card, so this turns away submissions while loading,
    // during a request, after a success and on the way out.
    if (this.cardState() !== 'show') return;
    const fields = [...form.querySelectorAll('input')];
    const invalid = fields.find(({ validity }) => !validity.valid);
    if (invalid) {
      // One empty field anywhere decides the message, while the focus goes to the first invalid
      // field. With "bo" as the address and an empty captcha, the message asks for the missing
      // entry, and the focus goes to whichever of the two comes first in the form.
      const isIncomplete = fields.some(({ validity }) => validity.valueMissing);
      this.message.set(isIncomplete ? this.texts().noentry : this.texts().invalidemail);
      this.isChecked.set(true);
      invalid.focus();
      return;
    }
    this.message.set('');
    // Set before the first `await`, so that a second click already finds the card dimmed.
    this.resetpasswordState.set(resetpasswordStates.RESETPASSWORD_SUBMITTED);
    try {
      // A rejection jumps over the clearing below: the remembered sign-in goes only when the
      // server has accepted the request.
      await this.service.userRequestedNewPasswordForUserWithEmail(this.email(), this.answer());
      // The sign-in page remembers the old password.
      localStorage.removeItem('loginScreenUserName');
      await this.secureStorage.remove('loginScreenPassword');
      this.finish(resetpasswordStates.RESETPASSWORD_SUCCESSFUL, this.texts().successfulreset);
    } catch (error) {
      this.log.warn('userRequestedSubmitResetPassword', error);
      const { noAnswer, failure } = this.texts();
      // The server's own reason comes first, and `||` passes over an empty one too. Without a
      // reason, a lost answer gets the text that it may have worked, since the mail could be under
      // way; the rest get the general failure.
      const message = refusalOf(error) || (failureOf(error) === 'lost' ? noAnswer : failure);
      // Ongoing shows the card again, so that the visitor can correct the entries and send them
      // once more.
      this.finish(resetpasswordStates.RESETPASSWORD_ONGOING, message);
    }
  }

  /**
   * Works during a request too. The request isn't cancelled: if it succeeds, the remembered
   * sign-in is still cleared, but `finish` leaves the screen alone.
   */
  protected userRequestedBackButton(): void {
    this.resetpasswordState.set(resetpasswordStates.RESETPASSWORD_GO_BACK);
  }

  /**
   * The second half of going back. The router replaces the screen only here, since navigating at
   * once would cut the fade short.
   */
  protected resetpasswordCardAnimationDone(): void {
    void this.router.navigate(['/login']);
  }

  /** Changes nothing for a visitor who has gone back meanwhile. */
  private finish(state: resetpasswordStates, message: string | undefined): void {
    // After the back button the state is no longer submitted. Setting ongoing now would bring the
    // card back while the visitor is leaving.
    if (!this.isSubmitted()) return;
    this.message.set(message);
    this.resetpasswordState.set(state);
  }

  private hasState(state: resetpasswordStates) {
    return computed(() => this.resetpasswordState() === state);
  }
}
