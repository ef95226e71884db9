/*
 * Shows an HTML text from the server's texts and a button that leaves for the public web shop. It
 * takes no inputs: the texts come through the key pipe and the address from CoreWebServices.
 */
import { Component, inject } from '@angular/core';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

/** Invites visitors without an account to the public web shop. */
@Component({
  selector: 'public-webshop-landing',
  imports: [CasingPolicyPipe, I18nKeyPipe, SafePipe],
  template: `
    <div
      class="vl-public-webshop-landing-contents"
      [innerHTML]="'core::login_webshop_landing_contents' | i18nkey | safe: 'html'"
    ></div>
    <button type="button" class="loginbtn vl-largebtn" (click)="userRequestedWebshop()">
      {{ 'core::login_webshop_goto_webshop' | i18nkey | casingpolicy }}
    </button>
  `,
  host: { class: 'card vl-public-webshop-landing vl-login-card' },
})
export class PublicWebshopLandingComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly opener = inject(OutsideAddressOpener);

  protected userRequestedWebshop(): void {
    // The path is put behind the context of the installation: a context of '/ng' gives
    // '/ng/public/webshop'. The opener takes it, as it does for the other ways out of the sign-in.
    this.opener.leaveFor(`${this.coreWebServices.ngContext}/public/webshop`);
  }
}
