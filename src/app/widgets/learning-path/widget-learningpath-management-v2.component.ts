import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-learningpath-management-v2',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Learning paths" />`,
})
export class WidgetLearningpathManagementComponentV2 {}
