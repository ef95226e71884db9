import { inject, Service } from '@angular/core';
import { listOf, recordOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { distinctUntilChanged, map, type Observable } from 'rxjs';
import { toStoreFrontItems } from './activity-answers';
import type { StoreFrontDeviceType, StoreFrontItem, StoreFrontWidget } from './store-front-item';

/** Finds the store front of the user's dashboard, for the start page of front end 2. */
@Service()
export class FeaturesService {
  private readonly platform = inject(Platform);

  /**
   * As it was at the last visit, and then again if it's another one now: what stands below the store
   * front would be pushed down by one that comes late.
   */
  getStoreFrontWidget$(): Observable<StoreFrontWidget | undefined> {
    return this.platform
      .cached<{ widgets?: StoreFrontWidget[] | null }>('/core/dashboard/list')
      .pipe(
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
    return this.platform
      .get<StoreFrontItem[] | null>(`/storefront/items/${widgetId}?type=${type}`)
      .pipe(map(toStoreFrontItems));
  }
}
