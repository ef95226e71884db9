import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/** A magnifier. */
@Component({
  selector: 'vl-search-icon',
  imports: [EnterLeaveAnimation],
  template: `
    <svg enterLeaveAnimation viewBox="0 0 24 24" aria-hidden="true">
      <circle cx="10" cy="10" r="7" />
      <path d="M15 15l6 6" />
    </svg>
  `,
  styles: `
    svg {
      display: block;
      width: 24px;
      fill: none;
      stroke: currentcolor;
      stroke-width: 2;
      stroke-linecap: round;
    }
  `,
})
export class SearchIconComponent {}
