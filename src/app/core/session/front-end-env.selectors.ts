/*
 * Reads single fields of the slice registered as 'frontEndEnv'. Each selector picks from the whole
 * slice and is memoized, so a change to another field doesn't notify its readers.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { FrontEndEnvState } from './front-end-env.reducer';

/** Up to this width a display counts as small. */
export const SMALL_DISPLAY_QUERY = '(max-width: 767.98px)';

/**
 * The name must equal the key in the store's reducer map; without the slice, reading a field
 * throws.
 */
const selectEnv = createFeatureSelector<FrontEndEnvState>('frontEndEnv');
const selectField = <K extends keyof FrontEndEnvState>(key: K) =>
  createSelector(selectEnv, (state) => state[key]);

export const selectHasFrontEndV2 = selectField('hasFrontEndV2');
export const selectCourseLaunchedViaFrontEndV2 = selectField('courseLaunchedViaFrontEndV2');
export const selectImpersonate = selectField('impersonate');
export const selectAuthenticated = selectField('authenticated');
export const selectFrontendVersion = selectField('frontendVersion');
export const selectSkinId = selectField('skinId');
export const selectBackBtnIsVisible = selectField('backBtnIsVisible');
export const selectAppMenuBtnIsVisible = selectField('appMenuBtnIsVisible');
export const selectSearchBtnIsVisible = selectField('searchBtnIsVisible');
export const selectPerformanceDegredation = selectField('performanceDegredation');
/**
 * Undefined until the media query effect has reported, which a plain truth test takes for a wide
 * display.
 */
export const selectIsMaxWidth767 = createSelector(
  selectEnv,
  ({ mediaQueryMatches }) => mediaQueryMatches[SMALL_DISPLAY_QUERY],
);
