import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { SupplierLink } from './supplier-link';

@Service()
export class WidgetSupplierLinksService {
  private readonly coreWebServices = inject(CoreWebServices);

  getSupplerLinks(): Observable<SupplierLink[]> {
    return this.coreWebServices.cachedHttpGet(
      this.coreWebServices.urlWithWebservicePrefix('/core/supplierlink'),
    );
  }
}
