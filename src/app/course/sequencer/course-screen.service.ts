import { inject, Service } from '@angular/core';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { StatusBarService } from '@app/core/lifecycle/status-bar.service';
import { resetLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { Store } from '@ngrx/store';

/** Up to this width, a course takes the whole window. */
const WIDTH_FOR_FULL_WINDOW = 1024;

type Orientation = 'landscape' | 'portrait' | 'any';

/** Makes room for a course, on a phone or tablet above all, and takes it back when the learner leaves. */
@Service()
export class CourseScreenService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly runtime = inject(RuntimeService);
  private readonly store = inject(Store);
  private readonly statusBar = inject(StatusBarService);

  take(): void {
    this.statusBar.handleStatusBar();
    this.bridge.plugins.keepAwake?.on();
    if (!this.isHandheld()) return;
    // A browser's window turns as the learner likes.
    const orientation = this.device.deviceIsApp() ? this.wantedOrientation() : 'any';
    if (this.device.deviceIsApp()) this.turn(orientation);
    if (orientation === 'any') {
      this.events.broadcast('courseWithArbitraryScreenOrientationDidStartNotification');
    }
  }

  /** For an item that is played sideways, whatever the course wants. Gives the end of that. */
  holdSideways(): () => void {
    if (!this.device.deviceIsApp()) return () => undefined;
    const ofCourse = this.runtime.getValueForKey('screenOrientation');
    const hold = (orientation = 'landscape') => {
      // The controls stand by it, too.
      this.runtime.setValueWithKey('screenOrientation', orientation);
      this.turn(this.wantedOrientation());
    };
    hold();
    return () => hold(ofCourse);
  }

  giveBack(): void {
    this.store.dispatch(resetLaunchedViaFrontendV2());
    this.bridge.plugins.keepAwake?.off();
    this.events.broadcast('courseWithArbitraryScreenOrientationDidFinishNotification');
    if (this.device.deviceIsApp() && this.device.deviceIsPhone()) this.turn('portrait');
    if (window.innerWidth <= WIDTH_FOR_FULL_WINDOW || this.isHandheld()) {
      this.events.broadcast('adjustLayoutForPlayerEndedNotification');
    }
  }

  private isHandheld(): boolean {
    return this.device.deviceIsPhone() || this.device.deviceIsTablet();
  }

  private wantedOrientation(): Orientation {
    const orientation = this.runtime.getValueForKey('screenOrientation')?.toLowerCase();
    return orientation === 'any' || orientation === 'portrait' ? orientation : 'landscape';
  }

  private turn(orientation: Orientation): void {
    void this.device
      .waitForScreenOrientationAPI()
      .then((plugin) => plugin.setOrientation(orientation));
  }
}
