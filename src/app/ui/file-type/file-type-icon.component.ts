/*
 * Serves ten element names with one component, which finds out by its own tag name what to draw.
 * The rest of that name after the shared prefix is the key of a mark, and the mark's path is
 * appended to that of the page. Both end up in a single path, where the even-odd rule turns the
 * mark into a hole.
 */
import { Component, ElementRef, inject } from '@angular/core';

// A page with a folded corner. Marks are cut out of it, so that the background shows through.
const PAGE =
  'M3 0H18.7L27.715 9V33.383a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3ZM17.7 1.5V8a2 2 0 0 0 2 2H26.2V8.8H19.7a.8.8 0 0 1-.8-.8V1.5Z';

/**
 * The keys must match the endings of the names in the selector: a missing one would add the word
 * "undefined" to the path. The marks use the page's coordinates and start with an absolute "M", so
 * they don't depend on where the page's outline ended. A shape within a mark turns white again,
 * such as the inside of the frame in "url".
 */
const MARKS: Record<string, string> = {
  audio: 'M9.2 16.5L20.2 14V25.6a2.9 2.4 0 1 1-1.6-2.1V18.2L10.8 20V28a2.9 2.4 0 1 1-1.6-2.1Z',
  doc: 'M7.26 16.5h2.31l1.54 7.04l1.54-7.04h2.42l1.54 7.04l1.54-7.04h2.31l-2.64 11h-2.42l-1.54-6.71l-1.54 6.71h-2.42z',
  img: 'M4.5 29l6.2-9.5l4 5.6l2.4-3.1l6.1 7ZM18.6 14.2a2.4 2.4 0 1 0 0 4.8a2.4 2.4 0 1 0 0-4.8Z',
  pdf: 'M4.02 18h4a2.4 2.4 0 0 1 0 4.8h-2.4v3.2h-1.6zm1.6 1.6v1.6h2.4a.8.8 0 0 0 0-1.6zM11.46 18h2.8a3.2 3.2 0 0 1 3.2 3.2v1.6a3.2 3.2 0 0 1-3.2 3.2h-2.8zm1.6 1.6v4.8h1.2a1.6 1.6 0 0 0 1.6-1.6v-1.6a1.6 1.6 0 0 0-1.6-1.6zM18.5 18h5.2v1.6h-3.6v1.6h3.2v1.6h-3.2v3.2h-1.6z',
  ppt: 'M9.06 16h6a3.6 3.6 0 0 1 0 7.2h-3.6v4.8h-2.4zm2.4 2.4v2.4h3.6a1.2 1.2 0 0 0 0-2.4z',
  unknown: '',
  url: 'M2.5 16h22.7v12h-22.7ZM3.7 17.2v9.6h20.3v-9.6ZM5.12 19.7h.97l.64 2.94l.64-2.94h1.01l.64 2.94l.64-2.94h.97l-1.1 4.6h-1.01l-.64-2.81l-.64 2.81h-1.01zM11.1 19.7h.97l.64 2.94l.64-2.94h1.01l.64 2.94l.64-2.94h.97l-1.1 4.6h-1.01l-.64-2.81l-.64 2.81h-1.01zM17.08 19.7h.97l.64 2.94l.64-2.94h1.01l.64 2.94l.64-2.94h.97l-1.1 4.6h-1.01l-.64-2.81l-.64 2.81h-1.01z',
  video: 'M13.86 14a8 8 0 1 0 0 16a8 8 0 1 0 0-16ZM11.4 17.8L18.4 22L11.4 26.2Z',
  xls: 'M9.06 16h2.88l1.92 3.6l1.92-3.6h2.88l-3.24 6l3.24 6h-2.88l-1.92-3.6l-1.92 3.6h-2.88l3.24-6z',
  zip: 'M5.28 17.75h5.95v1.7l-3.74 5.1h3.74v1.7h-5.95v-1.7l3.74-5.1h-3.74zM12.59 17.75h1.7v8.5h-1.7zM15.65 17.75h4.25a2.55 2.55 0 0 1 0 5.1h-2.55v3.4h-1.7zm1.7 1.7v1.7h2.55a.85.85 0 0 0 0-1.7z',
};

/**
 * Only its length of 18 matters below, up to and including the last hyphen:
 * "vl-file-type-icon-pdf" leaves "pdf".
 */
const ELEMENT = 'vl-file-type-icon-';

/**
 * The picture of one kind of file, which the element's name tells. It's white, so it belongs on a dark
 * background. Pages size it by the drawing's id.
 */
@Component({
  selector: `
    vl-file-type-icon-audio, vl-file-type-icon-doc, vl-file-type-icon-img, vl-file-type-icon-pdf,
    vl-file-type-icon-ppt, vl-file-type-icon-unknown, vl-file-type-icon-url, vl-file-type-icon-video,
    vl-file-type-icon-xls, vl-file-type-icon-zip
  `,
  template: `
    <svg id="icon" width="27.715" height="36.383" viewBox="0 0 27.715 36.383" aria-hidden="true">
      <path fill="white" fill-rule="evenodd" [attr.d]="drawing" />
    </svg>
  `,
  styles: `
    :host {
      display: inline-block;
    }

    svg {
      display: block;
    }
  `,
})
export class FileTypeIconComponent {
  /**
   * Has to stand above the drawing, since fields are set from top to bottom.
   */
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * A plain value is enough, because an element never changes its name.
   */
  protected readonly drawing = PAGE + MARKS[this.element.localName.slice(ELEMENT.length)];
}
