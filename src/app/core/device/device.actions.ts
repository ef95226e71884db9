/*
 * A request without payload starts the detection of the device; an effect answers with the second
 * action, whose complete `DeviceModel` the reducer stores.
 */
import { createAction, props } from '@ngrx/store';
import type { DeviceModel } from './device.reducer';

export const DeviceActions = {
  SET_DEVICE_CHARACTERISTICS_START: '[Device] Set Characteristics',
  SET_DEVICE_CHARACTERISTICS_SUCCESS: '[Device] Set Characteristics Success',
} as const;

export const setDeviceCharacteristics = createAction(
  DeviceActions.SET_DEVICE_CHARACTERISTICS_START,
);
export const setDeviceCharacteristicsSuccess = createAction(
  DeviceActions.SET_DEVICE_CHARACTERISTICS_SUCCESS,
  props<{ deviceModel: DeviceModel }>(),
);
