import { Component, effect, inject, input, signal } from '@angular/core';
import { AppService } from '@app/core/session/app.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { MessageRowComponent } from './message-row.component';

/** Leads to the user's front page, wherever the server has it. */
@Component({
  imports: [I18nKeyPipe, MessageRowComponent],
  template: `
    @if (hasFailed()) {
      <vl-message-row [isPlainText]="true" [text]="'core::error' | i18nkey" />
    }
  `,
})
export class FrontInitComponent {
  /** Another one each time that somebody comes here, even from this very screen. */
  readonly arrival = input.required<symbol>();

  protected readonly hasFailed = signal(false);

  constructor() {
    const app = inject(AppService);
    effect(() => {
      this.arrival();
      this.hasFailed.set(false);
      void app.navigateToFront().then((isLed) => this.hasFailed.set(!isLed));
    });
  }
}
