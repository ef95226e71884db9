/*
 * Builds the address of a diploma from the server's prefix, a fixed servlet path and the component
 * access id.
 */
import { inject, Service } from '@angular/core';
import { DomSanitizer, type SafeResourceUrl } from '@angular/platform-browser';
import { CoreWebServices } from '@app/core/server/core-web-services';

const PATH = '/servlet/com.brenlow.velmora.sequencer.diploma.servlets.DiplomaServlet';

/** Where diplomas of courses are found. */
@Service()
export class SequencerDiplomaService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly sanitizer = inject(DomSanitizer);

  getDiplomaUrl(componentAccessId: number): string {
    return `${this.coreWebServices.cwsUrlPrefix}${PATH}?componentaccessid=${componentAccessId}`;
  }

  /** For a frame. @public */
  getDiplomaUrlAsSafeResource(componentAccessId: number): SafeResourceUrl {
    // Angular takes no plain string as the source of a frame, so the address is marked as a
    // resource URL here.
    return this.sanitizer.bypassSecurityTrustResourceUrl(this.getDiplomaUrl(componentAccessId));
  }
}
