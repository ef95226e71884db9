/*
 * Loads the contact text directly from the service, without the store. The template asks for the
 * text first, then for an error, then for the loading, so a text that is there wins over the other
 * two. An empty text counts as none: once it has loaded, only the heading remains.
 */
import { Component, inject } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectPhoneLayout } from '@app/shell/v1/phone-layout';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ContactService } from '../contact.service';

/** How to reach the company, in front end 1. */
@Component({
  selector: 'vl-contact',
  imports: [
    CasingPolicyPipe,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    SafePipe,
    SpinnerComponent,
  ],
  template: `
    <div class="row">
      @if (!isPhone()) {
        <div class="col-md-2 vl-left"></div>
      }
      <div [class]="isPhone() ? 'col-xs-12' : 'col-md-10 vl-main'">
        <h1 enterLeaveAnimation>{{ 'core::topContact' | i18nkey | casingpolicy }}</h1>
        @if (content.value(); as html) {
          <div enterLeaveAnimation [innerHTML]="html | safe: 'html'"></div>
        } @else if (content.error()) {
          <vl-failed-list [answer]="content" />
        } @else if (content.isLoading()) {
          <vl-spinner [name]="'core::topContact' | i18nkey" />
        }
      </div>
    </div>
  `,
  styles: `
    h1 {
      margin: 16px 0;
      font-size: 24px;
    }

    vl-spinner {
      margin: 80px auto;
    }
  `,
})
export class ContactComponent {
  private readonly service = inject(ContactService);
  /**
   * On a phone the text spans all 12 columns; otherwise an empty column of 2 stands to the left of
   * its 10.
   */
  protected readonly isPhone = injectPhoneLayout();
  /**
   * The template hands this whole object to the failed list, not just the error. It uses
   * `service`, which therefore has to be initialised above it.
   */
  protected readonly content = reloadable(() => this.service.getContent());
}
