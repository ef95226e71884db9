import { inject, Service } from '@angular/core';
import { type Activity, toActivities } from '@app/activities/data';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';

/** Reads the activities that the widget lists. */
@Service()
export class LatestCourseService {
  private readonly platform = inject(Platform);

  /** The server knows the orders, and has one of its own for null. */
  getLatestCourses(sortorder: string | null): Observable<Activity[]> {
    const path = `/activities/user/list?sortorder=${encodeURIComponent(String(sortorder))}`;
    return this.platform.cached<Activity[] | null>(path).pipe(map(toActivities));
  }
}
