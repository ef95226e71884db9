/*
 * Notes the app's version and config in the state. The actions bring no values: appConfig() is
 * read when they arrive, so it must be loaded by then.
 */
import { createReducer, on } from '@ngrx/store';
import { appConfig } from '../server/app-config';
import { setAppConfig, setAppVersion } from './general.actions';

/** Describes the run that wrote the persisted state. */
export interface GeneralState {
  appversion?: string;
  config?: string;
}

export const initialGeneralState: GeneralState = {};

export const generalReducer = createReducer(
  initialGeneralState,
  on(setAppVersion, (state) => ({ ...state, appversion: appConfig().app.appversion })),
  on(setAppConfig, (state) => ({ ...state, config: appConfig().context.config })),
);
