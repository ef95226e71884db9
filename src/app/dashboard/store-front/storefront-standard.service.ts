import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { StoreFrontDeviceType, StoreFrontItem } from '@app/activities/data';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';

export interface StoreFrontCount {
  count: number;
}

/** Reads the tiles of a store front, and what some of them count. */
@Service()
export class StorefrontStandardService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getStoreFrontItemsWithDeviceType(
    widgetId: number,
    type: StoreFrontDeviceType,
  ): Observable<StoreFrontItem[]> {
    return this.get(`/storefront/items/${widgetId}?type=${type}`);
  }

  getNumberOfUnreadNews(): Observable<StoreFrontCount> {
    return this.get('news/unread/count');
  }

  getNumberOfDashboardTasks(): Observable<StoreFrontCount> {
    return this.get('zoruzazozirudav/dashboard/tasks/7');
  }

  getNumberOfUnreadMessages(): Observable<StoreFrontCount> {
    return this.get('communication/unread/count');
  }

  getNumberOfUnfinishedCourses(): Observable<StoreFrontCount> {
    return this.get('activities/unfinished/count');
  }

  getNumberOfUnreadThreadsInChannel(channelid: number): Observable<StoreFrontCount> {
    return this.get(`/community/v2/channel/${channelid}/unreadcount`);
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
