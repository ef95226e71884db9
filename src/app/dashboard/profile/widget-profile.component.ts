import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-profile',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Profile" />`,
})
export class WidgetProfileComponent {}
