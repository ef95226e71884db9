import { Component, input } from '@angular/core';
import { ForwardButtonComponent } from './forward-button.component';

/** The forward button's twin, which points to the left. */
@Component({
  selector: 'vl-back-button',
  imports: [ForwardButtonComponent],
  template: '<vl-forward-button [size]="size()" [name]="name()" />',
  styles: `
    :host {
      display: inline-block;
      vertical-align: middle;
    }

    vl-forward-button {
      display: block;
      transform: rotate(180deg);
    }
  `,
})
export class BackButtonComponent {
  /** Width and height in pixels. */
  readonly size = input(42);
  readonly name = input<string | null>();
}
