import { inject, Service } from '@angular/core';
import { listOf, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import type { SupplierLink } from './supplier-link';

@Service()
export class WidgetSupplierLinksService {
  private readonly coreWebServices = inject(CoreWebServices);

  getSupplerLinks(): Observable<SupplierLink[]> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/core/supplierlink');
    return this.coreWebServices
      .cachedHttpGet<SupplierLink[] | null>(url)
      .pipe(map((links) => listOf(links).map((link) => withTexts(link, 'title', 'thumbnail'))));
  }
}
