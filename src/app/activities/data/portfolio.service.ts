/*
 * Makes the GET requests for the portfolio and passes each answer, which may be null, through a
 * mapping function before anyone sees it. The methods keep no state; the effects call them and
 * hand the results to the success actions.
 */
import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import { type Activity, tagKey, type TagRow } from './activity';
import { toActivities, toTags } from './activity-answers';

/** The requests behind the portfolio of front end 2. */
@Service()
export class PortfolioService {
  private readonly platform = inject(Platform);

  getPortfolio$(): Observable<Activity[]> {
    return this.platform
      .get<Activity[] | null>('/activities/user/portfolio')
      .pipe(map(toActivities));
  }

  getPortfolioTags$(): Observable<TagRow[]> {
    return this.platform.get<TagRow[] | null>('/activities/user/portfolio/tags').pipe(map(toTags));
  }

  /**
   * For tag 4 it asks for `/activities/user/portfolio/tag/4` and wraps the list in a record whose
   * one key is `tagKey(4)`. The reducer can then spread it over the lists it has.
   */
  getPortfolioActivitiesByTagId$(tagId: number): Observable<Record<string, Activity[]>> {
    return this.platform
      .get<Activity[] | null>(`/activities/user/portfolio/tag/${tagId}`)
      .pipe(map((activities) => ({ [tagKey(tagId)]: toActivities(activities) })));
  }
}
