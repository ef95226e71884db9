/*
 * Defines the actions that fill the frontEndEnv slice. Those without a payload either ask an
 * effect for a value, which comes back in a matching success action, or switch a flag in the
 * reducer; expersonate leaves the page instead. Except for setMediaQueryMatcher, the reducer
 * copies a payload into the state as it is, so a prop must be spelt like its field in
 * FrontEndEnvState, performanceDegredation included.
 */
import { createAction, props } from '@ngrx/store';
import type { PerformanceDegradation } from '../device/device-performance.service';

/**
 * Reducers and effects tell actions apart by these texts alone, so two equal ones would set off
 * each other's handlers. "as const" keeps them as literal types.
 */
export const EnvActions = {
  HAS_OPT_IN_ROLE_START: '[Env] Has opt in role',
  HAS_OPT_IN_ROLE_SUCCESS: '[Env] Has opt in role Success',
  SET_LAUNCHED_VIA_FRONTEND_V2: '[Env] Launch via new Frontend',
  RESET_LAUNCHED_VIA_FRONTEND_V2: '[Env] Reset Launch via state',
  EXPERSONATE: '[Env] Expersonate',
  IMPERSONATE: '[Env] Impersonate',
  IMPERSONATE_SUCCESS: '[Env] Impersonate Success',
  AUTHENTICATED: '[Env] Set Auth.',
  SET_FRONTEND_VERSION: '[Env] Set Frontend Version',
  SET_MEDIA_QUERY_MATCHER: '[Env] Set Media Query Matcher',
  SET_SKIN_ID: '[Env] Set Skin ID',
  SET_APP_MENU_BUTTON_IS_VISIBLE: '[Env] Set App Menu Btn. Is Visible',
  SET_SEARCH_BTN_IS_VISIBLE: '[Env] Set Search Btn. Is Visible',
  SET_BACK_BUTTON_IS_VISIBLE: '[Env] Set Back Btn. Is Visible',
  SET_DEGRADATION_LEVEL_START: '[Env] Set Degredation Level',
  SET_DEGRADATION_LEVEL_SUCCESS: '[Env] Set Degredation Level Success',
} as const;

/** Asks whether the user has front end 2. */
export const hasOptInRole = createAction(EnvActions.HAS_OPT_IN_ROLE_START);
/**
 * False may also mean that the question failed, not only that the user lacks the role.
 */
export const hasOptInRoleSuccess = createAction(
  EnvActions.HAS_OPT_IN_ROLE_SUCCESS,
  props<{ hasFrontEndV2: boolean }>(),
);

/** Content is about to start from a screen of front end 2, which it has to lead back to. */
export const setLaunchedViaFrontendV2 = createAction(EnvActions.SET_LAUNCHED_VIA_FRONTEND_V2);
export const resetLaunchedViaFrontendV2 = createAction(EnvActions.RESET_LAUNCHED_VIA_FRONTEND_V2);

/** Ends an impersonation by leaving the app for the server's own page. */
export const expersonate = createAction(EnvActions.EXPERSONATE);
/** Takes the impersonation flag from the stored user. */
export const impersonate = createAction(EnvActions.IMPERSONATE);
/**
 * Doesn't follow when no user is stored; the flag then stays as it was.
 */
export const impersonateSuccess = createAction(
  EnvActions.IMPERSONATE_SUCCESS,
  props<{ impersonate: boolean }>(),
);

/** With false, the signed-in user's slices return to their initial states. */
export const setAuthenticated = createAction(
  EnvActions.AUTHENTICATED,
  props<{ authenticated: boolean }>(),
);

/**
 * A number here, while the configured default that the effects compare with is the text '2'.
 */
export const setFrontendVersion = createAction(
  EnvActions.SET_FRONTEND_VERSION,
  props<{ frontendVersion: number }>(),
);
/**
 * Holds results by the text of their query. They are merged, so a query that isn't named keeps its
 * last result.
 */
export const setMediaQueryMatcher = createAction(
  EnvActions.SET_MEDIA_QUERY_MATCHER,
  props<{ matches: Record<string, boolean> }>(),
);
export const setSkinId = createAction(EnvActions.SET_SKIN_ID, props<{ skinId: string }>());
/**
 * This button and the two below count as visible until an action says otherwise.
 */
export const setAppMenuBtnIsVisible = createAction(
  EnvActions.SET_APP_MENU_BUTTON_IS_VISIBLE,
  props<{ appMenuBtnIsVisible: boolean }>(),
);
export const setSearchBtnIsVisible = createAction(
  EnvActions.SET_SEARCH_BTN_IS_VISIBLE,
  props<{ searchBtnIsVisible: boolean }>(),
);
export const setBackBtnIsVisible = createAction(
  EnvActions.SET_BACK_BUTTON_IS_VISIBLE,
  props<{ backBtnIsVisible: boolean }>(),
);
export const setDegradationLevel = createAction(EnvActions.SET_DEGRADATION_LEVEL_START);
export const setDegradationLevelSuccess = createAction(
  EnvActions.SET_DEGRADATION_LEVEL_SUCCESS,
  props<{ performanceDegredation: PerformanceDegradation }>(),
);
