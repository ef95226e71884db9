import { inject, Injector, Service } from '@angular/core';
import type { MatSnackBarRef } from '@angular/material/snack-bar';
import { AppService } from '../services/app.service';
import { Ri18nService } from '../services/ri18n.service';

const CHECK_INTERVAL = 60_000;

/** From so many minutes before the update on, the user can't close the notice any more. */
const IMMINENT = 5;

/** Announces an update of the server while the app runs. */
@Service()
export class ServerUpdateService {
  private readonly appService = inject(AppService);
  private readonly injector = inject(Injector);
  private readonly texts = inject(Ri18nService);
  private updateInterval?: number;
  private updateClicked = false;
  private notice?: { message: string; bar: MatSnackBarRef<unknown> };

  handleServerUpdateNotifications(): void {
    this.updateInterval ??= window.setInterval(() => void this.checkForUpdates(), CHECK_INTERVAL);
    void this.checkForUpdates();
  }

  async checkForUpdates(): Promise<void> {
    try {
      const { updateavailable, minutesleft, timeleft } = await this.appService.checkForUpdate();
      if (updateavailable !== true) this.notice?.bar.dismiss();
      else if (minutesleft <= IMMINENT) await this.openImminentUpdateNotification(minutesleft);
      else if (!this.updateClicked) await this.openUpdateNotification(timeleft);
    } catch {
      // The next check follows soon.
    }
  }

  async openUpdateNotification(timeleft: string | number): Promise<void> {
    const bar = await this.show(`${await this.text('ngUpdateInfo')} ${timeleft}`, 'update', 'X');
    bar?.onAction().subscribe(() => (this.updateClicked = true));
  }

  async openImminentUpdateNotification(minutesleft: number): Promise<void> {
    const [before, after] = await Promise.all([
      this.text('ngUpdateInfoImminent1'),
      this.text('ngUpdateInfoImminent2'),
    ]);
    await this.show(`${before} ${minutesleft} ${after}`, 'imminentUpdate');
  }

  destroy(): void {
    window.clearInterval(this.updateInterval);
    this.updateInterval = undefined;
  }

  private text(key: string): Promise<string> {
    return this.texts.getLocalizedValueWithKey(`core::${key}`);
  }

  /** Nothing when the bar shows that message already: it would only flicker. */
  private async show(
    message: string,
    panelClass: string,
    action?: string,
  ): Promise<MatSnackBarRef<unknown> | undefined> {
    const { MatSnackBar } = await import('@angular/material/snack-bar');
    if (this.notice?.message === message) return undefined;
    const bar = this.injector.get(MatSnackBar).open(message, action, { panelClass });
    const notice = (this.notice = { message, bar });
    bar.afterDismissed().subscribe(() => {
      if (this.notice === notice) this.notice = undefined;
    });
    return bar;
  }
}
