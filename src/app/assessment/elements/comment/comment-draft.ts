import { inject, Service, signal } from '@angular/core';
import {
  AssessmentPlayerCommentService,
  designerPage,
  readCommentAnswer,
} from '@app/assessment/run';
import type { AnswerFile } from '@app/core/events/course-events';
import type { ElementContext } from '../element-part';

/** What the learner puts together as an answer. The server keeps one text, or a drawing in its place. */
@Service({ autoProvided: false })
export class CommentDraft {
  private readonly comments = inject(AssessmentPlayerCommentService);

  readonly text = signal('');
  /** The data address of a PNG picture. */
  readonly drawing = signal<string | undefined>(undefined);
  /** A drawing takes the place of the text, unless something is written there. */
  readonly isWritten = signal(true);
  readonly uploadedFiles = signal<AnswerFile[]>([]);
  /** They are uploaded with the answer. */
  readonly pickedFiles = signal<File[]>([]);
  private savedDrawing?: string;

  async load({ item, itemId, index, urlFor }: ElementContext): Promise<void> {
    if (designerPage()) return;
    const [files, answer] = await Promise.all([
      this.comments.getUploadedFiles(urlFor, index),
      this.comments.getChoiceAnswer(item, itemId, urlFor, index),
    ]);
    const { text, drawing } = readCommentAnswer(answer?.answer);
    this.uploadedFiles.set(files);
    this.text.set(text);
    this.savedDrawing = drawing;
    this.draw(drawing);
  }

  draw(drawing: string | undefined): void {
    this.drawing.set(drawing);
    this.isWritten.set(!drawing || this.text().trim() !== '');
  }

  async deleteFile(file: AnswerFile, { item, urlFor }: ElementContext): Promise<void> {
    await this.comments.deleteUploadedFile(item, urlFor, file.fileName);
    this.uploadedFiles.update((files) => files.filter((one) => one !== file));
  }

  /** One step after the other. What has arrived isn't sent again when a later step fails. */
  async post({ item, index, urlFor }: ElementContext): Promise<string> {
    const drawing = this.drawing();
    if (drawing !== this.savedDrawing) {
      await this.comments.uploadDrawingIfAny(urlFor, index, drawing);
      this.savedDrawing = drawing;
    }
    const files = this.pickedFiles();
    if (files.length > 0) {
      await this.comments.uploadFilesIfAny(item, files, urlFor, index);
      this.pickedFiles.update((picked) => picked.filter((file) => !files.includes(file)));
      this.uploadedFiles.set(await this.comments.getUploadedFiles(urlFor, index));
    }
    const text = this.text();
    const answer = text.trim() ? text : (drawing ?? '');
    return this.comments.postAnswer(item, encodeURIComponent(answer), urlFor);
  }
}
