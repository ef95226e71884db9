/*
 * Shows a written answer either as an editable text field or, on the result page, as plain text
 * with the right answers and a badge. The saved answer is derived from the loaded state, and the
 * editable text starts from it. Typing changes only the local text; hasChanged compares it with
 * the saved one, and post hands it to the questions service. If there is no state because loading
 * has failed, a list with a retry takes the place of both views.
 */
import { Component, computed, linkedSignal } from '@angular/core';
import { CourseDirectionDirective } from '@app/assessment/run';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { AssessmentResultpageQuestionBadgeComponent } from '../result-badge.component';
import { QuestionPart } from './question-part';

/** The answer to a question that the learner writes, and on the result page the ones that count as right. */
@Component({
  selector: 'vl-assessment-text-choices',
  imports: [
    AssessmentResultpageQuestionBadgeComponent,
    CourseDirectionDirective,
    FailedListComponent,
    I18nKeyPipe,
    PlainTextPipe,
  ],
  template: `
    @if (state.value(); as loaded) {
      @if (context().isResult) {
        <div vlCourseDirection class="vl-assessment-resultpage-choice">
          <div>
            {{ 'assessment::assessmentYourAnswer' | i18nkey }}
            <p class="vl-assessment-given-answer">{{ text() }}</p>
            @if (context().showsCorrectAnswers && loaded.right.length > 0) {
              <b>{{ 'assessment::assessmentPleaseNote' | i18nkey }}</b>
              {{
                (loaded.right.length > 1
                  ? 'assessment::assessmentResultPageOtherCorrectChoices'
                  : 'assessment::assessmentResultPageCorrectChoice'
                ) | i18nkey
              }}
              @for (choice of loaded.right; track choice.choiceid) {
                <span class="vl-assessment-right-answer">{{ choice.text | plaintext }}</span>
              }
            }
          </div>
        </div>
        @if (context().showsCorrectAnswers) {
          <vl-assessment-resultpage-question-badge [correctAnswered]="isCorrect()" />
        }
      } @else {
        <div
          role="group"
          class="vl-assessment-answer-field"
          [class.vl-assessment-phone-mat-list-item]="isPhone"
          [attr.aria-label]="(loaded.question.text | plaintext) || null"
        >
          <textarea
            #field
            vlCourseDirection
            class="assessmentChoiceCustomStyles vl-assessment-written-answer"
            [attr.aria-label]="'assessment::enterAnswer' | i18nkey"
            [placeholder]="'assessment::enterAnswer' | i18nkey"
            [value]="text()"
            (input)="text.set(field.value)"
          ></textarea>
        </div>
      }
    } @else if (hasFailed()) {
      <vl-failed-list (retry)="retry()" />
    }
  `,
  host: { class: 'vl-assessment-fills-layer' },
})
export class AssessmentTextChoicesComponent extends QuestionPart {
  /**
   * The first answer with a non-empty text counts as the learner's. It is an empty string while
   * nothing is loaded or no answer has a text, so an untouched field doesn't count as changed.
   */
  private readonly savedText = computed(
    () => this.state.value()?.answers.find(({ text }) => text)?.text ?? '',
  );
  /**
   * Can be written by the field, but is reset whenever the saved text changes. With "ab" saved and
   * "abc" typed, a reload that yields "ab" again leaves the typed text alone, while one that
   * yields "x" replaces it.
   */
  protected readonly text = linkedSignal(this.savedText);

  override hasChanged(): boolean {
    return this.text() !== this.savedText();
  }

  override post(): Promise<unknown> {
    const { item, urlFor } = this.context();
    // Only white space at the end is cut, so leading blanks and line breaks within the answer are
    // posted. A text of nothing but blanks is posted as an empty string.
    const answer = this.text().trimEnd();
    return this.questions.postAnswerForQuestionOfTypeTEXTANSWER(item, answer, urlFor);
  }
}
