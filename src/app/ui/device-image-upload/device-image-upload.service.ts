import { inject, Service } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { MatDialog } from '@angular/material/dialog';
import { Camera } from '@app/core/bridge/camera';
import { ImageSourceType } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { Log } from '@app/core/events/log';
import { firstValueFrom } from 'rxjs';
import {
  AddImageOnMobileMethodEnum,
  askWherePictureComesFrom,
} from './add-image-on-mobile-sheet.component';
import { CameraErrorDialogComponent } from './camera-error-dialog.component';

/** What the camera says when it fails, in lower case, with the key of the user's text. */
const FAILURES: Record<string, string | undefined> = {
  'has no access to camera': 'core::camera_without_access',
  'no camera available': 'core::no_camera',
};

/** Each phone has its own words for a user who left without a picture. */
const CANCELLATION = /no (image|picture|photo)s? (was )?selected|cancel/i;

/** Takes a picture with the phone, or from its library. */
@Service()
export class DeviceImageUploadService {
  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly camera = inject(Camera);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialog = inject(MatDialog);
  private readonly log = inject(Log);

  /** Asks where it should come from. Without one, the user has changed their mind, or knows why. */
  async newPictureOnMobile(): Promise<File | undefined> {
    const method = await firstValueFrom(askWherePictureComesFrom(this.bottomSheet));
    if (!method) return undefined;
    try {
      return await this.takePicture(method);
    } catch (failure) {
      this.log.error('newPictureViaCamera', failure);
      if (!isCancel(failure)) this.displayErrorDialog(FAILURES[wordsOf(failure).toLowerCase()]);
      return undefined;
    }
  }

  /** Rejects with the phone's own words when there is no picture. */
  takePicture(method: AddImageOnMobileMethodEnum): Promise<File> {
    const isLandscape = this.device.deviceOrientation() === 'landscape';
    const size = { targetWidth: isLandscape ? 900 : 600, targetHeight: isLandscape ? 600 : 900 };
    return this.camera.takePicture({
      encoding: 'png',
      ...size,
      ...(method === AddImageOnMobileMethodEnum.CAMERA
        ? { sourceType: ImageSourceType.CAMERA, direction: 'front', correctOrientation: true }
        : { sourceType: ImageSourceType.PHOTOLIBRARY }),
    });
  }

  /** The key of the text that says why, if that's known. */
  displayErrorDialog(textKey?: string): void {
    this.dialog.open(CameraErrorDialogComponent, {
      width: '300px',
      disableClose: true,
      ariaLabelledBy: 'camera-error-title',
      data: textKey,
    });
  }
}

/** Whether the user changed their mind, which is no error. */
export const isCancel = (failure: unknown): boolean => CANCELLATION.test(wordsOf(failure));

const wordsOf = (failure: unknown): string =>
  failure instanceof Error ? failure.message : String(failure);
