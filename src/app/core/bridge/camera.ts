import { inject, Service } from '@angular/core';
import { PhoneBridge } from './phone-bridge';
import { type CameraOptions, ImageSourceType } from './phone-plugins';

/** What the phone says when the user left without a picture. */
export const NO_IMAGE_SELECTED = 'no image selected';

/** Gives pictures of the user's: a new one, or one that the device has already. */
@Service()
export class Camera {
  private readonly bridge = inject(PhoneBridge);

  /** Rejects with the phone's own words when there is no picture. */
  async takePicture(options: Omit<CameraOptions, 'delivery'>): Promise<File> {
    const { camera, fileSystem } = this.bridge.plugins;
    if (!camera || !fileSystem) return pickPicture(options.sourceType === ImageSourceType.CAMERA);
    const file = await fileSystem.read(await camera.getPicture({ ...options, delivery: 'file' }));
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
    input.oncancel = () => reject(NO_IMAGE_SELECTED);
    input.click();
  });
}
