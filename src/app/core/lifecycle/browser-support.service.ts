import { inject, Service } from '@angular/core';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { appConfig } from '../server/app-config';
import { LazyDialogs, MUST_BE_ANSWERED } from '../view/lazy-dialogs';

export interface BrowserVersionDialogData {
  browser: string;
  version: number;
  /** Absent for a browser that isn't supported at all. */
  minimumVersion?: number;
  browserIsSupported: boolean;
}

const SUPPORTED_BROWSERS = ['chrome', 'safari', 'microsoftedge', 'firefox', 'opera'];

/** Tells the user of a desktop browser that it isn't supported, or too old. */
@Service()
export class BrowserSupportService {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialogs = inject(LazyDialogs);

  testBrowserVersion(): void {
    if (this.device.deviceIsPhone() || this.device.deviceIsTablet() || this.device.deviceIsApp())
      return;
    setTimeout(() => void this.warnAboutBrowser(), 1000);
  }

  isSupportedBrowser(key: string): boolean {
    return SUPPORTED_BROWSERS.includes(key.toLowerCase());
  }

  private async warnAboutBrowser(): Promise<void> {
    // Only the whole library knows the many browsers that call themselves Chrome, too.
    const { default: bowser } = await import('bowser');
    const { name, version } = bowser.parse(navigator.userAgent).browser;
    // A browser that doesn't tell what it is gets the benefit of the doubt.
    if (!name || !version) return;

    const key = name.trim().replace(' ', '').toLowerCase();
    const browserIsSupported = this.isSupportedBrowser(key);
    const minimumVersion = browserIsSupported ? appConfig().browserversion[key] : undefined;
    const majorVersion = parseInt(version, 10);
    if (browserIsSupported && !(minimumVersion && majorVersion < minimumVersion)) return;

    const data: BrowserVersionDialogData = {
      browser: name,
      version: majorVersion,
      minimumVersion,
      browserIsSupported,
    };
    const load = () =>
      import('./browser-version-dialog.component').then(
        (file) => file.BrowserVersionDialogComponent,
      );
    void this.dialogs.open('browser-version', load, { ...MUST_BE_ANSWERED, data });
  }
}
