import { inject } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';

/**
 * Gives a function that lets the frame around a player hide its bars on phones and tablets. The player
 * finds its place by itself.
 */
export function injectLayoutAdjustment(): () => void {
  const device = inject(DeviceDiscoveryService);
  const events = inject(EventsService);
  return () => {
    const isPhone = device.deviceIsPhone();
    if (!isPhone && !device.deviceIsTablet()) return;
    events.broadcast(
      'adjustLayoutForPlayerStartedNotification',
      isPhone ? 'showWithNoTopPaddingAndNoBackgroundColor' : 'showWithNoTopPadding',
    );
  };
}
