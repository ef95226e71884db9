import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, recordOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { distinctUntilChanged, map, type Observable } from 'rxjs';
import { toStoreFrontItems } from './activity-answers';
import type { StoreFrontDeviceType, StoreFrontItem, StoreFrontWidget } from './store-front-item';

/** Finds the store front of the user's dashboard, for the start page of front end 2. */
@Service()
export class FeaturesService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /**
   * As it was at the last visit, and then again if it's another one now: what stands below the store
   * front would be pushed down by one that comes late.
   */
  getStoreFrontWidget$(): Observable<StoreFrontWidget | undefined> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/core/dashboard/list');
    return this.coreWebServices.cachedHttpGet<{ widgets?: StoreFrontWidget[] | null }>(url).pipe(
      map((dashboard) =>
        listOf(recordOf(dashboard)?.widgets).find(({ type }) => type === 'STOREFRONT_STOREFRONT'),
      ),
      distinctUntilChanged((one, other) => one?.id === other?.id),
    );
  }

  getStoreFrontItemsWithDeviceType$(
    widgetId: number,
    type: StoreFrontDeviceType = 'TYPE_DESKTOP',
  ): Observable<StoreFrontItem[]> {
    return this.get<StoreFrontItem[] | null>(`/storefront/items/${widgetId}?type=${type}`).pipe(
      map(toStoreFrontItems),
    );
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
