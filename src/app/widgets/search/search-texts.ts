import { formatDate } from '@angular/common';

/** A day as the managers' searches send it: 2027-3-5, and an empty text for none. */
export const dayText = (day: Date | null | undefined): string =>
  day ? formatDate(day, 'yyyy-M-d', 'en') : '';

/** The title of a course as the managers' searches send it. There, "*" stands for any text. */
export const courseQuery = (title: string): string => title.replace('%', '*');
