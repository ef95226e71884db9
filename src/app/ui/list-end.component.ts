import { afterNextRender, Component, DestroyRef, ElementRef, inject, output } from '@angular/core';

/** How far ahead the next part is drawn, so that nobody sees an end that is none. */
const AHEAD = '800px';

/**
 * Lets a page draw a long list bit by bit: stands behind the entries that are drawn, and tells when the
 * user comes near. The page takes it away with the last entry.
 *
 *     @for (one of all().slice(0, count()); track one) { … }
 *     @if (count() < all().length) {
 *       <vl-list-end (near)="count.set(count() + 50)" />
 *     }
 */
@Component({
  selector: 'vl-list-end',
  template: '',
  styles: `
    :host {
      display: inline-block;
      width: 1px;
      height: 1px;
    }
  `,
})
export class ListEndComponent {
  readonly near = output();

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const observer = new IntersectionObserver(
        (entries) => {
          if (!entries.at(-1)?.isIntersecting) return;
          this.near.emit();
          // It only tells of changes, and the next part may not reach beyond the display.
          observer.unobserve(element);
          observer.observe(element);
        },
        // The second one is for rows that scroll by themselves. Not every browser knows it.
        { rootMargin: AHEAD, scrollMargin: AHEAD } as IntersectionObserverInit,
      );
      observer.observe(element);
      destroyRef.onDestroy(() => observer.disconnect());
    });
  }
}
