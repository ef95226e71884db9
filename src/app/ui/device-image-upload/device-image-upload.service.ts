import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { DeviceDiscoveryService } from '@app/core/services/device-discovery.service';
import { Log } from '@app/core/services/log';
import { firstValueFrom } from 'rxjs';
import { AddImageOnMobileMethodEnum } from './add-image-on-mobile-sheet.component';
import { CameraErrorDialogComponent } from './camera-error-dialog.component';

/** What the camera says when it fails. */
enum CameraErrorMessage {
  NO_IMAGE_SELECTED = 'no image selected',
  HAS_NO_ACCESS_TO_CAMERA = 'has no access to camera',
  NO_CAMERA_AVAILABLE = 'No camera available',
}

/** The sources as the camera plugin numbers them. */
const SOURCE_TYPES = { LIBRARY: 0, CAMERA: 1 };

/** Takes a picture with the phone, or from its library, and sends it to the server. */
@Service()
export class DeviceImageUploadService {
  private readonly bridge = inject(PhoneBridge);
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
  async takePicture(method: AddImageOnMobileMethodEnum): Promise<File> {
    const { camera, fileSystem } = this.bridge.plugins;
    if (!camera || !fileSystem) return pickPicture(method);
    const isLandscape = this.device.deviceOrientation() === 'landscape';
    const address = await camera.getPicture({
      sourceType: SOURCE_TYPES[method],
      encoding: 'png',
      delivery: 'file',
      targetWidth: isLandscape ? 900 : 600,
      targetHeight: isLandscape ? 600 : 900,
      ...(method === AddImageOnMobileMethodEnum.CAMERA && {
        direction: 'front',
        correctOrientation: true,
      }),
    });
    const file = await fileSystem.read(address);
    return new File([file], file.name, { type: 'image/png' });
  }

  displayErrorDialog(message?: string): void {
    this.dialog.open(CameraErrorDialogComponent, {
      width: '300px',
      disableClose: true,
      data: message,
    });
  }
}

/** Whether the user changed their mind, which is no error. */
export const isCancel = (failure: unknown): boolean =>
  typeof failure === 'string' && isSame(failure, CameraErrorMessage.NO_IMAGE_SELECTED);

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

const knownMessage = (failure: unknown) =>
  Object.values(CameraErrorMessage).find((message) => isSame(message, String(failure)));

/** Outside the phone app it is the browser that offers the camera and the library. */
function pickPicture(method: AddImageOnMobileMethodEnum): Promise<File> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (method === AddImageOnMobileMethodEnum.CAMERA) input.capture = 'user';
  return new Promise((resolve, reject) => {
    input.onchange = () => resolve(input.files![0]!);
    input.oncancel = () => reject(CameraErrorMessage.NO_IMAGE_SELECTED);
    input.click();
  });
}
