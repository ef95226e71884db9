import { inject, Service } from '@angular/core';
import { listOf, numberOf, UnreadableAnswer, withLists, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';
import type { CalendarActivity } from './calendar-activity';

/** Asks for what is in the user's calendar. Months count from 1. */
@Service()
export class WidgetActivityCalendarService {
  private readonly platform = inject(Platform);

  getActivities(year: number, month: number): Promise<CalendarActivity[]> {
    return this.getList(`/activities/user/calendar/${year}/${month}`);
  }

  /** The sessions that are to come, as seen from this month. */
  getActivitiesForYear(year: number, month: number): Promise<CalendarActivity[]> {
    return this.getList(`/activities/user/calendarforyear/${year}/${month}`);
  }

  /** The id of the class to which a session belongs. */
  async getCourseClassByCourseSession(classid: number): Promise<number> {
    const answer = await this.get(`/zoruzazozirudav/courseclassidbysession/${classid}`);
    const id = numberOf(answer);
    if (id === undefined) throw new UnreadableAnswer(answer);
    return id;
  }

  private async getList(path: string): Promise<CalendarActivity[]> {
    const activities = await this.get<CalendarActivity[] | null>(path);
    return listOf(activities).map((activity) =>
      withTexts(withLists(activity, 'calendarDates'), 'title', 'location'),
    );
  }

  private get<T>(path: string): Promise<T> {
    return firstValueFrom(this.platform.get<T>(path));
  }
}
