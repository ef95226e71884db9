import { INIT, type MetaReducer } from '@ngrx/store';
import { appConfig } from '../server/app-config';
import { readCurrentUser } from '../server/current-user';
import { writeLocalStorage } from '../server/local-storage';
import type { GeneralState } from './general.reducer';
import { isAuthentication, withInitialSlices } from './reset-on-logout';

const PERSONAL_SLICES = ['i18n', 'legacyCourseCatalog', 'legacyActivities'];
const PERSISTED_SLICES = ['general', ...PERSONAL_SLICES];

type Slices = Record<string, unknown>;

const storageKey = () => `__app_storage_${readCurrentUser()?.userdata.id || -1}__`;

/**
 * Writes some slices after every action, and restores them at the next start and when another user
 * signs in. What another version or installation of the app wrote isn't restored.
 */
export function persistSlicesMetaReducer(): MetaReducer {
  // The store wraps its reducers anew whenever some are added; these outlast that.
  let key = '';
  let written: Slices = {};

  return (reducer) => (state, action) => {
    if (action.type === INIT || (isAuthentication(action, true) && key !== storageKey())) {
      key = storageKey();
      written = {};
      const next = reducer(withInitialSlices(state, PERSONAL_SLICES), action) as object;
      return { ...next, ...readSlices(key) };
    }
    const next = reducer(state, action) as object;
    const slices = persistedSlices(next);
    // The text is only made anew when one of the slices has changed.
    const hasChanged = PERSISTED_SLICES.some((slice) => slices[slice] !== written[slice]);
    // What was written and is gone belonged to a deleted account, and must not come back.
    const isForgotten = hasChanged && 'general' in written && localStorage.getItem(key) === null;
    if (hasChanged && !isForgotten && writeLocalStorage(key, JSON.stringify(slices))) {
      written = slices;
    }
    return next;
  };
}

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
