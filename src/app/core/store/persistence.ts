import { type ActionReducer, INIT } from '@ngrx/store';
import { appConfig } from '../services/app-config';
import { readCurrentUser } from '../services/current-user';
import { writeLocalStorage } from '../services/local-storage';
import type { GeneralState } from './general.reducer';

const PERSISTED_SLICES = ['i18n', 'general', 'legacyCourseCatalog', 'legacyActivities'];

type Slices = Record<string, unknown>;

/** Belongs to the user who was signed in when the app was loaded, for the whole run. */
export const appStorageKey = () => `__app_storage_${readCurrentUser()?.userdata.id || -1}__`;

/**
 * Restores some slices of the last run at the start, and writes them after every action. What
 * another version or installation of the app wrote isn't restored.
 */
export const persistSlicesMetaReducer =
  (storageKey: string) =>
  <S extends object>(reducer: ActionReducer<S>): ActionReducer<S> => {
    let written: Slices = {};
    return (state, action) => {
      const next = reducer(state, action);
      if (action.type === INIT) return { ...next, ...readSlices(storageKey) };
      const slices = persistedSlices(next);
      // The text is only made anew when one of the slices has changed.
      const hasChanged = PERSISTED_SLICES.some((slice) => slices[slice] !== written[slice]);
      if (hasChanged && writeLocalStorage(storageKey, JSON.stringify(slices))) written = slices;
      return next;
    };
  };

const persistedSlices = (state: object): Slices =>
  Object.fromEntries(Object.entries(state).filter(([slice]) => PERSISTED_SLICES.includes(slice)));

function readSlices(storageKey: string): Slices {
  try {
    const slices = JSON.parse(localStorage.getItem(storageKey) ?? '{}') as Slices;
    const general = (slices['general'] ?? {}) as GeneralState;
    const { app, context } = appConfig();
    return general.appversion === app.appversion && general.config === context.config ? slices : {};
  } catch {
    return {};
  }
}
