import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { distinctUntilChanged, map, type Observable, take } from 'rxjs';
import { LOGIN_TEXT_KEYS } from './login-texts';

const SETTINGS = [
  'login.app.rememberme.enabled',
  'login.help.enabled',
  'login.i18n.flags',
  'login.password.reset.enabled',
  'login.register.enabled',
  'login.webshop.enabled',
] as const;
export type LoginSetting = (typeof SETTINGS)[number];

/**
 * What the sign-in page wants to know before it shows. The answer of the last visit comes first, and
 * then the fresh one.
 */
@Service()
export class LoginPageService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly texts = inject(Ri18nService);
  private readonly watch = inject(ServerWatch);

  getSetting$(key: LoginSetting): Observable<string | null> {
    return this.coreWebServices.getCachedWsProperty$('context', key).pipe(
      this.watch.insist(),
      map(({ value }) => value),
      distinctUntilChanged(),
    );
  }

  /** The address where the visitor signs in instead, if there is one. */
  getSingleSignOn$(query: string): Observable<string | null> {
    return this.coreWebServices
      .getSSORedirect$(query, document.cookie)
      .pipe(map(({ value }) => value));
  }

  /**
   * Fetches what no earlier visit has left here, the page's code included. A browser starts the app
   * anew for the sign-in page, which then needn't wait for it.
   */
  prefetch(): void {
    if (!this.coreWebServices.isFormEnabled) return;
    const keys = Object.values(LOGIN_TEXT_KEYS);
    const questions: Observable<unknown>[] = [
      this.getSingleSignOn$(''),
      ...SETTINGS.map((key) => this.getSetting$(key)),
      ...keys.map((key) => this.texts.getLocalizedValueWithKeyAsStream(key)),
    ];
    for (const answers of questions) {
      // The page itself asks again for what fails.
      answers.pipe(take(1)).subscribe({ error: () => undefined });
    }
    import('../login.routes').catch(() => undefined);
  }
}
