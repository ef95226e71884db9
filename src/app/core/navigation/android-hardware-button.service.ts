import { inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { Log } from '../events/log';

type HardwareButton = 'backbutton' | 'menubutton';

/**
 * Gives one screen at a time the hardware buttons of an Android phone. A screen registers when it
 * starts, and calls the returned function when it ends.
 */
@Service()
export class AndroidHardwareButtonService {
  private readonly bridge = inject(PhoneBridge);
  private readonly log = inject(Log);
  private readonly releases: Partial<Record<HardwareButton, () => void>> = {};

  constructor() {
    this.registerDefault();
  }

  registerBackButtonCallback(handler: () => void): () => void {
    return this.register('backbutton', handler, () => this.registerDefault());
  }

  registerMenuButtonCallback(handler: () => void): () => void {
    return this.register('menubutton', handler);
  }

  /** Without any listener the phone would close the app at the back button. */
  private registerDefault(): void {
    this.register('backbutton', () => this.log.log('The back button was pressed'));
  }

  private register(button: HardwareButton, handler: () => void, onRelease?: () => void) {
    this.releases[button]?.();
    const release = this.bridge.on(button, handler);
    this.releases[button] = release;
    return () => {
      // A screen that ends late must not take the button from the one that follows it.
      if (this.releases[button] !== release) return;
      release();
      onRelease?.();
    };
  }
}
