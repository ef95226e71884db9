/*
 * Lists hand-ins by assignment or by person, depending on the tab that is open. The `view` signal
 * drives everything: it decides which of the two lists is requested, which one `answer` stands
 * for, and what `rows` is built from. Both kinds of row end up with a title, a link and a period,
 * so they can be shown in the same way.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatTabLink, MatTabNav, MatTabNavPanel } from '@angular/material/tabs';
import { RouterLink } from '@angular/router';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { ShortDayPipe } from '@app/ui/short-day.pipe';
import { AssignmentGradeService } from './assignment-grade.service';
import { assignmentFilter } from './assignment-summary';

/** What people have handed in, for each assignment or for each person. The counts lead to it. */
@Component({
  selector: 'vl-assignment-grade-widget',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    MatCheckbox,
    MatTabLink,
    MatTabNav,
    MatTabNavPanel,
    RouterLink,
    ShortDayPipe,
    WidgetFrameComponent,
  ],
  templateUrl: './widget-assignment-grade.component.html',
  styleUrl: './widget-assignment-grade.component.scss',
})
export class WidgetAssignmentGradeComponent {
  private readonly service = inject(AssignmentGradeService);

  protected readonly view = signal<'ASSIGNMENTS' | 'USERS'>('ASSIGNMENTS');
  protected readonly showAllAssignments = signal(false);

  /**
   * The second function gives true or undefined, not false. A list is requested only while its tab
   * is open, and again whenever one returns to it.
   */
  private readonly assignments = reloadable(
    () => this.service.getWidgetModeratorAssignments(),
    () => this.view() === 'ASSIGNMENTS' || undefined,
  );
  private readonly users = reloadable(
    () => this.service.getWidgetModeratorUsers(),
    () => this.view() === 'USERS' || undefined,
  );
  /**
   * Hands out the request itself, not its value, so that its state can be shown as well.
   */
  protected readonly answer = computed(() =>
    this.view() === 'USERS' ? this.users : this.assignments,
  );

  protected readonly rows = computed(() => {
    if (this.view() === 'USERS') {
      // The value is undefined until there is an answer; that counts as no rows. A link is only
      // the start of an address: a count adds its kind, as in "/assignment/user/9/SUBMITTED".
      return (this.users.value() ?? []).map((user) => ({
        ...user,
        title: user.firstnameLastname,
        link: ['/assignment', 'user', user.userid],
        period: undefined,
      }));
    }
    // Ticking the checkbox lets everything through, even assignments that are hidden from people.
    // Reading the signal in here makes the rows follow it without a new request.
    return (this.assignments.value() ?? [])
      .filter((assignment) => this.showAllAssignments() || assignmentFilter(assignment))
      .map((assignment) => ({
        ...assignment,
        link: ['/assignment', assignment.id],
        period: { start: assignment.startdate, end: assignment.enddate },
      }));
  });
}
