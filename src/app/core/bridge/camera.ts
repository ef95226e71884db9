import { inject, Service } from '@angular/core';
import { PATIENCE_WITH_FILES, phoneAnswer } from './phone-answer';
import { PhoneBridge } from './phone-bridge';
import { type CameraOptions, ImageSourceType } from './phone-plugins';

/** Gives pictures of the user's: a new one, or one that the device has already. */
@Service()
export class Camera {
  private readonly bridge = inject(PhoneBridge);

  /** Rejects with the phone's own words when there is no picture. */
  async takePicture(options: Omit<CameraOptions, 'delivery'>): Promise<File> {
    const { camera, fileSystem } = this.bridge.plugins;
    if (!camera || !fileSystem) return pickPicture(options.sourceType === ImageSourceType.CAMERA);
    const address = await camera.getPicture({ ...options, delivery: 'file' });
    const file = await phoneAnswer(fileSystem.read(address), PATIENCE_WITH_FILES);
    return new File([file], file.name, { type: `image/${options.encoding}` });
  }
}

/** Lets the browser offer its files or, on a phone, its own camera. */
export function pickPicture(fromCamera = false): Promise<File> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (fromCamera) input.capture = 'user';
  return new Promise((resolve, reject) => {
    input.onchange = () => resolve(input.files![0]!);
    input.oncancel = () => reject('no image selected');
    input.click();
  });
}
