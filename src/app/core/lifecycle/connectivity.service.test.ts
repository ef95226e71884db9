import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { dialogTexts, oneDialogWith, press } from '@testing/dialogs';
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
import { SignOutService } from './sign-out.service';

describe('ConnectivityService', () => {
  function start({ isPhone = false, isSlow = false, text$ = of({ value: 'Kein Netz' }) }) {
    const signOut = vi.fn();
    const beat = vi.fn<() => Promise<string>>().mockRejectedValue(new Error());
    const coreWebServices = { descriptorForNetworkState: () => (isSlow ? {} : undefined) };
    const texts = { getLocalizedValueWithKeyAsStream: () => text$, getUserLanguage: () => 'de' };
    TestBed.configureTestingModule({
      providers: [
        { provide: CoreWebServices, useValue: coreWebServices },
        { provide: HeartbeatService, useValue: { beat } },
        { provide: Ri18nService, useValue: texts },
        { provide: SignOutService, useValue: { signOut } },
      ],
    });
    const device = TestBed.inject(DeviceDiscoveryService);
    vi.spyOn(device, 'deviceIsPhone').mockReturnValue(isPhone);
    TestBed.inject(ConnectivityService).handleConnectivity();
    return { signOut, beat };
  }

  it('warns of a slow or missing network, once at a time', async () => {
    const phone = usePhoneBridge();
    start({ isSlow: true });
    phone.fire('offline');
    await oneDialogWith('Kein Netz');
    phone.fire('online');
    await vi.waitFor(() => expect(dialogTexts()).toEqual([]));
    phone.fire('offline');
    await oneDialogWith('Kein Netz');
  });

  it('warns each user in their own language', async () => {
    const phone = usePhoneBridge();
    let value = 'Kein Netz';
    start({ text$: defer(() => of({ value })) });
    value = 'Inget nät';
    TestBed.inject(EventsService).broadcast('loginWasSuccessful');
    phone.fire('offline');
    await oneDialogWith('Inget nät');
  });

  it('has a warning of its own for a user who is offline from the start', async () => {
    usePhoneBridge();
    start({ isSlow: true, text$: NEVER });
    await oneDialogWith('You are offline');
  });

  const failRequests = (count: number) => {
    const error = new HttpErrorResponse({ status: 0 });
    for (let request = 0; request < count; request++)
      TestBed.inject(EventsService).broadcast('ServerUnreachableErrorNotification', error);
  };

  it('waits for a silent server in one dialog, and then signs the user out', async () => {
    const { signOut, beat } = start({ isPhone: true });
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    failRequests(10);
    await oneDialogWith('Server not available!');

    const messages = [
      'Still trying - please',
      'Hang on',
      'No reply',
      'Still trying to',
      'We were',
      'We were',
    ];
    for (const message of messages) {
      vi.advanceTimersByTime(10_000);
      await oneDialogWith(message);
    }
    beat.mockResolvedValue('false');
    vi.advanceTimersByTime(10_000);
    await oneDialogWith('Server available again!');
    expect(signOut).not.toHaveBeenCalled();
    press('OK');
    await vi.waitFor(() => expect(signOut).toHaveBeenCalledOnce());
  });

  it('takes a lost request for no more than that while the server gives a sign of life', async () => {
    const { beat } = start({ isPhone: true });
    const open = vi.spyOn(TestBed.inject(LazyDialogs), 'open');
    beat.mockResolvedValueOnce('true');
    failRequests(10);
    await promisesSettled();
    expect(open).not.toHaveBeenCalled();
    expect(beat).toHaveBeenCalledOnce();

    failRequests(1);
    await oneDialogWith('Server not available!');
  });

  it('leaves it to the phone to say that there is no network, and not the server', async () => {
    const phone = usePhoneBridge();
    start({ isPhone: true });
    failRequests(1);
    await oneDialogWith('Server not available!');
    phone.fire('offline');
    await oneDialogWith('Kein Netz');
    failRequests(1);
    await promisesSettled();
    await oneDialogWith('Kein Netz');
    phone.fire('online');
    failRequests(1);
    await oneDialogWith('Server not available!');
  });

  it('leaves users of a desktop browser alone', () => {
    const { beat } = start({ isSlow: true });
    failRequests(1);
    expect(beat).not.toHaveBeenCalled();
  });
});
