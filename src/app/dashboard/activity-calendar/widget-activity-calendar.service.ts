import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { firstValueFrom } from 'rxjs';
import type { CalendarActivity } from './calendar-activity';

/** Asks for what is in the user's calendar. Months count from 1. */
@Service()
export class WidgetActivityCalendarService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getActivities(year: number, month: number): Promise<CalendarActivity[]> {
    return this.get(`/activities/user/calendar/${year}/${month}`);
  }

  /** The sessions that are to come, as seen from this month. */
  getActivitiesForYear(year: number, month: number): Promise<CalendarActivity[]> {
    return this.get(`/activities/user/calendarforyear/${year}/${month}`);
  }

  /** Under what id the catalogue shows the course to which a session belongs. */
  getCourseClassByCourseSession(classid: number): Promise<number> {
    return this.get(`/zoruzazozirudav/courseclassidbysession/${classid}`);
  }

  private get<T>(path: string): Promise<T> {
    return firstValueFrom(this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path)));
  }
}
