/*
 * Loads a question, its saved answers and, for the result page, the right choices as one state for
 * the parts that extend it. If one request fails, the whole state does, so answers that couldn't
 * be read aren't taken for an empty answer.
 */
import { computed, Directive, inject } from '@angular/core';
import { AssessmentPlayerQuestionService, designerPage } from '@app/assessment/run';
import { AnsweringPart } from '../answering-part';

/** A question with what the learner has answered so far, and on the result page with what is right. */
@Directive()
export abstract class QuestionPart extends AnsweringPart {
  protected readonly questions = inject(AssessmentPlayerQuestionService);

  protected readonly state = this.load(async ({ item, itemId, index, isResult, urlFor }) => {
    const question = await this.questions.getAssessmentQuestionWithId(item, urlFor, index);
    // On a designer's page no answers are requested, and the question looks unanswered.
    const answers = designerPage()
      ? []
      : await this.questions.getChoiceAnswersForQuestion(item, itemId, urlFor, index);
    const result = isResult ? await this.questions.getResultQuestion(index) : undefined;
    return { question, answers, right: result?.choices.filter(({ correct }) => correct) ?? [] };
  });
  /**
   * Also true after a failure, or the layer would be waited for without end.
   */
  override readonly isReady = computed(() => !this.state.isLoading());
  readonly hasFailed = computed(() => this.state.error() !== undefined);
  /** Nothing where the element has no result. */
  protected readonly isCorrect = computed(() => {
    const { index } = this.context();
    // Without an index there is no element to look up, and the result stays undefined.
    const element =
      index === undefined ? undefined : this.player.getAssessmentElementWithIndex(index);
    return element && this.player.getResultAnswerForElement(element.elementid)?.correct;
  });

  protected override isLoaded(): boolean {
    return this.state.value() !== undefined;
  }
}
