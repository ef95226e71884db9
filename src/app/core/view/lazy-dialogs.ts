import { inject, Injector, Service, type Type } from '@angular/core';
import type { MatDialogConfig, MatDialogRef } from '@angular/material/dialog';
import { firstValueFrom } from 'rxjs';
import { Log } from '../events/log';
import { closeNativeDialogs } from '../navigation/close-native-dialogs';

export type DialogLoader = () => Promise<Type<unknown>>;

/**
 * Opens dialogs for code that is there from the start: services, effects and the frames. Each dialog
 * is loaded when it is needed, goes by a name, and is open once at most. A screen is loaded with its
 * own dialogs, and opens them by MatDialog.
 */
@Service()
export class LazyDialogs {
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private readonly dialogs = new Map<string, { ref?: MatDialogRef<unknown> }>();

  /**
   * Resolves with the value that the dialog closes with; with nothing when it was closed without
   * one, is open already, or couldn't be loaded.
   */
  async open<R>(
    name: string,
    load: DialogLoader,
    config?: MatDialogConfig,
  ): Promise<R | undefined> {
    if (this.isOpen(name)) return undefined;
    const dialog: { ref?: MatDialogRef<unknown, R> } = {};
    this.dialogs.set(name, dialog);
    try {
      const [{ MatDialog }, component] = await Promise.all([loadMaterialDialog(), load()]);
      // It may have been closed before it could be shown.
      if (this.dialogs.get(name) !== dialog) return undefined;
      closeNativeDialogs();
      dialog.ref = this.injector.get(MatDialog).open(component, config);
      return await firstValueFrom(dialog.ref.afterClosed());
    } catch (error) {
      this.log.error(`The dialog ${name} could not be shown`, error);
      return undefined;
    } finally {
      if (this.dialogs.get(name) === dialog) this.dialogs.delete(name);
    }
  }

  isOpen(name: string): boolean {
    return this.dialogs.has(name);
  }

  close(name: string): void {
    const dialog = this.dialogs.get(name);
    this.dialogs.delete(name);
    dialog?.ref?.close();
  }

  /** Fetches dialogs that may be needed when the server is silent. */
  async preload(...loaders: DialogLoader[]): Promise<void> {
    await Promise.allSettled([loadMaterialDialog, ...loaders].map((load) => load()));
  }
}

const loadMaterialDialog = () => import('@angular/material/dialog');

/** For a dialog that has to be answered. */
export const MUST_BE_ANSWERED: MatDialogConfig = { disableClose: true, closeOnNavigation: false };
