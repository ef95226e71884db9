/*
 * Loads the question to learn its kind, then shows the part for that kind, which loads the
 * question and its answers for itself. Whether it's ready or has failed is put together from both
 * loads. A kind without a part shows nothing, yet still becomes ready, so that the page doesn't
 * wait for it.
 */
import { Component, computed, inject, input, viewChild } from '@angular/core';
import { AssessmentPlayerQuestionService, AssessmentQuestionType } from '@app/assessment/run';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ElementPart } from '../element-part';
import { AssessmentChoiceListComponent } from './choice-list.component';
import type { QuestionPart } from './question-part';
import { AssessmentTextChoicesComponent } from './text-choices.component';

const { CHECKBOXES, RADIO, TEXT_ANSWER } = AssessmentQuestionType;

/**
 * Where the learner answers a question, of whatever kind it is. Hidden, it still lets layers stand for
 * choices, and posts the answer.
 */
@Component({
  selector: 'vl-assessment-question-choices',
  imports: [AssessmentChoiceListComponent, AssessmentTextChoicesComponent, FailedListComponent],
  providers: [{ provide: ElementPart, useExisting: AssessmentQuestionChoicesComponent }],
  template: `
    @switch (type()) {
      @case (types.RADIO) {
        <vl-assessment-question-radio-choices #part [isHidden]="isHidden()" />
      }
      @case (types.CHECKBOXES) {
        <vl-assessment-question-checkbox-choices #part [isHidden]="isHidden()" />
      }
      @case (types.TEXT_ANSWER) {
        <vl-assessment-text-choices #part />
      }
    }
    @if (!type() && hasFailed()) {
      <vl-failed-list (retry)="retry()" />
    }
  `,
  host: {
    class: 'vl-assessment-fills-layer',
    // Choices leave an empty group, which names the question to screen readers.
    '[hidden]': 'isHidden() && !hasFailed() && type() === types.TEXT_ANSWER',
    '[class.vl-assessment-covers-page]': 'isHidden()',
  },
})
export class AssessmentQuestionChoicesComponent extends ElementPart {
  private readonly questions = inject(AssessmentPlayerQuestionService);
  /**
   * Undefined until the kind is known, and for good where no part is drawn.
   */
  private readonly part = viewChild<QuestionPart>('part');

  readonly isHidden = input(false);

  protected readonly types = AssessmentQuestionType;
  /**
   * Loads again when `retry` raises the count in `ElementRetries`.
   */
  protected readonly question = this.load(({ item, urlFor, index }) =>
    this.questions.getAssessmentQuestionWithId(item, urlFor, index),
  );
  protected readonly type = computed(() => this.question.value()?.choicetype);
  /** Also where nothing else is shown: the learner has to know, and to try again. */
  protected readonly hasFailed = computed(
    () => this.question.error() !== undefined || this.part()?.hasFailed() === true,
  );
  /**
   * While the question loads, its kind is undefined, so the second branch gives false. Afterwards
   * a drawn part decides. A dropdown has no part here and is ready once the load has ended, and so
   * is a failed load, whose kind stays unknown.
   */
  override readonly isReady = computed(() => {
    const isDrawn = ([CHECKBOXES, RADIO, TEXT_ANSWER] as unknown[]).includes(this.type());
    return isDrawn ? this.part()?.isReady() === true : !this.question.isLoading();
  });

  /**
   * Runs once. The base class reports the layer only if no other part is around this one, but the
   * notification is sent in either case.
   */
  protected override onReady(): void {
    super.onReady();
    this.eventBus.broadcast('AssessmentResultLoadedForElementNotification');
  }
}
