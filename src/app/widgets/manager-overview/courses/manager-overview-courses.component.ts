/*
 * Searches courses by title within a period and a group, and hosts the dialog with the
 * registrations of a course. The fields write to their own signals, and nothing is asked of the
 * server until onCourseSearch copies them into searched. That signal drives the loader, so each
 * search leads to a new request, even while the last one is still running.
 */
import { Component, inject, signal } from '@angular/core';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { courseQuery, dayText, GroupFieldComponent, NO_GROUP } from '@app/widgets/search';
import { type CoursePeriod, ManagerOverviewService } from '../manager-overview.service';
import { CourseRegistrationsComponent } from './course-registrations.component';

/** The server finds no more courses than this. */
const LIMIT = 100;

/** Finds courses, and shows who has taken them: in which of the manager's groups, and when. */
@Component({
  selector: 'vl-manageroverview-courses',
  imports: [
    CourseRegistrationsComponent,
    DateFieldComponent,
    FailedListComponent,
    GroupFieldComponent,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './manager-overview-courses.component.html',
  styleUrls: ['../search-form.scss', './manager-overview-courses.component.scss'],
})
export class ManagerOverviewCoursesComponent {
  private readonly service = inject(ManagerOverviewService);

  protected readonly limit = LIMIT;
  /**
   * Sent as -1 when no group has been chosen.
   */
  protected readonly groupid = signal(NO_GROUP);
  protected readonly startdate = signal<Date | null>(null);
  protected readonly enddate = signal<Date | null>(null);

  /**
   * Undefined until the first search. Kept apart from the fields, so that changing a day or a
   * group doesn't set off a request by itself.
   */
  private readonly searched = signal<{ title: string; period: CoursePeriod } | undefined>(
    undefined,
  );
  protected readonly courses = reloadable(
    ({ title, period }) => this.service.getActivitiesByTitle(courseQuery(title), period),
    this.searched,
  );

  /**
   * An arrow function, so that it keeps its this when it's handed on as a value.
   */
  protected readonly findGroups = (title: string) => this.service.getGroups(title);

  protected onCourseSearch(title: string): void {
    // The period is copied here: changes to the fields after this don't touch the search that is
    // shown. Searching for the same title again still makes a new object, and so a new request.
    this.searched.set({ title, period: this.period() });
  }

  /** As the fields have it now. */
  protected period(): CoursePeriod {
    // A day that isn't set becomes an empty text, which the server gets as 'startdate='.
    return {
      startdate: dayText(this.startdate()),
      enddate: dayText(this.enddate()),
      groupid: this.groupid(),
    };
  }
}
