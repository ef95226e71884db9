/*
 * Offers a teacher's students and groups on two tabs, and what the template needs to open dialogs
 * for them. Both lists have a reloadable of their own, and answer picks the one for the current
 * tab, so the template can read one source whichever tab is chosen. An entry of either kind can be
 * turned into an Addressee, which is what NewThreadComponent takes.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { MatTabLink, MatTabNav, MatTabNavPanel } from '@angular/material/tabs';
import { reloadable } from '@app/core/requests/reloadable';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import { CourseAccessComponent } from './course-access.component';
import { NewAppointmentComponent } from './new-appointment.component';
import { NewThreadComponent } from './new-thread.component';
import { StudentTasksComponent } from './student-tasks.component';
import { type TeacherStudentGroup, toGroup, toStudent } from './teacher-students';
import { TeacherStudentsService } from './teacher-students.service';

/** A teacher's students and groups, and what the teacher can do for them. */
@Component({
  selector: 'vl-widget-teacher-students',
  imports: [
    BitByBitPipe,
    CasingPolicyPipe,
    CourseAccessComponent,
    I18nKeyPipe,
    LowerCasePipe,
    MatTabLink,
    MatTabNav,
    MatTabNavPanel,
    NewAppointmentComponent,
    NewThreadComponent,
    PersonPictureComponent,
    StudentTasksComponent,
    WidgetFrameComponent,
  ],
  templateUrl: './widget-teacher-students.component.html',
  styleUrl: './widget-teacher-students.component.scss',
})
export class WidgetTeacherStudentsComponent {
  private readonly service = inject(TeacherStudentsService);

  protected readonly users = reloadable(() => this.service.getUsers());
  protected readonly groups = reloadable(() => this.service.getGroups());
  protected readonly tab = signal<'USERS' | 'GROUPS'>('USERS');
  /**
   * Yields the reloadable itself, not its value; switching tabs changes which one is read and
   * creates no new one.
   */
  protected readonly answer = computed(() => (this.tab() === 'USERS' ? this.users : this.groups));

  /**
   * A template reaches only members of its class, so the imported functions are held as fields.
   */
  protected readonly toStudent = toStudent;
  protected readonly toGroup = toGroup;
  /**
   * For the users Maya and Owen this gives "Maya, Owen", and an empty text for a group without
   * users.
   */
  protected readonly membersOf = ({ users }: TeacherStudentGroup): string =>
    users.map(({ name }) => name).join(', ');
}
