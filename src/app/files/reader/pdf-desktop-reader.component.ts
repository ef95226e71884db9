/*
 * Shows the document of `PdfReading` on larger screens, and adds panels, search, keys, printing
 * and download to what `PdfReaderBase` does. Its state is in signals: the base holds the page and
 * the view, and this class adds the answer about the file, the outline and the chosen panel, from
 * which the rest is computed. Keys and buttons change those signals or call the services, which do
 * the actual work. Notes are read and saved through `PageNotes`, while printing opens a PDF that
 * the server makes, or the document itself.
 */
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatDialog } from '@angular/material/dialog';
import { MatMenu, MatMenuItem, MatMenuTrigger } from '@angular/material/menu';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import { reloadable } from '@app/core/requests/reloadable';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { NeedsClickDirective } from '@app/core/view/needs-click.directive';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { FileSharingWebServices } from '@app/files/data';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { PdfNoteListDialog, type NoteList } from './pdf-note-list-dialog.component';
import { PdfReaderBase, pdfReadingProviders } from './pdf-reader-base';
import { type PdfPanel, PdfSidePanelComponent } from './pdf-side-panel.component';
import { PdfViewerComponent } from './pdf-viewer.component';
import { ReaderButtonComponent } from './reader-button.component';

/**
 * Shown by `alert` as it stands, so it is a text and not a key for translation.
 */
const PRINT_HINT =
  'Please use the Print PDF button in the menu for a better rendering on the document';

/** Shows a document on desktops and tablets, with what helps to find one's way in a long one. */
@Component({
  selector: 'vl-pdf-desktop-reader',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    MatCheckbox,
    MatMenu,
    MatMenuItem,
    MatMenuTrigger,
    NeedsClickDirective,
    PdfSidePanelComponent,
    PdfViewerComponent,
    ReaderButtonComponent,
  ],
  providers: pdfReadingProviders,
  templateUrl: './pdf-desktop-reader.component.html',
  styleUrl: './pdf-desktop-reader.component.scss',
  host: {
    '[class.full-screen]': 'showContentsAsInlinePopup()',
    '[class.simpleuser]': 'simpleuser',
    '[class.on-background]': 'reading.isFromFrontEnd2()',
    '(window:keydown)': 'onKey($event)',
  },
})
export class PdfDesktopReaderComponent extends PdfReaderBase {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialog = inject(MatDialog);
  private readonly failureNotice = inject(FailureNotice);
  private readonly files = inject(FileSharingWebServices);
  private readonly helper = inject(HelperService);
  /**
   * Begins the addresses that `print` and `printNotes` put together.
   */
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  /** Embedded in another page, which closes the reader by itself. */
  protected readonly simpleuser = inject(RuntimeService).getValueForKey('simpleuser') === true;
  /**
   * Has to stand after `device` and before `zoom`, as fields get their values in the order they
   * are written.
   */
  protected readonly isTablet = this.device.deviceIsTablet();
  /**
   * Takes the place of the base's signal, so `incrementZoom` there works on this one: a first "+"
   * on a tablet asks for about 0.8, on a desktop for 1.1, before `boundedZoom` sets its limits.
   */
  protected override readonly zoom = signal(this.isTablet ? 0.7 : 1);
  protected readonly showContentsAsInlinePopup = signal(false);

  /** What may be done with a shared file. Without an answer, everything. */
  private readonly file = reloadable(
    (fileId) => this.files.getFile(fileId),
    () => this.reading.source.fileId,
  );
  /**
   * Only an explicit false forbids it; an answer without this field allows it too.
   */
  protected readonly downloadenabled = computed(() => this.file.value()?.downloadenabled ?? true);
  /**
   * Only this one value forbids printing; a missing or different one leaves it allowed.
   */
  protected readonly canPrint = computed(() => this.file.value()?.printing !== 'DISABLED');

  protected readonly outline = reloadable((view) => view.outline(), this.view);

  private readonly isNarrow = inject(Store).selectSignal(selectIsMaxWidth767);

  /** What the user has chosen to see beside the document, which may be nothing. */
  protected readonly panel = linkedSignal<PdfPanel | undefined>(() => {
    // Above the document, it would only push it out of sight.
    if (this.outline.isLoading() || this.isNarrow()) return undefined;
    // An empty outline counts like none, so the small pictures show instead. The user's choice
    // replaces this value until the outline or the width of the screen changes, and then it is
    // worked out anew.
    return this.outline.value()?.length ? 'outline' : 'snapshots';
  });
  /**
   * With no panel chosen, these are the ones that can be opened: a document with an outline but no
   * notes gives snapshots and outline. Once one is chosen, it alone is left.
   */
  protected readonly panels = computed(() => {
    const all: { panel: PdfPanel; text: string; isThere: boolean }[] = [
      { panel: 'snapshots', text: 'core::show_snapshots', isThere: true },
      { panel: 'notes', text: 'core::show_notes', isThere: this.notes.all().length > 0 },
      { panel: 'outline', text: 'core::show_outline', isThere: !!this.outline.value()?.length },
    ];
    const chosen = this.panel();
    // A chosen panel that has nothing to show drops out as well, which leaves an empty list.
    return all.filter(({ panel, isThere }) => isThere && (!chosen || chosen === panel));
  });

