/*
 * Shows one month as a grid of weeks and lets the user open a day to see its events. The month
 * signal drives everything: a change reloads the activities, and weeks is computed from both, with
 * the names of the weekdays taken from its first row. The opened day is kept apart as a timestamp
 * and is cleared when the month changes. Clicks on sessions are left to the parent through an
 * output.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { ActivityType } from '@app/activities/data';
import { readCurrentUser } from '@app/core/server/current-user';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import type { CalendarActivity } from './calendar-activity';
import { type CalendarWidgetEvent, eventsOn, weeksOf } from './calendar-days';
import { WidgetActivityCalendarService } from './widget-activity-calendar.service';

interface CalendarDay {
  date: Date;
  /**
   * Belongs to the month before or after and is there only to complete a week.
   */
  isOutside: boolean;
  isToday: boolean;
  events: CalendarWidgetEvent[];
}

/** The calendar on wide screens: a month of what the user attends, with a list for the opened day. */
@Component({
  selector: 'vl-calendar-month',
  imports: [WidgetFrameComponent],
  templateUrl: './calendar-month.component.html',
  styleUrl: './calendar-month.component.scss',
})
export class CalendarMonthComponent {
  readonly sessionClicked = output<CalendarActivity>();

  private readonly service = inject(WidgetActivityCalendarService);
  private readonly texts = inject(Ri18nService);
  /**
   * An empty language falls back to English too, since Intl would throw on an empty tag.
   */
  private readonly language = readCurrentUser()?.userdata.language || 'en';

  /** The first day of the month that is shown. */
  protected readonly month = signal(monthOf(new Date()));
  /**
   * Date counts months from 0, the service from 1.
   */
  protected readonly activities = reloadable(
    (month) => this.service.getActivities(month.getFullYear(), month.getMonth() + 1),
    this.month,
  );
  /**
   * Midnight of the opened day in milliseconds. A timestamp still matches after weeks has been
   * computed anew with new Date objects, which a reference would not.
   */
  private readonly openDay = signal<number | undefined>(undefined);

  protected readonly weeks = computed(() => {
    // Without loaded activities the grid still stands, only without events.
    const activities = this.activities.value() ?? [];
    const words = {
      time: this.texts.getplugin('zoruzazozirudav', 'time') || 'Time',
      day: this.texts.getplugin('zoruzazozirudav', 'day') || 'Day',
    };
    // Compared as text of the day alone, so the time of day does not matter.
    const today = new Date().toDateString();
    return weeksOf(this.month()).map((week) =>
      week.map((date): CalendarDay => ({
        date,
        isOutside: date.getMonth() !== this.month().getMonth(),
        isToday: date.toDateString() === today,
        events: eventsOn(date, activities, words),
      })),
    );
  });
  /**
   * Any week would do, as each runs from Monday to Sunday; the first is there in every month.
   */
  protected readonly weekdays = computed(() =>
    this.weeks()[0]!.map(({ date }) => ({
      name: this.write(date, { weekday: 'long' }),
      short: this.write(date, { weekday: 'short' }),
    })),
  );
  protected readonly hasOpenDay = computed(() => this.openDay() !== undefined);

  protected increment(): void {
    this.move(1);
  }

  protected decrement(): void {
    this.move(-1);
  }

  /**
   * An opened day would otherwise stay set while its month is out of sight.
   */
  private move(months: number): void {
    this.month.set(this.monthFromHere(months));
    this.openDay.set(undefined);
  }

  private monthFromHere(months: number): Date {
    const month = this.month();
    // Date carries over into other years: month 11 plus 1 becomes January of the next. The fixed
    // day 1 exists in every month, so none is skipped.
    return new Date(month.getFullYear(), month.getMonth() + months, 1);
  }

  /**
   * Relative to the shown month: -1 names the one before, 1 the one after.
   */
  protected nameOfMonth(monthsFromHere: number): string {
    return this.write(this.monthFromHere(monthsFromHere), { month: 'long', year: 'numeric' });
  }

  protected nameOfDay({ date }: CalendarDay): string {
    return this.write(date, { weekday: 'long', day: 'numeric', month: 'long' });
  }

  private write(date: Date, format: Intl.DateTimeFormatOptions): string {
    return new Intl.DateTimeFormat(this.language, format).format(date);
  }

  protected isOpen({ date }: CalendarDay): boolean {
    return date.getTime() === this.openDay();
  }

  protected openIn(week: CalendarDay[]): CalendarDay | undefined {
    return week.find((day) => this.isOpen(day));
  }

  /** Days of other months only fill up the weeks. */
  protected dayClicked(day: CalendarDay): void {
    if (day.isOutside) return;
    // A second click closes the day, and a click on a day without events closes whichever was
    // open.
    const opens = day.events.length > 0 && !this.isOpen(day);
    this.openDay.set(opens ? day.date.getTime() : undefined);
  }

  protected isSession({ activity }: CalendarWidgetEvent): boolean {
    return activity.type === ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS_SESSION;
  }
}

const monthOf = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), 1);
