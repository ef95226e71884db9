/*
 * Builds the address of a certificate from the route's parameters and shows it in a document
 * frame. The type of the activity chooses the path and the instance id completes it. Without a
 * path there is no address, and the page has only its back link and heading.
 */
import { Component, computed, inject } from '@angular/core';
import { BackButtonService } from '@app/core/lifecycle/back-button.service';
import { selectRouteParams } from '@app/core/navigation/router.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { BackLinkComponent, DocumentFrameComponent } from '@app/course/frame';
import { Store } from '@ngrx/store';

/** Where the server has the certificates, by the type of the activity. */
const PATHS: Record<string, string | undefined> = {
  SEQUENCER:
    '/servlet/com.brenlow.velmora.sequencer.diploma.servlets.DiplomaServlet?componentaccessid=',
  EDUCATIONPLAN: '/activities/educationplan/certificate.pdf?id=',
};

/** Shows the certificate of an activity, to be printed. */
@Component({
  selector: 'vl-certificate',
  imports: [BackLinkComponent, DocumentFrameComponent, I18nKeyPipe],
  template: `
    <vl-back-link (back)="userRequestedGoBackButton()" />
    <h1>{{ 'sequencer::printable_diploma' | i18nkey }}</h1>
    <div>
      @if (runtimeurl(); as address) {
        <vl-document-frame [name]="'sequencer::printable_diploma' | i18nkey" [address]="address" />
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      max-width: 1100px;
      margin: 0 auto 24px;
    }

    h1 {
      margin: 8px 0 16px;
      font-size: 28px;
      line-height: 1.2;
    }

    div {
      height: 580px;
      border: 1px solid silver;
    }
  `,
})
export class CertificateComponent {
  private readonly backButton = inject(BackButtonService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly parameters = inject(Store).selectSignal(selectRouteParams);

  /**
   * Follows the route. For EDUCATIONPLAN and instance 12 it gives the server's prefix and then
   * /activities/educationplan/certificate.pdf?id=12.
   */
  protected readonly runtimeurl = computed(() => {
    const { activitytype = '', instanceid = '' } = this.parameters() ?? {};
    // The type comes from the route, so only the table's own keys count. An inherited name such as
    // "constructor" would otherwise be found as well.
    const path = Object.hasOwn(PATHS, activitytype) && PATHS[activitytype];
    // Reads the leading digits and drops what follows them, so no other text of the route gets
    // into the address.
    const id = Number.parseInt(instanceid, 10);
    return path ? `${this.coreWebServices.cwsUrlPrefix}${path}${id}` : undefined;
  });

  protected userRequestedGoBackButton(): void {
    this.backButton.leadBackToCourses();
  }
}