  protected readonly query = signal('');

  constructor() {
    super();
    // Without this, `PdfReading` would leave out the record for sources whose reading counts on
    // desktops only. It is read when the record is made, so setting it after the service has been
    // created is early enough.
    this.reading.isOnDesktop = true;
  }

  /**
   * Emptying the field alone would leave the old text in `lastSearchText`, where `stepMatch` would
   * still look for it.
   */
  protected clearQuery(): void {
    this.query.set('');
    this.search('');
  }

  protected async downloadPDF(): Promise<void> {
    // The document's own address, not `reading.address`, which on iPhones is that of a copy.
    const address = this.reading.source.address!;
    if (!this.device.deviceIsApp()) return this.helper.openFile(address, 'pdf');
    this.failureNotice.withdraw();
    try {
      // Also rejects when the download completes without a value, so that case is told to the user
      // as well.
      await firstValueFrom(this.helper.downloadFile(address));
    } catch (error) {
      void this.failureNotice.tell(error);
    }
  }

  /** The server prints a shared file page by page. */
  protected print(): void {
    const { address, fileId } = this.reading.source;
    const page = `${this.platform}/filesharing/pdfreader/page.pdf?fileid=${fileId}&page=${this.page()}`;
    // A file with the id 7, open at page 3, gives `fileid=7&page=3`. The comparison with undefined
    // lets an id of 0 count as a shared file; a document without an id is opened whole.
    void this.helper.openFile(fileId === undefined ? address! : page, 'pdf');
  }

  /**
   * Also changes an existing note, since `edit` fills the field with the text that the page
   * already has.
   */
  protected prepareAddNote(): void {
    void this.notes.edit(
      this.page(),
      { hasTitle: true, closeKey: 'activities::note_cancel', saveKey: 'activities::note_save' },
      { width: '500px' },
    );
  }

  protected async printNotes(): Promise<void> {
    const data: NoteList = {
      notes: this.notes.all(),
      closeKey: 'activities::note_cancel',
      canPrint: true,
    };
    const list = this.dialog.open(PdfNoteListDialog, { data, width: '600px', maxHeight: '600px' });
    // The print button closes the list with true. The other button, Escape or a click beside the
    // dialog give nothing that counts as true, and the method ends here.
    if (!(await firstValueFrom(list.afterClosed()))) return;
    // The id of the file goes out under the name `classid`.
    const path = `/activities/note/servlets/download.pdf?classid=${this.reading.source.fileId}`;
    await this.helper.openFile(this.platform + path, 'pdf');
  }

  /**
   * Listens on the window, so it hears keys wherever the focus is. The order of the cases matters:
   * printing comes first, then Escape, and only then the keys that an input field needs for
   * itself.
   */
  protected onKey(event: KeyboardEvent): void {
    const { key, ctrlKey, metaKey, target } = event;
    // Dialogs and the menu have their own use for keys.
    if (event.defaultPrevented || this.dialog.openDialogs.length > 0) return;
    // With Shift or Caps Lock the key arrives as "P", hence the lower case.
    if ((ctrlKey || metaKey) && key.toLowerCase() === 'p') {
      // Keeps the browser's own print dialog away; the next line keeps the key from listeners on
      // the window that were added later.
      event.preventDefault();
      event.stopImmediatePropagation();
      alert(PRINT_HINT);
    } else if (key === 'Escape') {
      // Comes before the check for input fields, so Escape closes the reader even while the user
      // types a search.
      event.preventDefault();
      void this.reading.close();
    } else if (!(target instanceof HTMLInputElement) && !ctrlKey && !metaKey) {
      // In an input field the arrows move the cursor, and "+" and "-" are text. With Ctrl or Cmd
      // they stay with the browser, which has its own zoom.
      this.onReadingKey(key);
    }
  }

  private onReadingKey(key: string): void {
    // Until the document is shown, the last page is 1, so the right arrow stays there. Unlike
    // `turnpage`, the arrows stop at both ends: on page 5 of 5, right stays on 5.
    const last = this.view()?.pageCount ?? 1;
    if (key === 'ArrowLeft') this.page.update((page) => Math.max(page - 1, 1));
    else if (key === 'ArrowRight') this.page.update((page) => Math.min(page + 1, last));
    else if (key === '+') this.incrementZoom(0.1);
    else if (key === '-') this.incrementZoom(-0.1);
  }
}
