import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { TvkUserStatus } from './tvk-user-status';

/** Reads how the user stands with the lessons of a period. */
@Service()
export class TvkLessonStatusService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getUserStatusWidget(): Observable<TvkUserStatus> {
    return this.http.get<TvkUserStatus>(
      this.coreWebServices.urlWithWebservicePrefix('/tvklessonstatus/userwidget'),
    );
  }
}
