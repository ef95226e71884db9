import { Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import type { AnswerFile } from '@app/core/events/course-events';
import type { AssessmentComment, AssessmentCommentAnswer } from './element-data';
import type { UrlFunction } from './element-host';
import { notThereYet } from './not-there-yet';

/** Comments, with the files and drawings that belong to them. A stub. */
@Service()
export class AssessmentPlayerCommentService {
  getAssessmentCommentWithId(
    _item: SequenceItem,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentComment> {
    return notThereYet();
  }

  getChoiceAnswer(
    _item: SequenceItem,
    _itemId: number,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentCommentAnswer | null> {
    return notThereYet();
  }

  /** The answer is encoded as a part of an address. */
  postAnswer(_item: SequenceItem, _answer: string, _urlFor: UrlFunction): Promise<string> {
    return notThereYet();
  }

  uploadFilesIfAny(
    _item: SequenceItem,
    _files: File[],
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<void> {
    return notThereYet();
  }

  /** A data address of a PNG picture. */
  uploadDrawingIfAny(_urlFor: UrlFunction, _index?: number, _drawing?: string): Promise<void> {
    return notThereYet();
  }

  getUploadedFiles(_urlFor: UrlFunction, _index?: number): Promise<AnswerFile[]> {
    return notThereYet();
  }

  deleteUploadedFile(_item: SequenceItem, _urlFor: UrlFunction, _fileName: string): Promise<void> {
    return notThereYet();
  }

  purgeState(): void {}
}
