import { Component, input, output } from '@angular/core';
import { WidgetFrameComponent, type WidgetHeightReport } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-activity',
  imports: [WidgetFrameComponent],
  template: `
    <vl-widget-frame
      heading="New activities"
      (phoneHeight)="
        suppliedHeightForWidgetWithIndex.emit({ anIndex: widgetIndex(), aHeight: $event })
      "
    />
  `,
})
export class WidgetActivityComponent {
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();
}
