/*
 * Shows notes in a table that only reads them, and tells its opener by the result whether to
 * print. The opener passes a `NoteList` and waits for the dialog to close if it offers printing;
 * the dialog prints nothing itself. One flag, `canPrint`, decides on both the title and the print
 * button.
 */
import { Component, inject } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';
import type { PageNote } from '@app/files/data';

/**
 * What the opener passes as the dialog's data.
 */
export interface NoteList {
  /**
   * Shown in the order given, without sorting; `PageNotes.all` has them by page already. Their ids
   * have to differ, since the table tracks its rows by them.
   */
  notes: PageNote[];
  /** The key of the button's text. */
  closeKey: string;
  /** Offers to print the notes. */
  canPrint?: boolean;
}

/** Lists the notes of a document by page. Closes with true when they are to be printed. */
@Component({
  selector: 'vl-pdf-note-list-dialog',
  imports: [DialogTitleComponent, I18nKeyPipe, MatDialogActions, MatDialogClose, MatDialogContent],
  template: `
    @if (list.canPrint) {
      <vl-dialog-title [title]="'activities::notes' | i18nkey" />
    }
    <mat-dialog-content>
      <table>
        <thead>
          <tr>
            <th>{{ 'activities::page' | i18nkey }}</th>
            <th>{{ 'activities::note' | i18nkey }}</th>
          </tr>
        </thead>
        <tbody>
          @for (note of list.notes; track note.id) {
            <tr>
              <td>{{ note.instanceid }}</td>
              <td class="note">{{ note.note }}</td>
            </tr>
          }
        </tbody>
      </table>
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      @if (list.canPrint) {
        <button type="button" class="btn btn-start" [mat-dialog-close]="true">
          {{ 'core::print' | i18nkey }}
        </button>
      }
      <button type="button" class="btn btn-default" mat-dialog-close>
        {{ list.closeKey | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    table {
      width: 100%;
      border-collapse: collapse;
    }
    th,
    td {
      padding: 8px 16px 8px 0;
      border-bottom: 1px solid var(--mat-sys-outline-variant);
      text-align: start;
      vertical-align: top;
    }
    .note {
      width: 100%;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
    mat-dialog-actions {
      padding: 8px 24px 20px;
    }
  `,
})
export class PdfNoteListDialog {
  /**
   * Holds the array that was passed at opening, so a list that `PageNotes` builds later doesn't
   * appear here.
   */
  protected readonly list = inject<NoteList>(MAT_DIALOG_DATA);
}
