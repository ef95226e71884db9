import { DestroyRef, ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type MatDialogConfig, MatDialogRef } from '@angular/material/dialog';
import { NavigationEnd, Router } from '@angular/router';
import { filter, merge } from 'rxjs';
import { TypedTexts } from '../navigation/typed-texts.service';
import { LossQuestion } from './loss-question.service';

/**
 * Whoever has typed something is asked before it is lost: by the back button, a link, a reload and, in
 * a dialog, by Escape or a press beside it. To be called when the component is made. It counts what is
 * typed into the component's fields for as long as it is there. One that stays when the server has
 * taken the text says itself whether there is something to lose.
 *
 *     constructor() {
 *       keepTyped();
 *     }
 *
 * Whoever opens such a dialog gives it `KEEPS_TYPED`. A button that says "Cancel" may close it at once.
 */
export function keepTyped(hasTyped = typedInto(inject<ElementRef<HTMLElement>>(ElementRef))): void {
  const question = inject(LossQuestion);
  const forget = inject(TypedTexts).add(hasTyped);
  inject(DestroyRef).onDestroy(forget);

  const dialog = inject(MatDialogRef, { optional: true });
  // What was saved is still there while the dialog fades out, and may lead elsewhere already.
  dialog?.beforeClosed().subscribe(() => {
    forget();
    question.withdraw();
  });
  if (!dialog || dialog.disableClose) return;
  dialog.disableClose = true;
  const escapes = dialog.keydownEvents().pipe(filter(({ key }) => key === 'Escape'));
  merge(dialog.backdropClick(), escapes)
    .pipe(takeUntilDestroyed())
    .subscribe(async (event) => {
      // Also a phone's back button ends here, and is to do no more than that.
      event.preventDefault();
      if (!hasTyped() || (await question.ask())) dialog.close();
    });
  const router = inject(Router);
  const page = router.url;
  router.events
    .pipe(
      // Whoever stays is led back to the same page.
      filter((event) => event instanceof NavigationEnd && router.url !== page),
      takeUntilDestroyed(),
    )
    .subscribe(() => dialog.close());
}

function typedInto({ nativeElement }: ElementRef<HTMLElement>): () => boolean {
  let hasTyped = false;
  nativeElement.addEventListener('input', () => (hasTyped = true));
  return () => hasTyped;
}

/** The browser's back button would close the dialog before anybody is asked. */
export const KEEPS_TYPED: MatDialogConfig = { closeOnNavigation: false };
