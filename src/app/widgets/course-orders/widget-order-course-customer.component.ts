import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-ordercourse-customer',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Course orders" />`,
})
export class WidgetOrderCourseCustomerComponent {}
