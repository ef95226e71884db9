import { computed, inject, Injectable, signal } from '@angular/core';
import { MatDialog, type MatDialogConfig } from '@angular/material/dialog';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { KEEPS_TYPED } from '@app/core/view/keep-typed';
import { FileSharingWebServices, type PageNote } from '@app/files/data';
import { PdfNoteEditDialog, type NoteQuestion } from './pdf-note-edit-dialog.component';
import { PdfReading } from './pdf-reading.service';

/** The user's notes on the pages of the document that is being read: one on each page. */
@Injectable()
export class PageNotes {
  private readonly dialog = inject(MatDialog);
  private readonly failureNotice = inject(FailureNotice);
  private readonly files = inject(FileSharingWebServices);
  private readonly source = inject(PdfReading).source;

  readonly areOffered = this.source.hasNotes === true;
  private readonly known = signal<PageNote[] | undefined>(undefined);
  /** By page. */
  readonly all = computed(() =>
    (this.known() ?? []).toSorted((one, other) => one.instanceid - other.instanceid),
  );

  constructor() {
    if (this.areOffered) this.load().catch(() => undefined);
  }

  /** Lets the user write the note of a page. */
  async edit(
    page: number,
    texts: Omit<NoteQuestion, 'text' | 'save'>,
    config?: MatDialogConfig,
  ): Promise<void> {
    try {
      // An empty field in place of a note that isn't known yet would end in its loss.
      if (!this.known()) await this.load();
    } catch (error) {
      return this.failureNotice.tell(error);
    }
    const data: NoteQuestion = {
      ...texts,
      text: this.all().find(({ instanceid }) => instanceid === page)?.note ?? '',
      save: (text) => this.save(page, text),
    };
    this.dialog.open(PdfNoteEditDialog, { ...KEEPS_TYPED, ...config, data });
  }

  private async load(): Promise<void> {
    this.known.set(await this.files.getNotes(this.source.fileId!));
  }

  private async save(page: number, text: string): Promise<void> {
    const saved = await this.files.addNoteToPage(this.source.fileId!, page, text);
    this.known.update((notes = []) => [...notes.filter(({ id }) => id !== saved.id), saved]);
  }
}
