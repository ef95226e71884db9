/*
 * Loads the comment elements of a running assessment and sends what the learner answers: text
 * through the post of the base class, files and drawings through a separate media route. Media
 * requests name the attempt and the element by ids taken from the player, and they share one
 * method that watches their progress. Files that have arrived are remembered for as long as the
 * service lives, so that posting an answer again sends only what is new.
 */
import { HttpParams } from '@angular/common/http';
import { Service } from '@angular/core';
import type { AnswerFile } from '@app/core/events/course-events';
import { listOf, recordOf } from '@app/core/server/answers';
import { formOf } from '@app/core/server/form';
import type { SequenceItem } from '@app/course/sequencer';
import { firstValueFrom, lastValueFrom, timeout } from 'rxjs';
import type { AssessmentComment, AssessmentCommentAnswer } from './element-data';
import { type AnswersOf, ElementDataService, withElementTexts } from './element-data.service';
import type { UrlFunction } from './element-host';

/** The icons of uploaded files, by their kind. */
export const AssessmentCommentMimeTypeToMatIconMapping: Partial<Record<string, string>> = {
  image: 'image',
  audio: 'audiotrack',
  video: 'movie',
};

/** How long an upload may stand still. As long as it moves, it may take any time. */
const PATIENCE = 60_000;

/**
 * Serves twice: as the test for a drawing that can be sent, and as the part that is cut off before
 * sending.
 */
const PNG = 'data:image/png;base64,';

/** Comments, with the files and drawings that belong to them. */
@Service()
export class AssessmentPlayerCommentService extends ElementDataService<AssessmentComment> {
  /** When the rest of an answer has to be posted again, they are there already. */
  private readonly uploaded = new WeakSet<File>();

  getAssessmentCommentWithId(
    item: SequenceItem,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<AssessmentComment> {
    return this.getData('comment', item, urlFor, index);
  }

  async getChoiceAnswer(...of: AnswersOf): Promise<AssessmentCommentAnswer | undefined> {
    return recordOf(
      await this.getAnswers<AssessmentCommentAnswer | null>('comment/result/answer', ...of),
    );
  }

  /** The answer is encoded as a part of an address. */
  postAnswer(item: SequenceItem, answer: string, urlFor: UrlFunction): Promise<string> {
    return this.post('comment/answer', item, { answer }, urlFor);
  }

  /**
   * Sends the files in one request, so they succeed or fail together. With three files of which
   * one has been uploaded before, the form holds two.
   */
  async uploadFilesIfAny(
    _item: SequenceItem,
    files: File[],
    urlFor: UrlFunction,
    index?: number,
  ): Promise<void> {
    // Files are compared as objects, not by name: the same file picked a second time is a new
    // object and is sent again.
    const newFiles = files.filter((file) => !this.uploaded.has(file));
    if (newFiles.length === 0) return;
    const form = this.formAbout(index);
    form.append('preview', String(this.preview));
    for (const file of newFiles) form.append('file', file);
    await this.postMedia('upload', form, urlFor);
    // Marked only once the request has succeeded. After a failure the files stay unmarked, and the
    // next try sends them again.
    for (const file of newFiles) this.uploaded.add(file);
  }

  /** A data address of a PNG picture. */
  async uploadDrawingIfAny(urlFor: UrlFunction, index?: number, drawing?: string): Promise<void> {
    // Without a drawing, or with an address of another kind, nothing is sent and the promise
    // resolves.
    if (!drawing?.startsWith(PNG)) return;
    const { elementid } = this.getElement(index);
    // Only what follows the comma of the data address is sent. Element and attempt are named in
    // the path here, not in the form.
    const body = formOf({ pngdata: drawing.slice(PNG.length), preview: this.preview });
    const path = `upload/${elementid}/${this.player.getAssessmentResultId()}/png`;
    await this.postMedia(path, body, urlFor);
  }

  async getUploadedFiles(urlFor: UrlFunction, index?: number): Promise<AnswerFile[]> {
    const resultid = String(this.player.getAssessmentResultId());
    const { elementid } = this.getElement(index);
    const files = await firstValueFrom(
      this.http.get<AnswerFile[] | null>(urlFor('/assessment/comment/answer/media/list'), {
        params: { resultid, elementid },
      }),
    );
    return listOf(files);
  }

  /**
   * Names the file by its file name alone. No index is passed on, so the element is the one that
   * getElement chooses by itself.
   */
  async deleteUploadedFile(
    _item: SequenceItem,
    urlFor: UrlFunction,
    fileName: string,
  ): Promise<void> {
    const form = this.formAbout();
    form.append('filename', fileName);
    await this.postMedia('delete', form, urlFor);
  }

  protected override toData(comment: AssessmentComment): AssessmentComment {
    return withElementTexts(comment);
  }

  /**
   * The fields that uploading and deleting have in common; each caller appends its own to the new
   * form.
   */
  private formAbout(index?: number): FormData {
    const form = new FormData();
    form.append('resultid', String(this.player.getAssessmentResultId()));
    form.append('elementid', String(this.getElement(index).elementid));
    return form;
  }

  private async postMedia(
    path: string,
    body: FormData | HttpParams,
    urlFor: UrlFunction,
  ): Promise<void> {
    const url = urlFor(`/assessment/comment/answer/media/${path}`);
    // Asking for events with progress reports makes the request emit while it is under way. With
    // the response alone there would be a single value at the end, and a slow upload would look
    // like one that stands still.
    const events = this.http.post(url, body, {
      responseType: 'text',
      observe: 'events',
      reportProgress: true,
    });
    // The limit holds for the wait before the first event and between any two, not for the whole.
    // When it runs out, the promise rejects and the request is cancelled; otherwise it resolves
    // when the response is complete.
    await lastValueFrom(events.pipe(timeout({ each: PATIENCE })));
  }
}
