/*
 * Draws two lists of 90 through the pipe and records how many entries each shows after every batch
 * of DOM changes. The tests read these steps to check the order of drawing, what happens when a
 * list is replaced, and that work ends with the view.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BitByBitPipe } from './bit-by-bit.pipe';

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

@Component({
  imports: [BitByBitPipe],
  template: `
    <ul>
      @for (one of upper() | bitByBit; track one) {
        <li>{{ one }}</li>
      } @empty {
        <li>Nothing</li>
      }
    </ul>
    <ol>
      @for (one of lower() | bitByBit; track one) {
        <li>{{ one }}</li>
      }
    </ol>
  `,
})
class ListsComponent {
  readonly upper = signal<number[] | undefined>(numbers(90));
  readonly lower = signal(numbers(90));
}

async function open() {
  const view = TestBed.createComponent(ListsComponent);
  const page = view.nativeElement as HTMLElement;
  const count = (list: 'ul' | 'ol') => page.querySelectorAll(`${list} li`).length;
  /** What has been drawn of both lists, each time that it was more. */
  const steps: [number, number][] = [];
  // The observer is called once for a batch of changes, so entries drawn together make one step.
  new MutationObserver(() => steps.push([count('ul'), count('ol')])).observe(page, {
    childList: true,
    subtree: true,
  });
  await view.whenStable();
  return { view, page, steps, upper: view.componentInstance.upper };
}

it('draws the start of each list at once, and the rest by itself from the top', async () => {
  const { steps } = await open();
  await vi.waitFor(() => expect(steps.at(-1)).toEqual([90, 90]));
  expect(steps[0]).toEqual([20, 20]);
  // The upper list is complete while the lower one still shows its first 20.
  expect(steps).toContainEqual([90, 20]);
});

it('keeps the last entry when a new one comes, and begins anew with another list', async () => {
  const { page, steps, upper, view } = await open();
  await vi.waitFor(() => expect(steps.at(-1)).toEqual([90, 90]));
  const last = page.querySelector('ul li:last-child');
  upper.set([0, ...numbers(90)]);
  await view.whenStable();
  // The same element, not just the same text: falling back to the first 20 would have removed it
  // and drawn another later.
  expect(page.querySelector('ul li:last-child')).toBe(last);

  // Passing through undefined makes the next 90 a new list, which starts at 20 again, while the
  // lower list keeps its 90.
  upper.set(undefined);
  await view.whenStable();
  expect(page.querySelector('ul')?.textContent).toContain('Nothing');
  upper.set(numbers(90));
  await view.whenStable();
  expect(steps.at(-1)).toEqual([20, 90]);
});

it('stops for a list that is gone', async () => {
  const { view } = await open();
  const timers = vi.spyOn(globalThis, 'setTimeout');
  view.destroy();
  // A frame that was already requested may still run; only timers set after it would show that
  // drawing goes on.
  await new Promise((resolve) => requestAnimationFrame(resolve));
  timers.mockClear();
  await new Promise((resolve) => requestAnimationFrame(resolve));
  expect(timers).not.toHaveBeenCalled();
});
