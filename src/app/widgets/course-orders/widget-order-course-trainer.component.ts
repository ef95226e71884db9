import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-ordercourse-trainer',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Ordered courses" />`,
})
export class WidgetOrderCourseTrainerComponent {}
