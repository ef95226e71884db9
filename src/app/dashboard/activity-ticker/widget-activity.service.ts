import { inject, Service } from '@angular/core';
import { type Activity, toActivities } from '@app/activities/data';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';

export interface NewsTickerActivity extends Activity {
  /** One more line for the compact layout. */
  additionalText?: string;
}

/** Reads the activities that the server would like the user to see. */
@Service()
export class WidgetActivityService {
  private readonly platform = inject(Platform);

  getActivities(count: number): Observable<NewsTickerActivity[]> {
    const path = `/activities/user/list/newsticker?count=${count}`;
    return this.platform.cached<NewsTickerActivity[] | null>(path).pipe(map(toActivities));
  }
}
