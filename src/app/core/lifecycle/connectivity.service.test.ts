/*
 * Checks what users see when the network or the server fails: a notice for the network, and a
 * dialog on phones for the server. `start` chooses the device and the network's state; after that,
 * the tests act through events of the phone bridge and through `silence`, the count of questions
 * without an answer.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { dialogTexts, oneDialogWith } from '@testing/dialogs';
import { usePhoneBridge } from '@testing/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { CoreWebServices } from '../server/core-web-services';
import { ServerWatch } from '../server/server-watch.service';
import { Ri18nService } from '../texts/ri18n.service';
import { LazyDialogs } from '../view/lazy-dialogs';
import { ConnectivityService } from './connectivity.service';

describe('ConnectivityService', () => {
  // Shared by the tests, so `start` sets it back to 0 before the service looks at it.
  const silence = signal(0);

  function start({ isPhone = false, isSlow = false }) {
    // An empty object is enough for a slow network, as the service only asks whether there is a
    // descriptor.
    const coreWebServices = { descriptorForNetworkState: () => (isSlow ? {} : undefined) };
    TestBed.configureTestingModule({
      providers: [
        { provide: CoreWebServices, useValue: coreWebServices },
        { provide: ServerWatch, useValue: { silence } },
        { provide: Ri18nService, useValue: { getplugin: () => 'Kein Netz' } },
      ],
    });
    silence.set(0);
    const device = TestBed.inject(DeviceDiscoveryService);
    vi.spyOn(device, 'deviceIsPhone').mockReturnValue(isPhone);
    TestBed.inject(ConnectivityService).handleConnectivity();
  }

  const noticeWith = (text: string) =>
    vi.waitFor(() => {
      const notices = [...document.querySelectorAll('mat-snack-bar-container')];
      expect(notices.map((one) => one.textContent)).toEqual([expect.stringContaining(text)]);
    });

  it('warns of a slow or missing network, and lies over no buttons meanwhile', async () => {
    const phone = usePhoneBridge();
    start({ isSlow: true });
    // The slow network has already brought up the notice, and this event must not add a second
    // one: `noticeWith` accepts exactly one.
    phone.fire('offline');
    await noticeWith('Kein Netz');
    expect(dialogTexts()).toEqual([]);
    phone.fire('online');
    // Follows the dismissal at once. When the first notice ends late, it must not clear the
    // reference to the second, or the last `online` would have nothing to dismiss.
    phone.fire('offline');
    await noticeWith('Kein Netz');
    phone.fire('online');
    await vi.waitFor(() => expect(document.querySelector('mat-snack-bar-container')).toBeNull());
  });

  const ask = (questions: number) => {
    silence.set(questions);
    // Runs the waiting effects now; setting the signal alone doesn't do so at once.
    TestBed.tick();
  };

  it('tells phones of a silent server in one dialog, which goes by itself', async () => {
    start({ isPhone: true });
    // One below the limit of 3, so nothing shows yet.
    ask(2);
    expect(TestBed.inject(LazyDialogs).isOpen('server-availability')).toBe(false);
    const messages = ['Please wait', 'Still trying -', 'Hang on', 'No reply', 'Still trying to'];
    for (const [index, message] of messages.entries()) {
      // Counts 3 to 7 reach the dialog as 0 to 4 failed probes, each with its own message.
      ask(3 + index);
      await oneDialogWith(message);
    }
    ask(20);
    await oneDialogWith('We were unable');
    ask(0);
    await vi.waitFor(() => expect(dialogTexts()).toEqual([]));
  });

  it('takes a missing network for no silent server', async () => {
    const phone = usePhoneBridge();
    start({ isPhone: true });
    phone.fire('offline');
    ask(5);
    await noticeWith('Kein Netz');
    expect(TestBed.inject(LazyDialogs).isOpen('server-availability')).toBe(false);
    phone.fire('online');
    // The silence still stands at 5, so the dialog that the missing network held back now opens.
    TestBed.tick();
    await oneDialogWith('Server');
  });

  it('shows users of a desktop browser no dialog', () => {
    start({});
    // Without a phone or tablet, the service sets up no effect that would follow the count.
    ask(5);
    expect(TestBed.inject(LazyDialogs).isOpen('server-availability')).toBe(false);
  });
});
