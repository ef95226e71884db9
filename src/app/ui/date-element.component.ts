/*
 * Draws a day as a leaf with the month's name, a two-digit day and the year, under a title. One
 * computed value turns the input into these parts, and the template shows nothing while it is
 * undefined.
 */
import { Component, computed, input } from '@angular/core';
import { readCurrentUser } from '@app/core/server/current-user';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/** A date as a leaf of a calendar. */
@Component({
  selector: 'vl-date-element',
  imports: [EnterLeaveAnimation],
  template: `
    @if (leaf(); as leaf) {
      <div class="date-container" enterLeaveAnimation>
        <div class="title">{{ title() }}</div>
        <div class="month">{{ leaf.month }}</div>
        <div class="day">{{ leaf.day }}</div>
        <div class="year">{{ leaf.year }}</div>
      </div>
    }
  `,
  styles: `
    .date-container {
      display: inline-block;
      min-width: 90px;
      max-width: 100%;
      margin: 0 20px 20px 0;
      padding: 10px;
      border: 1px solid var(--primary-100);
      border-radius: 6px;
      background: var(--primary-100);
      text-align: center;
    }

    .title,
    .month,
    .day {
      line-height: 1;
    }

    .title {
      margin-bottom: 3px;
      padding-bottom: 3px;
      color: var(--text-02-legible, var(--text-02));
      font-size: smaller;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    .month {
      text-transform: capitalize;
    }

    .day {
      margin: 4px 0;
      font-size: xx-large;
    }
  `,
})
export class DateElementComponent {
  /** As the server's records have it. */
  readonly date = input<string | number | Date | null>();
  /**
   * Stands above the month; without one, its line is drawn empty.
   */
  readonly title = input<string | null>();

  protected readonly leaf = computed(() => {
    // Null must become NaN here, since `new Date(null)` is the start of 1970 and not an invalid
    // date. The number 0 counts as no date too.
    const date = new Date(this.date() || NaN);
    // An invalid date has to stop here: `format` below would throw a RangeError for it.
    if (Number.isNaN(date.getTime())) return undefined;
    const language = readCurrentUser()?.userdata.language || 'en';
    // The parts are those of the device's time zone: noon on 5 February 2026 gives "05",
    // "February" and 2026 in English.
    return {
      day: String(date.getDate()).padStart(2, '0'),
      month: new Intl.DateTimeFormat(language, { month: 'long' }).format(date),
      year: date.getFullYear(),
    };
  });
}
