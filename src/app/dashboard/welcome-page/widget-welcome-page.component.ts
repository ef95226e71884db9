import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-welcomepage',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Welcome" />`,
})
export class WidgetWelcomePageComponent {}
