import { inject } from '@angular/core';
import {
  NavigationCancel,
  NavigationCancellationCode,
  type Params,
  Router,
  type UrlTree,
} from '@angular/router';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import {
  type MinimalRouterStateSnapshot,
  ROUTER_CANCEL,
  ROUTER_NAVIGATED,
  type RouterNavigatedAction,
} from '@ngrx/router-store';
import { Store } from '@ngrx/store';
import { filter, map, tap, withLatestFrom } from 'rxjs';
import {
  historyGoBack,
  historyPop,
  historyPush,
  incrementRouterNavigationId,
} from './history.actions';
import type { RouteStackEntry } from './history.reducer';
import {
  selectBackTarget,
  selectIsFirstNavigation,
  selectRouteStack,
  selectStartView,
} from './history.selectors';
import { LEADS_BACK, leadsBack, pathOf } from './visit';

/** Where users stay, unlike in content that ends and on screens that lead on by themselves. */
const PAGES_OF_FRONT_END_1 =
  /^\/(contact|front|license|manageroverview|mycourses(?!\/elearning\/launch)|mydrivers|profile|search)(\/|$)/;

/** Keeps the routes of front end 2 that the user has visited, and leads back along them. */
export class HistoryEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);

  readonly historyHandleRouting = createEffect(() =>
    this.actions$.pipe(
      ofType<RouterNavigatedAction<MinimalRouterStateSnapshot>>(ROUTER_NAVIGATED),
      withLatestFrom(this.store.select(selectRouteStack)),
      tap(([{ payload }, stack]) => {
        const { url, root } = payload.routerState;
        const shown: RouteStackEntry = { path: pathOf(url), params: root.queryParams };
        const isFrontEnd2 = root.firstChild?.data['frontendVersion'] === 2;
        // The browser's own button leads back, too: the app's must not lead forward again after it.
        const isBack = leadsBack(this.router.currentNavigation());
        const known = stack.findLastIndex(({ path }) => path === shown.path);
        if (isBack && known >= 0) this.drop(stack.length - known - (isFrontEnd2 ? 1 : 0));
        else if (isFrontEnd2 && stack.at(-1)?.path !== shown.path) this.push(stack, shown);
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

  /** Whoever decides to stay has taken the screen from the way back already. */
  readonly keepScreen$ = createEffect(
    () =>
      this.router.events.pipe(
        filter((event) => event instanceof NavigationCancel),
        filter(({ code }) => code === NavigationCancellationCode.GuardRejected),
        withLatestFrom(this.store.select(selectRouteStack)),
        tap(([, stack]) => {
          const { root } = this.router.routerState.snapshot;
          const path = pathOf(this.router.url);
          if (root.firstChild?.data['frontendVersion'] !== 2 || stack.at(-1)?.path === path) return;
          this.store.dispatch(historyPush({ path, params: root.queryParams }));
        }),
      ),
    { dispatch: false },
  );

  readonly historyBackEffect$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(historyGoBack),
        withLatestFrom(
          this.store.select(selectIsFirstNavigation),
          this.store.select(selectStartView),
          this.store.select(selectBackTarget),
        ),
        tap(([, isFirstNavigation, startView, { path, params }]) => {
          // Nothing to go back to, right after the stack was emptied, also leads there.
          if (isFirstNavigation || path === '') void this.router.navigate(startView);
          else {
            void this.router.navigateByUrl(this.addressOf(path, params), { state: LEADS_BACK });
          }
        }),
      ),
    { dispatch: false },
  );

  /** A screen of front end 1 is only worth remembering when the way leads from it into front end 2. */
  private push(stack: RouteStackEntry[], shown: RouteStackEntry): void {
    const before = this.router.currentNavigation()?.previousNavigation?.finalUrl;
    const path = pathOf(before?.toString() ?? '');
    if (before && PAGES_OF_FRONT_END_1.test(path) && stack.at(-1)?.path !== path) {
      this.store.dispatch(historyPush({ path, params: before.queryParams }));
    }
    this.store.dispatch(historyPush(shown));
  }

  private drop(count: number): void {
    for (let i = 0; i < count; i++) this.store.dispatch(historyPop());
  }

  /** The path is percent-encoded already, as an address is. */
  private addressOf(path: string, params: Params): UrlTree {
    const address = this.router.parseUrl(path);
    address.queryParams = { ...params };
    return address;
  }
}
