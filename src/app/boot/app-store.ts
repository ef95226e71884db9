import { type EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { legacyActivitiesReducer } from '@app/activities/my-courses/legacy-activities.reducer';
import { legacyCourseCatalogReducer } from '@app/activities/my-courses/legacy-course-catalog.reducer';
import { DeviceEffects } from '@app/core/device/device.effects';
import { deviceReducer } from '@app/core/device/device.reducer';
import { RuntimeServiceEffects } from '@app/core/events/runtime-service.effects';
import { HistoryEffects } from '@app/core/navigation/history.effects';
import { ScrollPositionEffects } from '@app/core/navigation/scroll-position.effects';
import { historyReducer } from '@app/core/navigation/history.reducer';
import { FrontEndEnvEffects } from '@app/core/session/front-end-env.effects';
import { frontEndEnvReducer } from '@app/core/session/front-end-env.reducer';
import { generalReducer } from '@app/core/session/general.reducer';
import { NavigateToFrontEffects } from '@app/core/session/navigate-to-front.effects';
import { persistSlicesMetaReducer } from '@app/core/session/persistence';
import { combineLastingReducers } from '@app/core/session/lasting-reducers';
import { resetOnLogoutMetaReducer } from '@app/core/session/reset-on-logout';
import { RootEffects } from '@app/core/session/root.effects';
import { I18nEffects } from '@app/core/texts/i18n.effects';
import { i18nReducer } from '@app/core/texts/i18n.reducer';
import { tagsContainerReducer } from '@app/core/view/tags-container';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';

/**
 * The slices of the core, and those that the storage keeps from run to run. The other slices and
 * effects come with the first screen that needs them.
 */
const reducers = {
  router: routerReducer,
  device: deviceReducer,
  frontEndEnv: frontEndEnvReducer,
  general: generalReducer,
  history: historyReducer,
  i18n: i18nReducer,
  tagsContainer: tagsContainerReducer,
  legacyCourseCatalog: legacyCourseCatalogReducer,
  legacyActivities: legacyActivitiesReducer,
};

const effects = [
  DeviceEffects,
  FrontEndEnvEffects,
  HistoryEffects,
  ScrollPositionEffects,
  I18nEffects,
  RuntimeServiceEffects,
  NavigateToFrontEffects,
  RootEffects,
];

/** Registers the slices and effects that the app starts with. */
export const provideAppStore = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    // The persistence stands outermost: it sees the state after the reset and the slice reducers.
    provideStore(reducers, {
      reducerFactory: combineLastingReducers,
      metaReducers: [persistSlicesMetaReducer(), resetOnLogoutMetaReducer],
    }),
    provideEffects(effects),
    provideRouterStore(),
  ]);
