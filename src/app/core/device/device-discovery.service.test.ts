/*
 * Checks what the device services conclude from six sample user agents: kind of device,
 * orientation, size, room for content and graphics level. A test hands a user agent to the helper
 * `on`, which stubs `navigator`, the window size and `screen`, and only then asks the injector for
 * the service. That order matters, because the service parses the user agent once, when it is
 * created. Tests of the phone app add the bridge themselves.
 */
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { DeviceDiscoveryService } from './device-discovery.service';
import { DevicePerformanceService } from './device-performance.service';

const DESKTOP =
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Safari/537.36';
const ANDROID_PHONE =
  'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36';
/**
 * Lacks the word `Mobile` that the phone's string has; `deviceIsTablet` goes by just that on
 * Android.
 */
const ANDROID_TABLET =
  'Mozilla/5.0 (Linux; Android 14; SM-X710) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Safari/537.36';
const IPHONE =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Mobile/15E148 Safari/604.1';
const IPAD =
  'Mozilla/5.0 (iPad; CPU OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Mobile/15E148 Safari/604.1';
/**
 * Names a Macintosh and no iPad, so it takes the touch points that `on` sets to tell it from a
 * real Mac.
 */
const DESKTOP_LIKE_IPAD =
  'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Safari/605.1.15';

/** Lets the app run on a device. Only Chromium browsers give hints of their own. */
function on(userAgent: string, { width = 1280, height = 800, orientation = '', angle = 0 } = {}) {
  // The Apple strings don't contain `Chrome`, so they get no hints and the service has to rely on
  // the user agent.
  const isChromium = userAgent.includes('Chrome');
  const hints = {
    platform: userAgent.includes('Android') ? 'Android' : 'Windows',
    brands: [{ brand: 'Chromium' }, { brand: 'Google Chrome' }],
  };
  vi.stubGlobal('navigator', {
    userAgent,
    platform: userAgent === DESKTOP_LIKE_IPAD ? 'MacIntel' : '',
    vendor: isChromium ? 'Google Inc.' : 'Apple Computer, Inc.',
    maxTouchPoints: userAgent === DESKTOP ? 0 : 5,
    userAgentData: isChromium ? hints : undefined,
  });
  vi.stubGlobal('innerWidth', width);
  vi.stubGlobal('innerHeight', height);
  // Differs from the default window of 1280 by 800, so a result of 1024 shows that the screen was
  // measured and not the window.
  vi.stubGlobal('screen', {
    orientation: { type: orientation, angle },
    availWidth: 1024,
    availHeight: 768,
  });
  return TestBed.inject(DeviceDiscoveryService);
}

describe('DeviceDiscoveryService', () => {
  it.each([
    ['a desktop', DESKTOP, { android: false, ios: false, phone: false, tablet: false }],
    ['an Android phone', ANDROID_PHONE, { android: true, ios: false, phone: true, tablet: false }],
    [
      'an Android tablet',
      ANDROID_TABLET,
      { android: true, ios: false, phone: false, tablet: true },
    ],
    ['an iPhone', IPHONE, { android: false, ios: true, phone: true, tablet: false }],
    ['an iPad', IPAD, { android: false, ios: true, phone: false, tablet: true }],
    [
      'an iPad that takes itself for a desktop',
      DESKTOP_LIKE_IPAD,
      { android: false, ios: true, phone: false, tablet: true },
    ],
  ])('recognises %s', (_, userAgent, expected) => {
    const device = on(userAgent);
    expect({
      android: device.deviceIsAndroid(),
      ios: device.deviceIsIOS(),
      phone: device.deviceIsPhone(),
      tablet: device.deviceIsTablet(),
    }).toEqual(expected);
  });

  // The bridge is looked up at each call, so a service created before the bridge appeared still
  // changes its answers.
  it('takes a page with a phone bridge for the phone app', () => {
    expect(on(IPHONE).deviceIsApp()).toBe(false);
    expect(TestBed.inject(DeviceDiscoveryService).deviceIsSafariOnIOS()).toBe(true);
    usePhoneBridge();
    expect(TestBed.inject(DeviceDiscoveryService).deviceIsApp()).toBe(true);
    expect(TestBed.inject(DeviceDiscoveryService).deviceIsSafariOnIOS()).toBe(false);
  });

  // On Android the orientation decides which side is the width: held in portrait, a window of 900
  // by 400 is reported as 400 by 900. A desktop counts as landscape even at 500 by 900, and its
  // window size is passed on as it is. The iPhone is in landscape because its angle is 90.
  it.each([
    ['a desktop', DESKTOP, { width: 500, height: 900 }, 'landscape', 500, 900],
    [
      'an Android phone whose view has yet to turn',
      ANDROID_PHONE,
      { width: 900, height: 400, orientation: 'portrait-primary' },
      'portrait',
      400,
      900,
    ],
    ['an iPhone', IPHONE, { width: 844, height: 390, angle: 90 }, 'landscape', 844, 390],
  ])('reports the size of %s as it is held', (_, userAgent, held, orientation, width, height) => {
    const device = on(userAgent, held);
    expect(device.deviceOrientation()).toBe(orientation);
    expect([device.reportedDeviceWidth(), device.reportedDeviceHeight()]).toEqual([width, height]);
  });

  it('reports the whole screen of an iPad inside the phone app', () => {
    usePhoneBridge({ device: { model: 'iPad13,1' } });
    expect(on(IPAD, { width: 1000, height: 700 }).reportedDeviceWidth()).toBe(1024);
  });

  it('fits course content into the room beside the controls', () => {
    // The menu takes 70 and the exit button 40 from the height, which leaves a room of 512 by 580.
    const device = on(DESKTOP, { width: 512, height: 690 });
    const content = { width: 1024, height: 580 };
    const bounds = (content: { width: number; height: number }) =>
      device.calculateBoundsForInlinePopupPlaybackWithPlaybackSizeWithFrontendV2(
        content,
        true,
        true,
      );
    // The scale is the smaller of 512/1024 and 580/580, so 0.5 halves both sides.
    expect(bounds(content)).toEqual({ width: 512, height: 290 });
    // Here the smaller ratio is exactly 1, so the content keeps its size and isn't enlarged to the
    // full width.
    expect(bounds({ width: 300, height: 580 })).toEqual({ width: 300, height: 580 });
    // Now the height is the limit: 580/1160 gives 0.5.
    expect(bounds({ width: 300, height: 1160 })).toEqual({ width: 150, height: 580 });
  });

  it.each([
    [DESKTOP, [], 'PERFORMANCE_DEGRADATION_NONE'],
    [DESKTOP, undefined, 'PERFORMANCE_DEGRADATION_NO_GPU'],
    [ANDROID_PHONE, ['EXT_robustness'], 'PERFORMANCE_DEGRADATION_NONE'],
    [ANDROID_PHONE, ['EXT_other'], 'PERFORMANCE_DEGRADATION_NO_GPU'],
    [IPHONE, [], 'PERFORMANCE_DEGRADATION_NONE'],
  ])('tells what the graphics can afford', async (userAgent, extensions, level) => {
    on(userAgent);
    // An empty list is truthy and still makes a context, one without extensions. Only `undefined`
    // leads to null, which is what `getContext` returns where WebGL is missing.
    const context = extensions && { getSupportedExtensions: () => extensions };
    vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue((context ?? null) as never);
    const service = TestBed.inject(DevicePerformanceService);
    // `firstValueFrom` rejects when nothing is emitted, so a row needs a device whose level can be
    // told.
    expect(await firstValueFrom(service.getDegredationLevel$())).toBe(level);
  });
});
