import type { Action, ActionReducer } from '@ngrx/store';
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
    const isLogout = isAuthentication(action, false);
    return reducer(isLogout ? withInitialSlices(state, SLICES_OF_THE_USER) : state, action);
  };

export const isAuthentication = (action: Action, authenticated: boolean): boolean =>
  action.type === setAuthenticated.type &&
  (action as ReturnType<typeof setAuthenticated>).authenticated === authenticated;

/** The state without some slices: a reducer that gets no state starts from its initial one. */
export const withInitialSlices = <S extends object>(
  state: S | undefined,
  slices: string[],
): S | undefined =>
  state &&
  (Object.fromEntries(Object.entries(state).filter(([slice]) => !slices.includes(slice))) as S);
