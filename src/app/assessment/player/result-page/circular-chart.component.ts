import { Component, computed, input } from '@angular/core';

export interface CircularChartConfig {
  /** Where the ring starts and ends: 0 is at three o'clock, and it grows clockwise. */
  startRadian: number;
  endRadian: number;
  /** In pixels, like the widths. */
  diameter: number;
  strokeBackgroundWidth: number;
  strokeWidth: number;
  /** The filled share, from 0 to 1. */
  pct: number;
  strokeBackgroundColor: string;
  strokeColor: string;
}

/** A ring that fills when it appears. What stands between its tags shows in its middle. */
@Component({
  selector: 'vl-circular-chart',
  template: `
    <svg [attr.width]="config().diameter" [attr.height]="config().diameter" aria-hidden="true">
      <g [style.rotate]="config().startRadian + 'rad'">
        <circle
          pathLength="1"
          [attr.r]="radius()"
          [attr.stroke-width]="config().strokeBackgroundWidth"
          [style.stroke]="config().strokeBackgroundColor"
          [style.stroke-dasharray]="range() + ' 1'"
        />
        @if (config().pct > 0) {
          <circle
            class="filled"
            pathLength="1"
            [attr.r]="radius()"
            [attr.stroke-width]="config().strokeWidth"
            [style.stroke]="config().strokeColor"
            [style.stroke-dasharray]="range() * config().pct + ' 1'"
          />
        }
      </g>
    </svg>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: inline-grid;
      place-items: center;
    }

    svg,
    div {
      grid-area: 1 / 1;
    }

    svg {
      fill: none;
      stroke-linecap: round;
    }

    g {
      translate: 50% 50%;
    }

    .filled {
      transition:
        stroke-dasharray 2s ease-out,
        stroke 2s ease-out;

      @starting-style {
        stroke: #797979 !important;
        stroke-dasharray: 0 1 !important;
      }

      @media (prefers-reduced-motion: reduce) {
        transition: none;
      }
    }
  `,
})
export class CircularChartComponent {
  readonly config = input.required<CircularChartConfig>();

  protected readonly radius = computed(
    () => (this.config().diameter - this.config().strokeBackgroundWidth) / 2,
  );
  /** The whole ring's share of a circle. */
  protected readonly range = computed(
    () => (this.config().endRadian - this.config().startRadian) / (2 * Math.PI),
  );
}
