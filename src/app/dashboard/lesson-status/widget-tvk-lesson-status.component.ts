import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-tvklessonstatus',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Lessons" />`,
})
export class WidgetTvkLessonStatusComponent {}
