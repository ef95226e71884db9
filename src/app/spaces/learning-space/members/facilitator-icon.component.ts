import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/** The badge of those who lead a learning space. */
@Component({
  selector: 'vl-facilitator-icon',
  imports: [EnterLeaveAnimation],
  template: `
    <svg viewBox="0 0 90 90" aria-hidden="true" enterLeaveAnimation>
      <path
        fill-rule="evenodd"
        d="M45 10.5 75 28v34L45 79.5 15 62V28zM45 26l-5 13.2-14.1.7L36.900 48.700l-3.700 13.600L45 54.600l11.800 7.700-3.700-13.600L64.100 39.900 50 39.200z"
      />
    </svg>
  `,
  styles: `
    :host {
      display: block;
      width: 60%;
    }

    svg {
      display: block;
      fill: white;
      filter: drop-shadow(var(--general-contrast-box-shadow));
    }
  `,
})
export class FacilitatorIconComponent {}
