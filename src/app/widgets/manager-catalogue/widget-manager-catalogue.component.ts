import { Component } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';

/** A stub. */
@Component({
  selector: 'vl-widget-manager-catalogue',
  imports: [CasingPolicyPipe, I18nKeyPipe, WidgetFrameComponent],
  template: `<vl-widget-frame
    [heading]="'activities::course_registrations' | i18nkey | casingpolicy"
  />`,
})
export class WidgetManagerCatalogueComponent {}
