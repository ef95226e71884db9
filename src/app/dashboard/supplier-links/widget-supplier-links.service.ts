/*
 * Fetches the suppliers through the platform's cached requests and evens out the answer for the
 * tiles: `listOf` deals with a null list, `withTexts` with titles and thumbnails.
 */
import { inject, Service } from '@angular/core';
import { listOf, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { SupplierLink } from './supplier-link';

@Service()
export class WidgetSupplierLinksService {
  private readonly platform = inject(Platform);

  getSupplerLinks(): Observable<SupplierLink[]> {
    return this.platform
      .cached<SupplierLink[] | null>('/core/supplierlink')
      .pipe(map((links) => listOf(links).map((link) => withTexts(link, 'title', 'thumbnail'))));
  }
}
