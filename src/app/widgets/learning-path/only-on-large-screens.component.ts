import { Component } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** What phones show in place of the learning paths, whose lists are too wide for them. */
@Component({
  selector: 'vl-only-on-large-screens',
  imports: [I18nKeyPipe],
  template: `{{ 'activities::learningpath_widget_not_supported_on_phone' | i18nkey }}`,
  styles: `
    :host {
      display: block;
      padding: 90px 24px 24px;
      text-align: center;
    }
  `,
})
export class OnlyOnLargeScreensComponent {}
