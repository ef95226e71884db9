/*
 * Computes a short row of dots from a collection's size and the current index, and renders each as
 * a span. The three inputs go through one computed signal into a pure function, which picks a
 * stretch around the current item and returns class names in display order.
 */
import { Component, computed, input } from '@angular/core';

/**
 * These values become the class of a span, so they must match the selectors in the styles; a large
 * dot has no rule of its own.
 */
type Dot = 'smallIndicator' | 'largeIndicator' | 'currentIndicator';

/**
 * Dots that tell where one is in a collection. A long collection shows a stretch of it, whose end is
 * a small dot where there is more.
 */
@Component({
  selector: 'vl-collection-size-indicator',
  template: `
    <div
      class="collection-size-indicator-container"
      role="img"
      [attr.aria-label]="index() + 1 + ' / ' + count()"
    >
      @for (dot of dots(); track $index) {
        <span [class]="dot"></span>
      }
    </div>
  `,
  styles: `
    // It stands between two buttons.
    :host {
      display: inline-block;
      vertical-align: middle;
    }

    .collection-size-indicator-container {
      display: flex;
      height: 40px;
      margin: 0 20px;
      padding-top: 18px;
    }

    span {
      width: 6px;
      height: 6px;
      margin: 0 4px 0 3px;
      border-radius: 3px;
      background: var(--icon-01);
      box-shadow: var(--general-contrast-box-shadow);
      transition:
        width 0.25s,
        height 0.25s,
        border-radius 0.25s;
    }

    .smallIndicator {
      opacity: 0.35;
    }

    .currentIndicator {
      background: var(--secondary-100);
    }
  `,
})
export class CollectionSizeIndicatorComponent {
  readonly count = input.required<number>();
  /** Counted from 0. */
  readonly index = input.required<number>();
  readonly maxDisplay = input(5);

  protected readonly dots = computed(() => dotsOf(this.count(), this.index(), this.maxDisplay()));
}

export function dotsOf(count: number, index: number, maxDisplay: number): Dot[] {
  // An odd number has a middle for the current item.
  let size = Math.min(maxDisplay, count);
  // Four items give a stretch of 3. Two give 1, yet both still get a dot, since the first and last
  // are returned regardless.
  if (size % 2 === 0) size = Math.max(size - 1, 0);
  const half = Math.floor(size / 2);
  // Centres the stretch but holds it inside the collection: with 10 items and 5 dots, index 5
  // starts at 3, index 9 at 5 and index 0 at 0.
  const start = Math.max(0, Math.min(index - half, count - size));

  const first: Dot =
    index === 0 ? 'currentIndicator' : start > 0 ? 'smallIndicator' : 'largeIndicator';
  const last: Dot =
    index === count - 1
      ? 'currentIndicator'
      : index + half < count - 1
        ? 'smallIndicator'
        : 'largeIndicator';
  // The first dot is item start, so with start 3 the item at index 5 is found at i = 1.
  const middle = Array.from({ length: Math.max(size - 2, 0) }, (_, i): Dot =>
    start + i + 1 === index ? 'currentIndicator' : 'largeIndicator',
  );
  // A single item would otherwise get two current dots.
  return count > 1 ? [first, ...middle, last] : [];
}
