import { inject, Service } from '@angular/core';
import {
  type StoreFrontDeviceType,
  type StoreFrontItem,
  toStoreFrontItems,
} from '@app/activities/data';
import { numberOf, recordOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';

/** Reads the tiles of a store front, and what some of them count. */
@Service()
export class StorefrontStandardService {
  private readonly platform = inject(Platform);

  getStoreFrontItemsWithDeviceType(
    widgetId: number,
    type: StoreFrontDeviceType,
  ): Observable<StoreFrontItem[]> {
    return this.platform
      .get<StoreFrontItem[] | null>(`/storefront/items/${widgetId}?type=${type}`)
      .pipe(map(toStoreFrontItems));
  }

  getNumberOfUnreadNews(): Observable<number> {
    return this.getCount('news/unread/count');
  }

  getNumberOfDashboardTasks(): Observable<number> {
    return this.getCount('zoruzazozirudav/dashboard/tasks/7');
  }

  getNumberOfUnreadMessages(): Observable<number> {
    return this.getCount('communication/unread/count');
  }

  getNumberOfUnfinishedCourses(): Observable<number> {
    return this.getCount('activities/unfinished/count');
  }

  getNumberOfUnreadThreadsInChannel(channelid: number): Observable<number> {
    return this.getCount(`/community/v2/channel/${channelid}/unreadcount`);
  }

  private getCount(path: string): Observable<number> {
    return this.platform
      .get<{ count?: number } | null>(path)
      .pipe(map((answer) => numberOf(recordOf(answer)?.count) ?? 0));
  }
}
