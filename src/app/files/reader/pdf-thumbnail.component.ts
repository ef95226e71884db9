/*
 * Waits until its element scrolls into sight and then asks the view once for a picture of its
 * page. The element takes its shape from the view beforehand, so it holds its room while the
 * picture is missing.
 */
import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
} from '@angular/core';
import type { PdfView } from './pdf-view';

/**
 * Serves both as the width in the styles and as the width at which the page is drawn, so the two
 * stay equal.
 */
const WIDTH = 100;

/** A small picture of a page, which is drawn when it comes into view. */
@Component({
  selector: 'vl-pdf-thumbnail',
  template: `<img alt="" [src]="picture()" />`,
  styles: `
    :host {
      display: block;
      width: ${WIDTH}px;
      background: #fff;
      box-shadow: 0 1px 4px rgb(0 0 0 / 25%);
    }
    img {
      display: block;
      width: 100%;
      height: 100%;
    }
  `,
  host: { '[style.aspect-ratio]': 'view().pageShape' },
})
export class PdfThumbnailComponent {
  readonly view = input.required<PdfView>();
  readonly page = input.required<number>();
  protected readonly picture = signal<string | null>(null);

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const sight = new IntersectionObserver(([entry]) => {
      if (!entry?.isIntersecting) return;
      // Stops watching before the drawing starts, so scrolling away and back doesn't draw the page
      // again.
      sight.disconnect();
      void this.draw();
    });
    // The inputs are set and the element has its size by then. Observing reports the current state
    // at once, so a thumbnail that is already in sight is drawn without any scrolling.
    afterNextRender(() => sight.observe(nativeElement));
    inject(DestroyRef).onDestroy(() => sight.disconnect());
  }

  private async draw(): Promise<void> {
    // A failed drawing ends as null instead of an unhandled rejection, since the caller doesn't
    // wait for this promise.
    this.picture.set(
      await this.view()
        .picture(this.page(), WIDTH)
        .catch(() => null),
    );
  }
}
