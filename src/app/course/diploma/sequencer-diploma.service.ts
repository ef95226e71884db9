import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';

const PATH = '/servlet/com.brenlow.velmora.sequencer.diploma.servlets.DiplomaServlet';

/** Where diplomas of courses are found. */
@Service()
export class SequencerDiplomaService {
  private readonly coreWebServices = inject(CoreWebServices);

  getDiplomaUrl(componentAccessId: number): string {
    return `${this.coreWebServices.cwsUrlPrefix}${PATH}?componentaccessid=${componentAccessId}`;
  }
}
