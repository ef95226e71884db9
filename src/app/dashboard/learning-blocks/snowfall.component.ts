/*
 * Draws 25 flakes with a random size, pace and place, fixed when the component is created; from
 * then on CSS alone moves them.
 */
import { Component } from '@angular/core';

const FLAKES = 25;

/** Snow that falls over whatever stands behind it, without end. */
@Component({
  selector: 'vl-snowfall',
  template: `
    @for (flake of flakes; track $index) {
      <span
        [style.left.%]="flake.left"
        [style.scale]="flake.size"
        [style.animation-duration.s]="flake.time"
        [style.animation-delay.s]="-flake.begun"
        >❅</span
      >
    }
  `,
  styles: `
    :host {
      position: absolute;
      z-index: 2;
      overflow: hidden;
      container-type: size;
      inset: 0;
      pointer-events: none;
    }

    span {
      position: absolute;
      top: 0;
      width: 40px;
      margin-left: -20px;
      color: #fff;
      font-size: 32px;
      line-height: 40px;
      text-align: center;
      text-shadow: 0 0 6px rgb(0 0 0 / 35%);
      animation: snow linear infinite;
    }

    @keyframes snow {
      from {
        opacity: 0;
        translate: 0 -40px;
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
  /** Small ones seem further away, and take less time. */
  protected readonly flakes = Array.from({ length: FLAKES }, () => {
    // Size lies between 0.5 and 1, and the time in seconds follows from it: a flake of 0.5 falls
    // in 5 seconds, one near 1 in almost 10.
    const size = 0.5 + 0.5 * Math.random();
    const time = 10 * size;
    // The template negates begun as the animation's delay, so a flake starts partway through its
    // fall; without it, the flakes would all set out from the top together.
    return { size, time, left: 100 * Math.random(), begun: time * Math.random() };
  });
}
