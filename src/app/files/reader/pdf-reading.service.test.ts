/*
 * Checks how a visit is recorded, where closing leads, and how a document is loaded on iPhones.
 * Each test gets a fresh `PdfReading` from `open`, with a made-up route and spies in place of
 * tracking, navigation and the store's dispatch. Resetting the testing module stands for leaving
 * the reader, since it destroys the service.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, provideRouter, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { HelperService } from '@app/core/files/helper.service';
import { historyGoBack } from '@app/core/navigation/history.actions';
import { MessageBusService } from '@app/core/server/message-bus.service';
import { provideStore, Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { of, throwError } from 'rxjs';
import { PdfReading } from './pdf-reading.service';

describe('PdfReading', () => {
  // The spies are set before `PdfReading` is injected, because its constructor starts to load at
  // once. The route's values are strings, as in a real address.
  function open({ isFromFrontEnd2 = false, returnUrl = 'news' } = {}) {
    const snapshot = {
      params: { fileid: '7', returnUrl },
      queryParams: { newsid: '2', newsentryid: '5' },
    };
    TestBed.configureTestingModule({
      providers: [
        PdfReading,
        provideRouter([]),
        { provide: ActivatedRoute, useValue: { snapshot } },
        provideStore({ frontEndEnv: () => ({ courseLaunchedViaFrontEndV2: isFromFrontEnd2 }) }),
      ],
    });
    const send = vi.spyOn(TestBed.inject(MessageBusService), 'sendTrackingMsg');
    // Navigation is answered with success, as no routes are registered that it could find.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
    // Each record fails, so the tests also show that a failure of tracking doesn't disturb the
    // reader.
    send.mockRejectedValue('The server is away');
    return { send, navigate, dispatch, reading: TestBed.inject(PdfReading) };
  }

  it('records a reading once, and leads back to where it began', async () => {
    const { send, navigate, reading } = open();
    reading.reachEnd();
    await reading.close();
    expect(navigate).toHaveBeenCalledExactlyOnceWith('news/2/5', expect.anything());
    // Destroys the service after it was closed, which asks for a second record; the one call
    // expected below proves that it is left out.
    TestBed.resetTestingModule();
    const [start, end] = [expect.any(Date), expect.any(Date)];
    // The id is expected as the number 7, though the route has it as a string. The last value is
    // true because `reachEnd` was called.
    expect(send.mock.calls).toEqual([['news', '2', '5', 7, start, end, true]]);
  });

  it('records the reading of whoever leaves by another way', () => {
    const { send } = open();
    // Nothing was closed here, so the one record comes from the destruction alone.
    TestBed.resetTestingModule();
    expect(send).toHaveBeenCalledOnce();
  });

  it.each([
    [false, 0],
    [true, 1],
  ])('records the reading of a shared file on desktops only (%s)', (isOnDesktop, count) => {
    const { send, reading } = open({ returnUrl: 'filesharing' });
    // Set after the service was created, as the desktop reader does; it counts only when the
    // record is made.
    reading.isOnDesktop = isOnDesktop;
    TestBed.resetTestingModule();
    expect(send).toHaveBeenCalledTimes(count);
  });

  it('leads back in front end 2 when it was opened there', async () => {
    const { navigate, dispatch, reading } = open({ isFromFrontEnd2: true });
    await reading.close();
    // Going back has to be the last action, after the one that resets the launch.
    expect(dispatch).toHaveBeenLastCalledWith(historyGoBack());
    expect(navigate).not.toHaveBeenCalled();
  });

  it('reads a copy on iPhones, and can try again when there is none', async () => {
    usePhoneBridge();
    // A copy is only made with both the bridge's web view and iOS. The prototype is spied on
    // because the instances don't exist yet.
    vi.spyOn(DeviceDiscoveryService.prototype, 'deviceIsIOS').mockReturnValue(true);
    const download = vi.spyOn(HelperService.prototype, 'downloadFile');
    download.mockReturnValue(throwError(() => 'No signal'));
    const { reading } = open();
    // The constructor doesn't wait for its loading, so the test has to.
    await vi.waitFor(() => expect(reading.hasFailed()).toBe(true));
    download.mockReturnValue(of('file:///data/file.pdf'));
    await reading.load();
    expect(reading.hasFailed()).toBe(false);
    // The copy's `file:` address has become one that the web view can read.
    expect(reading.address()).toBe('https://localhost/device/data/file.pdf');
  });
});
