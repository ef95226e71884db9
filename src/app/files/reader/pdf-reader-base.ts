/*
 * Holds the page, the zoom and the search for both readers, and passes them between the buttons
 * and the viewer. The view and the document come from the viewer child and are undefined until it
 * has them, so what depends on them falls back to 0, false or doing nothing.
 */
import { computed, Directive, inject, signal, viewChild } from '@angular/core';
import { PageNotes } from './page-notes.service';
import { PdfReading } from './pdf-reading.service';
import { boundedZoom } from './pdf-view';
import { PdfViewerComponent } from './pdf-viewer.component';

/** What both readers do with a document. They provide `pdfReadingProviders`. */
@Directive()
export abstract class PdfReaderBase {
  protected readonly notes = inject(PageNotes);
  protected readonly reading = inject(PdfReading);

  protected readonly page = signal(1);
  protected readonly zoom = signal(1);
  private readonly viewer = viewChild(PdfViewerComponent);
  protected readonly document = computed(() => this.viewer()?.document());
  protected readonly view = computed(() => this.viewer()?.view());
  /** How often the searched text stands in the document. */
  protected readonly getNumberOfMatches = computed(() => this.document()?.matches() ?? 0);
  protected readonly hasNoMatch = computed(() => this.document()?.hasNoMatch() ?? false);
  protected readonly lastSearchText = signal('');

  /** From the last page to the first one, and back. */
  protected turnpage(step: 1 | -1): void {
    const pageCount = this.view()?.pageCount;
    if (!pageCount) return;
    // Adding `pageCount` keeps the sum from going below 0, where `%` would give a negative rest.
    // Of 5 pages, forward from 5 gives 5 % 5 = 0 and so page 1; back from 1 gives 4 % 5 = 4 and so
    // page 5.
    this.page.update((page) => ((page - 1 + step + pageCount) % pageCount) + 1);
    if (this.page() === pageCount) this.reading.reachEnd();
  }

  protected incrementZoom(step: number): void {
    this.zoom.update((zoom) => boundedZoom(zoom + step));
  }

  protected search(text: string): void {
    this.lastSearchText.set(text.trim());
    // Without a view the text is only remembered.
    this.view()?.search(this.lastSearchText());
  }

  protected stepMatch(isBackwards: boolean): void {
    // A single match has no other to go to.
    if (this.getNumberOfMatches() > 1) {
      this.view()?.searchAgain(this.lastSearchText(), isBackwards);
    }
  }
}

/**
 * `PageNotes` injects `PdfReading`, so the two belong together; each reader gets its own pair.
 */
export const pdfReadingProviders = [PdfReading, PageNotes];
