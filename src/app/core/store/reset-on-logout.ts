import type { ActionReducer } from '@ngrx/store';
import { setAuthenticated } from './front-end-env.actions';

/** The signed-in user's slices. Those not listed are kept when the user signs out. */
const SLICES_OF_THE_USER = [
  'activity',
  'activityToc',
  'activitiesTags',
  'activitiesByTagId',
  'appMenu',
  'billboards',
  'classroomReadmore',
  'contactpage',
  'coursecatalog',
  'coursecatalogActivitiesByTagId',
  'fileSharing',
  'fileSharingReadmore',
  'frontEndEnv',
  'history',
  'i18n',
  'learningSpace',
  'news',
  'portfolio',
  'search',
  'tagsContainer',
];

/** Returns the user's slices to their initial states in the very step that signs the user out. */
export const resetOnLogoutMetaReducer =
  <S extends object>(reducer: ActionReducer<S>): ActionReducer<S> =>
  (state, action) => {
    const isLogout =
      action.type === setAuthenticated.type &&
      (action as ReturnType<typeof setAuthenticated>).authenticated === false;
    if (!isLogout || !state) return reducer(state, action);
    // A reducer that gets no state starts from its initial one.
    const kept = Object.entries(state).filter(([slice]) => !SLICES_OF_THE_USER.includes(slice));
    return reducer(Object.fromEntries(kept) as S, action);
  };
