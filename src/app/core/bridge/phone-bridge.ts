import { Service } from '@angular/core';
import type { PhonePlugins } from './phone-plugins';

declare global {
  interface Window {
    /** Put in place by the phone app before the page's own scripts run. */
    phoneBridge?: PhonePlugins;
  }
}

export type PhoneEvent =
  'deviceready' | 'pause' | 'resume' | 'online' | 'offline' | 'backbutton' | 'menubutton';

/**
 * The one door to the phone's facilities. In a browser every plugin is absent. A plugin may also
 * appear a while after the start, so ask for it when it is needed.
 */
@Service()
export class PhoneBridge {
  get isPresent(): boolean {
    return window.phoneBridge !== undefined;
  }

  get plugins(): PhonePlugins {
    return window.phoneBridge ?? {};
  }

  /** Listens to an event of the phone; the returned function ends it. */
  on(event: PhoneEvent, listener: () => void): () => void {
    document.addEventListener(event, listener);
    return () => document.removeEventListener(event, listener);
  }
}
