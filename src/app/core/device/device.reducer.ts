/*
 * Keeps what is known about the device, replaced as a whole by each success action.
 */
import { createReducer, on } from '@ngrx/store';
import { setDeviceCharacteristicsSuccess } from './device.actions';

export interface DeviceModel {
  isAndroid: boolean;
  isApp: boolean;
  isIOS: boolean;
  isPhone: boolean;
  isTablet: boolean;
}

/**
 * Until the first success action, all flags are false, just as for a desktop browser.
 */
export const initialDeviceState: DeviceModel = {
  isAndroid: false,
  isApp: false,
  isIOS: false,
  isPhone: false,
  isTablet: false,
};

export const deviceReducer = createReducer(
  initialDeviceState,
  on(setDeviceCharacteristicsSuccess, (_, { deviceModel }) => ({ ...deviceModel })),
);
