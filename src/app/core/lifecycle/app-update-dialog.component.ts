/*
 * Shows the installed version next to the one in the store, and leads to the store's page where
 * that is offered. The dialog asks the server nothing itself: the result of the check comes in as
 * dialog data, and the address to open is part of it.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { DialogLayoutComponent } from '../view/dialog-layout.component';
import { I18nKeyPipe } from '../view/i18nkey.pipe';
import { CasingPolicyPipe } from '../view/text.pipes';
import type { AppVersions } from './app-update-redeem-and-download.service';
import { platformTitle } from './platform-title';

/** Says that the store has a newer version of the phone app. */
@Component({
  selector: 'vl-app-update-dialog',
  imports: [CasingPolicyPipe, DialogLayoutComponent, I18nKeyPipe, MatDialogClose],
  template: `
    <vl-dialog-layout>
      <p>{{ 'core::b2bAndroidUpdateMessage1' | i18nkey }} {{ title }}</p>
      <p>
        {{ 'core::b2bAndroidUpdateMessage2' | i18nkey }} {{ versions.clientVersionString
        }}{{ 'core::b2bAndroidUpdateMessage3' | i18nkey }} {{ versions.storeVersionString }}
      </p>
      @if (!isIos) {
        <button type="button" class="btn btn-start" mat-dialog-close (click)="updateApp()">
          {{ 'core::downloadApp' | i18nkey | casingpolicy }}
        </button>
      }
      <button type="button" class="btn btn-default" mat-dialog-close>
        {{ 'core::close' | i18nkey | casingpolicy }}
      </button>
    </vl-dialog-layout>
  `,
})
export class AppUpdateDialogComponent {
  private readonly opener = inject(OutsideAddressOpener);

  /**
   * Read once, when the dialog is created. On iOS the download button is left out, so closing is
   * the only choice there.
   */
  protected readonly isIos = inject(DeviceDiscoveryService).deviceIsIOS();
  protected readonly title = platformTitle();
  /**
   * The modal hands this over as unknown, so the compiler doesn't notice if its shape and
   * AppVersions drift apart.
   */
  protected readonly versions = inject<AppVersions>(MAT_DIALOG_DATA);

  /**
   * The same click closes the dialog, through mat-dialog-close on the button.
   */
  protected updateApp(): void {
    this.opener.open(this.versions.updateLink);
  }
}
