import { Component, computed, type ElementRef, inject, signal, viewChild } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose, MatDialogRef } from '@angular/material/dialog';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { Log } from '../events/log';
import { OutsideAddressOpener } from '../files/outside-address';
import { DialogLayoutComponent } from '../view/dialog-layout.component';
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
    DialogLayoutComponent,
    I18nKeyPipe,
    MatDialogClose,
    MatFormField,
    MatInput,
    MatLabel,
    SafePipe,
  ],
  templateUrl: './custom-app-dialog.component.html',
  styles: `
    .content {
      display: grid;
      gap: 16px;
      outline: none;
    }
    .content ::ng-deep p {
      margin: 0;

      &:empty {
        display: none;
      }
    }
    .important {
      color: var(--mat-sys-error);
    }
  `,
})
export class CustomAppDialogComponent {
  private readonly dialog = inject(MatDialogRef);
  private readonly log = inject(Log);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly requests = inject(AppUpdateRedeemAndDownloadService);
  private readonly offer = inject<CustomAppOffer>(MAT_DIALOG_DATA);

  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');
  private readonly browserIsMobileSafari = inject(DeviceDiscoveryService).browserisMobileSafari();
  protected readonly hasRedeemed = this.offer.hasRedeemed;
  protected readonly title = platformTitle();

  protected readonly userHasCheckedIOSAppStoreForPurchaseState = signal<
    'NOT_CHECKED' | 'CHECKED' | undefined
  >(undefined);
  /** The user may choose a country and get a code. */
  protected readonly offersCode = computed(() =>
    this.hasRedeemed
      ? this.userHasCheckedIOSAppStoreForPurchaseState() === 'CHECKED'
      : this.browserIsMobileSafari,
  );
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
    // The pressed button goes with the question.
    this.content().nativeElement.focus();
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
