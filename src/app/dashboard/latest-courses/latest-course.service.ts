import { inject, Service } from '@angular/core';
import { type Activity, toActivities } from '@app/activities/data';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';

/** Reads the activities that the widget lists. */
@Service()
export class LatestCourseService {
  private readonly coreWebServices = inject(CoreWebServices);

  /** The server knows the orders, and has one of its own for null. */
  getLatestCourses(sortorder: string | null): Observable<Activity[]> {
    const path = `/activities/user/list?sortorder=${encodeURIComponent(String(sortorder))}`;
    return this.coreWebServices
      .cachedHttpGet<Activity[] | null>(this.coreWebServices.urlWithWebservicePrefix(path))
      .pipe(map(toActivities));
  }
}
