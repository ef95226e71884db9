/*
 * Shows one of three lists and lets a press on an entry move the reader. Outline entries go
 * through the view itself, while notes and snapshots write the page model, which hands the number
 * to the parent. The same model flows back in: when the page changes, the matching snapshot is
 * marked as current and scrolled into sight. Nothing here turns the document's pages directly for
 * a note or a snapshot, so the parent has to bind the page in both directions.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  model,
} from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { PageNote } from '@app/files/data';
import { PdfThumbnailComponent } from './pdf-thumbnail.component';
import type { PdfOutlineEntry, PdfView } from './pdf-view';

/** What can stand beside a document. */
export type PdfPanel = 'snapshots' | 'notes' | 'outline';

/** Stands beside a document, and leads to its pages: by its outline, their pictures or the user's notes. */
@Component({
  selector: 'vl-pdf-side-panel',
  imports: [I18nKeyPipe, PdfThumbnailComponent],
  template: `
    @switch (panel()) {
      @case ('outline') {
        <ul>
          @for (entry of outline(); track $index) {
            <li>
              <button type="button" (click)="view().goTo(entry)">{{ entry.title }}</button>
              <ul>
                @for (child of entry.items; track $index) {
                  <li>
                    <button type="button" (click)="view().goTo(child)">{{ child.title }}</button>
                  </li>
                }
              </ul>
            </li>
          }
        </ul>
      }
      @case ('notes') {
        <h2>Notes</h2>
        <ul>
          @for (note of notes(); track note.id) {
            <li>
              <button type="button" (click)="page.set(note.instanceid)">
                {{ note.instanceid }} - {{ note.note }}
              </button>
            </li>
          }
        </ul>
      }
      @case ('snapshots') {
        @for (number of pages(); track number) {
          @let title = ('activities::page' | i18nkey) + ' ' + number;
          <button
            type="button"
            class="snapshot"
            [id]="'snapshot_' + number"
            [title]="title"
            [attr.aria-label]="title"
            [attr.aria-current]="number === page() ? 'page' : null"
            (click)="page.set(number)"
          >
            <vl-pdf-thumbnail [view]="view()" [page]="number" />
          </button>
        }
      }
    }
  `,
  styles: `
    :host {
      display: block;
      overflow: auto;
      overscroll-behavior: contain;
    }
    h2 {
      margin: 8px 0;
      font-size: 16px;
    }
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }
    ul ul {
      padding-left: 16px;
    }
    button {
      width: 100%;
      padding: 6px 8px;
      border: 0;
      border-radius: 4px;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;

      &:hover {
        background: rgb(0 0 0 / 7%);
      }
      &:focus-visible {
        outline: 2px solid var(--mat-sys-primary);
        outline-offset: -2px;
      }
    }
    .snapshot {
      display: block;
      width: max-content;
      margin: 0 auto;
      padding: 8px;
    }
    [aria-current] vl-pdf-thumbnail {
      outline: 3px solid var(--mat-sys-primary);
    }
  `,
})
export class PdfSidePanelComponent {
  readonly view = input.required<PdfView>();
  readonly panel = input.required<PdfPanel>();
  /**
   * Two levels are listed: the entries and their direct items. What is nested deeper doesn't
   * appear. An entry without a destination still gets a button, but goTo does nothing for it.
   */
  readonly outline = input.required<PdfOutlineEntry[]>();
  /**
   * The instanceid of a note serves as its page number: it is printed before the text and set as
   * the page on a press.
   */
  readonly notes = input.required<PageNote[]>();
  readonly page = model.required<number>();

  /**
   * Pages count from 1, as the page model and the ids of the snapshots do. A document with 3 pages
   * gives [1, 2, 3].
   */
  protected readonly pages = computed(() =>
    Array.from({ length: this.view().pageCount }, (_, index) => index + 1),
  );

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    // Holds the page of the last run. It is undefined on the first one, so the difference is NaN,
    // which doesn't equal 1, and the first jump is instant.
    let before: number;
    // The picture of the page that is being read stays in view.
    afterRenderEffect(() => {
      // Read only to make the effect depend on it. The snapshots exist only while their panel is
      // chosen, and the DOM query below isn't tracked, so without this a switch to them would
      // leave the current page out of sight.
      this.panel();
      const page = this.page();
      // On a long way, all the pictures in between would be drawn.
      const behavior = Math.abs(page - before) === 1 ? 'smooth' : 'instant';
      // Noted even when another panel is shown, so the next step is measured from the page last
      // read. From 4 to 5 the way is 1 and scrolls smoothly; from 4 to 9 it is 5 and jumps.
      before = page;
      // Finds nothing while the outline or the notes are shown, and then no scrolling happens. The
      // id has to match the one that the template builds.
      const picture = nativeElement.querySelector(`#snapshot_${page}`);
      picture?.scrollIntoView({ behavior, block: 'nearest' });
    });
  }
}
