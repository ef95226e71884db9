import { inject } from '@angular/core';
import type { Route, Routes } from '@angular/router';
import { loadLocaleData } from '@app/core/texts/locale-data';
import { FeatureStoreLoader } from './feature-store-loader';

type RoutesLoader = () => Promise<{ default: Routes }>;

/** A path whose screens belong to a feature and are loaded at the first visit. */
export const featureRoute = (
  path: string,
  load: RoutesLoader,
  loadMore?: () => Promise<unknown>,
): Route =>
  lazyRoute(path, load, () => Promise.all([inject(FeatureStoreLoader).load(), loadMore?.()]));

/** A path on the way to the sign-in, which is to show as early as possible. */
export const signInRoute = (path: string, load: RoutesLoader): Route => lazyRoute(path, load);

/**
 * A feature without screens doesn't match, so that the next entry of the table gets its turn. What
 * the screens need besides their code is there before they are.
 */
function lazyRoute(path: string, load: RoutesLoader, loadMore?: () => Promise<unknown>): Route {
  return {
    path,
    loadChildren: load,
    canMatch: [
      async () => {
        const [{ default: screens }] = await Promise.all([load(), loadLocaleData(), loadMore?.()]);
        return screens.length > 0;
      },
    ],
  };
}
