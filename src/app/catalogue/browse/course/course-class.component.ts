import { AsyncPipe, DatePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { LanguageIconComponent } from '@app/ui/status-icons/status-icons';
import type { CourseClass, CourseClassSession } from '../../data';

/** When, where and in which language the sessions of a class take place. */
@Component({
  selector: 'vl-course-class',
  imports: [
    AsyncPipe,
    DatePipe,
    EnterLeaveAnimationWithHeight,
    I18nKeyV2Pipe,
    LanguageIconComponent,
    SafePipe,
  ],
  templateUrl: './course-class.component.html',
  styleUrl: './course-class.component.scss',
})
export class CourseClassComponent {
  readonly courseClass = input.required<CourseClass>();
  /** The user wants to see on a map where it is. */
  readonly placeClicked = output<CourseClassSession>();
}
