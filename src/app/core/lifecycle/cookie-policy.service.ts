import { inject, Service, signal } from '@angular/core';
import { CoreWebServices } from '../server/core-web-services';

/** Whoever uses the device without having signed in counts as one user, too. */
const VISITORS_KEY = 'COOKIEPOLICYPUBLIC';

/**
 * Whether this installation has a cookie policy, and whether the user has accepted it on this
 * device. The root screen shows the banner from these signals.
 */
@Service()
export class CookiePolicyService {
  private readonly coreWebServices = inject(CoreWebServices);

  readonly cookiePolicyEnabled = signal(false);
  /** Setting it to false shows the banner again; the stored acceptance stays. */
  readonly cookiePolicyAccepted = signal(false);
  /** The address of the policy's text, when there is one. */
  readonly cookiePolicyUrl = signal<string | undefined>(undefined);

  /** Resolves when the three values are settled, and never rejects. */
  async handleCookiePolicy(): Promise<void> {
    try {
      await this.getCookiePolicyEnabled();
    } catch {
      // Without an answer there is no policy, or one without an address.
    }
  }

  acceptCookiePolicy(): true {
    this.coreWebServices.attemptLocalStorage(this.acceptanceKey(), 'true');
    this.cookiePolicyAccepted.set(true);
    return true;
  }

  private async getCookiePolicyEnabled(): Promise<void> {
    if (!(await this.coreWebServices.getWsBooleanProperty('context', 'core.cookiepolicy.enabled')))
      return;
    this.inheritFromVisitor();
    // eslint-disable-next-line app/late-answer -- the key is the current user's
    this.cookiePolicyAccepted.set(localStorage.getItem(this.acceptanceKey()) !== null);
    // eslint-disable-next-line app/late-answer -- it's the same for everybody
    this.cookiePolicyEnabled.set(true);
    await this.getCookiePolicyUrl();
  }

  /**
   * What somebody has accepted on the sign-in page isn't asked again behind it, but whoever signs in
   * next on the same device is.
   */
  private inheritFromVisitor(): void {
    const key = this.acceptanceKey();
    if (key === VISITORS_KEY || localStorage.getItem(VISITORS_KEY) !== 'true') return;
    this.coreWebServices.attemptLocalStorage(key, 'true');
    this.coreWebServices.attemptLocalStorage(VISITORS_KEY, 'inherited');
  }

  private async getCookiePolicyUrl(): Promise<void> {
    const { value } = await this.coreWebServices.getWsProperty('context', 'core.cookiepolicy.url');
    // eslint-disable-next-line app/late-answer -- it's the same for everybody
    if (value) this.cookiePolicyUrl.set(value);
  }

  private acceptanceKey(): string {
    return `COOKIEPOLICY${this.coreWebServices.getCurrentUserId()}`;
  }
}
