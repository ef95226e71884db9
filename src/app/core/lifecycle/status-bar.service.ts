import { inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';

/** Gives the phone's status bar to the app. */
@Service()
export class StatusBarService {
  private readonly bridge = inject(PhoneBridge);

  handleStatusBar(): void {
    const { statusBar } = this.bridge.plugins;
    if (statusBar?.isVisible) statusBar.hide();
  }
}
