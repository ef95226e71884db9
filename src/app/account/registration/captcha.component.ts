import { Component, inject, input, model } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { ServerWatch } from '@app/core/server/server-watch.service';

/**
 * A picture whose characters a visitor has to type, where the server asks for that. Elsewhere there
 * is nothing to see, and no answer.
 */
@Component({
  selector: 'vl-captcha',
  template: `
    @if (answer() !== undefined) {
      <img class="vl-captcha" alt="captcha" [src]="captchaImg" />
      <div class="vl-field vl-resetpassword-mat-form-field">
        <label for="answer">{{ label() }}</label>
        <input
          #field
          id="answer"
          name="answer"
          autocomplete="off"
          autocapitalize="none"
          autocorrect="off"
          spellcheck="false"
          required
          [attr.aria-invalid]="isChecked() && !answer()"
          [value]="answer()"
          (input)="answer.set(field.value)"
        />
      </div>
    }
  `,
})
export class CaptchaComponent {
  private readonly coreWebServices = inject(CoreWebServices);

  readonly label = input<string>();
  /** Marks a missing answer. */
  readonly isChecked = input(false);
  readonly answer = model<string>();

  protected readonly captchaImg =
    this.coreWebServices.urlWithWebservicePrefix('/public/captcha.png');

  constructor() {
    this.coreWebServices
      .getWsBooleanProperty$('context', 'core.security.password.usecaptcha')
      .pipe(inject(ServerWatch).insist(), takeUntilDestroyed())
      .subscribe({
        next: (useCaptcha) => useCaptcha && this.answer.set(''),
        // Then the server has to do without.
        error: () => undefined,
      });
  }
}
