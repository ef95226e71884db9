/*
 * Puts together the providers the app runs with: error handling, HTTP, routing, gestures, the
 * store and a few start-up helpers. Uncaught browser errors and rejected promises are passed to
 * the ErrorHandler, here FailureHandler. A request goes through the interceptors from first to
 * last and its response comes back in reverse, so moving one changes what the others see. The
 * router finds its screens in framedRoutes, by the part of the address after the hash.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  type ApplicationConfig,
  DOCUMENT,
  ErrorHandler,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { EVENT_MANAGER_PLUGINS } from '@angular/platform-browser';
import {
  provideRouter,
  RouteReuseStrategy,
  UrlSerializer,
  withComponentInputBinding,
  withHashLocation,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { FailureHandler } from '@app/core/requests/overtaken';
import { AppGestureConfig } from './app-gesture-config';
import { provideAppStore } from './app-store';
import { drawScreensAtOnce } from './draw-screens-at-once';
import { framedRoutes } from './framed-routes';
import {
  credentialsInterceptor,
  serverUnreachableInterceptor,
  sessionInterceptor,
  straightPathInterceptor,
  timeLimitInterceptor,
  uploadInterceptor,
  userInterceptor,
  webPageInterceptor,
} from './interceptors';
import { hideNamelessButtons } from './hide-nameless-buttons';
import { openLinks } from './open-links';
import { QueryKeepingUrlSerializer } from './query-keeping-url-serializer';
import { ScreenReuse } from './screen-reuse';
import { startNewVersion } from './start-new-version';

/**
 * A function, so that each caller gets a fresh list: boot() hands it to bootstrapApplication, and
 * the store's tests spread its providers and add their own behind them. The classes for
 * UrlSerializer and RouteReuseStrategy replace the router's defaults, whereas multi adds the
 * gesture plugin to Angular's event plugins.
 */
export const applicationConfig = (): ApplicationConfig => ({
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: ErrorHandler, useClass: FailureHandler },
    provideHttpClient(
      withInterceptors([
        straightPathInterceptor,
        serverUnreachableInterceptor,
        sessionInterceptor,
        userInterceptor,
        webPageInterceptor,
        timeLimitInterceptor,
        credentialsInterceptor,
        uploadInterceptor,
      ]),
    ),
    provideRouter(
      framedRoutes,
      withHashLocation(),
      withComponentInputBinding(),
      withRouterConfig({
        onSameUrlNavigation: 'reload',
        // A path that no entry matches gives the navigating code false, and the screen stays.
        resolveNavigationPromiseOnError: true,
        // Whoever stays, when asked on the way back, still has all pages behind and before this one.
        canceledNavigationResolution: 'computed',
      }),
      withNavigationErrorHandler(startNewVersion),
    ),
    { provide: UrlSerializer, useClass: QueryKeepingUrlSerializer },
    { provide: RouteReuseStrategy, useClass: ScreenReuse },
    {
      provide: EVENT_MANAGER_PLUGINS,
      useClass: AppGestureConfig,
      deps: [DOCUMENT],
      multi: true,
    },
    provideAppStore(),
    drawScreensAtOnce(),
    hideNamelessButtons(),
    openLinks(),
  ],
});
