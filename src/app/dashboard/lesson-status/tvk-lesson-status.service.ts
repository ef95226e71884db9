/*
 * Fetches the lesson status for the widget that shows it as a chart.
 */
import { inject, Service } from '@angular/core';
import { neededRecordOf, withLists } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { TvkUserStatus } from './tvk-user-status';

/** Reads how the user stands with the lessons of a period. */
@Service()
export class TvkLessonStatusService {
  private readonly platform = inject(Platform);

  /**
   * The answer may be null by its type, so it passes through neededRecordOf first; withLists is
   * given the two fields that the chart is built from.
   */
  getUserStatusWidget(): Observable<TvkUserStatus> {
    return this.platform
      .get<TvkUserStatus | null>('/tvklessonstatus/userwidget')
      .pipe(map((status) => withLists(neededRecordOf(status), 'circleData', 'circleLabels')));
  }
}
