import { Component } from '@angular/core';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-storefront-rellstad',
  imports: [WidgetFrameComponent],
  template: `<vl-widget-frame heading="Store" />`,
})
export class WidgetStoreFrontComponentRellstad {}
