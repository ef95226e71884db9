import { createAction, props } from '@ngrx/store';
import type { AppMenuItem } from './menu-items';

/** The app menu's actions. They stand in the core because a change of user asks for the menus anew. */
export const AppMenuActions = {
  SHOW: '[AppMenu] Show',
  HIDE: '[AppMenu] Hide',
  TOGGLE: '[AppMenu] Toggle',
  GET_MENU_ITEMS_START: '[AppMenu] Get Menu',
  GET_MENU_ITEMS_SUCCESS: '[AppMenu] Get Menu Success',
  GET_LEGACY_MENU_ITEMS_START: '[AppMenu] Get Legacy Menu',
  GET_LEGACY_MENU_ITEMS_SUCCESS: '[AppMenu] Get Legacy Menu Success',
  GET_PROFILE_ENABLED_START: '[AppMenu] Get Profile Enabled',
  GET_PROFILE_ENABLED_SUCCESS: '[AppMenu] Get Profile Enabled Success',
} as const;

export const showAppMenu = createAction(AppMenuActions.SHOW);
export const hideAppMenu = createAction(AppMenuActions.HIDE);
export const toggleAppMenu = createAction(AppMenuActions.TOGGLE);

/** The entries that front end 2 has screens for. */
export const getMenu = createAction(AppMenuActions.GET_MENU_ITEMS_START);
export const getMenuSuccess = createAction(
  AppMenuActions.GET_MENU_ITEMS_SUCCESS,
  props<{ appMenuItems: AppMenuItem[] }>(),
);

/** The entries of front end 1's menus, which also give the order. */
export const getLegacyMenu = createAction(AppMenuActions.GET_LEGACY_MENU_ITEMS_START);
export const getLegacyMenuSuccess = createAction(
  AppMenuActions.GET_LEGACY_MENU_ITEMS_SUCCESS,
  props<{ legacyAppMenuItems: AppMenuItem[] }>(),
);

/** Whether the user has a profile to see. */
export const getProfileEnabled = createAction(AppMenuActions.GET_PROFILE_ENABLED_START);
export const getProfileEnabledSuccess = createAction(
  AppMenuActions.GET_PROFILE_ENABLED_SUCCESS,
  props<{ profileEnabled: boolean }>(),
);
