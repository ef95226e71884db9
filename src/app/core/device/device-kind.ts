/*
 * Works out the device, system and browser from three sources: the user agent, the browser's
 * client hints and the phone bridge. The user agent is parsed once at creation, while hints, touch
 * points and bridge are read anew at each call. Where hints are usable, they decide about Android
 * and the browser's name, and they rule out iOS; otherwise the parsed user agent counts. The
 * checks build on one another, so a change to one of the Apple checks also shifts the answers for
 * tablets and iOS.
 */
import { inject } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { parseUserAgent } from './user-agent';

interface ClientHints {
  platform?: string;
  brands?: { brand: string; version: string }[];
}

/** Tells on which device, system and browser the app runs. */
export abstract class DeviceKind {
  /** Development switch: behave as inside the phone app while running in a browser. */
  readonly emulateApp = false;
  /** Development switch: ignore the browser's client hints. */
  readonly IGNORE_USERAGENTDATA = false;

  /** Browser, system and platform as the browser names them. */
  readonly agent = parseUserAgent(navigator.userAgent);

  /**
   * `inject` works only in an injection context, so subclasses must be created by the injector.
   */
  protected readonly bridge = inject(PhoneBridge);

  /**
   * Pass false to ask for the real bridge, whatever the development switch says.
   */
  deviceIsApp(allowEmulation = true): boolean {
    return this.bridge.isPresent || (allowEmulation && this.emulateApp);
  }

  deviceIsPhone(): boolean {
    // A mobile device that reports macOS is a tablet, see `isMobileMac`.
    return this.agent.platform.type === 'mobile' && this.agent.os.name !== 'macOS';
  }

  deviceIsTablet(): boolean {
    // Android is settled first, by the user agent's own wording: phones say `Mobile`, tablets
    // don't.
    if (this.deviceIsAndroid()) return !navigator.userAgent.includes('Mobile');
    return (
      this.agent.os.name !== 'Windows' &&
      (this.agent.platform.type === 'tablet' || this.deviceIsIpad())
    );
  }

  deviceIsAndroid(): boolean {
    const hints = this.clientHints();
    return hints ? hints.platform.includes('Android') : this.agent.os.name === 'Android';
  }

  deviceIsIOS(): boolean {
    // Must come first: a Chromium browser on a Mac with several touch points would otherwise pass
    // for an iPad Pro below.
    if (this.hasUserAgentDataObject()) return false;
    return this.agent.os.name === 'iOS' || this.isMobileMac() || this.deviceIsIPadPro();
  }

  /**
   * Also true for a tablet that reports macOS, for which `deviceIsIOS` can be true as well.
   */
  deviceIsMacOS(): boolean {
    return this.clientHints()?.platform === 'macOS' || this.agent.os.name === 'macOS';
  }

  deviceIsIPhone(): boolean {
    return this.agent.platform.model === 'iPhone' || this.deviceModel().includes('iPhone');
  }

  deviceIsIpad(): boolean {
    const isMobileApple =
      (this.agent.os.name === 'iOS' && this.agent.platform.type === 'mobile') || this.isMobileMac();
    if (isMobileApple && !this.deviceIsIPhone()) return true;
    return (
      (this.deviceModel().includes('iPad') || this.deviceIsIPadPro()) &&
      !this.deviceIs12InchIPadPro()
    );
  }

  deviceIsIPadPro(): boolean {
    const isMac = navigator.platform === 'MacIntel' || /macintosh/i.test(navigator.userAgent);
    // Such an iPad calls itself a Mac, so touch decides: `MacIntel` with 5 touch points is an
    // iPad, with 0 it's a Mac.
    return isMac && navigator.maxTouchPoints > 1;
  }

  deviceIs12InchIPadPro(): boolean {
    return navigator.userAgent.includes('iPhone') && navigator.platform === 'iPad';
  }

