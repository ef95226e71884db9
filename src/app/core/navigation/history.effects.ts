import { inject } from '@angular/core';
import { type Params, Router, type UrlTree } from '@angular/router';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import {
  type MinimalRouterStateSnapshot,
  ROUTER_CANCEL,
  ROUTER_NAVIGATED,
  type RouterNavigatedAction,
} from '@ngrx/router-store';
import { Store } from '@ngrx/store';
import { map, tap, withLatestFrom } from 'rxjs';
import {
  historyGoBack,
  historyPop,
  historyPush,
  incrementRouterNavigationId,
} from './history.actions';
import {
  selectBackTarget,
  selectIsFirstNavigation,
  selectLastRouteStackEntry,
  selectRootViewForUrl,
  selectRouteStack,
} from './history.selectors';

/** Keeps the routes of front end 2 that the user has visited, and leads back along them. */
export class HistoryEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);

  readonly historyHandleRouting = createEffect(() =>
    this.actions$.pipe(
      ofType<RouterNavigatedAction<MinimalRouterStateSnapshot>>(ROUTER_NAVIGATED),
      withLatestFrom(
        this.store.select(selectLastRouteStackEntry),
        this.store.select(selectRouteStack),
      ),
      tap(([{ payload }, lastEntry, stack]) => {
        const { url, root } = payload.routerState;
        const path = url.split('?')[0] ?? '';
        if (root.firstChild?.data['frontendVersion'] !== 2 || lastEntry?.path === path) return;
        // The browser's own button leads back, too: the app's must not lead forward again after it.
        const isBack =
          this.router.currentNavigation()?.trigger === 'popstate' && stack.at(-2)?.path === path;
        this.store.dispatch(
          isBack ? historyPop() : historyPush({ path, params: root.queryParams }),
        );
      }),
      map(() => incrementRouterNavigationId()),
    ),
  );

  /**
   * The start opens its first screen twice, and counts as two navigations also when the second one
   * comes before the first has ended.
   */
  readonly countReplacedNavigation$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ROUTER_CANCEL),
      map(() => incrementRouterNavigationId()),
    ),
  );

  readonly historyBackEffect$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(historyGoBack),
        withLatestFrom(
          this.store.select(selectIsFirstNavigation),
          this.store.select(selectRootViewForUrl),
          this.store.select(selectBackTarget),
        ),
        tap(([, isFirstNavigation, rootView, { path, params }]) => {
          // Nothing to go back to, right after the stack was emptied, also leads to the root view.
          if (isFirstNavigation || path === '') void this.router.navigate(rootView);
          else void this.router.navigateByUrl(this.addressOf(path, params));
        }),
      ),
    { dispatch: false },
  );

  /** The path is percent-encoded already, as an address is. */
  private addressOf(path: string, params: Params): UrlTree {
    const address = this.router.parseUrl(path);
    address.queryParams = { ...params };
    return address;
  }
}
