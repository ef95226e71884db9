import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import type { CameraPlugin } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { usePhoneBridge } from '@testing/phone-bridge';
import { AddImageOnMobileMethodEnum as Method } from './add-image-on-mobile-sheet.component';
import { DeviceImageUploadService } from './device-image-upload.service';

describe('DeviceImageUploadService', () => {
  function setUp(getPicture: () => Promise<string>) {
    const camera = { getPicture: vi.fn<CameraPlugin['getPicture']>(getPicture) };
    const read = (address: string) => Promise.resolve(new File(['pixels'], address));
    usePhoneBridge({ camera, fileSystem: { read, write: vi.fn() } });
    TestBed.configureTestingModule({
      providers: [provideHttpClientTesting()],
    });
    const openDialog = vi.spyOn(TestBed.inject(MatDialog), 'open').mockReturnValue({} as never);
    return { camera, openDialog, service: TestBed.inject(DeviceImageUploadService) };
  }

  it.each([
    [Method.CAMERA, 'landscape', [1, 900, 600, 'front']],
    [Method.LIBRARY, 'portrait', [0, 600, 900, undefined]],
  ] as const)('sends a picture from %s, held in %s', async (method, orientation, options) => {
    const { camera, service } = setUp(() => Promise.resolve('file:///picture'));
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceOrientation').mockReturnValue(
      orientation,
    );
    const done = service.newPictureOnMobile(method, '/upload');
    const request = await vi.waitFor(() =>
      TestBed.inject(HttpTestingController).expectOne('/upload'),
    );
    const file = (request.request.body as FormData).get('file') as File;
    expect(file.type).toBe('image/png');
    expect(await file.text()).toBe('pixels');
    request.flush('stored');
    await done;
    const { sourceType, targetWidth, targetHeight, direction } =
      camera.getPicture.mock.lastCall![0];
    expect([sourceType, targetWidth, targetHeight, direction]).toEqual(options);
  });

  it.each([
    ['NO IMAGE SELECTED', 'no dialog'],
    ['Camera cancelled.', 'no dialog'],
    [new Error('User canceled'), 'no dialog'],
    ['Has no access to camera', 'core::camera_without_access'],
    ['Out of film', undefined],
  ])('after the camera said "%s" shows %s', async (words, message) => {
    const { openDialog, service } = setUp(() => Promise.reject(words));
    await service.newPictureOnMobile(Method.CAMERA, '/upload');
    if (message === 'no dialog') expect(openDialog).not.toHaveBeenCalled();
    else expect(openDialog.mock.lastCall?.[1]?.data).toBe(message);
  });
});
