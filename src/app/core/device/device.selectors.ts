/*
 * Reads single flags from the store's `device` slice, so the reducer has to be registered under
 * that very key.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { DeviceModel } from './device.reducer';

const selectDevice = createFeatureSelector<DeviceModel>('device');

/** @public */
export const selectIsIOS = createSelector(selectDevice, ({ isIOS }) => isIOS);
/** @public */
export const selectIsAndroid = createSelector(selectDevice, ({ isAndroid }) => isAndroid);
export const selectIsPhone = createSelector(selectDevice, ({ isPhone }) => isPhone);
export const selectIsTablet = createSelector(selectDevice, ({ isTablet }) => isTablet);
export const selectIsApp = createSelector(selectDevice, ({ isApp }) => isApp);
/**
 * One true flag is enough: a tablet's browser gives [false, true, false] and so true, a desktop
 * browser false.
 */
export const selectIsPhoneTabletOrApp = createSelector(
  selectDevice,
  ({ isPhone, isTablet, isApp }) => [isPhone, isTablet, isApp].includes(true),
);
