import { inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { Log } from '../events/log';
import { platformAddress } from '../server/platform-address';
import { actsWhenOpened } from '../server/platform-paths';

/** Addresses that may be opened: web pages, mail, telephone, and the phone's map application. */
const OPENED_SCHEMES = ['http:', 'https:', 'mailto:', 'tel:', 'maps:', 'geo:'];

/** The full address when it may be opened, else nothing; a relative one belongs to the server. */
export function openableAddress(relativeOrFull: string): string | undefined {
  const address = platformAddress(relativeOrFull);
  if (!address || !URL.canParse(address, location.href)) return undefined;
  const url = new URL(address, location.href);
  return OPENED_SCHEMES.includes(url.protocol) ? url.href : undefined;
}

/** The link that was pressed, and where it leads. Drawings have links of their own. */
export function pressedLink({ target }: Event) {
  const link = (target as Element).closest('a, area');
  return { link, address: link?.getAttribute('href') ?? link?.getAttribute('xlink:href') };
}

/** The one way to open an address that came from outside the app. */
@Service()
export class OutsideAddressOpener {
  private readonly bridge = inject(PhoneBridge);
  private readonly log = inject(Log);

  /**
   * Opens the address in the phone's own browser or in another window, which gets no hold on this
   * one. In the phone app the target "_blank" keeps the user inside the app. False when the address
   * may not be opened, or would do something in the user's name.
   */
  open(address: string, target?: string, features = ''): boolean {
    const allowed = openableAddress(address);
    if (!allowed || actsWhenOpened(allowed)) {
      this.log.warn('Refused to open an address', address);
      return false;
    }
    const phoneBrowser = this.bridge.plugins.inAppBrowser;
    if (phoneBrowser) phoneBrowser.open(allowed, target ?? '_system', features);
    // These open no page, and a new window would stay empty.
    else if (/^(mailto|tel):/.test(allowed)) location.assign(allowed);
    else window.open(allowed, target ?? '_blank', ['noopener', features].filter(Boolean).join(','));
    return true;
  }

  /** Leaves the app for the address. False when the address may not be opened. */
  leaveFor(address: string): boolean {
    const allowed = openableAddress(address);
    if (allowed) location.assign(allowed);
    else this.log.warn('Refused to leave for an address', address);
    return allowed !== undefined;
  }
}
