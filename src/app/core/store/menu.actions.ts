import { createAction } from '@ngrx/store';

/** The app menu's loads. They stand in the core because a change of user asks for the menus anew. */
export const MenuActions = {
  GET_MENU: '[AppMenu] Get Menu',
  GET_LEGACY_MENU: '[AppMenu] Get Legacy Menu',
} as const;

export const getMenu = createAction(MenuActions.GET_MENU);
export const getLegacyMenu = createAction(MenuActions.GET_LEGACY_MENU);
