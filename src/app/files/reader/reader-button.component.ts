import { Component, input } from '@angular/core';

/** A button of the desktop reader's bars that shows only an icon. */
@Component({
  selector: 'vl-reader-button',
  template: `
    <button type="button" class="btn btn-default" [attr.aria-label]="label()">
      <span class="material-icons" aria-hidden="true">{{ icon() }}</span>
    </button>
  `,
  styles: `
    button {
      min-width: 0;
      padding: 6px 8px;
    }
  `,
})
export class ReaderButtonComponent {
  readonly icon = input.required<string>();
  readonly label = input.required<string>();
}
