/*
 * Two signals without a payload, on which the general reducer copies values from the app's
 * configuration.
 */
import { createAction } from '@ngrx/store';

export const GeneralActions = {
  SET_APP_VERSION: '[General] Set App Version',
  SET_APP_CONFIG: '[General] Set App Config',
} as const;

export const setAppVersion = createAction(GeneralActions.SET_APP_VERSION);
export const setAppConfig = createAction(GeneralActions.SET_APP_CONFIG);
