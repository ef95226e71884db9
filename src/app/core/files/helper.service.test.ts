import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { CameraPlugin } from '@app/core/bridge/phone-plugins';
import { usePhoneBridge } from '@testing/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { HelperService } from './helper.service';

describe('HelperService', () => {
  const written: Record<string, Blob> = {};
  const plugins = {
    camera: { getPicture: vi.fn<CameraPlugin['getPicture']>() },
    fileOpener: { open: vi.fn(async () => undefined) },
    fileSystem: {
      read: async () => new File(['pixels'], 'photo.jpg'),
      write: async (name: string, content: Blob) => {
        written[name] = content;
        return `file:///data/${name}`;
      },
    },
    inAppBrowser: { open: vi.fn() },
  };
  let helper: HelperService;
  let server: HttpTestingController;

  beforeEach(() => {
    usePhoneBridge(plugins);
    TestBed.configureTestingModule({
      providers: [provideHttpClientTesting()],
    });
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsAndroid').mockReturnValue(true);
    helper = TestBed.inject(HelperService);
    server = TestBed.inject(HttpTestingController);
  });

  it.each([
    ['/a/Annual Report.PDF?x=1', undefined, 'Annual_Report.PDF', 'application/pdf'],
    ['/a/Annual%20Report.pdf', '', 'Annual_Report.pdf', 'application/pdf'],
    ['/onthejob/resource?id=3', 'MP4', 'resource', 'video/mp4'],
  ])('gives Android the file behind %s', async (path, extension, name, type) => {
    const done = helper.openFile(`https://velmora.test${path}`, extension);
    // Encoded, but never twice.
    const address = `https://velmora.test${path.replace(' ', '%20')}`;
    server.expectOne(address).flush(new Blob(['content']));
    await done;
    expect(await written[name]?.text()).toBe('content');
    expect(plugins.fileOpener.open).toHaveBeenCalledExactlyOnceWith(`file:///data/${name}`, type);
  });

  it('shows in the app what Android has no application for', async () => {
    await helper.openFile('https://velmora.test/all.zip');
    expect(plugins.inAppBrowser.open).toHaveBeenCalledExactlyOnceWith(
      'https://velmora.test/all.zip',
      '_blank',
      expect.stringContaining('closebuttoncolor'),
    );

    const missing = vi.fn();
    TestBed.inject(EventsService).on('noFileTypeHandlerDialogNotification', missing);
    for (const status of [1, 9]) {
      plugins.fileOpener.open.mockRejectedValueOnce({ status });
      const done = helper.openFile('https://velmora.test/a.doc');
      server.expectOne('https://velmora.test/a.doc').flush(new Blob());
      await done;
      expect(missing).toHaveBeenCalledTimes(status === 9 ? 1 : 0);
    }
  });

  it('keeps a PDF on the phone, and says when it could not', () => {
    const failed = vi.fn();
    helper.downloadFile('/a.pdf').subscribe({ error: failed });
    server.expectOne('/a.pdf').flush(new Blob(), { status: 500, statusText: 'Broken' });
    expect(failed).toHaveBeenCalledOnce();
  });

  it.each(['/uploads/1.jpg', '"/uploads/1.jpg"'])(
    'sends a picture and takes the answer %s for its path',
    async (answer) => {
      plugins.camera.getPicture.mockResolvedValueOnce('file:///photo.jpg');
      const path = helper.uploadImage('/upload');
      const request = await vi.waitFor(() => server.expectOne('/upload'));
      const file = (request.request.body as FormData).get('file') as File;
      expect([file.name, file.type]).toEqual(['photo.jpg', 'image/jpeg']);
      request.flush(answer);
      expect(await path).toBe('/uploads/1.jpg');
    },
  );
});
