import {
  Component,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  input,
  model,
  output,
  signal,
  untracked,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { Log } from '@app/core/events/log';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { openPdf, type PdfView } from './pdf-view';

/** This near to its end, in pixels, a document counts as read. */
const END = 60;

/**
 * Draws a PDF document in one column of pages, which scrolls inside the element: give that a height.
 * It has nothing to press; for what a reader offers, there is `view`.
 */
@Component({
  selector: 'vl-pdf-document',
  template: `
    <div #container class="pdf-container" tabindex="0">
      <div class="pdfViewer"></div>
    </div>
  `,
  styleUrl: './pdf-document.component.scss',
  // The library makes the elements of the pages.
  encapsulation: ViewEncapsulation.None,
  host: { '(click)': 'openLink($event)' },
})
export class PdfDocumentComponent {
  /** The address; the request carries the user's cookies. */
  readonly source = input.required<string>();
  /** From 1. It changes as the user scrolls. */
  readonly page = model(1);
  /** With 1, pages are as wide as the element. */
  readonly zoom = input(1);
  readonly loaded = output<void>();
  readonly failed = output<unknown>();
  /** The user has seen the end. */
  readonly endReached = output<void>();

  /** The document, once it is shown. */
  readonly view = signal<PdfView | undefined>(undefined);
  /** How often the searched text stands in it. */
  readonly matches = signal(0);
  /** It has been looked for everywhere, and stands nowhere. */
  readonly hasNoMatch = signal(false);
  /** The element that scrolls. */
  readonly container = viewChild<ElementRef<HTMLDivElement>>('container');

  private readonly log = inject(Log);
  private readonly opener = inject(OutsideAddressOpener);

  constructor() {
    const resizes = new ResizeObserver(() => this.view()?.fit(this.zoom()));
    inject(DestroyRef).onDestroy(() => resizes.disconnect());

    effect((onCleanup) => {
      const container = this.container()?.nativeElement;
      const source = this.source();
      if (!container) return;
      const closing = new AbortController();
      onCleanup(() => closing.abort());
      resizes.observe(container);
      untracked(() => void this.open(container, source, closing.signal));
    });
    effect(() => this.view()?.fit(this.zoom()));
    effect(() => this.view()?.show(this.page()));
  }

  protected openLink(event: Event): void {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[target=_blank]');
    if (!link) return;
    event.preventDefault();
    this.opener.open(link.href, '_blank');
  }

  private async open(container: HTMLDivElement, source: string, until: AbortSignal): Promise<void> {
    this.view.set(undefined);
    this.matches.set(0);
    this.hasNoMatch.set(false);
    try {
      const view = await openPdf(container, source, until, {
        page: (page) => this.page.set(page),
        matches: (count, areNone) => {
          this.matches.set(count);
          this.hasNoMatch.set(areNone);
        },
      });
      this.view.set(view);
      this.loaded.emit();
      const options = { signal: until, passive: true };
      container.addEventListener('scroll', () => this.reportEnd(container), options);
      // Whoever sees all of a short document at once has reached its end.
      if (view.pageCount <= 2) this.endReached.emit();
    } catch (error) {
      if (until.aborted) return;
      this.log.error('The document could not be shown', error);
      this.failed.emit(error);
    }
  }

  private reportEnd({ scrollHeight, scrollTop, clientHeight }: HTMLElement): void {
    if (scrollHeight - scrollTop - clientHeight <= END) this.endReached.emit();
  }
}
