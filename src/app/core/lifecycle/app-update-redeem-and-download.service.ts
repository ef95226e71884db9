import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { Platform } from '../server/platform';

export interface AppVersions {
  updateAvailable: boolean;
  /** The installed version. */
  clientVersionString: string;
  storeVersionString: string;
  /** The app's page in the store. */
  updateLink: string;
}

/** What the server knows about the phone app: its newest version, and the codes to get it with. */
@Service()
export class AppUpdateRedeemAndDownloadService {
  private readonly platform = inject(Platform);

  /** How many codes are left for a store country. */
  getRedeemCodeCount(country: string): Promise<{ count: number }> {
    return this.get(`redeemcodes/count/${encodeURIComponent(country)}`);
  }

  /** @public */
  getRedeemCodes(): Promise<unknown> {
    return this.get('redeemcodes/list');
  }

  /** Takes a code: the address of the store's page that redeems it. */
  getRedeemCode(country: string): Promise<{ link: string }> {
    return this.get(`redeemcodes/next/${encodeURIComponent(country)}`);
  }

  hasUserRedeemed(): Promise<boolean> {
    return this.get('redeemcodes/codeforuser');
  }

  deleteExistingRedemptionCode(): Promise<unknown> {
    return this.get('redeemcodes/delete');
  }

  getAvailableCountries(): Promise<string[]> {
    return this.get('redeemcodes/countries');
  }

  /** @public */
  getAppVersion(version: string): Promise<AppVersions> {
    return this.get(`updatetool/checkapp/${encodeURIComponent(version)}`);
  }

  isAndroidUpdateAvailable(): Promise<AppVersions> {
    return this.get('updatetool/checkandroidapp');
  }

  isIosUpdateAvailable(): Promise<AppVersions> {
    return this.get('updatetool/checkiosapp');
  }

  private get<T>(path: string): Promise<T> {
    return firstValueFrom(this.platform.get<T>(`/core/${path}`));
  }
}
