/*
 * Answers the start of the root effects with three actions, in a fixed order: the app's version,
 * its configuration, then the device's characteristics.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType, ROOT_EFFECTS_INIT } from '@ngrx/effects';
import { concatMap, from } from 'rxjs';
import { setDeviceCharacteristics } from '../device/device.actions';
import { setAppConfig, setAppVersion } from './general.actions';

export class RootEffects {
  private readonly actions$ = inject(Actions);

  readonly rootEffects$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ROOT_EFFECTS_INIT),
      concatMap(() => from([setAppVersion(), setAppConfig(), setDeviceCharacteristics()])),
    ),
  );
}
