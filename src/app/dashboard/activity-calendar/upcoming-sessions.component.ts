/*
 * Lists the user's sessions from the current month on, earliest first, in pages of three. The list
 * is loaded through the calendar service, sorted, and handed as a signal to the pager, so a reload
 * updates the pages too. A click on a session is passed to the parent.
 */
import { DatePipe } from '@angular/common';
import { Component, computed, inject, output } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { PagerComponent } from '@app/ui/pager.component';
import { pagesOf } from '@app/ui/pages';
import type { CalendarActivity } from './calendar-activity';
import { WidgetActivityCalendarService } from './widget-activity-calendar.service';

/** As many as the highest card of a phone has room for. */
const PAGE_SIZE = 3;

/** The calendar on phones: what the user is to attend next, some at a time. */
@Component({
  selector: 'vl-upcoming-sessions',
  imports: [
    CasingPolicyPipe,
    DatePipe,
    EmptyListComponent,
    I18nKeyPipe,
    PagerComponent,
    WidgetFrameComponent,
  ],
  templateUrl: './upcoming-sessions.component.html',
  styleUrl: './upcoming-sessions.component.scss',
})
export class UpcomingSessionsComponent {
  readonly sessionClicked = output<CalendarActivity>();

  private readonly service = inject(WidgetActivityCalendarService);
  protected readonly sessions = reloadable(async () => {
    // Taken at each load, so that a reload in a later month asks from there. The service counts
    // months from 1.
    const now = new Date();
    const sessions = await this.service.getActivitiesForYear(now.getFullYear(), now.getMonth() + 1);
    // Sorts a copy, so the array that the service handed out keeps its order.
    return sessions.toSorted((one, other) => one.startDate - other.startDate);
  });

  protected readonly pages = pagesOf(this.sessions.value, PAGE_SIZE);
  /**
   * Strictly more: a count of exactly three fits on one page and needs no pager.
   */
  protected readonly isPaged = computed(() => this.pages.count() > PAGE_SIZE);
}
