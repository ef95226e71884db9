/*
 * Follows a request for a picture up to the file or the error dialog, with the plugins, the bottom
 * sheet and the dialog mocked. Each test chooses the answer on the sheet and what the camera does;
 * the service in between is the real one.
 */
import { TestBed } from '@angular/core/testing';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { MatDialog } from '@angular/material/dialog';
import type { CameraPlugin } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { usePhoneBridge } from '@testing/phone-bridge';
import { of } from 'rxjs';
import { AddImageOnMobileMethodEnum as Method } from './add-image-on-mobile-sheet.component';
import { DeviceImageUploadService } from './device-image-upload.service';

describe('DeviceImageUploadService', () => {
  function setUp(method: Method | undefined, getPicture: () => Promise<string>) {
    const camera = { getPicture: vi.fn<CameraPlugin['getPicture']>(getPicture) };
    // This file has no type, so the "image/png" expected below must come from the code under test,
    // while "pixels" shows that the address from the camera was read.
    const read = (address: string) => Promise.resolve(new File(['pixels'], address));
    usePhoneBridge({ camera, fileSystem: { read, write: vi.fn() } });
    // `of(method)` emits at once, so the service gets its answer without a sheet being drawn.
    vi.spyOn(TestBed.inject(MatBottomSheet), 'open').mockReturnValue({
      afterDismissed: () => of(method),
    } as never);
    const openDialog = vi.spyOn(TestBed.inject(MatDialog), 'open').mockReturnValue({} as never);
    return { camera, openDialog, service: TestBed.inject(DeviceImageUploadService) };
  }

  // The numbers and words are source, width, height and direction as the plugin receives them.
  // Landscape asks for 900 by 600 and portrait for 600 by 900; a picture from the library has no
  // direction.
  it.each([
    [Method.CAMERA, 'landscape', [1, 900, 600, 'front']],
    [Method.LIBRARY, 'portrait', [0, 600, 900, undefined]],
  ] as const)('gives a picture from %s, held in %s', async (method, orientation, options) => {
    const { camera, service } = setUp(method, () => Promise.resolve('file:///picture'));
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceOrientation').mockReturnValue(
      orientation,
    );
    const file = await service.newPictureOnMobile();
    expect(file?.type).toBe('image/png');
    expect(await file?.text()).toBe('pixels');
    const { sourceType, targetWidth, targetHeight, direction } =
      camera.getPicture.mock.lastCall![0];
    expect([sourceType, targetWidth, targetHeight, direction]).toEqual(options);
  });

  // The failure may be a string or an Error, whose message is then read. The first three match the
  // pattern for a change of mind, whatever their case. The fourth is looked up in lower case and
  // has a text; the last has none, so the dialog opens with undefined as its data.
  it.each([
    ['NO IMAGE SELECTED', 'no dialog'],
    ['Camera cancelled.', 'no dialog'],
    [new Error('User canceled'), 'no dialog'],
    ['Has no access to camera', 'core::camera_without_access'],
    ['Out of film', undefined],
  ])('after the camera said "%s" shows %s', async (words, message) => {
    const { openDialog, service } = setUp(Method.CAMERA, () => Promise.reject(words));
    expect(await service.newPictureOnMobile()).toBeUndefined();
    if (message === 'no dialog') expect(openDialog).not.toHaveBeenCalled();
    else expect(openDialog.mock.lastCall?.[1]?.data).toBe(message);
  });

  // The camera would give a picture here, so undefined can come only from the answer on the sheet.
  it('takes none for somebody who has left the choice', async () => {
    const { camera, service } = setUp(undefined, () => Promise.resolve('file:///picture'));
    expect(await service.newPictureOnMobile()).toBeUndefined();
    expect(camera.getPicture).not.toHaveBeenCalled();
  });
});
