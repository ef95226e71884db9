/*
 * Loads what one person answered to a comment element, and shows it as a drawing, as text or as
 * missing. The three inputs make up the request, and `readCommentAnswer` turns the raw reply into
 * the drawing and the text that the template chooses between. A drawing goes before text, and a
 * missing answer is mentioned only where the element is evaluated.
 */
import { Component, inject, input } from '@angular/core';
import { type AssessmentResult, AssessmentService, readCommentAnswer } from '@app/assessment/run';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';

/** What somebody has written or drawn. */
@Component({
  selector: 'vl-assessment-review-comment',
  imports: [FailedListComponent, I18nKeyPipe, PlainTextPipe, SafePipe],
  template: `
    @if (answer.value(); as answer) {
      <h2>{{ 'assessment::comment' | i18nkey }}: {{ element().title | plaintext }}</h2>
      <h3>{{ 'assessment::answer' | i18nkey }}:</h3>
      @if (answer.drawing; as drawing) {
        <img [src]="drawing | safe: 'url'" [alt]="'assessment::answer' | i18nkey" />
      } @else if (answer.text.trim()) {
        <div class="comment">{{ answer.text }}</div>
      } @else if (element().evaluate) {
        <p class="missing">{{ 'assessment::missinganswer' | i18nkey }}</p>
      }
    } @else if (answer.error() !== undefined) {
      <vl-failed-list [answer]="answer" />
    }
  `,
  styleUrl: './review-element.scss',
})
export class ReviewCommentComponent {
  readonly element = input.required<AssessmentResult['assessment']['elements'][number]>();
  readonly resultid = input.required<number>();
  readonly componentaccessid = input.required<number>();

  private readonly assessments = inject(AssessmentService);

  protected readonly answer = reloadable(async () => {
    const { elementid } = this.element();
    // The order matters, as these are spread into the call: /comment/result/answer/5/812/1 is
    // access id 5, result 812, element 1.
    const ids = [this.componentaccessid(), this.resultid(), elementid] as const;
    // An absent reply passes undefined on to `readCommentAnswer` instead of throwing here.
    return readCommentAnswer((await this.assessments.getResultCommentAnswer(...ids))?.answer);
  });
}
