/*
 * Shows the title of the welcome page as the frame's heading and its body as HTML below. The frame
 * gets the same `page` as its answer, so waiting and failure are left to it, and the template only
 * has to cope with a value that isn't there yet.
 */
import { Component, inject } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { SafePipe } from '@app/core/view/safe.pipe';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { WidgetWelcomePageService } from './widget-welcome-page.service';

@Component({
  selector: 'vl-widget-welcomepage',
  imports: [SafePipe, WidgetFrameComponent],
  template: `
    <vl-widget-frame headClass="vl-welcomepage-top" [heading]="page.value()?.title" [answer]="page">
      <div class="body" [innerHTML]="page.value()?.body | safe: 'html'"></div>
    </vl-widget-frame>
  `,
  styles: `
    .body {
      padding: 0 16px 16px;
    }

    .body ::ng-deep > :first-child {
      margin-top: 0;
    }
  `,
})
export class WidgetWelcomePageComponent {
  private readonly service = inject(WidgetWelcomePageService);
  protected readonly page = reloadable(() => this.service.getWelcomePage());
}
