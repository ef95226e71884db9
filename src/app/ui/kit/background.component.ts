import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/** The gradient that lies behind every screen of front end 2. */
@Component({
  selector: 'vl-background',
  imports: [EnterLeaveAnimation],
  template: `
    <div id="background" enterLeaveAnimation>
      <svg viewBox="0 0 1920 5178" aria-hidden="true">
        <linearGradient id="background-gradient" x1="0.797" y1="0.821" x2="-0.315" y2="0.096">
          <stop offset="0" class="dark" />
          <stop offset="0.609" class="light" />
          <stop offset="1" class="dark" />
        </linearGradient>
        <rect width="1920" height="5178" fill="url(#background-gradient)" />
      </svg>
    </div>
  `,
  styles: `
    #background {
      position: fixed;
      inset: 0;
      z-index: -1;
      overflow: hidden;
      background-color: var(--site-background-legible, var(--site-background));
      pointer-events: none;
    }

    svg {
      display: block;
      width: 100%;
    }

    .dark {
      stop-color: var(--site-background-secondary);
    }

    .light {
      stop-color: var(--site-background-legible, var(--site-background));
    }
  `,
})
export class BackgroundComponent {}
