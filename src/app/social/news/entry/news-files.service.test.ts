/*
 * Checks the three ways in which a file of a news item can be opened: as a download outside the
 * app, on the PDF route, and in the document viewer of the phone. Each test starts its services
 * anew, calls the same method with another reader or device, and looks at the calls that come out
 * at the other end. The last one also follows the loading state and the layout events through a
 * failed and a successful attempt.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { MessageBusService } from '@app/core/server/message-bus.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { requestTo } from '@testing/server';
import { NewsFilesService } from './news-files.service';

describe('a file of a news item', () => {
  // The reader is left out here, as it is what decides the way. Each test adds its own.
  const file = { title: 'Rules', type: 'FILESHARING', classid: 7, fileExtension: 'pdf' };
  const item = { classid: 1, instanceid: 9 };

  function start() {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting(), provideStore({})] });
    return {
      files: TestBed.inject(NewsFilesService),
      record: vi.spyOn(TestBed.inject(MessageBusService), 'sendTrackingMsg').mockResolvedValue(1),
      navigate: vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true),
    };
  }

  it.each([
    { on: 'a desktop', isPhone: false, end: 'downloadfile?id=7' },
    { on: 'a phone', isPhone: true, end: 'downloadfile?id=7&mobile=true' },
  ])('is downloaded beside the app on $on, and counts as read', ({ isPhone, end }) => {
    const { files, record } = start();
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsPhone').mockReturnValue(isPhone);
    // Keeps the test from opening a real window, and records the address instead.
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    files.open({ ...file, reader: 'DOWNLOAD' }, item);
    expect(open).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/./), '_blank', 'noopener');
    // The question mark is escaped, or it would make the letter before it optional. The closing $
    // matters for the desktop: an address ending in id=7&mobile=true would not match there.
    expect(open.mock.calls[0]![0]).toMatch(new RegExp(`${end.replace('?', '\\?')}$`));
    // The service takes the time itself, so the expected value is read from the recorded call.
    // Start and end must then be equal.
    const now = record.mock.calls[0]![4];
    expect(record).toHaveBeenCalledExactlyOnceWith('news', 1, 9, 7, now, now, true);
  });

  it("opens in the app's own reader in a browser, if it's a document", () => {
    const { files, navigate } = start();
    files.open({ ...file, reader: 'PDF_READER' }, item);
    expect(navigate).toHaveBeenCalledExactlyOnceWith(['viewdesktoppdfbyfileid', 7, 'news'], {
      queryParams: { newsid: 1, newsentryid: 9 },
    });
  });

  it("opens in the phone's viewer in the phone app, which gets its layout back in any case", async () => {
    const phone = usePhoneBridge({
      fileSystem: { read: vi.fn(), write: async () => 'file:///data/file.pdf' },
    });
    const { files } = start();
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const ended = vi.fn();
    TestBed.inject(EventsService).on('adjustLayoutForPdfViewerEndedNotification', ended);

    files.open({ ...file, reader: 'PDF_READER' }, item);
    // The first call has already marked a document as loading, so this one returns at once. That
    // is why one failed request leads to just one notice and one ended event.
    files.open({ ...file, reader: 'PDF_READER' }, item);
    requestTo('downloadfile?id=7').flush(new Blob(), { status: 500, statusText: 'Error' });
    await vi.waitFor(() => expect(ended).toHaveBeenCalledOnce());
    expect(tell).toHaveBeenCalledOnce();

    files.open({ ...file, reader: 'PDF_READER' }, item);
    requestTo('downloadfile?id=7').flush(new Blob());
    await vi.waitFor(() => expect(phone.shownDocument?.address).toBe('file:///data/file.pdf'));
    // Still the one from the failed attempt: while the viewer is open, the layout isn't given
    // back. Closing it brings the second event.
    expect(ended).toHaveBeenCalledOnce();
    phone.shownDocument!.close();
    await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(2));
  });
});
