/*
 * Gathers the routes, texts and settings that belong to no single subject into one area for
 * addArea. It has no guard, so its routes go straight onto the server, in the order listed.
 */
import { appStoreRoutes } from './app-store.routes.ts';
import { appRoutes } from './app.routes.ts';
import type { Area } from './area.ts';
import { coreRoutes } from './core.routes.ts';
import { coreTexts } from './core.texts.ts';
import { fileRoutes } from './files.routes.ts';
import { textRoutes } from './texts.routes.ts';

/**
 * The cookie policy's address below has to match the route in coreRoutes that shows the page.
 */
export const core: Area = {
  routes: [appRoutes, textRoutes, coreRoutes, appStoreRoutes, fileRoutes],
  texts: coreTexts,
  settings: {
    // Modules without an area of their own here yet.
    plugins: [
      'educationplan',
      'filesharing',
      'learningspace',
      'news',
      'portfolio',
      'quickguide',
      'sequencer',
      'webshop',
      'zoruzazozirudav',
    ],
    properties: {
      context: {
        'core.cookiepolicy.enabled': 'true',
        'core.cookiepolicy.url': '/ng/public/cookiepolicy.jsf',
        'coursecatalogue.calendar.show': 'true',
      },
    },
  },
};
