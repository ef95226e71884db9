/*
 * Renders a close button that hands its click to the exit from injectCourseExit, and that is
 * disabled once this exit counts as requested, so the learner sees that the click was taken.
 */
import { Component } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { injectCourseExit } from '@app/course/chrome';

/** Leaves the course, where its settings leave no other control. */
@Component({
  selector: 'vl-exit-course',
  imports: [I18nKeyPipe],
  template: `
    <button
      type="button"
      [attr.aria-label]="'core::close_course' | i18nkey"
      [disabled]="exit.isRequested()"
      (click)="userRequestedExitCourse()"
    >
      <span class="material-icons" aria-hidden="true">close</span>
    </button>
  `,
  styleUrl: './control-button.scss',
})
export class ExitCourseComponent {
  protected readonly exit = injectCourseExit();

  protected userRequestedExitCourse(): void {
    this.exit.request();
  }
}
