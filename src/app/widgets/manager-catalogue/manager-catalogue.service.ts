import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { CatalogueRegistrationCounts } from './catalogue-registration-counts';

/** Tells how many of a manager's users have registered through the catalogue. */
@Service()
export class ManagerCatalogueService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getRegistrationCounts(): Observable<CatalogueRegistrationCounts> {
    const path = '/activities/cataloguemanager/registrationcounts';
    return this.http.get<CatalogueRegistrationCounts>(
      this.coreWebServices.urlWithWebservicePrefix(path),
    );
  }
}
