/*
 * Lists the licences that were bought and opens a dialog for each change to them. The three
 * actions work alike: ask shows a dialog, the dialog's answer goes to a callback, and the callback
 * sends it through the service. The list is loaded again by the callback that ask was made with,
 * so the actions needn't touch it themselves.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import type { CourseLicense } from './course-license';
import { AssignLicenseDialogComponent } from './dialogs/assign-license-dialog.component';
import { BuyLicensesDialogComponent } from './dialogs/buy-licenses-dialog.component';
import { licenseQuestions } from './dialogs/license-question';
import { ReduceLicenseDialogComponent } from './dialogs/reduce-license-dialog.component';
import { LicenseManagerService } from './license-manager.service';

/** The licences that the company has bought: buys more, gives them to users, and gives free ones up. */
@Component({
  selector: 'vl-widget-licensemanager',
  imports: [CasingPolicyPipe, I18nKeyPipe, RouterLink, WidgetFrameComponent],
  templateUrl: './widget-license-manager.component.html',
  styleUrl: './widget-license-manager.component.scss',
})
export class WidgetLicenseManagerComponent {
  private readonly service = inject(LicenseManagerService);

  protected readonly licenses = reloadable(() => this.service.getLicenses());
  /**
   * The arrow function looks up licenses only when it's called, and so gets the list of this very
   * widget.
   */
  private readonly ask = licenseQuestions(() => this.licenses.reload());

  protected buyLicenses(): void {
    // A purchase isn't about a licence in the list, so the dialog gets undefined where the other
    // two get the licence.
    this.ask(BuyLicensesDialogComponent, undefined, ({ productId, amount }) =>
      this.service.buyLicenses(productId, amount),
    );
  }

  protected reduceLicense(license: CourseLicense): void {
    this.ask(ReduceLicenseDialogComponent, license, (amount) =>
      this.service.reduceLicense(license.id, amount),
    );
  }

  protected assignLicense(license: CourseLicense): void {
    // The dialog answers with user names, not ids; the service joins them into one field.
    this.ask(AssignLicenseDialogComponent, license, (usernames) =>
      this.service.assignUserLicenses(usernames, license.id),
    );
  }
}
