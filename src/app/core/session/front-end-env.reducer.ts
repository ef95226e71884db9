/*
 * Keeps what the app knows about the user's front end, the display and the visible buttons. Most
 * actions just overwrite the fields that they name, two switch a flag, and media query results are
 * merged one by one.
 */
import { createReducer, on } from '@ngrx/store';
import type { PerformanceDegradation } from '../device/device-performance.service';
import * as env from './front-end-env.actions';

export interface FrontEndEnvState {
  appMenuBtnIsVisible: boolean;
  authenticated: boolean;
  backBtnIsVisible: boolean;
  /** The running content was started from a screen of front end 2. */
  courseLaunchedViaFrontEndV2: boolean;
  /** The front end that frames the current route. */
  frontendVersion: number | undefined;
  /** The user's opt-in to front end 2; unset until the server has answered. */
  hasFrontEndV2: boolean | undefined;
  impersonate: boolean;
  /**
   * By the query's text; a query that hasn't been reported gives undefined.
   */
  mediaQueryMatches: Record<string, boolean>;
  performanceDegredation: PerformanceDegradation | undefined;
  searchBtnIsVisible: boolean;
  skinId: string;
}

/**
 * An undefined hasFrontEndV2 differs from false: BootstrapService skips the style sheet only for
 * false.
 */
export const initialFrontEndEnvState: FrontEndEnvState = {
  appMenuBtnIsVisible: true,
  authenticated: false,
  backBtnIsVisible: true,
  courseLaunchedViaFrontEndV2: false,
  frontendVersion: undefined,
  hasFrontEndV2: undefined,
  impersonate: false,
  mediaQueryMatches: {},
  performanceDegredation: undefined,
  searchBtnIsVisible: true,
  skinId: '',
};

/**
 * In the shared handler { type, skinId: 'a' } loses its type and replaces skinId alone. A prop
 * without a field of that name would be added to the state without a compile error, because
 * spreads aren't checked for extra properties.
 */
export const frontEndEnvReducer = createReducer(
  initialFrontEndEnvState,
  on(
    env.hasOptInRoleSuccess,
    env.impersonateSuccess,
    env.setAuthenticated,
    env.setFrontendVersion,
    env.setSkinId,
    env.setAppMenuBtnIsVisible,
    env.setSearchBtnIsVisible,
    env.setBackBtnIsVisible,
    env.setDegradationLevelSuccess,
    (state, { type: _, ...fields }): FrontEndEnvState => ({ ...state, ...fields }),
  ),
  on(env.setLaunchedViaFrontendV2, (state) => ({ ...state, courseLaunchedViaFrontEndV2: true })),
  on(env.resetLaunchedViaFrontendV2, (state) => ({ ...state, courseLaunchedViaFrontEndV2: false })),
  on(env.setMediaQueryMatcher, (state, { matches }) => ({
    ...state,
    mediaQueryMatches: { ...state.mediaQueryMatches, ...matches },
  })),
);
