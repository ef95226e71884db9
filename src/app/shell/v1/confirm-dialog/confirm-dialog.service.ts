/*
 * Opens the confirm dialog through `LazyDialogs` and hands back its answer as a promise. Only
 * types are imported from the component at the top, since importing its class there would load the
 * dialog along with this service.
 */
import { inject, Service } from '@angular/core';
import type { MatDialogConfig } from '@angular/material/dialog';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import type { ConfirmDialogOptions, ConfirmDialogResult } from './confirm-dialog.component';

/** Opens the question of front end 1, whose code is loaded with the first one. */
@Service()
export class ConfirmDialogService {
  private readonly dialogs = inject(LazyDialogs);

  confirm(
    options: ConfirmDialogOptions,
    size?: Pick<MatDialogConfig, 'width' | 'minHeight'>,
  ): Promise<ConfirmDialogResult> {
    // The question is named by its text, so all that have none share the name "question
    // undefined". `options` come after `size`, as the dialog's data.
    return this.dialogs.open(
      `question ${options.text}`,
      () => import('./confirm-dialog.component').then((file) => file.ConfirmDialogComponent),
      { ...size, data: options },
    );
  }
}
