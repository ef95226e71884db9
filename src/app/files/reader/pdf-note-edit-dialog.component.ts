/*
 * Lets the user write one note in a dialog whose texts, first value and way of saving all come
 * from the caller as a `NoteQuestion`. Submitting the form runs `saving`, which hands the typed
 * text to the caller's `save` and closes the dialog only afterwards. The dialog itself knows
 * neither the page nor the server.
 */
import { CdkTextareaAutosize } from '@angular/cdk/text-field';
import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
} from '@angular/material/dialog';
import { MatFormField, MatInput } from '@angular/material/input';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';

export interface NoteQuestion {
  /**
   * Left out, the dialog has no title.
   */
  hasTitle?: true;
  /** The keys of the buttons' texts. */
  closeKey: string;
  /**
   * Without it the button reads "Ok".
   */
  saveKey?: string;
  /**
   * What the field holds at first; `PageNotes` gives an empty text for a page without a note.
   */
  text: string;
  /**
   * Has to reject when saving fails, as a promise that resolves closes the dialog.
   */
  save(text: string): Promise<void>;
}

/** Takes a note, and stays until the server has it. */
@Component({
  selector: 'vl-pdf-note-edit-dialog',
  imports: [
    CdkTextareaAutosize,
    DialogTitleComponent,
    FormField,
    FormRoot,
    I18nKeyPipe,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatFormField,
    MatInput,
  ],
  template: `
    @if (question.hasTitle) {
      <vl-dialog-title
        [title]="('activities::note' | i18nkey) + ' ' + ('activities::page' | i18nkey)"
      />
    }
    <form [formRoot]="note">
      <mat-dialog-content>
        <mat-form-field subscriptSizing="dynamic">
          <textarea
            matInput
            cdkFocusInitial
            placeholder="Note"
            aria-label="Note"
            cdkTextareaAutosize
            cdkAutosizeMinRows="2"
            cdkAutosizeMaxRows="15"
            [formField]="note.text"
          ></textarea>
        </mat-form-field>
      </mat-dialog-content>
      <mat-dialog-actions class="vl-buttons">
        <button class="btn btn-start" [attr.aria-disabled]="note().submitting()">
          {{ question.saveKey ? (question.saveKey | i18nkey) : 'Ok' }}
        </button>
        <button type="button" class="btn btn-default" mat-dialog-close>
          {{ question.closeKey | i18nkey }}
        </button>
      </mat-dialog-actions>
    </form>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
    mat-dialog-actions {
      padding: 8px 24px 20px;
    }
  `,
})
export class PdfNoteEditDialog {
  /**
   * Stands before `note`, whose first value is read from it at once.
   */
  protected readonly question = inject<NoteQuestion>(MAT_DIALOG_DATA);
  private readonly dialog = inject(MatDialogRef);

  /**
   * `saving` is declared below, which works because the action reads it only when the form is
   * submitted.
   */
  protected readonly note = form(signal({ text: this.question.text }), {
    submission: { action: () => this.saving.run() },
  });
  private readonly saving = attempt(async () => {
    // The text is read at this moment, not when the dialog opened. If the call rejects, the next
    // line is not reached, and the dialog stays with what was typed.
    await this.question.save(this.note().value().text);
    this.dialog.close();
  });

  constructor() {
    keepTyped();
  }
}
