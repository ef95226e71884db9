/*
 * Shows course sessions and opens the booking page of the one that is clicked. The choice between
 * month view and list of upcoming sessions is made once, when the widget is created; both views
 * hand their clicked session to `openBooking`. A session knows only its own id, so the service is
 * asked for the id of its class before the router can go there. While that runs, `isOpening` marks
 * the host as busy and turns further clicks away.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { ActivityType } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { injectTurns } from '@app/core/requests/turns';
import type { CalendarActivity } from './calendar-activity';
import { CalendarMonthComponent } from './calendar-month.component';
import { UpcomingSessionsComponent } from './upcoming-sessions.component';
import { WidgetActivityCalendarService } from './widget-activity-calendar.service';

/** When the user's courses meet: a month at a time, and on phones what comes next. */
@Component({
  selector: 'vl-calendar-widget',
  imports: [CalendarMonthComponent, UpcomingSessionsComponent],
  template: `
    @if (isPhone) {
      <vl-upcoming-sessions (sessionClicked)="openBooking($event)" />
    } @else {
      <vl-calendar-month (sessionClicked)="openBooking($event)" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
    }

    :host([aria-busy='true']) {
      cursor: progress;
      opacity: 0.6;
    }
  `,
  host: { '[attr.aria-busy]': 'isOpening()' },
})
export class WidgetActivityCalendarComponent {
  private readonly service = inject(WidgetActivityCalendarService);
  private readonly router = inject(Router);
  private readonly failureNotice = inject(FailureNotice);
  private readonly nextOpening = injectTurns();

  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  protected readonly isOpening = signal(false);

  protected async openBooking({ classid, instanceid }: CalendarActivity): Promise<void> {
    // A second click is dropped, not queued. The flag is set before the first await, so two quick
    // clicks can't both get past this check.
    if (this.isOpening()) return;
    this.isOpening.set(true);
    try {
      const current = this.nextOpening();
      const courseClass = await current(this.service.getCourseClassByCourseSession(classid));
      const page = ['v2/activities/readmore', ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS];
      // The path ends in the id of the class, not that of the session: for `classid` 12 with the
      // answer 7 and `instanceid` 9, it ends in 7/9. Awaiting the router keeps the widget busy
      // until the navigation has settled.
      await this.router.navigate([...page, courseClass, instanceid]);
    } catch (error) {
      void this.failureNotice.tell(error);
    } finally {
      // Runs after a failure, too; otherwise the widget would stay busy and ignore every later
      // click.
      this.isOpening.set(false);
    }
  }
}
