import { Component, inject, signal, viewChild } from '@angular/core';
import { form } from '@angular/forms/signals';
import { attempt } from '@app/core/view/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { LineFieldComponent } from './line-field.component';
import type { Addressee, StudentTask } from './teacher-students';
import { TeacherStudentsService } from './teacher-students.service';

interface Picture {
  file: File;
  preview: string;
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
  protected readonly subject = signal<{ to: Addressee; task?: StudentTask } | undefined>(undefined);

  private readonly thread = signal({ title: '', message: '' });
  protected readonly form = form(this.thread);
  protected readonly picture = signal<Picture | undefined>(undefined);
  protected readonly isRefused = signal(false);

  /** What the server has taken so far. Trying again goes on from there. */
  private taken: { thread?: string; message?: string } = {};

  protected readonly creation = attempt(async () => {
    const subject = this.subject();
    if (!subject || !this.thread().title.trim()) return;
    const { title, message } = this.thread();
    const picture = this.picture();
    const taken = this.taken;
    taken.thread ??= await this.service.createThread(subject.to, title, subject.task);
    taken.message ??= await this.service.createMessage(taken.thread, message);
    if (picture) await this.service.saveUploadedImagesWithReply(taken.message, picture.file);
    // Another one may be open by now.
    if (subject === this.subject()) this.dialog().hide();
  });

  open(to: Addressee, task?: StudentTask): void {
    this.subject.set({ to, task });
    this.thread.set({ title: '', message: '' });
    this.picture.set(undefined);
    this.isRefused.set(false);
    this.taken = {};
    this.dialog().show();
  }

  protected async onThreadFileChanged(input: HTMLInputElement): Promise<void> {
    const file = input.files?.[0];
    // The same file may be chosen again.
    input.value = '';
    this.isRefused.set(!!file && !file.type.includes('image'));
    if (file && !this.isRefused()) this.picture.set({ file, preview: await dataUrlOf(file) });
    else this.picture.set(undefined);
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
