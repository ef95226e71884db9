import { Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import type { AssessmentDragndrop, AssessmentDragndropChoiceAnswer } from './element-data';
import type { UrlFunction } from './element-host';
import { notThereYet } from './not-there-yet';

/** Exercises in which layers are dragged onto others. A stub. */
@Service()
export class AssessmentPlayerDragndropService {
  getAssessmentDragndropWithId(
    _item: SequenceItem,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentDragndrop> {
    return notThereYet();
  }

  getChoiceAnswers(
    _item: SequenceItem,
    _itemId: number,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentDragndropChoiceAnswer[]> {
    return notThereYet();
  }

  /** The dragged layers' ids, by those of the targets that hold them. */
  postAnswer(
    _item: SequenceItem,
    _contents: ReadonlyMap<number, ReadonlyMap<number, unknown>>,
    _urlFor: UrlFunction,
  ): Promise<unknown> {
    return notThereYet();
  }

  purgeState(): void {}
}
