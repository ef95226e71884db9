/*
 * Answers each request for the device's characteristics with one success action that carries five
 * flags, asked from `DeviceDiscoveryService` at that moment.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { map } from 'rxjs';
import { DeviceDiscoveryService } from './device-discovery.service';
import { setDeviceCharacteristics, setDeviceCharacteristicsSuccess } from './device.actions';

export class DeviceEffects {
  private readonly actions$ = inject(Actions);
  private readonly device = inject(DeviceDiscoveryService);

  /**
   * `createEffect` calls its function while the fields are initialised, so `actions$` has to stand
   * above. The result is dispatched; its other type keeps the effect from triggering itself.
   */
  readonly deviceSetCharacteristicsEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setDeviceCharacteristics),
      map(() =>
        setDeviceCharacteristicsSuccess({
          deviceModel: {
            isAndroid: this.device.deviceIsAndroid(),
            isApp: this.device.deviceIsApp(),
            isIOS: this.device.deviceIsIOS(),
            isPhone: this.device.deviceIsPhone(),
            isTablet: this.device.deviceIsTablet(),
          },
        }),
      ),
    ),
  );
}
