import type { Data, Route, Routes } from '@angular/router';
import { loadLocaleData } from '../services/locale-data';

/**
 * A path whose screens belong to a feature and are loaded at the first visit. A feature without
 * screens doesn't match, so that the next entry of the table gets its turn.
 */
export function featureRoute(
  path: string,
  load: () => Promise<{ default: Routes }>,
  data?: Data,
): Route {
  return {
    path,
    loadChildren: load,
    canMatch: [
      async () => {
        const [{ default: screens }] = await Promise.all([load(), loadLocaleData()]);
        return screens.length > 0;
      },
    ],
    ...(data && { data }),
  };
}
