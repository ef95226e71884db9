/*
 * Shows who attends one order, with a form to add somebody and a question before anybody is
 * removed. Both changes follow the same path: the service is asked, the list is fetched again, and
 * a notice appears. A failed request stops that path at its first step, so the form keeps what was
 * entered. The notice is not waited for, so it holds up neither change.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { email, form, FormField, FormRoot, required } from '@angular/forms/signals';
import { MatIconButton } from '@angular/material/button';
import { ErrorStateMatcher, ShowOnDirtyErrorStateMatcher } from '@angular/material/core';
import {
  MAT_DIALOG_DATA,
  MatDialog,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatError, MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { InertWhileDirective } from '@app/core/view/inert-while.directive';
import { keepTyped } from '@app/core/view/keep-typed';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { firstValueFrom } from 'rxjs';
import type { CourseOrderParticipant } from './course-order';
import { OrderCourseCustomerService } from './order-course-customer.service';
import { RemoveParticipantDialogComponent } from './remove-participant-dialog.component';

/**
 * Both the start of the form and what it returns to after somebody was added. Its empty fields
 * don't pass `required`, so it can't be sent by itself.
 */
const NOBODY = { firstName: '', lastName: '', email: '' };

/** The people who are to attend an ordered course: adds and removes them. */
@Component({
  selector: 'vl-widget-ordercourse-customer-addparticipant',
  imports: [
    EnterLeaveAnimation,
    FailedListComponent,
    FormField,
    FormRoot,
    I18nKeyPipe,
    InertWhileDirective,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    MatError,
    MatFormField,
    MatIconButton,
    MatInput,
    MatLabel,
    NgTemplateOutlet,
    SpinnerComponent,
  ],
  // Who only removes somebody has left no field out.
  providers: [{ provide: ErrorStateMatcher, useClass: ShowOnDirtyErrorStateMatcher }],
  templateUrl: './participants-dialog.component.html',
  styleUrl: './participants-dialog.component.scss',
})
export class ParticipantsDialogComponent {
  private readonly service = inject(OrderCourseCustomerService);
  private readonly dialogs = inject(MatDialog);
  private readonly snackBar = inject(LazySnackBar);
  /**
   * Has to stand above the notices: fields are set from top to bottom, and `text` uses this one at
   * once.
   */
  private readonly texts = inject(Ri18nService);
  /**
   * Comes from the widget that opens the dialog, which must pass both properties.
   */
  protected readonly order = inject<{ orderId: number; courseTitle: string }>(MAT_DIALOG_DATA);

  protected readonly participants = reloadable(() =>
    this.service.getParticipants(this.order.orderId),
  );

  /** Fetched at once, so that a notice doesn't come late. */
  private readonly wasAdded = this.text('zoruzazozirudav::order_course_participant_was_added');
  private readonly wasRemoved = this.text(
    'zoruzazozirudav::order_course_manage_participants_participant_removed',
  );
  private readonly ok = this.text('core::ok');

  /**
   * Submitting runs `addition`, which is declared further down. That works because the arrow
   * function looks it up only when the form is sent.
   */
  protected readonly newcomer = form(
    signal(NOBODY),
    (path) => {
      required(path.firstName);
      required(path.lastName);
      required(path.email);
      // Needed beside `required`: this one refuses "sian@" but lets an empty field pass, and the
      // other does the reverse.
      email(path.email);
    },
    { submission: { action: () => this.addition.run() } },
  );

  private readonly addition = attempt(
    async () => {
      // Has to come first and be awaited. If it rejects, the lines below don't run: the fields
      // keep their text and no success is announced.
      await this.service.addParticipant(this.order.orderId, this.newcomer().value());
      this.participants.reload();
      // Also makes the form pristine again, so that the empty fields show no errors and `dirty` no
      // longer reports anything typed.
      this.newcomer().reset(NOBODY);
      // Not awaited, or the attempt would last until the notice's texts are there.
      void this.tell(this.wasAdded);
    },
    () => this.participants.reload(),
  );

  protected readonly removal = attempt(
    async (participant: CourseOrderParticipant) => {
      await this.service.removeParticipant(participant);
      // The entry disappears only through the new list. If that can't be fetched, the old one may
      // still show the person.
      this.participants.reload();
      void this.tell(this.wasRemoved);
    },
    () => this.participants.reload(),
  );

  constructor() {
    // Passes a function and not a value, so the state of the form is read at the time it is asked
    // for.
    keepTyped(() => this.newcomer().dirty());
  }

  /**
   * Opens the question and acts only on true. Closing it with Escape or a click beside it gives
   * undefined, which counts as a no.
   */
  protected async askToRemove(participant: CourseOrderParticipant): Promise<void> {
    const question = this.dialogs.open<unknown, unknown, boolean>(
      RemoveParticipantDialogComponent,
      { width: '50vw', minWidth: 'min(95vw, 450px)', maxWidth: '95vw', data: participant },
    );
    const isSure = await firstValueFrom(question.afterClosed());
    if (isSure) await this.removal.run(participant);
  }

  /**
   * Both texts were requested when the dialog was created, so usually nothing is left to wait for.
   * Neither promise can reject, which matters as callers don't handle an error from here.
   */
  private async tell(notice: Promise<string>): Promise<void> {
    await this.snackBar.open(await notice, await this.ok, {
      duration: 5000,
      horizontalPosition: 'right',
      verticalPosition: 'top',
    });
  }

  /**
   * A text that can't be fetched becomes an empty one. Without the catch, the promise would reject
   * unhandled, perhaps long before a notice needs it.
   */
  private text(key: string): Promise<string> {
    return this.texts.getLocalizedValueWithKey(key).catch(() => '');
  }
}
