/*
 * Runs the modal against a fake server and presses the buttons of the dialogs that it loads, in
 * the phone app and in a browser on iOS. Each test creates the modal, answers its requests in the
 * order in which they are sent, and then looks at the dialog or at the address that the opener was
 * given.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { useConfiguration } from '@testing/configuration';
import { oneDialogWith } from '@testing/dialogs';
import { press } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { requestTo } from '@testing/server';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { Ri18nService } from '../texts/ri18n.service';
import { AppUpdateRedeemAndDownloadModalComponent } from './app-update-redeem-and-download-modal.component';

describe('AppUpdateRedeemAndDownloadModalComponent', () => {
  const opener = { open: vi.fn(), leaveFor: vi.fn() };

  // The spies must be in place before the component is created, since its constructor already
  // decides what to offer.
  function create(isIos: boolean) {
    // Texts are their own keys, without the plugin: 'core::downloadApp' is looked for as
    // downloadApp, and on a button in capitals.
    const texts = { getplugin: (_plugin: string, key: string) => key };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        { provide: OutsideAddressOpener, useValue: opener },
        { provide: Ri18nService, useValue: texts },
      ],
    });
    const device = TestBed.inject(DeviceDiscoveryService);
    vi.spyOn(device, 'deviceIsIOS').mockReturnValue(isIos);
    vi.spyOn(device, 'browserisMobileSafari').mockReturnValue(isIos);
    TestBed.createComponent(AppUpdateRedeemAndDownloadModalComponent);
    const http = TestBed.inject(HttpTestingController);
    return {
      http,
      /** Answers the requests that the modal sends one after another. */
      answer: async (answers: Record<string, unknown>) => {
        // The order of the entries matters: the modal sends its next request only after the answer
        // to the one before, so each is waited for until it's there.
        for (const [path, body] of Object.entries(answers)) {
          const request = await vi.waitFor(() => requestTo(path));
          request.flush(body as object);
        }
      },
    };
  }

  it('offers a newer version of the phone app', async () => {
    usePhoneBridge();
    // The check runs only if the setting is exactly false. The name has a decimal and two
    // hexadecimal character references, in both cases of letters, which the dialog must show as é.
    useConfiguration({
      app: { disableupdatecheck: false },
      context: { name: 'Caf&#233; &#xE9;t&#xe9;' },
    });
    const updateLink = 'https://store.test/app';
    const versions = {
      updateAvailable: true,
      clientVersionString: '1',
      storeVersionString: '2',
      updateLink,
    };
    await create(false).answer({ '/core/updatetool/checkandroidapp': versions });
    await oneDialogWith('Café été');
    await press('DOWNLOADAPP');
    expect(opener.open).toHaveBeenCalledWith(updateLink);
  });

  it('asks for no newer version unless the configuration wants it', () => {
    usePhoneBridge();
    // Without that setting offerUpdate returns before its first await, so there is nothing to wait
    // for before verifying.
    create(true).http.verify();
  });

  // Without the phone bridge, the modal takes the path for browsers, which goes no further unless
  // this property is true.
  const OFFER = { '/mobile.app.ios.b2b': { value: 'true' } };

  it('hands out a code for the only store country', async () => {
    const modal = create(true);
    await modal.answer({ ...OFFER, '/codeforuser': false, '/countries': ['United Kingdom'] });
    await oneDialogWith('b2bMessage1');
    // With a single country nobody has to choose: the count is requested as soon as the dialog is
    // there. The space in the name must arrive encoded in the path.
    await modal.answer({ '/count/United%20Kingdom': { count: 1 } });
    await press('DOWNLOADAPP');
    await modal.answer({ '/next/United%20Kingdom': { link: 'https://store.test/1' } });
    await vi.waitFor(() => expect(opener.leaveFor).toHaveBeenCalledWith('https://store.test/1'));
  });

  it('sends whoever has had a code to the purchases first', async () => {
    const modal = create(true);
    // No countries are answered here, because the modal skips that request for whoever has had a
    // code. They are requested only after the second button, when the user still can't find the
    // app.
    await modal.answer({ ...OFFER, '/codeforuser': true });
    await oneDialogWith('b2bHasRedeemedMessage1');
    await press('B2BIOSCANTFINDPURCHASESBUTTON');
    await oneDialogWith('b2bMessageRedeemWithSameCode');
    await press('B2BIOSAPPWASNTFOUNDINPURCHASESBUTTON2');
    await modal.answer({ '/countries': ['Sweden'], '/count/Sweden': { count: 0 } });
    await oneDialogWith('noCodesAvailable');
  });
});
