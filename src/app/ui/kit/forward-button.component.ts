import { Component, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/**
 * A chevron that says that something leads on. It marks what holds it, which is what gets the name
 * and the keyboard focus.
 */
@Component({
  selector: 'vl-forward-button',
  imports: [EnterLeaveAnimation],
  template: `
    <svg
      enterLeaveAnimation
      viewBox="0 0 60 60"
      aria-hidden="true"
      [attr.width]="size()"
      [attr.height]="size()"
    >
      <rect width="60" height="60" />
      <polyline points="24.5,18 36.5,30 24.5,42" />
    </svg>
  `,
  styles: `
    :host {
      display: inline-block;
      vertical-align: middle;
      cursor: pointer;
    }

    svg {
      display: block;
      fill: none;
      stroke: var(--icon-01);
      stroke-width: 3;
      stroke-linecap: round;
      filter: drop-shadow(var(--general-contrast-box-shadow));
    }

    rect {
      stroke: none;
    }
  `,
  host: { '[style.width.px]': 'size()', '[style.height.px]': 'size()' },
})
export class ForwardButtonComponent {
  /** Width and height in pixels. */
  readonly size = input(42);
}