  /** A desktop browser that plays a phone or tablet. */
  deviceIsEmulated(): boolean {
    return (
      /google/i.test(navigator.vendor) &&
      (this.agent.platform.model === 'iPad' || this.agent.platform.model === 'iPhone')
    );
  }

  deviceIsChromeOnIOS(): boolean {
    return navigator.userAgent.includes('CriOS');
  }

  /** @public */
  deviceIsSafariOnIOS(): boolean {
    // Any iOS browser without the `CriOS` mark counts, not just Safari itself.
    return this.isIOSDeviceInBrowser() && !this.deviceIsChromeOnIOS();
  }

  isIOSDeviceInBrowser(): boolean {
    return this.deviceIsIOS() && !this.deviceIsApp();
  }

  browserisIE(): boolean {
    return this.isBrowserWithName('Internet Explorer');
  }

  /** @public */
  browserisFireFox(): boolean {
    return this.isBrowserWithName('Firefox');
  }

  browserIsSafari(): boolean {
    return this.isBrowserWithName('Safari');
  }

  browserisMobileSafari(): boolean {
    const isHandheld =
      this.agent.platform.type === 'mobile' || this.agent.platform.type === 'tablet';
    return (this.browserIsSafari() && isHandheld && !this.deviceIsApp()) || this.deviceIsIPadPro();
  }

  /** @public */
  deviceIsIE11(): boolean {
    return this.browserisIE() && this.browserMajorVersion() === 11;
  }

  /** @public */
  deviceIsIE11OnWindows7(): boolean {
    return (
      this.agent.os.name === 'Windows' && this.browserisIE() && this.browserMajorVersion() === 7
    );
  }

  /** @public */
  deviceHasTouchScreen(): boolean {
    const legacyCount = (navigator as { msMaxTouchPoints?: number }).msMaxTouchPoints;
    // With `||`, a count of 0 also falls through to the older property.
    return (navigator.maxTouchPoints || legacyCount || 0) > 0;
  }

  /** Measured on a probe element, since no interface tells it. */
  deviceHasNotch(): boolean {
    const inset = 'env(safe-area-inset-bottom)';
    if (!CSS.supports('padding-bottom', inset)) return false;
    const probe = document.createElement('div');
    probe.style.paddingBottom = inset;
    // The inset has a computed value only while the probe is in the document, so `document.body`
    // must exist by now. A result of "34px" is parsed to 34 and means a notch, "0px" means none.
    document.body.append(probe);
    const padding = parseInt(getComputedStyle(probe).paddingBottom, 10);
    probe.remove();
    return padding > 0;
  }

  /**
   * Matches part of a name, so `Chrome` finds the brand `Google Chrome`.
   */
  isBrowserWithName(name: string): boolean {
    const hints = this.clientHints();
    return hints
      ? hints.brands.some(({ brand }) => brand.includes(name))
      : (this.agent.browser.name ?? '').includes(name);
  }

  hasUserAgentDataObject(): boolean {
    return this.clientHints() !== undefined;
  }

  protected browserMajorVersion(): number {
    // "17.5" gives 17. An unknown version gives NaN, for which every comparison is false; callers
    // have to allow for that.
    return parseInt(this.agent.browser.version ?? '', 10);
  }

  /**
   * All or nothing: without both a platform and at least one brand, the hints count as absent and
   * callers turn to the user agent.
   */
  private clientHints(): { platform: string; brands: { brand: string }[] } | undefined {
    const { platform, brands } = (navigator as { userAgentData?: ClientHints }).userAgentData ?? {};
    if (this.IGNORE_USERAGENTDATA || !platform || !brands?.length) return undefined;
    return { platform, brands };
  }

  /** A tablet that reports a desktop system. */
  private isMobileMac(): boolean {
    return this.agent.os.name === 'macOS' && this.agent.platform.type === 'mobile';
  }

  /**
   * Asked for at each call, since the plugin may appear late.
   */
  private deviceModel(): string {
    return this.bridge.plugins.device?.model ?? '';
  }
}
