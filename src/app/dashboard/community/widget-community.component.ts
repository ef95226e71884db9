import { Component, input, output } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent, type WidgetHeightReport } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-community',
  imports: [CasingPolicyPipe, I18nKeyPipe, WidgetFrameComponent],
  template: `
    <vl-widget-frame
      [heading]="'community::community' | i18nkey | casingpolicy"
      (phoneHeight)="
        suppliedHeightForWidgetWithIndex.emit({ anIndex: widgetIndex(), aHeight: $event })
      "
    />
  `,
})
export class WidgetCommunityComponent {
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();
}
