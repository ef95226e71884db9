import { Component, computed, input } from '@angular/core';

const EYE =
  'M2 12c2.5-4.5 6-7 10-7s7.5 2.5 10 7c-2.5 4.5-6 7-10 7s-7.5-2.5-10-7zM9 12a3 3 0 1 0 6 0 3 3 0 1 0-6 0';

const DRAWINGS = {
  visible: EYE,
  hidden: `${EYE}M4 3l16 18`,
  problem: 'M12 4L2 21h20zM12 10v5M12 18v.01',
  done: 'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0M8 12.5l3 3 5.5-6',
};

/**
 * The icons on the way to the sign-in. The icon font is as big as the whole app at its start, so the
 * visitor doesn't wait for it.
 */
@Component({
  selector: 'vl-drawn-icon',
  template: `
    <svg viewBox="0 0 24 24" width="24" height="24" aria-hidden="true">
      <path [attr.d]="drawing()" />
    </svg>
  `,
  styles: `
    svg {
      display: block;
      fill: none;
      stroke: currentColor;
      stroke-width: 2;
      stroke-linecap: round;
      stroke-linejoin: round;
    }
  `,
})
export class DrawnIconComponent {
  readonly name = input.required<keyof typeof DRAWINGS>();

  protected readonly drawing = computed(() => DRAWINGS[this.name()]);
}
