/*
 * Keeps the search for courses: both days and the group have signals of their own, while the title
 * arrives with the submit. Submitting gathers them in one query, on which the request depends.
 * Changing a day or the group afterwards alters neither that query nor the courses found with it,
 * until the manager searches again.
 */
import { Component, inject, output, signal } from '@angular/core';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { firstValueFrom } from 'rxjs';
import { courseQuery, dayText, GroupFieldComponent, NO_GROUP } from '../../search';
import { FileLineComponent } from '../file-line.component';
import { FoundComponent } from '../found.component';
import type { OnTheJobPeriod } from '../on-the-job';
import { OnTheJobWidgetService } from '../on-the-job-widget.service';
import { CourseRegistrationsComponent } from './course-registrations.component';

/** Finds courses with what belongs to them, and who has completed them. */
@Component({
  selector: 'vl-widget-onthejob-courses',
  imports: [
    CourseRegistrationsComponent,
    DateFieldComponent,
    FileLineComponent,
    FoundComponent,
    GroupFieldComponent,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
  ],
  templateUrl: './on-the-job-courses.component.html',
  styleUrl: './on-the-job-courses.component.scss',
})
export class OnTheJobCoursesComponent {
  /** The manager wants to see all that this user does. */
  readonly selectedUserId = output<number>();

  protected readonly service = inject(OnTheJobWidgetService);

  protected readonly groupid = signal(NO_GROUP);
  protected readonly startdate = signal<Date | null>(null);
  protected readonly enddate = signal<Date | null>(null);
  /**
   * An arrow function, so it can be passed on as a value without losing its this. The promise
   * takes the first answer, and is rejected if the request fails.
   */
  protected readonly findGroups = (title: string) => firstValueFrom(this.service.getGroups(title));

  private readonly query = signal<{ title: string; period: OnTheJobPeriod } | undefined>(undefined);
  /**
   * The title goes through courseQuery only here, so the query keeps it as it was typed.
   */
  protected readonly courses = reloadable(
    ({ title, period }) => this.service.getCoursesByTitle(courseQuery(title), period),
    this.query,
  );

  protected onCourseSearch(title: string): void {
    this.query.set({ title, period: this.period() });
  }

  /**
   * Reads the fields as they stand at the moment of the call. The result can differ from the
   * period in the query once a field has been changed without a new search.
   */
  protected period(): OnTheJobPeriod {
    return {
      startdate: dayText(this.startdate()),
      enddate: dayText(this.enddate()),
      groupid: this.groupid(),
    };
  }
}
