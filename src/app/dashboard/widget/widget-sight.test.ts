/*
 * Plays the browser's part for `injectSight`: the test itself says when the widget is scrolled
 * into view, when the wish for little motion changes and when the window is hidden, and checks the
 * signals after each step.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { injectSight } from './widget-sight';

@Component({ template: '' })
class MovingWidget {
  readonly sight = injectSight();
}

it('lets a widget move while it can be seen and the user likes it', () => {
  let scroll: (entries: object[]) => void = () => undefined;
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(tell: typeof scroll) {
        scroll = tell;
      }
      observe = () => undefined;
      disconnect = () => undefined;
    },
  );
  // A real event target, whose `matches` has to change before the event, as it's read when that
  // arrives.
  const wish = Object.assign(new EventTarget(), { matches: false });
  vi.stubGlobal('matchMedia', () => wish);
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  const { isSeen, mayMove } = TestBed.createComponent(MovingWidget).componentInstance.sight;
  expect([isSeen(), mayMove()]).toEqual([false, false]);

  // Of several entries at once, the last one counts.
  scroll([{ isIntersecting: false }, { isIntersecting: true }]);
  expect([isSeen(), mayMove()]).toEqual([true, true]);

  wish.matches = true;
  wish.dispatchEvent(new Event('change'));
  expect([isSeen(), mayMove()]).toEqual([true, false]);

  isHidden.mockReturnValue(true);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(isSeen()).toBe(false);
});
