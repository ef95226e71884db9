import { inject, type Type } from '@angular/core';
import type { FormOptions } from '@angular/forms/signals';
import { MatDialog, MatDialogRef } from '@angular/material/dialog';
import { attempt } from '@app/core/view/attempt';

/** What a dialog about licences is about, and who takes the answer to the server. */
export interface LicenseQuestion<Subject, Answer> {
  subject: Subject;
  send(answer: Answer): Promise<unknown>;
}

type LicenseDialog<Subject, Answer> = Type<{ question: LicenseQuestion<Subject, Answer> }>;

/** Gives a function that opens these dialogs. Each time the server has taken an answer, `changed` runs. */
export function licenseQuestions(changed: () => void) {
  const dialogs = inject(MatDialog);
  return <Subject, Answer>(
    dialog: LicenseDialog<Subject, Answer>,
    subject: Subject,
    send: (answer: Answer) => Promise<unknown>,
  ): void => {
    const question: LicenseQuestion<Subject, Answer> = {
      subject,
      send: async (answer) => {
        await send(answer);
        changed();
      },
    };
    dialogs.open(dialog, { data: question });
  };
}

/**
 * For the form of such a dialog, which stays until the server has taken what was entered. Where
 * something is missing, the user is led to it.
 */
export function closeWhenSent<T>(send: () => Promise<unknown>): FormOptions<T> {
  const dialog = inject(MatDialogRef);
  const sending = attempt(async () => {
    await send();
    dialog.close();
  });
  return {
    submission: {
      action: () => sending.run(),
      onInvalid: (field) => field().errorSummary()[0]?.fieldTree().focusBoundControl(),
    },
  };
}
