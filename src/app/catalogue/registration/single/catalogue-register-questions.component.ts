/*
 * Turns the questions of the class's sessions into the shape that `RegisterQuestionComponent`
 * draws, and carries the answers back to the store. Each question brings along the ids its answer
 * has to name, so the handlers only add what was chosen or written. No answer is held here: after
 * a dispatch the store changes, and `sessions` is computed again with the new choices and texts.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import {
  type CourseClassSession,
  type ParticipantAnswer,
  selectParticipantChoiceAnswer,
  selectParticipantTextAnswer,
  selectRegistrationHasSingleSession,
  selectRegistrationSessions,
} from '@app/catalogue/data';
import {
  setAnswerForParticipantQuestion,
  setTextAnswerForParticipantQuestion,
} from '@app/catalogue/data/registration/registration.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { type Selector, Store } from '@ngrx/store';
import { type RegisterQuestion, RegisterQuestionComponent } from './register-question.component';

/**
 * The choices are keyed by their numeric ids.
 */
interface Question extends RegisterQuestion<number> {
  /** What every answer to it says. */
  answer: ParticipantAnswer;
}

/** Asks what the sessions of the class want to know from everybody who comes. */
@Component({
  selector: 'vl-catalogue-register-questions',
  imports: [AsyncPipe, EnterLeaveAnimation, I18nKeyV2Pipe, RegisterQuestionComponent],
  template: `
    <div enterLeaveAnimation>
      <p>{{ 'zoruzazozirudav::mandatoryQuestions' | i18nkeyv2 | async }}</p>
      @for (session of sessions(); track session.sessionId) {
        @if (!hasSingleSession()) {
          <h2>{{ session.moduleTitle }}</h2>
        }
        @for (question of session.questions; track question.answer.questionid) {
          <vl-register-question
            [question]="question"
            [placeholder]="'zoruzazozirudav::enter_text_here' | i18nkeyv2 | async"
            (chosen)="onChosen(question, $event)"
            (written)="onWritten(question, $event)"
          />
        }
      }
    </div>
  `,
})
export class CatalogueRegisterQuestionsComponent {
  private readonly store = inject(Store);
  private readonly registrationSessions = this.store.selectSignal(selectRegistrationSessions);
  /**
   * Comes from the store and not from the length of `sessions`, which leaves out those without
   * questions. A lone session in the list can therefore still have its heading.
   */
  protected readonly hasSingleSession = this.store.selectSignal(selectRegistrationHasSingleSession);

  /**
   * Sessions that ask nothing are left out, and their headings with them. As long as the sessions
   * aren't known the list is empty. The objects are new with each computation, so the template
   * tracks them by id; otherwise the fields could be rebuilt while somebody is typing.
   */
  protected readonly sessions = computed(() =>
    (this.registrationSessions() ?? [])
      .map((session) => ({ ...session, questions: this.questionsOf(session) }))
      .filter(({ questions }) => questions.length > 0),
  );

  protected onChosen({ answer, choices }: Question, choiceid: number): void {
    // The action takes the position as well as the id: with the choices 11, 12 and 13, choosing 12
    // gives the index 1. An id that isn't among them would give -1.
    const choiceindex = choices.findIndex(({ key }) => key === choiceid);
    this.store.dispatch(setAnswerForParticipantQuestion({ ...answer, choiceindex, choiceid }));
  }

  protected onWritten({ answer }: Question, answertext: string): void {
    this.store.dispatch(setTextAnswerForParticipantQuestion({ ...answer, answertext }));
  }

  /**
   * `questionindex` counts from 0 within one session, so it says which question is meant only
   * together with `sessionid`. A choice is left out of `chosen` only when its selector gives
   * exactly `false`; any other value, even an empty string, counts as chosen. Missing questions or
   * choices become empty lists.
   */
  private questionsOf({ sessionId, participantQuestions = [] }: CourseClassSession): Question[] {
    return participantQuestions.map(
      ({ id, title, questionType, mandatory, choices = [] }, index) => ({
        title,
        type: questionType,
        isRequired: mandatory,
        choices: choices.map((choice) => ({ key: choice.id, title: choice.title })),
        chosen: choices
          .map((choice) => choice.id)
          .filter(
            (choice) => this.read(selectParticipantChoiceAnswer(sessionId, id, choice)) !== false,
          ),
        text: this.read(selectParticipantTextAnswer(sessionId, id)),
        answer: {
          sessionid: sessionId,
          questionindex: index,
          questionid: id,
          questiontype: questionType,
        },
      }),
    );
  }

  private read<T>(selector: Selector<object, T>): T {
    // Reading the signal inside `computed` is what makes `sessions` follow each single answer in
    // the store.
    return this.store.selectSignal(selector)();
  }
}
