/*
 * Gathers what the app is bootstrapped with: global error listeners, HTTP with its interceptors,
 * the router and its route table, gesture events for templates, and the store.
 */
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  type ApplicationConfig,
  DOCUMENT,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { EVENT_MANAGER_PLUGINS } from '@angular/platform-browser';
import {
  provideRouter,
  UrlSerializer,
  withComponentInputBinding,
  withHashLocation,
  withRouterConfig,
} from '@angular/router';
import { AppGestureConfig } from './app-gesture-config';
import { appRoutes } from './app-routes';
import { appRoutesV2, redirects } from './app-routes-v2';
import { provideAppStore } from './app-store';
import { drawScreensAtOnce } from './draw-screens-at-once';
import { credentialsInterceptor, serverUnreachableInterceptor } from './interceptors';
import { QueryKeepingUrlSerializer } from './query-keeping-url-serializer';

/**
 * The router takes the first entry that matches, so the redirects stand before the screens: news/5
 * becomes v2/news/5/-1 and is then matched against the screens. Interceptors run in the order
 * given, so serverUnreachableInterceptor wraps credentialsInterceptor and gets responses and
 * errors after it. The UrlSerializer given here takes the place of the router's default one.
 */
export const applicationConfig = (): ApplicationConfig => ({
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideHttpClient(withInterceptors([serverUnreachableInterceptor, credentialsInterceptor])),
    provideRouter(
      [...redirects, ...appRoutes, ...appRoutesV2],
      withHashLocation(),
      withComponentInputBinding(),
      withRouterConfig({
        onSameUrlNavigation: 'reload',
        // A path that no entry matches gives the navigating code false, and the screen stays.
        resolveNavigationPromiseOnError: true,
      }),
    ),
    { provide: UrlSerializer, useClass: QueryKeepingUrlSerializer },
    {
      provide: EVENT_MANAGER_PLUGINS,
      useClass: AppGestureConfig,
      deps: [DOCUMENT],
      multi: true,
    },
    provideAppStore(),
    drawScreensAtOnce(),
  ],
});
