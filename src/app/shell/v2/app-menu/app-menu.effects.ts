/*
 * Turns each opening of the menu into three load actions, and each of these into a request whose
 * success action carries the reply to the reducer. The visible flag, read from the store as a
 * signal, decides whether a toggle or a refresh loads anything.
 */
import { inject } from '@angular/core';
import { selectIsPhone, selectIsTablet } from '@app/core/device/device.selectors';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import * as menu from '@app/core/navigation/menu.actions';
import { loadEffect } from '@app/core/requests/load-effect';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, mergeMap } from 'rxjs';
import {
  selectAppMenuItems,
  selectAppMenuVisible,
  selectLegacyAppMenuItems,
} from './app-menu.selectors';
import { AppMenuService } from './app-menu.service';

/** Fills the app menu when it opens, and again when the user refreshes while it is open. */
export class AppMenuEffects {
  private readonly actions$ = inject(Actions);
  private readonly appMenu = inject(AppMenuService);
  private readonly store = inject(Store);
  private readonly isVisible = this.store.selectSignal(selectAppMenuVisible);
  private readonly isPhone = this.store.selectSignal(selectIsPhone);
  private readonly isTablet = this.store.selectSignal(selectIsTablet);

  /**
   * Effects get an action after the reducers have handled it, so isVisible holds the new state
   * here: a toggle that closes the menu loads nothing.
   */
  readonly appMenuShowAndToggleEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(menu.showAppMenu, menu.toggleAppMenu),
      filter(this.isVisible),
      mergeMap(() => [menu.getMenu(), menu.getLegacyMenu(), menu.getProfileEnabled()]),
    ),
  );

  readonly appMenuItemsEffect$ = loadEffect({
    on: menu.getMenu,
    refreshOn: this.isVisible,
    known: selectAppMenuItems,
    request: () => this.appMenu.getMenuItems$(),
    success: (appMenuItems) => menu.getMenuSuccess({ appMenuItems }),
  });

  readonly appMenuLegacyMenuItemsEffect$ = loadEffect({
    on: menu.getLegacyMenu,
    refreshOn: this.isVisible,
    known: selectLegacyAppMenuItems,
    // The device is looked at when the reply arrives, not when the request leaves.
    request: () =>
      this.appMenu
        .getLegacyMenuItems$()
        .pipe(
          map((items) =>
            this.isPhone() || this.isTablet() ? markAdministrationAsHiddenOnDevices(items) : items,
          ),
        ),
    success: (legacyAppMenuItems) => menu.getLegacyMenuSuccess({ legacyAppMenuItems }),
  });

  /**
   * Without a known value to go by, the profile is asked for at every opening, unlike the two
   * lists.
   */
  readonly appMenuProfileEnabledEffect$ = loadEffect({
    on: menu.getProfileEnabled,
    refreshOn: this.isVisible,
    request: () => this.appMenu.getProfileEnabled$(),
    success: (profileEnabled) => menu.getProfileEnabledSuccess({ profileEnabled }),
  });
}

/** Nobody administers the platform on a phone or tablet. */
function markAdministrationAsHiddenOnDevices(items: AppMenuItem[]): AppMenuItem[] {
  // Only the first link with /admin/ in it counts, such as /ng/admin/menu.xhtml. If there is none,
  // no item equals undefined and the entries stay as they are.
  const administration = items.find(({ link }) => link?.includes('/admin/'));
  return items.map((item) =>
    item === administration ? { ...item, hiddenondevices: true, hiddenonsmall: true } : item,
  );
}
