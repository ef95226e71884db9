/*
 * Shows one of three things, depending on the acceptance held in CookiePolicyService. Until the
 * policy is accepted, the banner appears, but only once both its text and its button label are
 * there. After that a browser shows a small button, which sets the acceptance back to false and so
 * brings the banner back, while a phone shows nothing.
 */
import { Component, computed, inject } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { openableAddress } from '@app/core/files/outside-address';
import { CookiePolicyService } from '@app/core/lifecycle/cookie-policy.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** Asks the user of a browser to accept the cookie policy, and keeps a button that asks again. */
@Component({
  selector: 'vl-cookie-banner',
  imports: [I18nKeyPipe],
  template: `
    @let text = 'core::cookiePolicy' | i18nkey;
    @let accept = 'core::acceptAndCloseCookiePolicy' | i18nkey;
    @if (!policy.cookiePolicyAccepted()) {
      @if (text && accept) {
        <section class="vl-cookiepolicy" aria-label="Cookies">
          <p>
            {{ text }}
            @if (address(); as address) {
              <a [href]="address" target="_blank" rel="noopener">
                {{ 'core::read_more' | i18nkey }}
              </a>
            }
          </p>
          <button
            type="button"
            class="btn btn-start vl-cookiepolicy-accept-button"
            (click)="policy.acceptCookiePolicy()"
          >
            {{ accept }}
          </button>
        </section>
      }
    } @else if (!isPhone) {
      <div class="vl-cookieandgdpr">
        <button
          type="button"
          class="vl-clickable fa fa-user-secret"
          aria-label="Cookies"
          (click)="policy.cookiePolicyAccepted.set(false)"
        ></button>
      </div>
    }
  `,
  styleUrl: './cookie-banner.component.scss',
})
export class CookieBannerComponent {
  /**
   * The template both reads and sets this service's signal, so the banner and the button replace
   * each other without any state here.
   */
  protected readonly policy = inject(CookiePolicyService);
  /**
   * Read once, when the component is created.
   */
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  /**
   * Without a usable address the link is left out and the text stands alone.
   */
  protected readonly address = computed(() => openableAddress(this.policy.cookiePolicyUrl() ?? ''));
}
