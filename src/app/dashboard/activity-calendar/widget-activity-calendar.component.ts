import { Component, input, output } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent, type WidgetHeightReport } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-calendar-widget',
  imports: [CasingPolicyPipe, I18nKeyPipe, WidgetFrameComponent],
  template: `
    <vl-widget-frame
      [heading]="'zoruzazozirudav::upcoming_sessions' | i18nkey | casingpolicy"
      (phoneHeight)="
        suppliedHeightForWidgetWithIndex.emit({ anIndex: widgetIndex(), aHeight: $event })
      "
    />
  `,
})
export class WidgetActivityCalendarComponent {
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();
}
