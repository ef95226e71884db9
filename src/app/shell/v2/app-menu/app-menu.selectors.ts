import { createSelector } from '@ngrx/store';
import { type AppMenuState, initialAppMenuState } from './app-menu.reducer';

/** The bar can be there before the slice, which comes with the first screen behind the sign-in. */
const selectAppMenu = ({ appMenu = initialAppMenuState }: { appMenu?: AppMenuState }) => appMenu;
const selectLoadingStatus = createSelector(selectAppMenu, ({ loadingStatus }) => loadingStatus);

export const selectAppMenuVisible = createSelector(selectAppMenu, ({ visible }) => visible);
export const selectAppMenuProfileEnabled = createSelector(
  selectAppMenu,
  ({ profileEnabled }) => profileEnabled,
);

export const selectAppMenuItems = createSelector(selectAppMenu, ({ appMenuItems }) => appMenuItems);
/** @public */
export const selectHasAppMenuItems = createSelector(
  selectAppMenuItems,
  (items) => items.length > 0,
);
export const selectAppMenuItemsLoading = createSelector(
  selectLoadingStatus,
  ({ appMenuItems }) => appMenuItems,
);

export const selectLegacyAppMenuItems = createSelector(
  selectAppMenu,
  ({ legacyAppMenuItems }) => legacyAppMenuItems,
);
/** @public */
export const selectHasLegacyAppMenuItems = createSelector(
  selectLegacyAppMenuItems,
  (items) => items.length > 0,
);
export const selectLegacyAppMenuItemsLoading = createSelector(
  selectLoadingStatus,
  ({ legacyAppMenuItems }) => legacyAppMenuItems,
);

/** Without these entries the menu has nothing to show. */
export const selectLegacyAppMenuItemsFailure = createSelector(
  selectAppMenu,
  ({ failures }) => failures?.legacyAppMenuItems,
);

export const selectCombinedAppMenuItemsLoading = createSelector(
  selectAppMenuItemsLoading,
  selectLegacyAppMenuItemsLoading,
  (isLoading, isLegacyLoading) => isLoading && isLegacyLoading,
);

/** Front end 1's entries in their order, each replaced by front end 2's entry of the same text. */
export const selectCombinedAppMenuItems = createSelector(
  selectAppMenuItems,
  selectLegacyAppMenuItems,
  (items, legacyItems) =>
    legacyItems.map((legacy) => items.find(({ text }) => text === legacy.text) ?? legacy),
);
