/*
 * Gives the chosen students access to the chosen courses for a period of whole days. `open` and
 * `openFor` both go through `show`, which resets the choices and decides whether the list of
 * students comes first. `next` then leads from the students to the courses and from there to
 * `creation`, which sends one request per course. The dialog is used again and again, so `target`
 * also tells a late answer whether it still belongs to what is open.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { form } from '@angular/forms/signals';
import { MatCheckbox } from '@angular/material/checkbox';
import { reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { plainText } from '@app/core/view/text';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { lastDayOf } from './last-day';
import { LineFieldComponent } from './line-field.component';
import type { Addressee, AvailableCourse, TeacherStudent } from './teacher-students';
import { TeacherStudentsService } from './teacher-students.service';

/** Students whom the teacher picks one by one have no name together. */
type Target = Addressee | { name?: undefined; groupId?: undefined; students: TeacherStudent[] };

/**
 * A dialog in which a teacher gives access to courses: to one student, to a group, or to students
 * picked from a list. With more than one, it first shows whom they are for.
 */
@Component({
  selector: 'vl-course-access',
  imports: [
    BitByBitPipe,
    DateFieldComponent,
    FailedListComponent,
    I18nKeyPipe,
    LineFieldComponent,
    MatCheckbox,
    ModalDialogComponent,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './course-access.component.html',
  styleUrl: './dialogs.scss',
})
export class CourseAccessComponent {
  private readonly service = inject(TeacherStudentsService);

  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly target = signal<Target | undefined>(undefined);
  /** One student alone has no list to look at first. */
  protected readonly hasUserStep = computed(() => {
    // Picked students have no name and a group has an id, so both get the step. A name without a
    // group's id means one student, who doesn't.
    const { name, groupId } = this.target() ?? {};
    return name === undefined || groupId !== undefined;
  });
  protected readonly showUsers = signal(false);
  protected readonly selectedUsers = signal<readonly TeacherStudent[]>([]);

  protected readonly courses = reloadable(
    () => this.service.getAvailableUserCourses(),
    this.target,
  );
  protected readonly filter = form(signal(''));
  /**
   * Titles may hold markup, so the search looks at their plain text, ignoring case. An empty
   * filter matches every title, and without loaded courses the result stays undefined.
   */
  protected readonly filteredCourses = computed(() => {
    const text = this.filter().value().toLocaleLowerCase();
    return this.courses
      .value()
      ?.filter(({ title }) => plainText(title).toLocaleLowerCase().includes(text));
  });
  protected readonly selectedCourses = signal<readonly AvailableCourse[]>([]);
  protected readonly startDate = signal<Date | null>(null);
  protected readonly endDate = lastDayOf(this.startDate);

  protected readonly creation = attempt(async () => {
    const target = this.target();
    // Read before the first wait, so that all requests get the same period even if the dialog
    // changes meanwhile.
    const [start, lastDay] = [this.startDate(), this.endDate()];
    if (!target || !start || !lastDay) return;
    // The last day counts in full: 5 March becomes 5 March, 23:59:59.999 local time. The inner
    // copy keeps `setHours` from changing the date that the signal holds.
    const end = new Date(new Date(lastDay).setHours(23, 59, 59, 999));
    const users = [...this.selectedUsers()];
    // The requests run side by side, and one that fails doesn't hide how the others end. If the
    // second of three courses fails, the first and third are deselected and the second stays for
    // another try.
    const answers = await Promise.allSettled(
      this.selectedCourses().map(async (course) => {
        await this.service.createCourseAccess(users, start, end, course);
        // Trying again gives only those that are missing.
        if (target === this.target()) this.toggle(this.selectedCourses, course, false);
      }),
    );
    const failure = answers.find((answer) => answer.status === 'rejected');
    // Passes the first failure on to `attempt` and skips the closing below, so the dialog stays
    // open.
    if (failure) throw failure.reason;
    if (target === this.target()) this.dialog().hide();
  });

  /**
   * Everyone addressed is selected from the start; for a group, the teacher can still take some
   * out.
   */
  open(to: Addressee): void {
    this.show(to, to.students);
  }

  /** Lets the teacher pick some of these. */
  openFor(students: TeacherStudent[]): void {
    this.show({ students }, []);
  }

  /**
   * Without `isSelected` it switches the item over, with it the item ends up as told. It is taken
   * out first in either case, so selecting twice makes no duplicate: [a, b] with a selected again
   * becomes [b, a]. Items are compared by identity.
   */
  protected toggle<T>(
    selection: { update(change: (all: readonly T[]) => readonly T[]): void },
    one: T,
    isSelected?: boolean,
  ): void {
    selection.update((all) => {
      const others = all.filter((other) => other !== one);
      return (isSelected ?? !all.includes(one)) ? [...others, one] : others;
    });
  }

  /**
   * With nobody selected the step to the courses doesn't happen.
   */
  protected next(): void {
    if (!this.showUsers()) void this.creation.run();
    else if (this.selectedUsers().length) this.showUsers.set(false);
  }

  private show(target: Target, selected: TeacherStudent[]): void {
    this.target.set(target);
    // `hasUserStep` is computed from `target`, which therefore has to be set before.
    this.showUsers.set(this.hasUserStep());
    this.selectedUsers.set(selected);
    this.selectedCourses.set([]);
    this.filter().value.set('');
    this.startDate.set(new Date());
    // Needs a value of its own, since moving the start would keep a later last day from the
    // previous opening.
    this.endDate.set(new Date());
    this.dialog().show();
  }
}
