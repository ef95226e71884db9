import { inject, Service, type Type } from '@angular/core';
import { MatDialog, type MatDialogRef } from '@angular/material/dialog';
import { CourseTextPipe } from '@app/assessment/run';
import { CourseTroubleService } from '@app/course/sequencer';
import { firstValueFrom } from 'rxjs';
import { TEXTS_FOR_LATER } from './dialogs/message-dialogs';

const never = new Promise<never>(() => undefined);

/**
 * What one player screen waits for: the server, and the learner. When the learner goes on to something
 * else, none of it comes any more, and its dialogs close.
 */
@Service({ autoProvided: false })
export class AssessmentSteps {
  private readonly dialog = inject(MatDialog);
  private readonly texts = new CourseTextPipe();
  private readonly trouble = inject(CourseTroubleService);

  private readonly dialogs = new Set<MatDialogRef<unknown>>();
  /** Stands for what the player is about. */
  private task = {};

  startAnew(): void {
    this.task = {};
    for (const dialog of this.dialogs) dialog.close();
  }

  /** Fetches what the learner has to read also without a network. */
  fetchTexts(): void {
    for (const key of TEXTS_FOR_LATER) this.texts.transform(key);
  }

  /**
   * Takes a step without which the assessment can't go on. A dialog may show meanwhile, until there's
   * another one about a failure.
   */
  async take<T>(step: () => Promise<T>, dialog?: Type<unknown>): Promise<T> {
    const { task } = this;
    let isFirstTry = true;
    const answer = await this.trouble.attempt(async () => {
      const note = isFirstTry && dialog ? this.show(dialog) : undefined;
      isFirstTry = false;
      try {
        return { value: await step() };
      } finally {
        note?.close();
      }
    });
    return answer && task === this.task ? answer.value : never;
  }

  /** Resolves with the value that the dialog closes with. */
  async ask(dialog: Type<unknown>, data?: unknown): Promise<unknown> {
    const { task } = this;
    const answer = await firstValueFrom(this.show(dialog, data).afterClosed());
    return task === this.task ? answer : never;
  }

  show(dialog: Type<unknown>, data?: unknown): MatDialogRef<unknown> {
    const ref = this.dialog.open<unknown>(dialog, {
      data,
      width: '50vw',
      minWidth: 'min(450px, 100vw - 32px)',
      maxWidth: 'none',
      // A link at the end of a long text would have it begin there.
      autoFocus: '.btn-start',
    });
    this.dialogs.add(ref);
    ref.afterClosed().subscribe(() => this.dialogs.delete(ref));
    return ref;
  }
}
