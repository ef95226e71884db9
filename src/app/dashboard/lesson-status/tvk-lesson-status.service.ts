import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { neededRecordOf, withLists } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import type { TvkUserStatus } from './tvk-user-status';

/** Reads how the user stands with the lessons of a period. */
@Service()
export class TvkLessonStatusService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getUserStatusWidget(): Observable<TvkUserStatus> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/tvklessonstatus/userwidget');
    return this.http
      .get<TvkUserStatus | null>(url)
      .pipe(map((status) => withLists(neededRecordOf(status), 'circleData', 'circleLabels')));
  }
}
