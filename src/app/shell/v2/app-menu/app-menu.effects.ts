import { inject } from '@angular/core';
import { selectIsPhone, selectIsTablet } from '@app/core/device/device.selectors';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import * as menu from '@app/core/navigation/menu.actions';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Selector, Store } from '@ngrx/store';
import {
  catchError,
  EMPTY,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  take,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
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
  /** What was asked for one user must not reach the next one. */
  private readonly userChanges$ = this.actions$.pipe(ofType(setAuthenticated));

  readonly appMenuShowAndToggleEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(menu.showAppMenu, menu.toggleAppMenu),
      mergeMap(() => [menu.getMenu(), menu.getLegacyMenu(), menu.getProfileEnabled()]),
    ),
  );

  readonly appMenuItemsEffect$ = createEffect(() =>
    this.itemsOn(menu.getMenu, selectAppMenuItems, () => this.appMenu.getMenuItems$()).pipe(
      map((appMenuItems) => menu.getMenuSuccess({ appMenuItems })),
    ),
  );

  readonly appMenuLegacyMenuItemsEffect$ = createEffect(() =>
    this.itemsOn(menu.getLegacyMenu, selectLegacyAppMenuItems, () =>
      this.appMenu.getLegacyMenuItems$().pipe(
        withLatestFrom(this.store.select(selectIsPhone), this.store.select(selectIsTablet)),
        map(([items, isPhone, isTablet]) =>
          isPhone || isTablet ? markAdministrationAsHiddenOnDevices(items) : items,
        ),
      ),
    ).pipe(map((legacyAppMenuItems) => menu.getLegacyMenuSuccess({ legacyAppMenuItems }))),
  );

  readonly appMenuProfileEnabledEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(menu.getProfileEnabled, refreshContents),
      withLatestFrom(this.store.select(selectAppMenuVisible)),
      filter(([, visible]) => visible),
      mergeMap(() =>
        this.appMenu.getProfileEnabled$().pipe(
          catchError(() => EMPTY),
          takeUntil(this.userChanges$),
        ),
      ),
      map((profileEnabled) => menu.getProfileEnabledSuccess({ profileEnabled })),
    ),
  );

  /**
   * The server's list when there is none yet or the user wants a fresh one, else the list that is
   * there. That one also ends the loading when the server doesn't answer.
   */
  private itemsOn(
    start: typeof menu.getMenu | typeof menu.getLegacyMenu,
    selectStored: Selector<object, AppMenuItem[]>,
    request: () => Observable<AppMenuItem[]>,
  ): Observable<AppMenuItem[]> {
    return this.actions$.pipe(
      ofType(start, refreshContents),
      withLatestFrom(this.store.select(selectAppMenuVisible), this.store.select(selectStored)),
      mergeMap(([{ type }, visible, stored]) =>
        visible && (stored.length === 0 || type === refreshContents.type)
          ? request().pipe(
              // By now there may be more of it.
              catchError(() => this.store.select(selectStored).pipe(take(1))),
              takeUntil(this.userChanges$),
            )
          : of(stored),
      ),
    );
  }
}

/** Nobody administers the platform on a phone or tablet. */
function markAdministrationAsHiddenOnDevices(items: AppMenuItem[]): AppMenuItem[] {
  const administration = items.find(({ link }) => link?.includes('/admin/'));
  return items.map((item) =>
    item === administration ? { ...item, hiddenondevices: true, hiddenonsmall: true } : item,
  );
}
