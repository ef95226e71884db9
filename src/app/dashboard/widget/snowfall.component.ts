import { Component, input } from '@angular/core';
import { injectSight } from './widget-sight';

const FLAKES = 25;

/** Snow that falls over whatever stands behind it, for as long as somebody can see it. */
@Component({
  selector: 'vl-snowfall',
  template: `
    @if (sight.mayMove()) {
      @for (flake of flakes; track $index) {
        <span
          [style.left.%]="flake.left"
          [style.scale]="flake.size"
          [style.animation-duration.s]="flake.size * longestFall()"
          [style.animation-delay.s]="-flake.begun * longestFall()"
          >❅</span
        >
      }
    }
  `,
  styles: `
    :host {
      position: absolute;
      overflow: hidden;
      container-type: size;
      inset: 0;
      font-size: 32px;
      font-weight: normal;
      pointer-events: none;
    }

    span {
      position: absolute;
      top: 0;
      width: 1.25em;
      margin-left: -0.625em;
      color: #fff;
      line-height: 1.25;
      text-align: center;
      text-shadow: 0 0 6px rgb(0 0 0 / 35%);
      animation: snow linear infinite;
    }

    @keyframes snow {
      from {
        opacity: 0;
        translate: 0 -1.25em;
      }

      10%,
      90% {
        opacity: 1;
      }

      to {
        opacity: 0;
        translate: 0 100cqh;
      }
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class SnowfallComponent {
  /** How long a flake takes from the upper edge to the lower one, at the most, in seconds. */
  readonly longestFall = input(10);

  protected readonly sight = injectSight();
  /** Small ones seem further away, and take less time. Each is somewhere on its way at the start. */
  protected readonly flakes = Array.from({ length: FLAKES }, () => {
    const size = 0.5 + 0.5 * Math.random();
    return { size, left: 100 * Math.random(), begun: size * Math.random() };
  });
}
