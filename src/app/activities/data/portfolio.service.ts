import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import { type Activity, tagKey, type TagRow } from './activity';

/** The requests behind the portfolio of front end 2. */
@Service()
export class PortfolioService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getPortfolio$(): Observable<Activity[]> {
    return this.get('/activities/user/portfolio');
  }

  getPortfolioTags$(): Observable<TagRow[]> {
    return this.get('/activities/user/portfolio/tags');
  }

  getPortfolioActivitiesByTagId$(tagId: number): Observable<Record<string, Activity[]>> {
    return this.get<Activity[]>(`/activities/user/portfolio/tag/${tagId}`).pipe(
      map((activities) => ({ [tagKey(tagId)]: activities })),
    );
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
