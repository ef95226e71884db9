import { computed, DestroyRef, ElementRef, inject, signal, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { fromEvent, map, startWith } from 'rxjs';

/**
 * Whether a widget can be seen: it's in the window, and the window isn't hidden. What runs without end
 * runs only while `mayMove` is true, which it never is for users who want little motion. Timers that
 * show something new, like a clock, follow `isSeen`. Call it in the widget.
 */
export function injectSight(): { isSeen: Signal<boolean>; mayMove: Signal<boolean> } {
  const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
  const isInWindow = signal(false);
  const observer = new IntersectionObserver((entries) =>
    isInWindow.set(entries.at(-1)!.isIntersecting),
  );
  observer.observe(nativeElement);
  inject(DestroyRef).onDestroy(() => observer.disconnect());

  const isWindowHidden = toSignal(
    fromEvent(document, 'visibilitychange').pipe(
      startWith(null),
      map(() => document.hidden),
    ),
    { requireSync: true },
  );
  const wish = matchMedia('(prefers-reduced-motion: reduce)');
  const wantsLittleMotion = toSignal(
    fromEvent(wish, 'change').pipe(
      startWith(null),
      map(() => wish.matches),
    ),
    { requireSync: true },
  );

  const isSeen = computed(() => isInWindow() && !isWindowHidden());
  return { isSeen, mayMove: computed(() => isSeen() && !wantsLittleMotion()) };
}
