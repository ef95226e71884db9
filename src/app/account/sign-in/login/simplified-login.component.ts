/*
 * Signs a visitor in with a shared account, chosen by tapping a flag. A tap takes the password
 * from the app's configuration, hides the card behind a spinner and asks LoginService. Success
 * goes to the store and out as an event; a failure brings the card back with a message. The
 * signals loading, isVisible and error carry that state to the template.
 */
import { Component, inject, signal } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { appConfig } from '@app/core/server/app-config';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { LoginService } from '@app/core/session/login.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { LanguageFlagComponent } from '@app/ui/language-flag/language-flag.component';
import { languageName } from '@app/ui/language-flag/language-name';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { FadingCardComponent } from '../fading-card.component';
import { MessageRowComponent } from '../message-row.component';

/** An account that everybody who speaks a language shares. */
interface LanguageAccount {
  /**
   * Sent as the login name, and also the key by which the template tracks the buttons, so it has
   * to be unique in the list.
   */
  username: string;
  /**
   * The language code, which picks the flag, the class, the lang attribute and the shown name.
   */
  language: string;
}

/** The sign-in of an installation without personal accounts: a tap on a flag, and no password. */
@Component({
  selector: 'vl-kptsimplifiedlogin',
  imports: [
    EnterLeaveAnimation,
    FadingCardComponent,
    LanguageFlagComponent,
    MessageRowComponent,
    SpinnerComponent,
  ],
  template: `
    @if (isVisible()) {
      <vl-fading-card class="vl-simplified-login-card" enterLeaveAnimation>
        <div class="vl-simplified-login-flags">
          @for (account of languages; track account.username) {
            <button
              type="button"
              class="kpt-simplifiedlogin-flag-container"
              [attr.lang]="account.language"
              (click)="userRequestedKPTSimplifiedLoginWithLanguage(account)"
            >
              <vl-language-flag
                [class]="'kpt-simplifiedlogin-flag-' + account.language"
                [code]="account.language"
              />
              {{ languageName(account.language) }}
            </button>
          }
        </div>
        <vl-message-row [text]="error()" />
      </vl-fading-card>
    }
    @if (loading()) {
      <vl-spinner class="loginspinner" />
    }
  `,
})
export class SimplifiedLoginComponent {
  private readonly events = inject(EventsService);
  private readonly loginService = inject(LoginService);
  private readonly store = inject(Store);

  protected readonly languageName = languageName;
  /**
   * The account name is not always the language code: Czech is 'cz' with 'cs', and English is 'uk'
   * with 'en'.
   */
  protected readonly languages: readonly LanguageAccount[] = [
    { username: 'cz', language: 'cs' },
    { username: 'fr', language: 'fr' },
    { username: 'pl', language: 'pl' },
    { username: 'es', language: 'es' },
    { username: 'bg', language: 'bg' },
    { username: 'ru', language: 'ru' },
    { username: 'ro', language: 'ro' },
    { username: 'uk', language: 'en' },
  ];

  /**
   * Shows the spinner and also turns away further taps until the login has answered.
   */
  protected readonly loading = signal(false);
  protected readonly isVisible = signal(true);
  protected readonly error = signal('');

  protected async userRequestedKPTSimplifiedLoginWithLanguage({
    username,
  }: LanguageAccount): Promise<void> {
    // The card takes taps while it fades out, too.
    if (this.loading()) return;
    // Read anew at each tap, so a configuration that arrives later is taken up. An empty password
    // counts as not set up, and the card stays in view with the message.
    const password = appConfig().app.simplifiedloginpassword;
    if (!password) {
      this.error.set('This sign-in is not set up.');
      return;
    }
    this.error.set('');
    this.loading.set(true);
    this.isVisible.set(false);
    // The last argument is the remember-me choice: a shared account is not to be remembered.
    const isSignedIn = await this.loginService.login(username, password, false);
    this.loading.set(false);
    // Unlike the form with a password, this makes no difference between a refusal and a missing
    // answer: false and undefined both lead to the same message.
    if (isSignedIn) {
      // The store is told before the event goes out, so listeners are called after the dispatch.
      this.store.dispatch(setAuthenticated({ authenticated: true }));
      this.events.broadcast('loginWasSuccessful');
    } else {
      this.error.set('The sign-in failed. Please try again.');
      this.isVisible.set(true);
    }
  }
}
