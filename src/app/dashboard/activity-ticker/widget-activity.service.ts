import { inject, Service } from '@angular/core';
import { type Activity, toActivities } from '@app/activities/data';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';

export interface NewsTickerActivity extends Activity {
  /** One more line for the compact layout. */
  additionalText?: string;
}

/** Reads the activities that the server would like the user to see. */
@Service()
export class WidgetActivityService {
  private readonly coreWebServices = inject(CoreWebServices);

  getActivities(count: number): Observable<NewsTickerActivity[]> {
    const path = `/activities/user/list/newsticker?count=${count}`;
    return this.coreWebServices
      .cachedHttpGet<NewsTickerActivity[] | null>(
        this.coreWebServices.urlWithWebservicePrefix(path),
      )
      .pipe(map(toActivities));
  }
}
