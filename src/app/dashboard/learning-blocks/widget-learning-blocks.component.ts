import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-learningblocks',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Learning blocks" />`,
})
export class WidgetLearningBlocksComponent {}
