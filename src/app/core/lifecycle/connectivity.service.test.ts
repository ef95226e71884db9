import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { dialogTexts, oneDialogWith } from '@testing/dialogs';
import { usePhoneBridge } from '@testing/phone-bridge';
import { promisesSettled } from '@testing/promises';
import { defer, NEVER, of } from 'rxjs';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { CoreWebServices } from '../server/core-web-services';
import { Ri18nService } from '../texts/ri18n.service';
import { LazyDialogs } from '../view/lazy-dialogs';
import { ConnectivityService } from './connectivity.service';
import { HeartbeatService } from './heartbeat.service';

describe('ConnectivityService', () => {
  function start({ isPhone = false, isSlow = false, text$ = of({ value: 'Kein Netz' }) }) {
    const beat = vi.fn<() => Promise<string>>().mockRejectedValue(new Error());
    const coreWebServices = { descriptorForNetworkState: () => (isSlow ? {} : undefined) };
    const texts = { getLocalizedValueWithKeyAsStream: () => text$, getUserLanguage: () => 'de' };
    TestBed.configureTestingModule({
      providers: [
        { provide: CoreWebServices, useValue: coreWebServices },
        { provide: HeartbeatService, useValue: { beat } },
        { provide: Ri18nService, useValue: texts },
      ],
    });
    const device = TestBed.inject(DeviceDiscoveryService);
    vi.spyOn(device, 'deviceIsPhone').mockReturnValue(isPhone);
    TestBed.inject(ConnectivityService).handleConnectivity();
    const isBack = vi.fn();
    TestBed.inject(EventsService).on('requestsWorkAgain', isBack);
    return { isBack, beat };
  }

  const noticeWith = (text: string) =>
    vi.waitFor(() => {
      const notices = [...document.querySelectorAll('mat-snack-bar-container')];
      expect(notices.map((one) => one.textContent)).toEqual([expect.stringContaining(text)]);
    });

  it('warns of a slow or missing network, and lies over no buttons meanwhile', async () => {
    const phone = usePhoneBridge();
    start({ isSlow: true });
    phone.fire('offline');
    await noticeWith('Kein Netz');
    expect(dialogTexts()).toEqual([]);
    phone.fire('online');
    phone.fire('offline');
    await noticeWith('Kein Netz');
    phone.fire('online');
    await vi.waitFor(() => expect(document.querySelector('mat-snack-bar-container')).toBeNull());
  });

  it('warns each user in their own language', async () => {
    const phone = usePhoneBridge();
    let value = 'Kein Netz';
    start({ text$: defer(() => of({ value })) });
    value = 'Inget nät';
    TestBed.inject(EventsService).broadcast('loginWasSuccessful');
    phone.fire('offline');
    await noticeWith('Inget nät');
  });

  it('has a warning of its own for a user who is offline from the start', async () => {
    usePhoneBridge();
    start({ isSlow: true, text$: NEVER });
    await noticeWith('You are offline');
  });

  const failRequests = (count: number) => {
    const error = new HttpErrorResponse({ status: 0 });
    for (let request = 0; request < count; request++)
      TestBed.inject(EventsService).broadcast('ServerUnreachableErrorNotification', error);
  };

  const fakeTimers = () =>
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });

  /** Lets the app ask again, as often as it does in that time. */
  const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

  it('waits for a silent server in one dialog, which goes by itself', async () => {
    fakeTimers();
    const { isBack, beat } = start({ isPhone: true });
    failRequests(10);
    await wait(5);
    expect(dialogTexts()).toEqual([]);
    await wait(1);
    await oneDialogWith('Please wait - trying');
    for (const message of ['Still trying - please', 'Hang on', 'No reply', 'Still trying to']) {
      await wait(10);
      await oneDialogWith(message);
    }
    await wait(30);
    await oneDialogWith('We were unable');
    expect(isBack).not.toHaveBeenCalled();

    beat.mockResolvedValue('true');
    await wait(10);
    await vi.waitFor(() => expect(dialogTexts()).toEqual([]));
    expect(isBack).toHaveBeenCalledOnce();
  });

  it('takes a lost request for no more than that while the server gives a sign of life', async () => {
    const { isBack, beat } = start({ isPhone: true });
    const open = vi.spyOn(TestBed.inject(LazyDialogs), 'open');
    beat.mockResolvedValue('true');
    failRequests(10);
    await promisesSettled();
    expect(open).not.toHaveBeenCalled();
    expect(beat).toHaveBeenCalledOnce();
    // Whatever fails although the server answers would be asked for without an end.
    expect(isBack).not.toHaveBeenCalled();
  });

  it.each(['phone', 'browser'])(
    'takes a missing network for no silent server, in a %s',
    async (place) => {
      fakeTimers();
      const phone = place === 'phone' ? usePhoneBridge() : undefined;
      const { isBack, beat } = start({ isPhone: true });
      const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(!!phone);
      phone?.fire('offline');
      failRequests(1);
      await wait(60);
      expect(dialogTexts().join()).not.toContain('Server');

      beat.mockResolvedValue('true');
      isOnline.mockReturnValue(true);
      phone?.fire('online');
      window.dispatchEvent(new Event('online'));
      await wait(0);
      expect(isBack).toHaveBeenCalledOnce();
    },
  );

  it('shows users of a desktop browser no dialog, and goes on for them, too', async () => {
    fakeTimers();
    const { isBack, beat } = start({ isSlow: true });
    const open = vi.spyOn(TestBed.inject(LazyDialogs), 'open');
    failRequests(1);
    await wait(60);
    expect(open).not.toHaveBeenCalled();
    beat.mockResolvedValue('true');
    await wait(10);
    expect(isBack).toHaveBeenCalledOnce();
  });
});
