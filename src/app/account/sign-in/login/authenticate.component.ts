import { Component, inject, signal } from '@angular/core';
import { CoreWebServices } from '@app/core/services/core-web-services';
import { injectScreenTexts } from '../screen-texts';
import { LoginFormComponent } from './login-form.component';
import type { LoginModel } from './login-model';
import { cleanLoginText, LOGIN_TEXT_KEYS } from './login-texts';

/** The sign-in page. */
@Component({
  selector: 'authenticate',
  imports: [LoginFormComponent],
  template: `
    <div class="vl-sign-in">
      <loginform [(model)]="model" [hasGeneralPurposeField]="texts()" />
    </div>
  `,
})
export class AuthenticateComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly screenTexts = injectScreenTexts(LOGIN_TEXT_KEYS, cleanLoginText);
  protected readonly texts = this.screenTexts.texts;

  protected readonly model = signal<LoginModel>({
    username: '',
    password: '',
    loginRememberMe: false,
  });

  constructor() {
    void this.screenTexts.load();
  }
}
