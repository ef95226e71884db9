import { computed, inject, type Signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import { Store } from '@ngrx/store';

/**
 * Whether the bars take the form that they have on phones. A window as narrow as a phone has no room
 * for the other one. Call it where `inject` works.
 */
export function injectPhoneLayout(): Signal<boolean> {
  const isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  const isNarrow = inject(Store).selectSignal(selectIsMaxWidth767);
  return computed(() => isPhone || isNarrow() === true);
}
