import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-teacher-assignments',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Assignments" />`,
})
export class WidgetTeacherAssignmentsComponent {}
