/*
 * Shows one student's tasks together with the progress, and removes a task after a question.
 * open() puts the student into the wanted signal, which is the input for loading the answer; a
 * removal loads it anew. A wish to write about a task leaves through the threadWanted output.
 */
import { DatePipe } from '@angular/common';
import { Component, inject, output, signal, viewChild } from '@angular/core';
import { StatusPipe } from '@app/activities/data';
import { reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { forkJoin } from 'rxjs';
import type { StudentTask, TeacherStudent } from './teacher-students';
import { TeacherStudentsService } from './teacher-students.service';

/** A dialog with what a student has to do. The teacher can write about a task, or take it away. */
@Component({
  selector: 'vl-student-tasks',
  imports: [
    DatePipe,
    FailedListComponent,
    I18nKeyPipe,
    ModalDialogComponent,
    PlainTextPipe,
    SafePipe,
    SpinnerComponent,
    StatusPipe,
  ],
  templateUrl: './student-tasks.component.html',
  styleUrl: './student-tasks.component.scss',
})
export class StudentTasksComponent {
  private readonly questions = inject(ConfirmDialogService);
  private readonly service = inject(TeacherStudentsService);

  readonly threadWanted = output<{ user: TeacherStudent; task: StudentTask }>();

  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly wanted = signal<
    { student: TeacherStudent; includeInactive: boolean } | undefined
  >(undefined);
  /**
   * forkJoin answers once both requests have completed and fails as soon as one of them does, so
   * there is no answer with tasks but without progress.
   */
  protected readonly answer = reloadable(
    ({ student, includeInactive }) =>
      forkJoin({
        tasks: this.service.getUserTasks(student.id, includeInactive),
        progress: this.service.getUserTasksProgress(student.id),
      }),
    this.wanted,
  );

  protected readonly removal = attempt(
    async (student: TeacherStudent, task: StudentTask) => {
      await this.service.deleteUserTask(student.id, task);
      // By the time the server has answered, the dialog may show another student, whose tasks this
      // removal doesn't touch. The comparison is by reference, not by id.
      if (this.wanted()?.student === student) this.answer.reload();
    },
    () => this.answer.reload(),
  );

  protected async askToRemove(student: TeacherStudent, task: StudentTask): Promise<void> {
    const isSure = await this.questions.confirm(
      {
        title: 'assistiveteaching::remove_student_task',
        text: 'assistiveteaching::remove_student_task_description',
        okText: 'assistiveteaching::remove_student_task',
        okBtnClass: 'btn btn-danger',
      },
      { width: '550px' },
    );
    // Any answer other than exactly true leaves the task in place.
    if (isSure === true) await this.removal.run(student, task);
  }

  open(student: TeacherStudent, includeInactive = false): void {
    // The object is new at each opening, so the signal changes even when the same student is
    // opened twice.
    this.wanted.set({ student, includeInactive });
    this.dialog().show();
  }
}
