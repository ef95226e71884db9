import { Service } from '@angular/core';
import type { ScreenOrientationPlugin } from '../bridge/phone-plugins';
import { DeviceKind } from './device-kind';

/** Width and height in CSS pixels. */
export interface Bounds {
  width: number;
  height: number;
}

/** The stage for which course content is designed. */
const STAGE: Bounds = { width: 1024, height: 580 };

/** Room that a fixed course menu and an exit button take from the height. */
const FIXED_MENU_HEIGHT = 70;
const EXIT_BUTTON_HEIGHT = 40;

type LegacyDocument = Document & Record<string, unknown>;

/** Tells where the app runs, how the device is held, and how much room there is. @public */
@Service()
export class DeviceDiscoveryService extends DeviceKind {
  deviceOrientation(): 'landscape' | 'portrait' {
    const isPhone = this.deviceIsPhone();
    if (!isPhone && !this.deviceIsTablet()) return 'landscape';
    if (this.deviceIsIOS()) {
      const angle = Number(window.orientation ?? screen.orientation?.angle ?? 0);
      return Math.abs(angle) === 90 ? 'landscape' : 'portrait';
    }
    if (!isPhone) return 'landscape';
    const orientation = screen.orientation as ScreenOrientation | string | undefined;
    const type = typeof orientation === 'string' ? orientation : (orientation?.type ?? '');
    return type.includes('portrait') ? 'portrait' : 'landscape';
  }

  reportedDeviceWidth(): number {
    return this.reportedSize('width');
  }

  reportedDeviceHeight(): number {
    return this.reportedSize('height');
  }

  devicePixelRatio(): number {
    return window.devicePixelRatio;
  }

  calculatedScaleFactorForDevice(offset = 0): number {
    return Math.min(window.innerWidth / STAGE.width, (window.innerHeight - offset) / STAGE.height);
  }

  urlFragmentForDevice(): '/tablet' | '/phone' {
    return this.deviceIsTablet() ? '/tablet' : '/phone';
  }

  supportedOrientationChangeEvent(): 'orientationchange' | 'resize' {
    return 'onorientationchange' in window ? 'orientationchange' : 'resize';
  }

  deviceIsFullScreen(): boolean {
    const page = document as unknown as LegacyDocument;
    return [
      'fullscreenElement',
      'webkitFullscreenElement',
      'mozFullScreenElement',
      'msFullscreenElement',
    ].some((name) => Boolean(page[name]));
  }

  /** The document's vendor-specific property that holds the element shown in full screen. */
  get fullScreenElementForCurrentBrowser(): string | undefined {
    return this.vendorForm(
      'webkitFullscreenElement',
      'mozFullScreenElement',
      'msFullscreenElement',
    );
  }

  get fullscreenEventForCurrentBrowser(): string | undefined {
    return this.vendorForm('webkitfullscreenchange', 'mozfullscreenchange', 'MSFullscreenChange');
  }

  toggleFullScreenInChromeOnAndroid(): void {
    if (!this.deviceIsAndroid() || !this.deviceIsPhone()) return;
    const page = document as unknown as LegacyDocument;
    const root = document.documentElement as unknown as Record<string, unknown>;
    if (this.deviceIsFullScreen()) {
      callFirst(page, [
        'exitFullscreen',
        'webkitExitFullscreen',
        'mozCancelFullScreen',
        'msExitFullscreen',
      ]);
    } else {
      callFirst(root, [
        'requestFullscreen',
        'webkitRequestFullscreen',
        'mozRequestFullScreen',
        'msRequestFullscreen',
      ]);
    }
  }

  /** Resolves when the phone's orientation plugin is ready, which can be a while after the start. */
  waitForScreenOrientationAPI(): Promise<ScreenOrientationPlugin> {
    return new Promise((resolve) => {
      const timer = setInterval(() => {
        const plugin = this.bridge.plugins.screenOrientation;
        if (!plugin?.setOrientation) return;
        clearInterval(timer);
        resolve(plugin);
      }, 250);
    });
  }

  calculateBoundsForInlinePopupPlaybackWithPlaybackSize(content: Bounds, margins = true): Bounds {
    return fit(content, this.room(margins ? 40 : 20, margins ? 110 : 20));
  }

  calculateBoundsForInlinePopupPlaybackWithPlaybackSizeWithFrontendV2(
    content: Bounds,
    fixedMenu: boolean,
    exitButton: boolean,
  ): Bounds {
    return fit(content, this.roomBesideControls(fixedMenu, exitButton));
  }

  calculateBoundsForInlinePopupPlaybackWithNoAspectConstraints(
    fixedMenu: boolean,
    margins = true,
  ): Bounds {
    if (!margins) return this.room(20, 20);
    return this.room(40, 40 + (fixedMenu ? FIXED_MENU_HEIGHT : 0));
  }

  calculateBoundsForInlinePopupPlaybackWithNoAspectConstraintsWithFrontendV2(
    fixedMenu: boolean,
    exitButton: boolean,
  ): Bounds {
    return this.roomBesideControls(fixedMenu, exitButton);
  }

  calculateBoundsForInlinePDFViewer(): Bounds {
    return this.room(20, 20);
  }

  private room(widthTaken: number, heightTaken: number): Bounds {
    return {
      width: this.reportedDeviceWidth() - widthTaken,
      height: this.reportedDeviceHeight() - heightTaken,
    };
  }

  private roomBesideControls(fixedMenu: boolean, exitButton: boolean): Bounds {
    return this.room(
      0,
      (fixedMenu ? FIXED_MENU_HEIGHT : 0) + (exitButton ? EXIT_BUTTON_HEIGHT : 0),
    );
  }

  private reportedSize(side: keyof Bounds): number {
    const inner = { width: window.innerWidth, height: window.innerHeight };
    if (this.deviceIsAndroid()) {
      // The web view may not have turned yet: go by the orientation, not by the window.
      const wantsLonger = (side === 'width') === (this.deviceOrientation() === 'landscape');
      return wantsLonger
        ? Math.max(inner.width, inner.height)
        : Math.min(inner.width, inner.height);
    }
    const usesScreenSize =
      this.deviceIsApp() &&
      this.deviceIsIpad() &&
      !this.deviceIsEmulated() &&
      !this.deviceIsIPadPro() &&
      !this.deviceIsIPhone() &&
      // Where the web view doesn't tell its version, it's a recent one.
      !(this.browserMajorVersion() < 14);
    if (!usesScreenSize) return inner[side];
    return side === 'width' ? screen.availWidth : screen.availHeight;
  }

  private vendorForm(webkit: string, mozilla: string, microsoft: string): string | undefined {
    const isBrowser = (...names: string[]) => names.some((name) => this.isBrowserWithName(name));
    if (isBrowser('Chrome', 'Opera', 'Safari', 'Microsoft Edge')) return webkit;
    if (isBrowser('Firefox')) return mozilla;
    return isBrowser('Internet Explorer') ? microsoft : undefined;
  }
}

/** Scales the content down to the room, keeping its shape; content that fits stays as it is. */
function fit(content: Bounds, room: Bounds): Bounds {
  const scale = Math.min(room.width / content.width, room.height / content.height);
  if (scale >= 1) return content;
  return { width: Math.ceil(content.width * scale), height: Math.ceil(content.height * scale) };
}

/** Calls the first of the methods that the browser knows. */
function callFirst(owner: Record<string, unknown>, names: string[]): void {
  const name = names.find((one) => typeof owner[one] === 'function');
  if (name) (owner[name] as () => void)();
}
