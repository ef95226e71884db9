import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-vimeo',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Video" />`,
})
export class WidgetVimeoComponent {}
