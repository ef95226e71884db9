import { Component, input, output } from '@angular/core';
import { WidgetFrameComponent, type WidgetHeightReport } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-standard-storefront',
  imports: [WidgetFrameComponent],
  template: `
    <vl-widget-frame
      heading="Store front"
      (phoneHeight)="
        suppliedHeightForWidgetWithIndex.emit({ anIndex: widgetIndex(), aHeight: $event })
      "
    />
  `,
})
export class WidgetStandardStoreFrontComponent {
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();
}
