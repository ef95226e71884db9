import { Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import type { AssessmentChoiceAnswer, AssessmentQuestion } from './element-data';
import type { ResultQuestion } from './review-data';
import type { UrlFunction } from './element-host';
import { notThereYet } from './not-there-yet';

/** Questions, and the answers to them. A stub. */
@Service()
export class AssessmentPlayerQuestionService {
  /** Of the current element, unless an index is given. So it is with all of them. */
  getAssessmentQuestionWithId(
    _item: SequenceItem,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentQuestion> {
    return notThereYet();
  }

  getChoiceAnswersForQuestion(
    _item: SequenceItem,
    _itemId: number,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentChoiceAnswer[]> {
    return notThereYet();
  }

  /** The ids of the chosen answers, joined by ",". */
  postAnswersForChoices(
    _item: SequenceItem,
    _questionId: number,
    _answers: string,
    _urlFor: UrlFunction,
  ): Promise<unknown> {
    return notThereYet();
  }

  postAnswerForQuestionOfTypeTEXTANSWER(
    _item: SequenceItem,
    _answer: string,
    _urlFor: UrlFunction,
  ): Promise<unknown> {
    return notThereYet();
  }

  getResultQuestion(_index?: number): Promise<ResultQuestion> {
    return notThereYet();
  }

  purgeState(): void {}
}
