import { inject, type Type } from '@angular/core';
import type { FormOptions } from '@angular/forms/signals';
import { MatDialog, MatDialogRef } from '@angular/material/dialog';
import { attempt } from '@app/core/requests/attempt';
import { KEEPS_TYPED, keepTyped } from '@app/core/view/keep-typed';

/** What a dialog about licences is about, and who takes the answer to the server. */
export interface LicenseQuestion<Subject, Answer> {
  subject: Subject;
  send(answer: Answer): Promise<unknown>;
  /** Loads anew what the page behind the dialog shows. */
  changed(): unknown;
}

type LicenseDialog<Subject, Answer> = Type<{ question: LicenseQuestion<Subject, Answer> }>;

/** Gives a function that opens these dialogs. Each time the server has taken an answer, `changed` runs. */
export function licenseQuestions(changed: () => unknown) {
  const dialogs = inject(MatDialog);
  return <Subject, Answer>(
    dialog: LicenseDialog<Subject, Answer>,
    subject: Subject,
    send: (answer: Answer) => Promise<unknown>,
  ): void => {
    const question: LicenseQuestion<Subject, Answer> = {
      subject,
      changed,
      send: async (answer) => {
        await send(answer);
        changed();
      },
    };
    dialogs.open(dialog, { ...KEEPS_TYPED, data: question });
  };
}

/**
 * For the form of such a dialog, which stays until the server has taken what was entered. Where
 * something is missing, the user is led to it.
 *
 * When only the answer was lost, what has perhaps changed is loaded anew. The dialog then closes, since
 * the page behind it shows whether it has worked.
 */
export function closeWhenSent<T>(
  send: () => Promise<unknown>,
  changed: () => unknown,
): FormOptions<T> {
  keepTyped();
  const dialog = inject(MatDialogRef);
  const close = () => dialog.close();
  const look = async () => {
    await changed();
    close();
  };
  const sending = attempt(() => send().then(close), look);
  return {
    submission: {
      action: () => sending.run(),
      onInvalid: (field) => field().errorSummary()[0]?.fieldTree().focusBoundControl(),
    },
  };
}
