import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-learningpath-management',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Learning paths" />`,
})
export class WidgetLearningpathManagementComponent {}
