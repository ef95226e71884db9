/*
 * Keeps the entries of both front ends, the profile flag and whether the menu is open. The inner
 * reducer handles these values, and withLoads adds the loading state of the two lists from their
 * pairs of actions.
 */
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import * as menu from '@app/core/navigation/menu.actions';
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';

/**
 * The profile flag is fetched as well, but has no loading flag of its own.
 */
export interface AppMenuState extends LoadStatus<{
  appMenuItems: boolean;
  legacyAppMenuItems: boolean;
}> {
  appMenuItems: AppMenuItem[];
  legacyAppMenuItems: AppMenuItem[];
  profileEnabled: boolean;
  visible: boolean;
}

export const initialAppMenuState: AppMenuState = {
  appMenuItems: [],
  legacyAppMenuItems: [],
  loadingStatus: { appMenuItems: false, legacyAppMenuItems: false },
  profileEnabled: false,
  visible: false,
};

/**
 * The success actions must name their payload as the state names its field, because all but the
 * type is spread over the state.
 */
export const appMenuReducer = withLoads(
  {
    appMenuItems: load(menu.getMenu, menu.getMenuSuccess),
    legacyAppMenuItems: load(menu.getLegacyMenu, menu.getLegacyMenuSuccess),
  },
  createReducer(
    initialAppMenuState,
    on(menu.showAppMenu, (state) => ({ ...state, visible: true })),
    on(menu.hideAppMenu, (state) => ({ ...state, visible: false })),
    on(menu.toggleAppMenu, (state) => ({ ...state, visible: !state.visible })),
    on(
      menu.getMenuSuccess,
      menu.getLegacyMenuSuccess,
      menu.getProfileEnabledSuccess,
      (state, { type: _, ...loaded }): AppMenuState => ({ ...state, ...loaded }),
    ),
  ),
);
