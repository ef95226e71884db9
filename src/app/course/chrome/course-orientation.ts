import { inject, type Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { fromEvent } from 'rxjs';

export type CourseOrientation = 'landscape' | 'portrait';

/** How a course stands on the screen of a phone. Call it where `inject` works. */
export function injectCourseOrientation(): Signal<CourseOrientation> {
  const device = inject(DeviceDiscoveryService);
  const wanted = inject(RuntimeService).getValueForKey('screenOrientation')?.toLowerCase();
  // Only the phone app can hold the screen as the course wants it.
  const held =
    device.deviceIsApp() && (wanted === 'landscape' || wanted === 'portrait') ? wanted : undefined;
  const read = (): CourseOrientation => {
    const isWide = device.reportedDeviceWidth() > device.reportedDeviceHeight();
    return held ?? (isWide ? 'landscape' : 'portrait');
  };
  const orientation = signal(read());
  const update = () => orientation.set(read());
  fromEvent(window, 'resize').pipe(takeUntilDestroyed()).subscribe(update);
  // Some phones tell of the turn only after the window has its new size.
  listenToEvents({ screenOrientationAnimationDidEndNotification: update });
  return orientation.asReadonly();
}
