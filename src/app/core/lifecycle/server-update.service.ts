import { inject, Service } from '@angular/core';
import { AppService } from '../session/app.service';
import { Ri18nService } from '../texts/ri18n.service';
import { LazySnackBar } from '../view/lazy-snack-bar';

const CHECK_INTERVAL = 60_000;

/** From so many minutes before the update on, the user can't close the notice any more. */
const IMMINENT = 5;

/** Announces an update of the server while the app runs. */
@Service()
export class ServerUpdateService {
  private readonly appService = inject(AppService);
  private readonly snackBar = inject(LazySnackBar);
  private readonly texts = inject(Ri18nService);
  private updateInterval?: number;
  private updateClicked = false;
  /** The notice that stands on the screen. */
  private notice?: string;

  handleServerUpdateNotifications(): void {
    this.updateInterval ??= window.setInterval(() => void this.checkForUpdates(), CHECK_INTERVAL);
    void this.checkForUpdates();
  }

  async checkForUpdates(): Promise<void> {
    try {
      const { updateavailable, minutesleft, timeleft } = await this.appService.checkForUpdate();
      if (updateavailable !== true) this.dismiss();
      else if (minutesleft <= IMMINENT) await this.openImminentUpdateNotification(minutesleft);
      else if (!this.updateClicked) await this.openUpdateNotification(timeleft);
    } catch {
      // The next check follows soon.
    }
  }

  async openUpdateNotification(timeleft: string | number): Promise<void> {
    const text = await this.text('ngUpdateInfo');
    const wasClosed = await this.show(`${text} ${timeleft}`, 'update', 'X');
    // eslint-disable-next-line app/late-answer -- the notice is about the platform
    if (wasClosed) this.updateClicked = true;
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

  /** True when the user closed the notice. One that stands there already would only flicker. */
  private async show(message: string, panelClass: string, action?: string): Promise<boolean> {
    if (this.notice === message) return false;
    this.notice = message;
    const wasClosed = await this.snackBar.open(message, action, {
      panelClass: [panelClass, 'belowNavigation'],
      // Both front ends have buttons at the foot of a phone's screen, and it may stay long.
      verticalPosition: 'top',
    });
    if (this.notice === message) this.notice = undefined;
    return wasClosed;
  }

  /** An update that was called off or is over; the bar may hold another notice meanwhile. */
  private dismiss(): void {
    if (this.notice) this.snackBar.dismiss();
  }
}
