import './older-browsers';
import type { PDFDocumentLoadingTask, PDFDocumentProxy } from 'pdfjs-dist';
import type { PDFViewer } from 'pdfjs-dist/legacy/web/pdf_viewer.mjs';

/** An entry of a document's own table of contents. */
export interface PdfOutlineEntry {
  title: string;
  /** Names a place in the document. Some entries have none. */
  dest: string | unknown[] | null;
  items: PdfOutlineEntry[];
}

/** What a document tells while it is shown. */
export interface PdfReports {
  page(page: number): void;
  /** How often the searched text has been found so far, and whether it turned out to stand nowhere. */
  matches(count: number, areNone: boolean): void;
}

/** The zoom at which a page is as wide as its place is 1. Beyond these, pages vanish or don't fit into memory. */
const SMALLEST_ZOOM = 0.2;
const LARGEST_ZOOM = 5;

export const boundedZoom = (zoom: number): number =>
  Math.min(LARGEST_ZOOM, Math.max(SMALLEST_ZOOM, zoom));

/** How long the server may send nothing more of a document. */
const PATIENCE = 30_000;

/** Room beside a page for its shadow, in pixels. */
const PAGE_MARGINS = 8;

/**
 * Opens a document in an element that scrolls and has one child, for the pages. When the signal
 * aborts, also while the document is still loading, it lets go of everything.
 */
export async function openPdf(
  container: HTMLDivElement,
  address: string,
  until: AbortSignal,
  reports: PdfReports,
): Promise<PdfView> {
  const library = await import('pdfjs-dist/legacy/build/pdf.mjs');
  // It reads a global that the library itself sets.
  const viewing = await import('pdfjs-dist/legacy/web/pdf_viewer.mjs');
  until.throwIfAborted();

  // With a shared worker, a document can't open while another one closes.
  const port = new Worker(new URL('./pdf.worker', import.meta.url), { type: 'module' });
  const supplies = (folder: string) => new URL(`pdf/${folder}/`, document.baseURI).href;
  const loading = library.getDocument({
    url: address,
    withCredentials: true,
    worker: library.PDFWorker.create({ port }),
    cMapUrl: supplies('cmaps'),
    iccUrl: supplies('iccs'),
    standardFontDataUrl: supplies('standard_fonts'),
    wasmUrl: supplies('wasm'),
  });
  until.addEventListener('abort', () => void loading.destroy().finally(() => port.terminate()));
  const pdf = await arrival(loading);

  const eventBus = new viewing.EventBus();
  const links = new viewing.PDFLinkService({
    eventBus,
    externalLinkTarget: viewing.LinkTarget.BLANK,
    ignoreDestinationZoom: true,
  });
  const finder = new viewing.PDFFindController({ eventBus, linkService: links, delay: 0 });
  const viewer = new viewing.PDFViewer({
    container,
    eventBus,
    linkService: links,
    findController: finder,
    annotationMode: library.AnnotationMode.ENABLE,
    removePageBorders: true,
  });
  links.setViewer(viewer);
  eventBus.on('pagechanging', ({ pageNumber }: { pageNumber: number }) => reports.page(pageNumber));
  for (const event of ['updatefindmatchescount', 'updatefindcontrolstate']) {
    eventBus.on(event, ({ matchesCount, state }: SearchReport) =>
      reports.matches(matchesCount.total, state === viewing.FindState.NOT_FOUND),
    );
  }
  const pagesStand = new Promise((resolve) => eventBus.on('pagesinit', resolve));
  viewer.setDocument(pdf);
  links.setDocument(pdf);
  until.addEventListener('abort', () => {
    viewer.setDocument(null as never);
    links.setDocument(null);
  });
  await pagesStand;
  until.throwIfAborted();
  return new PdfView(pdf, viewer, {
    find: (query, isAgain, isBackwards) =>
      eventBus.dispatch('find', {
        type: isAgain ? 'again' : '',
        query,
        caseSensitive: false,
        entireWord: false,
        highlightAll: true,
        findPrevious: isBackwards,
      }),
    goTo: (destination) => void links.goToDestination(destination),
  });
}

/** Rejects when nothing more of the document comes. */
function arrival(loading: PDFDocumentLoadingTask): Promise<PDFDocumentProxy> {
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => reject(new Error('The document does not come')), PATIENCE);
    };
    wait();
    loading.onProgress = wait;
    const settle = () => {
      clearTimeout(timer);
      loading.onProgress = null as never;
    };
    loading.promise.finally(settle).then(resolve, reject);
  });
}

interface SearchReport {
  matchesCount: { total: number };
  state?: number;
}

interface Size {
  width: number;
  height: number;
}

interface Tools {
  find(query: string, isAgain: boolean, isBackwards: boolean): void;
  goTo(destination: string | unknown[]): void;
}

/** A document that is shown: all its pages in one column, of which only those in view are drawn. */
export class PdfView {
  readonly pageCount: number;
  /** The first page's width divided by its height. */
  readonly pageShape: number;
  private drawing: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly pdf: PDFDocumentProxy,
    private readonly viewer: PDFViewer,
    private readonly tools: Tools,
  ) {
    this.pageCount = pdf.numPages;
    const { width, height } = viewer.getPageView(0) as Size;
    this.pageShape = width / height;
  }

  show(page: number): void {
    if (page !== this.viewer.currentPageNumber) this.viewer.currentPageNumber = page;
  }

  /** Fits the pages to the width of their place, times the zoom. */
  fit(zoom: number): void {
    const { container, currentScale } = this.viewer;
    const { width } = this.viewer.getPageView(0) as Size;
    const room = container.clientWidth - PAGE_MARGINS;
    if (room > 0) this.viewer.currentScale = (currentScale * room * boundedZoom(zoom)) / width;
  }

  outline(): Promise<PdfOutlineEntry[]> {
    return this.pdf.getOutline().then((entries) => entries ?? []);
  }

  goTo({ dest }: PdfOutlineEntry): void {
    if (dest) this.tools.goTo(dest);
  }

  /** Finds a text and marks it wherever it stands. Without one, the marks go. */
  search(text: string): void {
    this.tools.find(text, false, false);
  }

  searchAgain(text: string, isBackwards: boolean): void {
    this.tools.find(text, true, isBackwards);
  }

  /** A small picture of a page, as an address. They are drawn one after the other. */
  picture(page: number, width: number): Promise<string> {
    const picture = this.drawing.then(() => this.draw(page, width));
    this.drawing = picture.catch(() => undefined);
    return picture;
  }

  private async draw(number: number, width: number): Promise<string> {
    const page = await this.pdf.getPage(number);
    const { width: natural } = page.getViewport({ scale: 1 });
    const viewport = page.getViewport({ scale: width / natural });
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(viewport.width);
    canvas.height = Math.round(viewport.height);
    await page.render({ canvas, viewport }).promise;
    return canvas.toDataURL();
  }
}
