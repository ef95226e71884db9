/*
 * Takes the role 'core.beta' for the user's opt-in to front end 2.
 */
import { inject, Service } from '@angular/core';
import { defer, type Observable } from 'rxjs';
import { CoreWebServices } from '../server/core-web-services';

@Service()
export class FrontEndEnvironmentService {
  private readonly coreWebServices = inject(CoreWebServices);

  getUserhasFrontEndV2$(): Observable<boolean> {
    // Asks anew for each subscription, so a retry doesn't meet the same failed promise again.
    return defer(() => this.coreWebServices.userHasRole('core.beta'));
  }
}
