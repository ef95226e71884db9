/*
 * Shows the questions of the application form with the answers from the store, and writes each new
 * answer back under the question's key. Choosing and writing end in the same action. One question
 * has a further effect: its answer decides whether the fields that depend on it are reset as
 * disabled or as enabled.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import {
  isDependentVeuQuestion,
  isJobcenterQuestion,
  selectDependentVeuFieldsDisabled,
  selectVeuAnswer,
  selectVeuQuestions,
} from '@app/catalogue/data';
import {
  resetCustomDependentVeuFields,
  setAnswerForVeuQuestion,
} from '@app/catalogue/data/registration/registration.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { type RegisterQuestion, RegisterQuestionComponent } from './register-question.component';

interface Question extends RegisterQuestion<string> {
  /**
   * The answer is stored under it, and the template tracks the question by it.
   */
  key: string;
}

/** The form by which people ask for the grant that pays for their time at the class. */
@Component({
  selector: 'vl-catalogue-register-veu',
  imports: [AsyncPipe, EnterLeaveAnimation, I18nKeyV2Pipe, RegisterQuestionComponent],
  template: `
    <div enterLeaveAnimation>
      <p>{{ 'zoruzazozirudav::mandatoryQuestions' | i18nkeyv2 | async }}</p>
      @let pleaseChoose = 'zoruzazozirudav::select_an_option' | i18nkeyv2 | async;
      @for (question of questions(); track question.key) {
        <vl-register-question
          [question]="question"
          [placeholder]="question.type === 'SELECT' ? pleaseChoose : null"
          (chosen)="onChosen(question, $event)"
          (written)="onAnswered(question, $event)"
        />
      }
    </div>
  `,
})
export class CatalogueRegisterVeuComponent {
  private readonly store = inject(Store);
  private readonly veuQuestions = this.store.selectSignal(selectVeuQuestions);
  private readonly dependentsAreDisabled = this.store.selectSignal(
    selectDependentVeuFieldsDisabled,
  );

  protected readonly questions = computed(() =>
    (this.veuQuestions() || []).map((question): Question => {
      const { key, title, type, required, choices = [] } = question;
      // One string serves both kinds of question: as the only entry of `chosen` and as the `text`.
      // Only undefined counts as unanswered; an empty answer would give `chosen` one empty entry.
      const answer = this.store.selectSignal(selectVeuAnswer(key))();
      return {
        key,
        title,
        type,
        isRequired: required,
        choices,
        chosen: answer === undefined ? [] : [answer],
        text: answer ?? '',
        isDisabled: this.dependentsAreDisabled() && isDependentVeuQuestion(question),
      };
    }),
  );

  /**
   * The answer is stored in every case; only for the question that `isJobcenterQuestion`
   * recognises does the reset follow.
   */
  protected onChosen(question: Question, value: string): void {
    this.onAnswered(question, value);
    if (!isJobcenterQuestion(question)) return;
    // Decided by the title of the chosen option, not by its key, and with regard to upper and
    // lower case. If the value is '2' and that option is titled 'Nej', `disable` is true; for one
    // titled 'Ja' it's false. The action goes out either way, so a change of mind is passed on
    // too.
    const disable = question.choices.some(
      ({ key, title }) => key === value && title.includes('Nej'),
    );
    this.store.dispatch(resetCustomDependentVeuFields({ disable }));
  }

  protected onAnswered({ key }: Question, value: string): void {
    this.store.dispatch(setAnswerForVeuQuestion({ key, value }));
  }
}
