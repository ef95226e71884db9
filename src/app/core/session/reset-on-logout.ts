import type { Action, ActionReducer } from '@ngrx/store';
import { setAuthenticated } from './front-end-env.actions';

/** What isn't the user's, or is kept for each of them. The profile empties itself. */
const STAYING_SLICES = [
  'router',
  'device',
  'general',
  'legacyCourseCatalog',
  'legacyActivities',
  'profile',
];

/** Returns every other slice to its initial state in the very step that signs the user out. */
export const resetOnLogoutMetaReducer =
  <S extends object>(reducer: ActionReducer<S>): ActionReducer<S> =>
  (state, action) => {
    if (!isAuthentication(action, false)) return reducer(state, action);
    const slices = Object.keys(state ?? {}).filter((slice) => !STAYING_SLICES.includes(slice));
    return reducer(withInitialSlices(state, slices), action);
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
