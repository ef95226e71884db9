import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-teacher-students',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Students" />`,
})
export class WidgetTeacherStudentsComponent {}
