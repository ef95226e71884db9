/*
 * Feeds user agent strings to the browser check and looks at the data it passes to the dialog. The
 * opener is a mock, so no dialog appears.
 */
import { TestBed } from '@angular/core/testing';
import { useConfiguration } from '@testing/configuration';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { LazyDialogs } from '../view/lazy-dialogs';
import { BrowserSupportService } from './browser-support.service';

const chrome = (version: number) =>
  `Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/${version}.0.0.0 Safari/537.36`;
const IE = 'Mozilla/5.0 (Windows NT 10.0; Trident/7.0; rv:11.0) like Gecko';

describe('BrowserSupportService', () => {
  const open = vi.fn();

  beforeEach(() => {
    vi.useFakeTimers();
    useConfiguration({ browserversion: { chrome: 100, microsoftedge: 100 } });
    TestBed.configureTestingModule({ providers: [{ provide: LazyDialogs, useValue: { open } }] });
  });

  async function test(agent: string) {
    vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent);
    TestBed.inject(BrowserSupportService).testBrowserVersion();
    vi.advanceTimersByTime(1000);
    // The timer merely starts the import of the parser. Without this wait, `open` couldn't have
    // been called yet.
    await vi.dynamicImportSettled();
    // The third argument holds the dialog's options. It is undefined when no dialog was asked for.
    return open.mock.calls[0]?.[2].data as unknown;
  }

  // The minimum is 100 and the comparison is strict, so Chrome 90 is too old and Chrome 100
  // passes. Vivaldi 6.5 is cut to 6. An agent without a recognisable name is let through.
  it.each([
    [chrome(90), { browser: 'Chrome', version: 90, minimumVersion: 100, browserIsSupported: true }],
    [IE, { browser: 'Internet Explorer', version: 11, browserIsSupported: false }],
    [`${chrome(120)} Vivaldi/6.5`, { browser: 'Vivaldi', version: 6, browserIsSupported: false }],
    [chrome(100), undefined],
    [`${chrome(120)} Edg/120.0.0.0`, undefined],
    ['Something', undefined],
  ])('of %s says %o', async (agent, message) => {
    expect(await test(agent)).toEqual(message);
  });

  it('takes every browser on a phone', async () => {
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsPhone').mockReturnValue(true);
    expect(await test(chrome(90))).toBeUndefined();
  });
});
