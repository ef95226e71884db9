import { formatDate } from '@angular/common';
import type { CalendarActivity } from './calendar-activity';

/** What one day of an activity looks like in the calendar. */
export interface CalendarWidgetEvent {
  title: string;
  cssClass: 'eventEntered' | 'eventPassed' | 'eventCalendarEvent';
  activity: CalendarActivity;
}

/** What the titles of events call the hours and the days. */
export interface EventWords {
  time: string;
  day: string;
}

const DAY = 24 * 60 * 60 * 1000;

/** The weeks that hold a part of the month, each from Monday on. */
export function weeksOf(month: Date): Date[][] {
  const weeks: Date[][] = [];
  const day = new Date(month.getFullYear(), month.getMonth(), 1);
  const end = new Date(month.getFullYear(), month.getMonth() + 1, 1);
  day.setDate(1 - ((day.getDay() + 6) % 7));
  while (day < end) {
    const week: Date[] = [];
    for (let index = 0; index < 7; index += 1) {
      week.push(new Date(day));
      day.setDate(day.getDate() + 1);
    }
    weeks.push(week);
  }
  return weeks;
}

/** What there is on a day. Of what the server lists, the last comes first. */
export function eventsOn(
  day: Date,
  activities: CalendarActivity[],
  words: EventWords,
): CalendarWidgetEvent[] {
  return activities
    .flatMap((activity) => {
      const number = nightsBetween(activity.startDate, day) + 1;
      const length = lengthInDays(activity);
      return number >= 1 && number <= length ? eventOf(activity, number, length, words) : [];
    })
    .reverse();
}

function eventOf(
  activity: CalendarActivity,
  number: number,
  length: number,
  words: EventWords,
): CalendarWidgetEvent {
  const { title, status, calendarDates } = activity;
  const { startDate, endDate } = calendarDates[number - 1] ?? activity;
  const [cssClass, standing] =
    status === 'PLANNED'
      ? (['eventEntered', ' - Entered'] as const)
      : status === 'PASSED'
        ? (['eventPassed', ' - Passed'] as const)
        : (['eventCalendarEvent', ''] as const);
  const hours = `${words.time}: ${clock(startDate)} - ${clock(endDate)}`;
  const count = length > 1 ? `, ${words.day} ${number}/${length}` : '';
  return { title: `${title}${standing}, ${hours}${count}`, cssClass, activity };
}

/** What ends the next day, but before a whole day has passed, belongs to the first one. */
function lengthInDays({ startDate, endDate }: CalendarActivity): number {
  const nights = nightsBetween(startDate, endDate);
  const lastStart = new Date(startDate);
  lastStart.setDate(lastStart.getDate() + nights);
  return Math.max(lastStart.getTime() <= endDate ? nights + 1 : nights, 1);
}

/** Rounded, since a day on which the clocks change has 23 or 25 hours. */
const nightsBetween = (from: number | Date, to: number | Date): number =>
  Math.round((midnightBefore(to) - midnightBefore(from)) / DAY);

const midnightBefore = (time: number | Date): number => new Date(time).setHours(0, 0, 0, 0);

const clock = (time: number): string => formatDate(time, 'HH:mm', 'en');
