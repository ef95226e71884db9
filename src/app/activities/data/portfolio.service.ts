import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import { type Activity, tagKey, type TagRow } from './activity';
import { toActivities, toTags } from './activity-answers';

/** The requests behind the portfolio of front end 2. */
@Service()
export class PortfolioService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getPortfolio$(): Observable<Activity[]> {
    return this.get<Activity[] | null>('/activities/user/portfolio').pipe(map(toActivities));
  }

  getPortfolioTags$(): Observable<TagRow[]> {
    return this.get<TagRow[] | null>('/activities/user/portfolio/tags').pipe(map(toTags));
  }

  getPortfolioActivitiesByTagId$(tagId: number): Observable<Record<string, Activity[]>> {
    return this.get<Activity[] | null>(`/activities/user/portfolio/tag/${tagId}`).pipe(
      map((activities) => ({ [tagKey(tagId)]: toActivities(activities) })),
    );
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
