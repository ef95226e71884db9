import { Component } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** What phones show in place of the learning paths, whose lists are too wide for them. */
@Component({
  selector: 'vl-only-on-large-screens',
  imports: [I18nKeyPipe, WidgetFrameComponent],
  template: `
    <vl-widget-frame>
      <p>{{ 'activities::learningpath_widget_not_supported_on_phone' | i18nkey }}</p>
    </vl-widget-frame>
  `,
  styles: `
    p {
      margin: 0;
      padding: 38px 24px 90px;
      text-align: center;
    }
  `,
})
export class OnlyOnLargeScreensComponent {}
