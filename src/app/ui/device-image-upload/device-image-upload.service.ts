import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { Camera } from '@app/core/bridge/camera';
import { ImageSourceType } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { Log } from '@app/core/events/log';
import { firstValueFrom } from 'rxjs';
import { AddImageOnMobileMethodEnum } from './add-image-on-mobile-sheet.component';
import { CameraErrorDialogComponent } from './camera-error-dialog.component';

/** What the camera says when it fails, in lower case, with the key of the user's text. */
const FAILURES: Record<string, string | undefined> = {
  'has no access to camera': 'core::camera_without_access',
  'no camera available': 'core::no_camera',
};

/** Each phone has its own words for a user who left without a picture. */
const CANCELLATION = /no (image|picture|photo)s? (was )?selected|cancel/i;

/** Takes a picture with the phone, or from its library, and sends it to the server. */
@Service()
export class DeviceImageUploadService {
  private readonly camera = inject(Camera);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialog = inject(MatDialog);
  private readonly http = inject(HttpClient);
  private readonly log = inject(Log);

  /** Resolves when the attempt has ended, in whatever way. */
  async newPictureOnMobile(
    method: AddImageOnMobileMethodEnum,
    uploadAddress: string,
  ): Promise<void> {
    try {
      const form = new FormData();
      form.append('file', await this.takePicture(method));
      await firstValueFrom(this.http.post(uploadAddress, form, { responseType: 'text' }));
    } catch (failure) {
      this.log.error('newPictureViaCamera', failure);
      if (!isCancel(failure)) this.displayErrorDialog(FAILURES[wordsOf(failure).toLowerCase()]);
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
export const isCancel = (failure: unknown): boolean =>
  !(failure instanceof HttpErrorResponse) && CANCELLATION.test(wordsOf(failure));

const wordsOf = (failure: unknown): string =>
  failure instanceof Error ? failure.message : String(failure);
