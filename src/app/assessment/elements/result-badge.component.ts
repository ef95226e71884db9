/*
 * Shows an icon and a course text that say whether an element was answered right, and nothing as
 * long as that is undefined.
 */
import { Component, input } from '@angular/core';
import { CourseDirectionDirective, CourseTextPipe } from '@app/assessment/run';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/** Says on the result page whether an element was answered right. */
@Component({
  selector: 'vl-assessment-resultpage-question-badge',
  imports: [CourseDirectionDirective, CourseTextPipe, EnterLeaveAnimation],
  template: `
    @if (correctAnswered() !== undefined) {
      <p
        enterLeaveAnimation
        vlCourseDirection
        class="vl-assessment-resultpage-question-badge vl-assessment-resultpage-choice vl-assessment-resultpage-overall-result"
      >
        @if (correctAnswered()) {
          <span class="material-icons vl-assessment-resultpage-text-passed" aria-hidden="true">
            check_circle
          </span>
          {{ 'assessment::question_was_correctly_answered' | coursetext }}
        } @else {
          <span class="material-icons vl-assessment-resultpage-text-failed" aria-hidden="true">
            cancel
          </span>
          {{ 'assessment::question_was_not_correctly_answered' | coursetext }}
        }
      </p>
    }
  `,
})
export class AssessmentResultpageQuestionBadgeComponent {
  /**
   * Has three states: true gives the passed line, false the failed one, and undefined, which is
   * also the value if the parent binds nothing, leaves the host element empty. The template
   * compares with undefined first, because a plain truth test would show an unknown result as a
   * wrong answer.
   */
  readonly correctAnswered = input<boolean>();
}
