import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';

const [LARGEST, SMALLEST] = [24, 12];

/** Writes a text as large as its box allows, also after the device has been turned. */
@Directive({ selector: '[fittedText]' })
export class FittedTextDirective {
  private readonly box = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const resizes = new ResizeObserver(() => this.fit());
    afterNextRender(() => resizes.observe(this.box));
    inject(DestroyRef).onDestroy(() => resizes.disconnect());
  }

  private fit(): void {
    const { box } = this;
    for (let size = LARGEST; size >= SMALLEST; size--) {
      box.style.fontSize = `${size}px`;
      if (box.scrollHeight <= box.clientHeight && box.scrollWidth <= box.clientWidth) return;
    }
  }
}
