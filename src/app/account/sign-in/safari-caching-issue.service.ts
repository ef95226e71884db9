import { inject, Service } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';

const RELOAD_KEY = 'safariForcedReload';

/** Safari may show an old copy of the page that a sign-in begins on, so there it's loaded anew. */
@Service()
export class SafariCachingIssueService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);

  /** Only for a page that stays: leaving it would cancel the reload. True when a fresh copy is coming. */
  handleSafariCachingIssue(): boolean {
    if (!this.device.browserIsSafari() || this.device.deviceIsApp()) return false;
    const isReloaded = localStorage.getItem(RELOAD_KEY) === 'true';
    localStorage.removeItem(RELOAD_KEY);
    // Without the note the next page would reload, too, and so on for ever.
    if (isReloaded || !this.coreWebServices.attemptLocalStorage(RELOAD_KEY, 'true')) return false;
    location.reload();
    return true;
  }
}
