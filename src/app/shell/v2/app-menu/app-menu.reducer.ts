import type { AppMenuItem } from '@app/core/navigation/menu-items';
import * as menu from '@app/core/navigation/menu.actions';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { createReducer, on } from '@ngrx/store';

export interface AppMenuState {
  appMenuItems: AppMenuItem[];
  legacyAppMenuItems: AppMenuItem[];
  loadingStatus: { appMenuItems: boolean; legacyAppMenuItems: boolean };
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

const withLoadingStatus = (
  state: AppMenuState,
  change: Partial<AppMenuState['loadingStatus']>,
): AppMenuState => ({ ...state, loadingStatus: { ...state.loadingStatus, ...change } });

export const appMenuReducer = createReducer(
  initialAppMenuState,
  on(menu.showAppMenu, (state) => ({ ...state, visible: true })),
  on(menu.hideAppMenu, (state) => ({ ...state, visible: false })),
  on(menu.toggleAppMenu, (state) => ({ ...state, visible: !state.visible })),
  on(menu.getMenu, (state) => withLoadingStatus(state, { appMenuItems: true })),
  on(menu.getMenuSuccess, (state, { appMenuItems }) =>
    withLoadingStatus({ ...state, appMenuItems }, { appMenuItems: false }),
  ),
  on(menu.getLegacyMenu, (state) => withLoadingStatus(state, { legacyAppMenuItems: true })),
  on(menu.getLegacyMenuSuccess, (state, { legacyAppMenuItems }) =>
    withLoadingStatus({ ...state, legacyAppMenuItems }, { legacyAppMenuItems: false }),
  ),
  on(refreshContents, (state) =>
    withLoadingStatus(state, { appMenuItems: true, legacyAppMenuItems: true }),
  ),
  on(menu.getProfileEnabledSuccess, (state, { profileEnabled }) => ({ ...state, profileEnabled })),
);
