import { inject, Service } from '@angular/core';
import type { Activity } from '@app/activities/data';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';

export interface NewsTickerActivity extends Activity {
  /** One more line for the compact layout. */
  additionalText?: string;
}

/** Reads the activities that the server would like the user to see. */
@Service()
export class WidgetActivityService {
  private readonly coreWebServices = inject(CoreWebServices);

  getActivities(count: number): Observable<NewsTickerActivity[]> {
    return this.coreWebServices.cachedHttpGet(
      this.coreWebServices.urlWithWebservicePrefix(
        `/activities/user/list/newsticker?count=${count}`,
      ),
    );
  }
}
