import { Component, signal } from '@angular/core';
import { FrontendV1Component } from '@app/shell/v1/frontend-v1.component';

/** The one screen that the app starts: it frames every other one. */
@Component({
  selector: 'my-app',
  imports: [FrontendV1Component],
  template: `
    @if (displayFrontEnd()) {
      <frontend-v1 />
    }
  `,
})
export class RootComponent {
  /** True once it is known whether the user is signed in. */
  readonly displayFrontEnd = signal(true);
}
