/*
 * Loads questions and the answers given to them, and posts new answers by one of two routes, for
 * choices or for text. Loading and posting rest on the base class, and toData brings each question
 * into the shape that the page expects. The view of a question after handing in comes from a
 * different service.
 */
import { inject, Service } from '@angular/core';
import { listOf, numberOf, withNumbers, withTexts } from '@app/core/server/answers';
import type { SequenceItem } from '@app/course/sequencer';
import { AssessmentService } from './assessment.service';
import type { AssessmentChoiceAnswer, AssessmentQuestion } from './element-data';
import {
  type AnswersOf,
  ElementDataService,
  replyOf,
  withElementTexts,
} from './element-data.service';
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

  /**
   * Gives an empty list when the server has no answers, so callers can go through it without a
   * check.
   */
  async getChoiceAnswersForQuestion(...of: AnswersOf): Promise<AssessmentChoiceAnswer[]> {
    const answers = await this.getAnswers<AssessmentChoiceAnswer[]>(
      'question/result/answers',
      ...of,
    );
    return listOf(answers).map((answer) => withNumbers(answer, 'choiceid'));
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

  /**
   * Takes no question id, unlike the answer by choices: only the text is passed to the post of the
   * base class.
   */
  async postAnswerForQuestionOfTypeTEXTANSWER(
    item: SequenceItem,
    answer: string,
    urlFor: UrlFunction,
  ): Promise<unknown> {
    return replyOf(await this.post('question/answer/text', item, { answer }, urlFor));
  }

  /**
   * Numbers are converted first and texts second, each step working on the copy made by the one
   * before. A choice without a readable layerid gets -1, which keeps the field a number; a
   * question without choices gets an empty list.
   */
  protected override toData(question: AssessmentQuestion): AssessmentQuestion {
    return {
      ...withElementTexts(withNumbers(question, 'questionid', 'choicetype')),
      choices: listOf(question.choices).map((choice) => ({
        ...withTexts(withNumbers(choice, 'choiceid'), 'title'),
        layerid: numberOf(choice.layerid) ?? -1,
      })),
    };
  }

  /**
   * Turns the index into an element id, as results are looked up by id and not by position. Being
   * async, it also turns an error from getElement into a rejected promise.
   */
  async getResultQuestion(index?: number): Promise<ResultQuestion> {
    return this.results.getResultQuestion(this.getElement(index).elementid);
  }
}
