import { inject, type Signal, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';

export type CourseOrientation = 'landscape' | 'portrait';

/** How a course stands on the screen of a phone. Call it where `inject` works. */
export function injectCourseOrientation(): Signal<CourseOrientation> {
  const device = inject(DeviceDiscoveryService);
  const wanted = inject(RuntimeService).getValueForKey('screenOrientation')?.toLowerCase();
  // Only the phone app can hold the screen as the course wants it.
  const isHeld = device.deviceIsApp() && (wanted === 'landscape' || wanted === 'portrait');
  const orientation = signal<CourseOrientation>(isHeld ? wanted : device.deviceOrientation());
  listenToEvents({
    screenOrientationAnimationDidEndNotification: (turned) => orientation.set(turned),
  });
  return orientation.asReadonly();
}
