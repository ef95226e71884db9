/*
 * Runs a dialog that turns a title, a text and perhaps a picture into a thread, through requests
 * that build on one another: the thread, its first message, then the attachment. The ids that the
 * server answers with are kept in the current Subject, so a second run skips the steps that are
 * done. The identity of that Subject also tells a run whether its dialog is still the open one.
 * open() has to come first, since without a Subject a run sends nothing.
 */
import { Component, inject, signal, viewChild, type WritableSignal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { LineFieldComponent } from './line-field.component';
import type { Addressee, StudentTask } from './teacher-students';
import { TeacherStudentsService } from './teacher-students.service';

interface Subject {
  to: Addressee;
  task?: StudentTask;
  /** The ids of what the server has taken so far. Trying again goes on from there. */
  thread: WritableSignal<string | undefined>;
  message: WritableSignal<string | undefined>;
}

/** A dialog in which a teacher writes to a student or a group. */
@Component({
  selector: 'vl-new-thread',
  imports: [I18nKeyPipe, LineFieldComponent, ModalDialogComponent, RichTextEditorComponent],
  templateUrl: './new-thread.component.html',
  styleUrl: './dialogs.scss',
})
export class NewThreadComponent {
  private readonly service = inject(TeacherStudentsService);

  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly subject = signal<Subject | undefined>(undefined);

  private readonly thread = signal({ title: '', message: '' });
  protected readonly form = form(this.thread);
  protected readonly picture = signal<File | undefined>(undefined);
  protected readonly preview = reloadable(dataUrlOf, this.picture);
  protected readonly isRefused = signal(false);

  protected readonly creation = attempt(async () => {
    const subject = this.subject();
    if (!subject || !this.thread().title.trim()) return;
    // Title, text and picture are read before the first await, so that what is typed or opened
    // later can't mix into this run.
    const { title, message } = this.thread();
    const picture = this.picture();
    const { to, task } = subject;
    // With the ids 70 and 71 already kept, neither request is sent again and the run goes straight
    // to the picture.
    const thread = subject.thread() ?? (await this.service.createThread(to, title, task));
    subject.thread.set(thread);
    const answer = subject.message() ?? (await this.service.createMessage(thread, message));
    subject.message.set(answer);
    if (picture) await this.service.saveUploadedImagesWithReply(answer, picture);
    // Another one may be open by now.
    if (subject === this.subject()) this.dialog().hide();
  });

  open(to: Addressee, task?: StudentTask): void {
    // A new object with empty ids at each opening, even for the same addressee, so that a run of
    // an earlier dialog fails the comparison with this.subject().
    this.subject.set({ to, task, thread: signal(undefined), message: signal(undefined) });
    this.thread.set({ title: '', message: '' });
    this.picture.set(undefined);
    this.isRefused.set(false);
    this.dialog().show();
  }

  protected async create(): Promise<void> {
    const subject = this.subject();
    await this.creation.run();
    // The dialog was closed during the run. onClosed() leaves the clearing to this place then,
    // because the thread's id may arrive after closing.
    if (subject !== this.subject()) this.removeIfEmpty(subject);
  }

  protected onClosed(): void {
    const subject = this.subject();
    // Cleared first, so a run that ends later sees that its dialog is gone.
    this.subject.set(undefined);
    this.creation.giveUp();
    if (!this.creation.isRunning()) this.removeIfEmpty(subject);
  }

  /** Whoever gives a message up leaves no thread behind in which nothing stands. */
  private removeIfEmpty(subject?: Subject): void {
    const thread = subject?.thread();
    // Once a message id is known the thread stays, even if the picture failed.
    if (thread === undefined || subject?.message() !== undefined) return;
    this.service.deleteThread(thread);
    subject?.thread.set(undefined);
  }

  protected onThreadFileChanged(input: HTMLInputElement): void {
    const file = input.files?.[0];
    // The same file may be chosen again.
    input.value = '';
    // No file at all counts as no picture, not as a refused one.
    this.isRefused.set(!!file && !file.type.includes('image'));
    this.picture.set(this.isRefused() ? undefined : file);
  }
}

function dataUrlOf(file: File): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
