/** Something that the user is to attend, or has to have done, at a time. All times are milliseconds. */
export interface CalendarActivity {
  /** As those of all activities. */
  type: string;
  /** A session's own, not that of its class. */
  classid: number;
  instanceid: number;
  title: string;
  status: string;
  statusText: string;
  location: string;
  /** When its first day begins. */
  startDate: number;
  /** When its last day ends. */
  endDate: number;
  /** The hours of its days, the first day's first. Not every day has them. */
  calendarDates: CalendarDateRange[];
}

export interface CalendarDateRange {
  startDate: number;
  endDate: number;
}
