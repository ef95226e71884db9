import { Component } from '@angular/core';
import { injectSight } from '@app/dashboard/widget';

/** How long a flake takes from the upper edge to the lower one, at the most, in seconds. */
const LONGEST_FALL = 5;

/** Each has its own size, place and speed, and is somewhere on its way at the start. */
const flake = () => {
  const size = 0.5 + Math.random() / 2;
  return {
    left: `${Math.random() * 100}%`,
    scale: `${size}`,
    'animation-duration': `${LONGEST_FALL * size}s`,
    'animation-delay': `${-Math.random() * LONGEST_FALL}s`,
  };
};

/** Lets it snow on a tile while somebody can see it. */
@Component({
  selector: 'vl-store-front-snowflakes',
  template: `
    @if (sight.mayMove()) {
      @for (style of flakes; track style) {
        <span class="storeFrontSnowFlake" [style]="style"></span>
      }
    }
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      container-type: size;
      overflow: hidden;
      pointer-events: none;
    }

    span {
      position: absolute;
      top: -12px;
      width: 12px;
      height: 12px;
      border-radius: 50%;
      background: #fff;
      animation: fall linear infinite;
    }

    @keyframes fall {
      0% {
        opacity: 0;
      }
      15%,
      75% {
        opacity: 0.9;
      }
      100% {
        opacity: 0;
        translate: 0 calc(100cqh + 12px);
      }
    }
  `,
})
export class StoreFrontSnowflakesComponent {
  protected readonly sight = injectSight();
  protected readonly flakes = Array.from({ length: 25 }, flake);
}
