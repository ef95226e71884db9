/*
 * Shows in a dialog who has taken a course, with the properties of those users as further columns,
 * and offers the same selection as an Excel file. Everything starts with open, which sets the
 * wanted signal and shows the dialog at once, before the rows are there. The loader depends on
 * that signal: it gets the registrations first and then the properties of the users in them. The
 * download is given the same pair of course and period, so that file and table can agree.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { type ModeratorCourse, propertyNames } from '../manager-overview';
import { type CoursePeriod, ManagerOverviewService } from '../manager-overview.service';
import { StandingRowComponent } from '../standing-row.component';

/** Those whose class is over belong to the figures, too. */
const INCLUDE_CLOSED = true;

/**
 * Kept as a pair in one signal, so that a new course is never loaded with the period of the one
 * before.
 */
interface WantedRegistrations {
  course: ModeratorCourse;
  period: CoursePeriod;
}

/** A dialog with everybody who has taken a course, and how they stand. */
@Component({
  selector: 'vl-course-registrations',
  imports: [
    BitByBitPipe,
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    ModalDialogComponent,
    SafePipe,
    SpinnerComponent,
    StandingRowComponent,
  ],
  templateUrl: './course-registrations.component.html',
  styleUrl: '../search-form.scss',
  styles: `
    h3 {
      margin: 0 0 12px;
      font-size: 16px;
    }

    /* A long name without blanks would push the other columns out of sight. */
    @container (width >= 600px) {
      td:first-child {
        max-width: 240px;
      }
    }

    /* In line with the certificates below it */
    .btn {
      min-width: 0;
      padding: 4px;
      font-size: 22px;
    }
  `,
})
export class CourseRegistrationsComponent {
  private readonly helper = inject(HelperService);
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;
  private readonly service = inject(ManagerOverviewService);

  /**
   * Can be read only once the view exists, so open mustn't be called earlier than that.
   */
  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly wanted = signal<WantedRegistrations | undefined>(undefined);
  /**
   * The argument is taken apart right away, so this relies on not being run while wanted is still
   * undefined.
   */
  protected readonly registrations = reloadable(async ({ course, period }) => {
    const rows = await this.service.getActivitiesByActivityTypeAndId(
      course,
      period,
      INCLUDE_CLOSED,
    );
    // Has to wait for the rows, as the user ids come from them. A user may appear in several rows;
    // the service drops the duplicates. Properties that fail to load are left out there, so the
    // rows are shown all the same.
    const properties = await this.service.getUserProperties(rows.map(({ user }) => user.id));
    return { rows, properties, propertyNames: propertyNames(properties) };
  }, this.wanted);

  open(course: ModeratorCourse, period: CoursePeriod): void {
    // A new object each time, so the signal changes even when the same course is opened again with
    // the same period.
    this.wanted.set({ course, period });
    this.dialog().show();
  }

  protected downloadExcel({ course, period }: WantedRegistrations): void {
    const { type, classid } = course;
    const { startdate, enddate, groupid } = period;
    // Course 5 of type SEQUENCER without days or group gives
    // 'type=SEQUENCER&classid=5&startdate=&enddate=&groupid=-1&includeClosed=true'. The flag is
    // the constant that the table uses, too.
    const query =
      `type=${type}&classid=${classid}&startdate=${startdate}&enddate=${enddate}` +
      `&groupid=${groupid}&includeClosed=${INCLUDE_CLOSED}`;
    const path = '/activities/manageroverview/servlets/courselist.xls';
    void this.helper.openFile(`${this.prefix}${path}?${query}`, 'xls');
  }
}
