/*
 * Asks the server for a proposed subject and body as soon as it opens, lets the learner change
 * them, and sends the letter. The letter signal is the shared state: the form and setBody() write
 * to it, propose() merges the proposal into it, and sending reads it. The dialog closes when the
 * server accepts the address, and stays open after a refusal or an error.
 */
import { Component, inject, signal } from '@angular/core';
import { form, FormField, FormRoot } from '@angular/forms/signals';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel, MatPrefix } from '@angular/material/input';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { PercipioshareDialogService } from './percipioshare-dialog.service';

/**
 * What the opener passes in. The title and whichever identifiers are given go into the request for
 * the proposal.
 */
export interface PercipioShareDialogData {
  courseTitle: string;
  /** The course's class id. */
  id?: number;
  uuid?: string;
}

/**
 * Recommends an outside provider's course to somebody by e-mail. Open it 555 pixels wide.
 * @public
 */
@Component({
  imports: [
    FormField,
    FormRoot,
    I18nKeyPipe,
    MatDialogActions,
    MatDialogContent,
    MatDialogTitle,
    MatFormField,
    MatInput,
    MatLabel,
    MatPrefix,
    RichTextEditorComponent,
    SpinnerComponent,
  ],
  templateUrl: './percipio-share-dialog.component.html',
  styleUrl: './percipio-share-dialog.component.scss',
})
export class PercipioShareDialogComponent {
  private readonly data = inject<PercipioShareDialogData>(MAT_DIALOG_DATA);
  /**
   * The result is false after cancel() and undefined after a letter was sent.
   */
  private readonly dialog = inject<MatDialogRef<unknown, false>>(MatDialogRef);
  private readonly percipioshareDialogService = inject(PercipioshareDialogService);

  private readonly letter = signal({ userEmail: '', subject: '', body: '' });
  /**
   * The arrow function puts off reading the sending field, which is initialised further down and
   * is still undefined at this point.
   */
  protected readonly form = form(this.letter, { submission: { action: () => this.sending.run() } });
  /** The proposal is here, or won't come. Until then, the message can't be written. */
  protected readonly hasProposal = signal(false);
  /** False when the server didn't take the address. */
  protected readonly valid = signal(true);

  private readonly sending = attempt(async () => {
    // Takes back an earlier refusal while the new attempt runs.
    this.valid.set(true);
    const { userEmail, subject, body } = this.letter();
    const { value } = await this.percipioshareDialogService.sendMessage(userEmail, subject, body);
    // The answer is text, and "false" would count as true if it weren't compared.
    this.valid.set(value === 'true');
    if (this.valid()) this.dialog.close();
  });

  constructor() {
    keepTyped();
    // Not awaited, so the dialog is usable while the proposal is on its way.
    void this.propose();
  }

  protected cancel(): void {
    this.dialog.close(false);
  }

  protected setBody(body: string): void {
    // Makes a new object, since a signal doesn't notice a change inside the old one.
    this.letter.update((letter) => ({ ...letter, body }));
  }

  private async propose(): Promise<void> {
    const { courseTitle, id, uuid } = this.data;
    try {
      const { subject, body } = await this.percipioshareDialogService.getRecommendationMessage(
        courseTitle,
        id,
        uuid,
      );
      // A subject typed in the meantime wins: "For you" stays, while an empty one becomes the
      // proposed subject. The body is replaced regardless, as it can't be written before this.
      this.letter.update((typed) => ({ ...typed, subject: typed.subject || subject, body }));
    } catch {
      // The learner writes a message of their own.
    }
    // Reached after a failure too, or the message could never be written. It comes after the
    // update, so the proposed body is already in the letter.
    this.hasProposal.set(true);
  }
}
