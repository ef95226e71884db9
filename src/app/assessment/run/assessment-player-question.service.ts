import { inject, Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import { AssessmentService } from './assessment.service';
import type { AssessmentChoiceAnswer, AssessmentQuestion } from './element-data';
import { ElementDataService, replyOf } from './element-data.service';
import type { UrlFunction } from './element-host';
import type { ResultQuestion } from './review-data';

/** Questions, and the answers to them. */
@Service()
export class AssessmentPlayerQuestionService extends ElementDataService<AssessmentQuestion> {
  private readonly results = inject(AssessmentService);

  getAssessmentQuestionWithId(
    item: SequenceItem,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<AssessmentQuestion> {
    return this.getData('question', item, urlFor, index);
  }

  getChoiceAnswersForQuestion(
    item: SequenceItem,
    itemId: number,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<AssessmentChoiceAnswer[]> {
    return this.getAnswers('question/result/answers', item, itemId, urlFor, index);
  }

  /** The ids of the chosen answers, joined by ",". */
  async postAnswersForChoices(
    item: SequenceItem,
    questionid: number,
    answers: string,
    urlFor: UrlFunction,
  ): Promise<unknown> {
    return replyOf(
      await this.post('question/answer/boolean', item, { questionid, answers }, urlFor),
    );
  }

  async postAnswerForQuestionOfTypeTEXTANSWER(
    item: SequenceItem,
    answer: string,
    urlFor: UrlFunction,
  ): Promise<unknown> {
    return replyOf(await this.post('question/answer/text', item, { answer }, urlFor));
  }

  async getResultQuestion(index?: number): Promise<ResultQuestion> {
    return this.results.getResultQuestion(this.getElement(index).elementid);
  }
}
