import { type EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { legacyActivitiesReducer } from '@app/activities/my-courses/legacy-activities.reducer';
import { legacyCourseCatalogReducer } from '@app/activities/my-courses/legacy-course-catalog.reducer';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';
import { DeviceEffects } from '../store/device.effects';
import { deviceReducer } from '../store/device.reducer';
import { FrontEndEnvEffects } from '../store/front-end-env.effects';
import { frontEndEnvReducer } from '../store/front-end-env.reducer';
import { generalReducer } from '../store/general.reducer';
import { HistoryEffects } from '../store/history.effects';
import { historyReducer } from '../store/history.reducer';
import { I18nEffects } from '../store/i18n.effects';
import { i18nReducer } from '../store/i18n.reducer';
import { NavigateToFrontEffects } from '../store/navigate-to-front.effects';
import { persistSlicesMetaReducer } from '../store/persistence';
import { resetOnLogoutMetaReducer } from '../store/reset-on-logout';
import { RootEffects } from '../store/root.effects';
import { RuntimeServiceEffects } from '../store/runtime-service.effects';
import { tagsContainerReducer } from '../store/tags-container';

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
      metaReducers: [persistSlicesMetaReducer(), resetOnLogoutMetaReducer],
    }),
    provideEffects(effects),
    provideRouterStore(),
  ]);
