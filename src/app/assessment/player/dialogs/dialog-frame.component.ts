/*
 * Gives the message dialogs a common heading, body and buttons. The content projected into it
 * stands above "OK", which bears the btn-start class that AssessmentSteps focuses on opening.
 */
import { Component, input } from '@angular/core';
import { MatDialogClose } from '@angular/material/dialog';
import { CourseDirectionDirective, CourseTextPipe } from '@app/assessment/run';
import { DialogLayoutComponent } from '@app/core/view/dialog-layout.component';

/** A dialog in the language of the course, with the key of its heading. "OK" closes it with true. */
@Component({
  selector: 'vl-assessment-dialog-frame',
  imports: [CourseDirectionDirective, CourseTextPipe, DialogLayoutComponent, MatDialogClose],
  template: `
    <vl-dialog-layout vlCourseDirection [heading]="heading() | coursetext">
      <ng-content />
      <button type="button" class="btn btn-start" [mat-dialog-close]="true">
        {{ 'core::ok' | coursetext }}
      </button>
      @if (isQuestion()) {
        <button type="button" class="btn btn-default" [mat-dialog-close]="false">
          {{ 'core::cancel' | coursetext }}
        </button>
      }
    </vl-dialog-layout>
  `,
})
export class DialogFrameComponent {
  /**
   * A text key, not the finished heading: the template translates it.
   */
  readonly heading = input.required<string>();
  /**
   * Adds "Cancel", which closes with false. A dialog dismissed without a button yields undefined
   * instead.
   */
  readonly isQuestion = input(false);
}
