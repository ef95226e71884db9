import { inject, Service, signal } from '@angular/core';
import {
  type AssessmentComment,
  AssessmentPlayerCommentService,
  designerPage,
  readCommentAnswer,
} from '@app/assessment/run';
import type { AnswerFile } from '@app/core/events/course-events';
import type { ElementContext } from '../element-part';

/** What the learner puts together as an answer: a text or a drawing, and files that go with it. */
@Service({ autoProvided: false })
export class CommentDraft {
  private readonly comments = inject(AssessmentPlayerCommentService);

  readonly text = signal('');
  /** The data address of a PNG picture. It takes the place of a text: the server keeps one of the two. */
  readonly drawing = signal<string | undefined>(undefined);
  /** What is being drawn, as long as it hasn't been saved: it counts when the time is up. */
  sheet?: () => string | undefined;
  readonly uploadedFiles = signal<AnswerFile[]>([]);
  /** They are uploaded with the answer. */
  readonly pickedFiles = signal<File[]>([]);
  private savedText = '';
  private savedDrawing?: string;

  /** Resolves with what is asked: nobody can answer without having read it. */
  async load({ item, itemId, index, urlFor }: ElementContext): Promise<AssessmentComment> {
    const comment = await this.comments.getAssessmentCommentWithId(item, urlFor, index);
    if (designerPage()) return comment;
    const [files, answer] = await Promise.all([
      // Whoever can't see their files can still write.
      this.comments.getUploadedFiles(urlFor, index).catch(() => []),
      this.comments.getChoiceAnswer(item, itemId, urlFor, index),
    ]);
    const { text, drawing } = readCommentAnswer(answer?.answer);
    this.uploadedFiles.set(files);
    this.savedText = text;
    this.text.set(text);
    this.savedDrawing = drawing;
    this.drawing.set(drawing);
    return comment;
  }

  hasChanged(): boolean {
    const hasDrawn = !!this.sheet?.() || this.drawing() !== this.savedDrawing;
    return hasDrawn || this.text() !== this.savedText || this.pickedFiles().length > 0;
  }

  /** Files or a drawing that the server has yet to get. */
  hasFilesToSend(): boolean {
    const drawing = this.drawing();
    return this.pickedFiles().length > 0 || (!!drawing && drawing !== this.savedDrawing);
  }

  async deleteFile(file: AnswerFile, { item, urlFor }: ElementContext): Promise<void> {
    await this.comments.deleteUploadedFile(item, urlFor, file.fileName);
    this.uploadedFiles.update((files) => files.filter((one) => one !== file));
  }

  /** One step after the other. What has arrived isn't sent again when a later step fails. */
  async post(context: ElementContext): Promise<string> {
    const { item, index, urlFor } = context;
    const drawing = this.sheet?.() ?? this.drawing();
    this.drawing.set(drawing);
    if (drawing !== this.savedDrawing) {
      await this.comments.uploadDrawingIfAny(urlFor, index, drawing);
      this.savedDrawing = drawing;
    }
    const picked = this.pickedFiles();
    if (picked.length > 0) {
      await this.comments.uploadFilesIfAny(item, picked, urlFor, index);
      this.uploadedFiles.set(await this.comments.getUploadedFiles(urlFor, index));
      this.pickedFiles.update((files) => files.filter((file) => !picked.includes(file)));
    }
    return this.postWithoutFiles(context);
  }

  postWithoutFiles({ item, urlFor }: ElementContext): Promise<string> {
    const answer = this.drawing() ?? this.text();
    return this.comments.postAnswer(item, encodeURIComponent(answer), urlFor);
  }
}
