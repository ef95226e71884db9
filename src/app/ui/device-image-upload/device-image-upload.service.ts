import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { Camera, NO_IMAGE_SELECTED } from '@app/core/bridge/camera';
import { ImageSourceType } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { Log } from '@app/core/events/log';
import { firstValueFrom } from 'rxjs';
import { AddImageOnMobileMethodEnum } from './add-image-on-mobile-sheet.component';
import { CameraErrorDialogComponent } from './camera-error-dialog.component';

/** What the camera says when it fails. */
enum CameraErrorMessage {
  HAS_NO_ACCESS_TO_CAMERA = 'has no access to camera',
  NO_CAMERA_AVAILABLE = 'No camera available',
}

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
      if (!isCancel(failure)) this.displayErrorDialog(knownMessage(failure));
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

  displayErrorDialog(message?: string): void {
    this.dialog.open(CameraErrorDialogComponent, {
      width: '300px',
      disableClose: true,
      ariaLabelledBy: 'camera-error-title',
      data: message,
    });
  }
}

/** Whether the user changed their mind, which is no error. */
export const isCancel = (failure: unknown): boolean =>
  typeof failure === 'string' && isSame(failure, NO_IMAGE_SELECTED);

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

const knownMessage = (failure: unknown) =>
  Object.values(CameraErrorMessage).find((message) => isSame(message, String(failure)));
