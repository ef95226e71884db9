import { Component, inject } from '@angular/core';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { Log } from '../events/log';
import { RuntimeService } from '../events/runtime.service';
import { appConfig } from '../server/app-config';
import { CoreWebServices } from '../server/core-web-services';
import { type DialogLoader, LazyDialogs } from '../view/lazy-dialogs';
import { AppUpdateRedeemAndDownloadService } from './app-update-redeem-and-download.service';
import type { CustomAppOffer } from './custom-app-dialog.component';
import { platformTitle } from './platform-title';

/** Lets the user see the first screen before something is put in front of it. */
const DELAY = 1500;

/**
 * Offers the phone app to those who use a browser on iOS, and a newer version to those who have the
 * app. It looks once, when it is created after a sign-in; load it lazily, on iOS and Android only.
 */
@Component({ selector: 'app-update-redeem-and-download-modal', template: '' })
export class AppUpdateRedeemAndDownloadModalComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialogs = inject(LazyDialogs);
  private readonly log = inject(Log);
  private readonly requests = inject(AppUpdateRedeemAndDownloadService);
  private readonly runtime = inject(RuntimeService);

  constructor() {
    const offer = this.device.deviceIsApp() ? this.offerUpdate() : this.offerCustomApp();
    offer.catch((error: unknown) => this.log.error('error', error));
  }

  private async offerUpdate(): Promise<void> {
    if (appConfig().app.disableupdatecheck !== false) return;
    const versions = this.device.deviceIsIOS()
      ? await this.requests.isIosUpdateAvailable()
      : await this.requests.isAndroidUpdateAvailable();
    if (versions.updateAvailable) this.checkB2B(loadAppUpdateDialog, versions);
  }

  /** Some organisations distribute the app by codes for Apple's store. */
  private async offerCustomApp(): Promise<void> {
    if (!this.device.deviceIsIOS()) return;
    if (!(await this.coreWebServices.getWsBooleanProperty('context', 'mobile.app.ios.b2b'))) return;
    const hasRedeemed = await this.requests.hasUserRedeemed();
    const countries = hasRedeemed ? [] : await this.requests.getAvailableCountries();
    if (!hasRedeemed && countries.length === 0) return;
    const offer: CustomAppOffer = { hasRedeemed, countries };
    this.checkB2B(loadCustomAppDialog, offer);
  }

  private checkB2B(load: DialogLoader, data: unknown): void {
    setTimeout(() => {
      if (this.runtime.getValueForKey('b2bdismissed')) return;
      const ariaLabel = platformTitle();
      void this.dialogs
        .open('b2bAppModal', load, { id: 'b2bAppModal', ariaLabel, data, width: '300px' })
        .then(() => this.runtime.setValueWithKey('b2bdismissed', true));
    }, DELAY);
  }
}

const loadAppUpdateDialog = () =>
  import('./app-update-dialog.component').then((file) => file.AppUpdateDialogComponent);

const loadCustomAppDialog = () =>
  import('./custom-app-dialog.component').then((file) => file.CustomAppDialogComponent);
