import { Service } from '@angular/core';
import type { Action, ActionCreator, Store } from '@ngrx/store';
import { filter, map, type OperatorFunction, withLatestFrom } from 'rxjs';
import { refreshContents } from '../navigation/pull-to-refresh.actions';
import { selectUrl } from '../navigation/router.selectors';

/** How the route of an effect is compared with the current address. */
export enum RefreshMatchMode {
  EQUALS,
  STARTS_WITH,
}

/** A route, several, or a function of the current address; all without the leading "/". */
export type RefreshRoute = string | string[] | ((address: string) => boolean);

/**
 * Lets through the actions of one type, and the refresh of contents while the current address
 * matches the effect's route. With a list of routes, any of them may begin the address.
 */
export function ofTypeOrRefresh<C extends ActionCreator>(
  creator: C,
  route: RefreshRoute,
  store: Store,
  mode = RefreshMatchMode.STARTS_WITH,
): OperatorFunction<Action, ReturnType<C> | ReturnType<typeof refreshContents>> {
  const applies = (url: string): boolean => {
    if (typeof route === 'function') return route(withoutSlash(url));
    if (typeof route === 'string') return matches(url, route, mode);
    return route.some((one) => matches(url, one, RefreshMatchMode.STARTS_WITH));
  };
  return (actions$) =>
    actions$.pipe(
      filter((action) => action?.type === creator.type || action?.type === refreshContents.type),
      withLatestFrom(store.select(selectUrl)),
      filter(([action, url]) => action.type !== refreshContents.type || applies(url)),
      map(([action]) => action as ReturnType<C> | ReturnType<typeof refreshContents>),
    );
}

/** For effects that listen to the refresh themselves, since their route depends on parameters. */
@Service()
export class StoreHelperService {
  /** @public */
  checkIfPullToRefreshApplies(
    action: Action,
    route: string | string[],
    currentUrl: string,
    mode = RefreshMatchMode.STARTS_WITH,
  ): boolean {
    // Only a refresh depends on the route; every other action passes.
    return (
      action.type !== refreshContents.type ||
      matches(currentUrl, Array.isArray(route) ? route.join('/') : route, mode)
    );
  }
}

const withoutSlash = (url: string): string => url.replace(/^\//, '');

function matches(url: string, route: string, mode: RefreshMatchMode): boolean {
  const address = withoutSlash(url);
  return mode === RefreshMatchMode.EQUALS ? address === route : address.startsWith(route);
}
