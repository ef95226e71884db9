import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
} from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { DeviceDiscoveryService } from '../services/device-discovery.service';
import { Log } from '../services/log';
import { OutsideAddressOpener } from '../services/outside-address';
import { I18nKeyPipe } from '../view/i18nkey.pipe';
import { SafePipe } from '../view/safe.pipe';
import { CasingPolicyPipe } from '../view/text.pipes';
import { AppUpdateRedeemAndDownloadService } from './app-update-redeem-and-download.service';
import { platformTitle } from './platform-title';

export interface CustomAppOffer {
  /** The user has received a code before. */
  hasRedeemed: boolean;
  /** The store countries that have codes; not asked for yet when the user has had one. */
  countries: string[];
}

/**
 * Hands out a code for the phone app in Apple's store. Whoever has had one is first sent to look
 * among the purchases.
 */
@Component({
  selector: 'vl-custom-app-dialog',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatFormField,
    MatInput,
    MatLabel,
    NgTemplateOutlet,
    SafePipe,
  ],
  templateUrl: './custom-app-dialog.component.html',
  styles: `
    mat-form-field,
    mat-dialog-content button {
      width: 100%;
    }
    .important {
      color: #b3261e;
    }
  `,
})
export class CustomAppDialogComponent {
  private readonly dialog = inject(MatDialogRef);
  private readonly log = inject(Log);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly requests = inject(AppUpdateRedeemAndDownloadService);
  private readonly offer = inject<CustomAppOffer>(MAT_DIALOG_DATA);

  protected readonly browserIsMobileSafari = inject(DeviceDiscoveryService).browserisMobileSafari();
  protected readonly hasRedeemed = this.offer.hasRedeemed;
  protected readonly title = platformTitle();

  protected readonly userHasCheckedIOSAppStoreForPurchaseState = signal<
    'NOT_CHECKED' | 'CHECKED' | undefined
  >(undefined);
  protected readonly countries = signal<string[]>([]);
  protected readonly appstorecountry = signal('');
  /** Unknown until the server has answered for the chosen country. */
  protected readonly codesavailable = signal<boolean | undefined>(undefined);
  protected readonly isDownloading = signal(false);

  constructor() {
    this.offerCountries(this.offer.countries);
  }

  /** The user looked for the app among the purchases, or didn't find where they are. */
  protected async userHasCheckedIOSAppStoreForPurchase(hasChecked: boolean): Promise<void> {
    this.userHasCheckedIOSAppStoreForPurchaseState.set(hasChecked ? 'CHECKED' : 'NOT_CHECKED');
    if (!hasChecked) return;
    this.offerCountries(await this.requests.getAvailableCountries().catch(() => []));
  }

  protected async changeCountry(country: string): Promise<void> {
    this.appstorecountry.set(country);
    this.codesavailable.set(undefined);
    try {
      const { count } = await this.requests.getRedeemCodeCount(country);
      if (country === this.appstorecountry()) this.codesavailable.set(count > 0);
    } catch (error) {
      this.log.error('error', error);
    }
  }

  protected async downloadB2B(): Promise<void> {
    this.isDownloading.set(true);
    try {
      if (this.hasRedeemed) await this.requests.deleteExistingRedemptionCode();
      const { link } = await this.requests.getRedeemCode(this.appstorecountry());
      this.dialog.close();
      this.opener.leaveFor(link);
    } catch (error) {
      this.log.error('error', error);
      // Somebody else may have taken the last code.
      await this.changeCountry(this.appstorecountry());
    } finally {
      this.isDownloading.set(false);
    }
  }

  private offerCountries(countries: string[]): void {
    this.countries.set(countries);
    const [country] = countries;
    if (country !== undefined && countries.length === 1) void this.changeCountry(country);
  }
}
