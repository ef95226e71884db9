/*
 * Runs HelperService against a simulated phone bridge and a simulated HTTP server. Opening a file
 * on Android goes from the address through a download and a write to the phone's storage to the
 * file opener, and the tests check the name, type and content that arrive there. Other tests cover
 * the ways round the download, the notices after a failure, and the upload of a picture. Much of
 * the work is asynchronous, so a test starts a call, waits for its request, answers it and then
 * awaits the call.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatSnackBar } from '@angular/material/snack-bar';
import type { CameraPlugin } from '@app/core/bridge/phone-plugins';
import { usePhoneBridge } from '@testing/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { BUILT_IN_TEXTS } from '../texts/built-in-texts';
import { Ri18nService } from '../texts/ri18n.service';
import { HelperService } from './helper.service';

const EXCEL = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

describe('HelperService', () => {
  // Keeps what the simulated storage was given, by file name, so that a test can read the content
  // back.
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
      providers: [
        provideHttpClientTesting(),
        {
          provide: Ri18nService,
          useValue: {
            // Looks texts up under "plugin::key" in the built-in ones, so that the failure tests
            // can search the notices for real words.
            getplugin: (plugin: string, key: string) => BUILT_IN_TEXTS[`${plugin}::${key}`],
          },
        },
      ],
    });
    // Android is the default here, because there files of many types go to an application; the
    // calendar test switches it off.
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsAndroid').mockReturnValue(true);
    helper = TestBed.inject(HelperService);
    server = TestBed.inject(HttpTestingController);
  });

  // Each row holds path, extension, title, expected name and expected type. An empty extension
  // counts as absent and is taken from the name. In the last row "Prices: 1/2" first becomes
  // "Prices: 1/2.xlsx"; then ": " and "/" each turn into one underscore, which gives
  // "Prices_1_2.xlsx".
  it.each([
    ['/a/Annual Report.PDF?x=1', undefined, undefined, 'Annual_Report.PDF', 'application/pdf'],
    ['/a/Annual%20Report.pdf', '', undefined, 'Annual_Report.pdf', 'application/pdf'],
    ['/onthejob/resource?id=3', 'MP4', undefined, 'resource.mp4', 'video/mp4'],
    ['/downloadfile?id=3', 'xlsx', 'Prices: 1/2', 'Prices_1_2.xlsx', EXCEL],
  ])('gives Android the file behind %s', async (path, extension, title, name, type) => {
    // Not awaited yet: the promise can't settle before the request below is answered.
    const done = helper.openFile(`https://velmora.test${path}`, extension, title);
    // Encoded, but never twice.
    const address = `https://velmora.test${path.replace(' ', '%20')}`;
    // The request goes out only after the snack bar's code has been imported, hence the wait.
    (await vi.waitFor(() => server.expectOne(address))).flush(new Blob(['content']));
    await done;
    expect(await written[name]?.text()).toBe('content');
    expect(plugins.fileOpener.open).toHaveBeenCalledExactlyOnceWith(`file:///data/${name}`, type);
  });

  // The address itself goes to the in-app browser, with the viewer's window features; nothing is
  // downloaded.
  it('shows in the app what Android has no application for', async () => {
    await helper.openFile('https://velmora.test/all.zip');
    expect(plugins.inAppBrowser.open).toHaveBeenCalledExactlyOnceWith(
      'https://velmora.test/all.zip',
      '_blank',
      expect.stringContaining('closebuttoncolor'),
    );
  });

  it("gives a calendar's entry to the application of every phone", async () => {
    // Without Android, the type text/calendar alone has to lead to the file opener.
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsAndroid').mockReturnValue(false);
    const address = 'https://velmora.test/calendar.ics?instanceid=3';
    const done = helper.openFile(address);
    const request = await vi.waitFor(() => server.expectOne(address));
    request.flush(new Blob(['BEGIN:VCALENDAR']));
    await done;
    const file = 'file:///data/calendar.ics';
    expect(plugins.fileOpener.open).toHaveBeenCalledExactlyOnceWith(file, 'text/calendar');
  });

  // The third column is a function, so that the spy on write is made when its test runs. A
  // rejected write becomes a FileNotKept error, a rejected open keeps its status 9, and the 404
  // comes from the server, so no plugin has to fail.
  it.each([
    ['no application for it', 200, () => plugins.fileOpener.open, { status: 9 }, 'No app'],
    ['no room for it', 200, () => vi.spyOn(plugins.fileSystem, 'write'), 'full', 'storage'],
    ['lost it', 404, undefined, undefined, 'no longer there'],
  ])('says that the phone or the server has %s', async (_, status, plugin, failure, words) => {
    const missing = vi.fn();
    TestBed.inject(EventsService).on('noFileTypeHandlerDialogNotification', missing);
    plugin?.().mockRejectedValueOnce(failure as never);
    const tell = vi.spyOn(TestBed.inject(MatSnackBar), 'open');
    const done = helper.openFile('https://velmora.test/a.doc');
    const request = await vi.waitFor(() => server.expectOne('https://velmora.test/a.doc'));
    request.flush(new Blob(), { status, statusText: 'any' });
    await done;
    const notice = [expect.stringContaining(words), 'X', expect.anything()];
    // The last call counts, since a notice with the file's name was opened first. openFile()
    // doesn't await the failure notice, so it may come after done.
    await vi.waitFor(() => expect(tell).toHaveBeenLastCalledWith(...notice));
    expect(missing).toHaveBeenCalledTimes(words === 'No app' ? 1 : 0);
  });

  it('keeps a PDF on the phone, and says when it could not', () => {
    const failed = vi.fn();
    // The failure is logged on its way but still has to reach the subscriber.
    helper.downloadFile('/a.pdf').subscribe({ error: failed });
    server.expectOne('/a.pdf').flush(new Blob(), { status: 500, statusText: 'Broken' });
    expect(failed).toHaveBeenCalledOnce();
  });

  // The second answer is a JSON text, whose quotes must be gone from the path.
  it.each(['/uploads/1.jpg', '"/uploads/1.jpg"'])(
    'sends a picture and takes the answer %s for its path',
    async (answer) => {
      plugins.camera.getPicture.mockResolvedValueOnce('file:///photo.jpg');
      const path = helper.uploadImage('/upload');
      const request = await vi.waitFor(() => server.expectOne('/upload'));
      const file = (request.request.body as FormData).get('file') as File;
      // The simulated read gives a file without a type, so image/jpeg has to be added before the
      // upload.
      expect([file.name, file.type]).toEqual(['photo.jpg', 'image/jpeg']);
      request.flush(answer);
      expect(await path).toBe('/uploads/1.jpg');
    },
  );
});
