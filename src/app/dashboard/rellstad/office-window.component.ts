/*
 * Draws a landscape with clouds, turning wheels, smoke and passing figures, all placed at random
 * when the component is made. The landscape, the wheels and the smoke are shifted by the same
 * offset, so they keep their places towards each other. The clouds, wheels and smoke get negative
 * delays, which start their animations midway instead of all from the beginning. The figures come
 * one after another: the end of one's animation sets the next one in passing.
 */
import { Component, input, signal } from '@angular/core';

/** In pixels: the landscape is as much wider than the window. */
const LANDSCAPE_BEYOND_WINDOW = 2444;

/** Whoever passes on the road. The lane behind is as much higher up as they need for it. */
const FIGURES = [
  { picture: 'truck1', width: 263, top: 280, laneBehind: -30 },
  { picture: 'truck2', width: 143, top: 295, laneBehind: -30 },
  { picture: 'truck3', width: 183, top: 315, laneBehind: -30 },
  { picture: 'people', width: 209, top: 274, laneBehind: 0 },
];

/** The view through the office's window, another one at each visit. It moves without end. */
@Component({
  selector: 'vl-office-window',
  template: `
    <img
      class="landscape"
      alt=""
      src="gfx/storefront/window/vindow_background.svg"
      [style.translate]="-offset + 'px'"
    />
    @for (cloud of clouds; track $index) {
      <img
        class="cloud"
        alt=""
        src="gfx/storefront/window/cloud1.svg"
        [width]="cloud.width"
        [style.top.px]="cloud.top"
        [style.animation-duration.s]="cloud.time"
        [style.animation-delay.s]="-cloud.begun"
      />
    }
    <div [style.translate]="-offset + 'px'">
      @for (wheel of wheels; track $index) {
        <img
          class="wheel"
          alt=""
          src="gfx/storefront/window/vinger_stor.svg"
          [width]="wheel.width"
          [style.left.px]="wheel.left"
          [style.top.px]="wheel.top"
          [style.animation-delay.s]="-wheel.begun"
        />
      }
      @for (puff of smoke; track $index) {
        <span
          class="smoke"
          [style.--drift]="puff.drift"
          [style.animation-delay.s]="$index - smoke.length"
        ></span>
      }
    </div>
    @for (one of [passing()]; track one) {
      <div
        class="passing"
        [class.leftwards]="one.isLeftwards"
        [style.top.px]="one.top"
        [style.--width.px]="one.width"
        [style.animation-delay.s]="one.wait"
        (animationend)="passing.set(nextFigure())"
      >
        <img class="figure" alt="" [src]="'gfx/storefront/window/' + one.picture + '.svg'" />
      </div>
    }
  `,
  styleUrl: './office-window.component.scss',
  host: { 'aria-hidden': 'true', '[class.still]': '!mayMove()' },
})
export class OfficeWindowComponent {
  readonly mayMove = input.required<boolean>();

  /**
   * From 0 to 2444 whole pixels to the left. More than that would show the landscape's end within
   * the window.
   */
  protected readonly offset = Math.round(Math.random() * LANDSCAPE_BEYOND_WINDOW);
  /**
   * Each cloud takes a second longer than the one before, 60, 61 and 62, so they don't stay in
   * step. The part already begun is less than the cloud's whole time.
   */
  protected readonly clouds = [97, 70, 77].map((width, index) => {
    const time = 60 + index;
    return { width, time, top: 140 * Math.random(), begun: time * Math.random() };
  });
  /**
   * The places are those on the unshifted landscape; the element around the wheels moves them
   * along with it.
   */
  protected readonly wheels = [
    { width: 103, left: 228, top: 172 },
    { width: 144, left: 86, top: 113 },
  ].map((wheel) => ({ ...wheel, begun: 5 * Math.random() }));
  /** One for each second that it takes them to fade away. */
  protected readonly smoke = Array.from({ length: 10 }, () => ({
    drift: `${72 + 50 * Math.random()}px ${-50 * Math.random()}px`,
  }));
  /**
   * The template tracks the figure by identity, so a new object gives a new element, whose
   * animation runs from its start.
   */
  protected readonly passing = signal(this.nextFigure());

  /**
   * Makes a new object each time, also when the same figure comes twice in a row; with the same
   * object the element would stay and its animation would not run again. The first truck has its
   * top at 280, or at 250 when it goes leftwards, and people at 274 both ways. The wait is from 5
   * to 10 seconds.
   */
  protected nextFigure() {
    // The random number is below 1, so the index is from 0 to 3 and there is a figure for it.
    const figure = FIGURES[Math.floor(FIGURES.length * Math.random())]!;
    const isLeftwards = Math.random() > 0.5;
    const top = figure.top + (isLeftwards ? figure.laneBehind : 0);
    return { ...figure, isLeftwards, top, wait: 5 + 5 * Math.random() };
  }
}
