import { Service } from '@angular/core';
import type { Action, ActionCreator, Store } from '@ngrx/store';
import { filter, map, type OperatorFunction, withLatestFrom } from 'rxjs';
import { refreshContents } from './pull-to-refresh.actions';
import { selectUrl } from './router.selectors';

/** How the route of an effect is compared with the current address. */
export enum RefreshMatchMode {
  EQUALS,
  STARTS_WITH,
}

/**
 * Lets through the actions of one type, and the refresh of contents while the current address
 * matches the effect's route. With a list of routes, any of them may begin the address.
 */
export function ofTypeOrRefresh<C extends ActionCreator>(
  creator: C,
  route: string | string[],
  store: Store,
  mode = RefreshMatchMode.STARTS_WITH,
): OperatorFunction<Action, ReturnType<C> | ReturnType<typeof refreshContents>> {
  const routes = Array.isArray(route) ? route : [route];
  const routeMode = Array.isArray(route) ? RefreshMatchMode.STARTS_WITH : mode;
  return (actions$) =>
    actions$.pipe(
      filter((action) => action?.type === creator.type || action?.type === refreshContents.type),
      withLatestFrom(store.select(selectUrl)),
      filter(([action, url]) => routes.some((one) => routeApplies(action, one, url, routeMode))),
      map(([action]) => action as ReturnType<C> | ReturnType<typeof refreshContents>),
    );
}

/** For effects that listen to the refresh themselves, since their route depends on parameters. */
@Service()
export class StoreHelperService {
  checkIfPullToRefreshApplies(
    action: Action,
    route: string | string[],
    currentUrl: string,
    mode = RefreshMatchMode.STARTS_WITH,
  ): boolean {
    return routeApplies(action, Array.isArray(route) ? route.join('/') : route, currentUrl, mode);
  }
}

/** Only a refresh depends on the route; every other action passes. */
function routeApplies(
  action: Action,
  route: string,
  currentUrl: string,
  mode: RefreshMatchMode,
): boolean {
  if (action.type !== refreshContents.type) return true;
  const path = currentUrl.replace(/^\//, '');
  return mode === RefreshMatchMode.EQUALS ? path === route : path.startsWith(route);
}
