/*
 * Checks weeksOf and eventsOn through the titles that a whole month would show. The time zone is
 * fixed to one with clock changes, because days there can last 23 or 25 hours and counting by
 * elapsed time would go wrong.
 */
import type { CalendarActivity } from './calendar-activity';
import { eventsOn, weeksOf } from './calendar-days';

const WORDS = { time: 'Time', day: 'Day' };
/**
 * Text without a zone is read as local time, so this has to be called inside a test, after the
 * zone is stubbed.
 */
const at = (text: string): number => new Date(text).getTime();

const course = (start: string, end: string, changes: Partial<CalendarActivity> = {}) =>
  ({
    title: 'First aid',
    status: 'IN_PROGRESS',
    startDate: at(start),
    endDate: at(end),
    calendarDates: [],
    ...changes,
  }) as CalendarActivity;

/** The titles of each day of the month that has any, by the day's number. */
const titlesIn = (month: string, ...activities: CalendarActivity[]) =>
  weeksOf(new Date(month))
    .flat()
    .map((day) => [day.getDate(), ...eventsOn(day, activities, WORDS).map(({ title }) => title)])
    .filter(({ length }) => length > 1);

describe('the days of the calendar', () => {
  // The clocks there change on 28 March and on 31 October 2027.
  beforeEach(() => void vi.stubEnv('TZ', 'Europe/Stockholm'));
  // Other tests would otherwise run in this zone.
  afterEach(() => void vi.unstubAllEnvs());

  it('begin on a Monday and fill whole weeks', () => {
    const weeks = weeksOf(new Date('2027-03-01T00:00'));
    // 1 March 2027 is a Monday, so nothing comes before it, and 31 days fill five weeks up to 4
    // April. 1 August is a Sunday: six days before it and 31 of its own make 37, hence six weeks.
    expect(weeks.map((week) => week.length)).toEqual([7, 7, 7, 7, 7]);
    expect([weeks[0]![0]!.getDate(), weeks[4]![6]!.getDate()]).toEqual([1, 4]);
    expect(weeksOf(new Date('2027-08-01T00:00'))).toHaveLength(6);
  });

  it('show each day of a course with its hours, also when the clocks change', () => {
    const calendarDates = [
      { startDate: at('2027-03-27T09:00'), endDate: at('2027-03-27T12:00') },
      { startDate: at('2027-03-28T10:00'), endDate: at('2027-03-28T15:30') },
    ];
    // The third day has no hours of its own and falls back to the start and end of the whole
    // course, hence 09:00 - 09:00.
    const spring = course('2027-03-27T09:00', '2027-03-29T09:00', {
      status: 'PASSED',
      calendarDates,
    });
    expect(titlesIn('2027-03-01T00:00', spring)).toEqual([
      [27, 'First aid - Passed, Time: 09:00 - 12:00, Day 1/3'],
      [28, 'First aid - Passed, Time: 10:00 - 15:30, Day 2/3'],
      [29, 'First aid - Passed, Time: 09:00 - 09:00, Day 3/3'],
    ]);
    // The longer night makes this 48.5 hours, yet it must count as two days.
    const autumn = course('2027-10-30T00:00', '2027-10-31T23:30', { status: 'PLANNED' });
    expect(titlesIn('2027-10-01T00:00', autumn)).toEqual([
      [30, 'First aid - Entered, Time: 00:00 - 23:30, Day 1/2'],
      [31, 'First aid - Entered, Time: 00:00 - 23:30, Day 2/2'],
    ]);
  });

  it('count a night to the day before, and list what comes last first', () => {
    // Eight hours across midnight stay one day, without a day count in the title. The night is
    // passed first and comes out last.
    const night = course('2027-06-10T22:00', '2027-06-11T06:00');
    const morning = course('2027-06-10T09:00', '2027-06-10T16:00', { title: 'Fire drill' });
    expect(titlesIn('2027-06-01T00:00', night, morning)).toEqual([
      [10, 'Fire drill, Time: 09:00 - 16:00', 'First aid, Time: 22:00 - 06:00'],
    ]);
  });
});
