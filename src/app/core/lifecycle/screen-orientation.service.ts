import { inject, Service } from '@angular/core';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';

/** How long after a turn of the device the window may still change its size because of it. */
const ROTATION_TIME = 1000;

/**
 * Holds phones upright and tablets lying, and tells when a turn has ended while a course runs that
 * allows both.
 */
@Service()
export class ScreenOrientationService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private orientationChangedAt = 0;
  private releases: (() => void)[] = [];

  handleScreenOrientation(): void {
    const isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();
    if (!this.device.deviceIsApp() && !isHandheld) return;
    this.handleInitialScreenOrientation().catch((error: unknown) =>
      this.log.warn('The screen could not be held', error),
    );
    this.releases = [
      this.events.on('courseWithArbitraryScreenOrientationDidStartNotification', () => {
        window.addEventListener('orientationchange', this.onOrientationChange);
        window.addEventListener('resize', this.onResize);
      }),
      this.events.on('courseWithArbitraryScreenOrientationDidFinishNotification', () => {
        window.removeEventListener('orientationchange', this.onOrientationChange);
        window.removeEventListener('resize', this.onResize);
      }),
    ];
  }

  async handleInitialScreenOrientation(): Promise<void> {
    // Only the phone app can hold the screen: a browser would wait for the plugin forever.
    if (!this.device.deviceIsApp()) return;
    const plugin = await this.device.waitForScreenOrientationAPI();
    this.bridge.plugins.accessibility?.usePreferredTextZoom(false);
    await plugin.setOrientation(this.device.deviceIsTablet() ? 'landscape' : 'portrait');
  }

  destroy(): void {
    for (const release of this.releases.splice(0)) release();
  }

  private readonly onOrientationChange = () => (this.orientationChangedAt = Date.now());

  private readonly onResize = () => {
    if (Date.now() - this.orientationChangedAt >= ROTATION_TIME) return;
    setTimeout(() =>
      this.events.broadcast(
        'screenOrientationAnimationDidEndNotification',
        this.device.deviceOrientation(),
      ),
    );
  };
}
