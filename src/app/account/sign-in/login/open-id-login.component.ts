/*
 * Shows a single button that leaves the app for the address in openidloginContext; no name or
 * password is taken here.
 */
import { Component, inject, input } from '@angular/core';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { FadingCardComponent } from '../fading-card.component';
import type { LoginTexts } from './login-texts';

/** Leaves the sign-in to the server's OpenID page. */
@Component({
  selector: 'vl-openidlogin',
  imports: [CasingPolicyPipe, FadingCardComponent],
  template: `
    <vl-fading-card class="vl-login-card">
      <button type="button" class="loginbtn vl-largebtn" (click)="login()">
        {{ hasGeneralPurposeField().login | casingpolicy }}
      </button>
    </vl-fading-card>
  `,
})
export class OpenIdLoginComponent {
  /**
   * Only the login text is read, as the label of the button.
   */
  readonly hasGeneralPurposeField = input.required<LoginTexts>();

  private readonly coreWebServices = inject(CoreWebServices);
  private readonly opener = inject(OutsideAddressOpener);

  /**
   * The address is read at the click, and the opener does the leaving, since the target is no
   * route of this app.
   */
  protected login(): void {
    this.opener.leaveFor(this.coreWebServices.openidloginContext);
  }
}
