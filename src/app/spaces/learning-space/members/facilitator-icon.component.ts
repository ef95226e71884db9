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
        d="M45 10.5 75 28v34L45 79.5 15 62V28zM45 26l-5 13.2-14.1.7L36.9 48.7l-3.7 13.6L45 54.6l11.8 7.7-3.7-13.6L64.1 39.9 50 39.2z"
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
