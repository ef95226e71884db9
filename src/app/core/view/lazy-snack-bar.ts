import { inject, Injector, Service } from '@angular/core';
import type { MatSnackBar, MatSnackBarConfig } from '@angular/material/snack-bar';
import { firstValueFrom } from 'rxjs';
import { loadPatiently } from '../device/network';
import { Log } from '../events/log';

/** Shows notices at the edge of the page, one at a time. Their code isn't part of the first download. */
@Service()
export class LazySnackBar {
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private snackBar?: MatSnackBar;
  private latest = 0;

  /** Resolves when the notice has gone: true when the user pressed its action. */
  async open(message: string, action = '', config?: MatSnackBarConfig): Promise<boolean> {
    const turn = ++this.latest;
    try {
      // What it tells may be that there is no network, which then brings its code late.
      const { MatSnackBar } = await loadPatiently(loadSnackBar);
      if (turn !== this.latest) return false;
      this.snackBar = this.injector.get(MatSnackBar);
      const notice = this.snackBar.open(message, action, config);
      return (await firstValueFrom(notice.afterDismissed())).dismissedByAction;
    } catch (error) {
      this.log.error('A notice could not be shown', error);
      return false;
    }
  }

  /** Fetches what a notice needs, which may have to tell that the server is silent. */
  async preload(): Promise<void> {
    await loadSnackBar().catch(() => undefined);
  }

  dismiss(): void {
    this.latest++;
    this.snackBar?.dismiss();
  }
}

const loadSnackBar = () => import('@angular/material/snack-bar');
