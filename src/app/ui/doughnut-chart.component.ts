import { Component, computed, input, output } from '@angular/core';

export interface ChartPart {
  name: string;
  value: number;
  /** Any colour that a style may have. */
  colour: string;
}

/**
 * Shows shares as parts of a ring, from the top on clockwise. It fills the width that a screen gives
 * it; what stands between its tags shows in the hole.
 */
@Component({
  selector: 'vl-doughnut-chart',
  template: `
    <svg
      viewBox="0 0 100 100"
      [attr.role]="pickable() ? 'group' : 'img'"
      [attr.aria-label]="text()"
    >
      <!-- Shows where there is nothing to share. -->
      <circle cx="50" cy="50" [attr.r]="radius()" [attr.stroke-width]="thickness()" />
      @for (arc of arcs(); track arc.index) {
        @if (pickable()) {
          <path
            role="button"
            tabindex="0"
            [attr.aria-label]="arc.text"
            [attr.d]="arc.path"
            [attr.stroke]="arc.colour"
            [attr.stroke-width]="thickness()"
            (click)="picked.emit(arc.index)"
            (keydown.enter)="picked.emit(arc.index)"
            (keydown.space)="$event.preventDefault(); picked.emit(arc.index)"
          />
        } @else {
          <path [attr.d]="arc.path" [attr.stroke]="arc.colour" [attr.stroke-width]="thickness()" />
        }
      }
    </svg>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: inline-grid;
      align-self: center;
      width: 150px;
      aspect-ratio: 1;
    }

    svg,
    div {
      grid-area: 1 / 1;
    }

    svg {
      width: 100%;
      fill: none;
    }

    circle {
      stroke: currentcolor;
      opacity: 0.12;
    }

    [role='button'] {
      cursor: pointer;
      outline: none;

      &:hover,
      &:focus-visible {
        filter: brightness(0.85);
      }

      &:focus-visible {
        stroke-dasharray: 2 0.5;
      }
    }

    div {
      place-self: center;
      text-align: center;
      pointer-events: none;
    }
  `,
})
export class DoughnutChartComponent {
  readonly parts = input.required<readonly ChartPart[]>();
  /** The hole's share of the diameter. */
  readonly hole = input(0.5);
  /** Lets the user choose a part. */
  readonly pickable = input(false);
  /** The index of the part that the user has chosen. */
  readonly picked = output<number>();

  protected readonly radius = computed(() => 25 * (1 + this.hole()));
  protected readonly thickness = computed(() => 50 * (1 - this.hole()));
  protected readonly text = computed(() => this.parts().map(textOf).join(', '));

  protected readonly arcs = computed(() => {
    const total = this.parts().reduce((sum, { value }) => sum + value, 0);
    let end = 0;
    return this.parts().flatMap((part, index) => {
      if (part.value <= 0) return [];
      const start = end;
      end += part.value / total;
      const path = arcPath(this.radius(), start, end);
      return { index, path, colour: part.colour, text: textOf(part) };
    });
  });
}

const textOf = ({ name, value }: ChartPart) => `${name}: ${Number(value.toFixed(1))}`;

/** In two halves, since an arc can't end where it starts. The places are shares of the whole ring. */
function arcPath(radius: number, start: number, end: number): string {
  const [from, middle, to] = [start, (start + end) / 2, end].map((share) => {
    const angle = share * 2 * Math.PI;
    return `${50 + radius * Math.sin(angle)} ${50 - radius * Math.cos(angle)}`;
  });
  const arc = `A${radius} ${radius} 0 0 1`;
  return `M${from} ${arc} ${middle} ${arc} ${to}`;
}
