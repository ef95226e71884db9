/*
 * Lists the assignments handed in, with a button for each that leads to its screen and one at the
 * foot for the complete list. The request starts from `assignments`, which the frame gets as its
 * answer while the loop reads the value from it. Names, titles and dates may contain HTML and are
 * therefore bound as such through the `safe` pipe; a tooltip can't show markup, so the course
 * title goes through `plaintext` there.
 */
import { Component, inject } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { TeacherAssignmentsService } from './teacher-assignments.service';

/** What a teacher's students have handed in. */
@Component({
  selector: 'vl-widget-teacher-assignments',
  imports: [
    CasingPolicyPipe,
    EnterLeaveAnimation,
    I18nKeyPipe,
    PlainTextPipe,
    SafePipe,
    WidgetFrameComponent,
  ],
  providers: [TeacherAssignmentsService],
  template: `
    <vl-widget-frame
      [heading]="'assistiveteaching::testresults' | i18nkey | casingpolicy"
      [answer]="assignments"
    >
      @for (one of assignments.value(); track one) {
        <button
          type="button"
          class="assignment"
          enterLeaveAnimation
          (click)="service.navigateToAssignment(one)"
        >
          <span class="line">
            <span [innerHTML]="one.assignmentType | safe: 'html'"></span>
            <span [innerHTML]="one.dateFormatted | safe: 'html'"></span>
          </span>
          <b [innerHTML]="one.assignmentTitle | safe: 'html'"></b>
          <small
            [title]="one.activityTitle | plaintext"
            [innerHTML]="one.activityTitle | safe: 'html'"
          ></small>
          <span>
            <span [innerHTML]="one.firstname | safe: 'html'"></span>&nbsp;<span
              [innerHTML]="one.lastname | safe: 'html'"
            ></span>
          </span>
        </button>
      }
      <button
        widgetFoot
        type="button"
        class="btn btn-default"
        (click)="service.navigateToAssignmentList()"
      >
        {{ 'assistiveteaching::view_all_assignments' | i18nkey | casingpolicy }}
      </button>
    </vl-widget-frame>
  `,
  styleUrl: './widget-teacher-assignments.component.scss',
})
export class WidgetTeacherAssignmentsComponent {
  /**
   * Comes from the component's own providers, so each widget has its own instance. It isn't
   * private, because the template calls its navigation directly.
   */
  protected readonly service = inject(TeacherAssignmentsService);
  /**
   * No source is passed, as the request depends on no input.
   */
  protected readonly assignments = reloadable(() => this.service.getTeacherAssignments());
}
