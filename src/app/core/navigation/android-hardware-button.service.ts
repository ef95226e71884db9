import { DestroyRef, inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { Log } from '../events/log';
import { closeTopLayer } from './close-top-layer';

type HardwareButton = 'backbutton' | 'menubutton';

/**
 * Gives one screen at a time the hardware buttons of an Android phone. A screen registers when it
 * starts, and calls the returned function when it ends. It gets the back button only while nothing
 * lies over it that the button closes.
 */
@Service()
export class AndroidHardwareButtonService {
  private readonly bridge = inject(PhoneBridge);
  private readonly log = inject(Log);
  private readonly releases: Partial<Record<HardwareButton, () => void>> = {};

  private leadBack = () => this.log.log('The back button was pressed');

  constructor() {
    this.registerDefault();
    inject(DestroyRef).onDestroy(() => Object.values(this.releases).forEach((stop) => stop()));
  }

  /** What the back button does on screens that haven't registered. */
  setDefault(leadBack: () => void): void {
    this.leadBack = leadBack;
  }

  registerBackButtonCallback(handler: () => void): () => void {
    const goBack = () => {
      if (!closeTopLayer()) handler();
    };
    return this.register('backbutton', goBack, () => this.registerDefault());
  }

  registerMenuButtonCallback(handler: () => void): () => void {
    return this.register('menubutton', handler);
  }

  /** Without any listener the phone would close the app at the back button. */
  private registerDefault(): void {
    this.registerBackButtonCallback(() => this.leadBack());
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
