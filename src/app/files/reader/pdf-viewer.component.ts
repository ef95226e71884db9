/*
 * Switches between three states of a visit: failed, loading and shown. The reading service
 * supplies the address and holds the failure flag; the document component sets that flag when it
 * fails, which removes it from the page and offers a retry. The spinner lies over the document
 * until that has a view, because the document must already be rendered in order to load.
 */
import { Component, computed, inject, input, model, viewChild } from '@angular/core';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { PdfDocumentComponent } from './pdf-document.component';
import { PdfReading } from './pdf-reading.service';

/** The document of a reader's visit, or why it isn't there. It fills the element around it. */
@Component({
  selector: 'vl-pdf-viewer',
  imports: [FailedListComponent, PdfDocumentComponent, SpinnerComponent],
  template: `
    @if (reading.hasFailed()) {
      <vl-failed-list (retry)="reading.load()" />
    } @else {
      @if (reading.address(); as address) {
        <vl-pdf-document
          [source]="address"
          [zoom]="zoom()"
          [(page)]="page"
          (failed)="reading.hasFailed.set(true)"
          (endReached)="reading.reachEnd()"
        />
      }
      @if (!view()) {
        <vl-spinner />
      }
    }
  `,
  styles: `
    :host,
    vl-pdf-document {
      display: block;
      height: 100%;
    }

    vl-spinner {
      position: absolute;
      inset: 0;
      margin: auto;
    }
  `,
})
export class PdfViewerComponent {
  protected readonly reading = inject(PdfReading);

  readonly page = model.required<number>();
  readonly zoom = input.required<number>();

  /**
   * Undefined while there is no address or after a failure, since the template then holds no such
   * component.
   */
  readonly document = viewChild(PdfDocumentComponent);
  /** The document, once it is shown. */
  readonly view = computed(() => this.document()?.view());
}
