import { Component } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-social',
  imports: [CasingPolicyPipe, I18nKeyPipe, WidgetFrameComponent],
  template: `<vl-widget-frame [heading]="'core::youtube_videos' | i18nkey | casingpolicy" />`,
})
export class WidgetSocialComponent {}
