import { Component, input, output } from '@angular/core';

/** Draws a PDF document, for whoever shows one beside the readers. A stub, which draws nothing. */
@Component({ selector: 'vl-pdf-document', template: '' })
export class PdfDocumentComponent {
  /** The address; the request carries the user's cookies. */
  readonly source = input.required<string>();
  readonly loaded = output<void>();
  readonly failed = output<unknown>();
}
