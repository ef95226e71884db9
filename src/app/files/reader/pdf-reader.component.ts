/*
 * Turns the notifications of the bar at the foot, and swipes on the pages, into the steps that
 * `PdfReaderBase` offers. Signals of the base carry the page and the zoom, and the notes open in
 * dialogs nearly as wide as the phone. While the reader exists, the layout around it is told to
 * make room, and its end is announced when the reader is destroyed.
 */
import { Component, DestroyRef, effect, inject, signal } from '@angular/core';
import { MatDialog, type MatDialogConfig } from '@angular/material/dialog';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { listenToGesture } from '@app/core/view/gestures';
import { PdfNavComponent } from './pdf-nav.component';
import { type NoteList, PdfNoteListDialog } from './pdf-note-list-dialog.component';
import { PdfReaderBase, pdfReadingProviders } from './pdf-reader-base';
import { PdfViewerComponent } from './pdf-viewer.component';

/** Shows a document on the whole screen of a phone. */
@Component({
  selector: 'vl-pdf-reader',
  imports: [I18nKeyPipe, PdfNavComponent, PdfViewerComponent],
  providers: pdfReadingProviders,
  templateUrl: './pdf-reader.component.html',
  styleUrl: './pdf-reader.component.scss',
})
export class PdfReaderComponent extends PdfReaderBase {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialog = inject(MatDialog);
  private readonly events = inject(EventsService);

  /** The arrows that turn pages are there. A tap on the document takes them away, and another brings them back. */
  protected readonly pageView = signal(true);

  constructor() {
    super();
    // The names have to match those that are broadcast, such as `pdfSearchNotification` from the
    // bar, which has no other tie to this class.
    listenToEvents({
      closePdfNotification: () => this.reading.close(),
      pdfZoomOutNotification: () => this.incrementZoom(-0.1),
      pdfZoomInNotification: () => this.incrementZoom(0.1),
      pdfViewNotesNotification: () => this.viewNotes(),
      // Without `saveKey` and `hasTitle`, the dialog has an "Ok" button and no title.
      pdfAddNoteNotification: () =>
        this.notes.edit(this.page(), { closeKey: 'core::close' }, this.dialogSize()),
      pdfSearchNotification: (query) => this.search(query),
      pdfSearchPrevNotification: () => this.stepMatch(true),
      pdfSearchNextNotification: () => this.stepMatch(false),
    });

    // Whoever opens the reader by its address hasn't made room for it.
    this.events.broadcast('adjustLayoutForPdfViewerStartedNotification', { paddingTop: 0 });
    // Tied to the destruction and not to `close`, so it also happens when the user leaves by
    // another way.
    inject(DestroyRef).onDestroy(() =>
      this.events.broadcast('adjustLayoutForPdfViewerEndedNotification'),
    );

    // Runs again when the container appears or the zoom changes: at 1.1 swipes no longer turn
    // pages, and back at 1 they do.
    effect((onCleanup) => {
      const pages = this.document()?.container()?.nativeElement;
      // A page that is wider than the screen is moved by the same finger.
      if (!pages || this.zoom() > 1) return;
      const stops = [
        listenToGesture(pages, 'swipeleft', () => this.turnpage(1)),
        listenToGesture(pages, 'swiperight', () => this.turnpage(-1)),
      ];
      // Takes the old listeners away before each new run. Otherwise they would add up, and one
      // swipe would turn several pages.
      onCleanup(() => stops.forEach((stop) => stop()));
    });
  }

  protected togglePageView(): void {
    this.pageView.update((isOn) => !isOn);
  }

  private viewNotes(): void {
    // Without `canPrint` the list has neither a title nor a print button, so its result needs no
    // attention. It is empty while the notes aren't known.
    const data: NoteList = { notes: this.notes.all(), closeKey: 'core::close' };
    this.dialog.open(PdfNoteListDialog, { ...this.dialogSize(), data });
  }

  private dialogSize(): MatDialogConfig {
    // Leaves 20 pixels beside the dialog: a width of 390 gives 370px. `maxWidth` lifts the limit
    // that Material would set by itself.
    return { width: `${this.device.reportedDeviceWidth() - 20}px`, maxWidth: '100vw' };
  }
}
