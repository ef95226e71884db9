/*
 * Loads a question along with the answers given to it, and merges them into one object for the
 * template: which choices were picked, what was written, and whether a choice was picked at all.
 * For a written question, the choices are listed under a heading as the correct ones. The note
 * about a missing answer shows only when there is neither a text nor a picked choice.
 */
import { Component, inject, input } from '@angular/core';
import { type AssessmentResult, AssessmentService } from '@app/assessment/run';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { FailedListComponent } from '@app/ui/failed-list.component';

/** What somebody has chosen or written in a question, and what would have been right. */
@Component({
  selector: 'vl-assessment-question',
  imports: [AuthoredHtmlDirective, FailedListComponent, I18nKeyPipe, PlainTextPipe],
  template: `
    @if (question.value(); as question) {
      <h2>{{ 'assessment::question' | i18nkey }}: {{ question.title | plaintext }}</h2>
      <h3>{{ 'assessment::answers' | i18nkey }}:</h3>
      @if (question.written; as text) {
        <div class="comment">{{ text }}</div>
      } @else if (!question.isAnswered) {
        <p class="missing">{{ 'assessment::missinganswer' | i18nkey }}</p>
      }
      @if (question.isToBeWritten) {
        <h3>
          {{
            (question.choices.length > 1
              ? 'assessment::assessmentResultPageOtherCorrectChoices'
              : 'assessment::assessmentResultPageCorrectChoice'
            ) | i18nkey
          }}:
        </h3>
      }
      <ul>
        @for (choice of question.choices; track choice.choiceid) {
          <li [class.right]="choice.correct" [class.picked]="choice.isPicked">
            <span class="material-icons" aria-hidden="true">
              {{ choice.correct ? 'done' : choice.isPicked ? 'clear' : '' }}
            </span>
            <div [authoredHtml]="choice.title || choice.text"></div>
          </li>
        }
      </ul>
    } @else if (question.error() !== undefined) {
      <vl-failed-list [answer]="question" />
    }
  `,
  styleUrl: './review-element.scss',
})
export class ReviewQuestionComponent {
  readonly element = input.required<AssessmentResult['assessment']['elements'][number]>();
  readonly resultid = input.required<number>();
  readonly componentaccessid = input.required<number>();

  private readonly assessments = inject(AssessmentService);

  protected readonly question = reloadable(async () => {
    // If either request fails, the whole load fails, so a question doesn't pass for unanswered
    // because its answers couldn't be read.
    const [question, answers] = await Promise.all([
      this.assessments.getResultQuestion(this.element().elementid),
      this.assessments.getResultQuestionAnswers(
        this.componentaccessid(),
        this.resultid(),
        this.element().elementid,
      ),
    ]);
    // For [{ choiceid: 2 }] this is [2], so choice 2 is picked and choice 1 isn't. A written
    // answer without a choiceid adds undefined, which matches neither.
    const picked = answers.map(({ choiceid }) => choiceid);
    const choices = question.choices.map((choice) => ({
      ...choice,
      isPicked: picked.includes(choice.choiceid),
    }));
    // One choice with a text is enough to make the question a written one. `written` takes the
    // first answer whose text isn't empty. `isAnswered` looks at picked choices alone, so the
    // template has to ask for `written` first.
    return {
      ...question,
      choices,
      isToBeWritten: choices.some(({ text }) => text),
      written: answers.find(({ text }) => text)?.text,
      isAnswered: choices.some(({ isPicked }) => isPicked),
    };
  });
}
