import { type EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { profileReducer } from '@app/account/profile/profile.reducer';
import { activityTocReducer } from '@app/activities/detail/activity-toc.reducer';
import { activityReducer } from '@app/activities/detail/activity.reducer';
import { fileSharingReadmoreReducer } from '@app/activities/detail/file-detail.reducer';
import { activitiesByTagIdReducer } from '@app/activities/home/activities-by-tag-id.reducer';
import { activitiesTagsReducer } from '@app/activities/home/activities-tags.reducer';
import { billboardsReducer } from '@app/activities/home/billboards.reducer';
import { featuresReducer } from '@app/activities/home/features.reducer';
import { legacyActivitiesReducer } from '@app/activities/my-courses/legacy-activities.reducer';
import { legacyCourseCatalogReducer } from '@app/activities/my-courses/legacy-course-catalog.reducer';
import { portfolioReducer } from '@app/activities/portfolio/portfolio.reducer';
import { coursecatalogActivitiesByTagIdReducer } from '@app/catalogue/browsing/catalogue-activities-by-tag-id.reducer';
import { coursecatalogReducer } from '@app/catalogue/browsing/catalogue.reducer';
import { classroomReadmoreReducer } from '@app/catalogue/classroom/classroom-readmore.reducer';
import { wizardsReducer } from '@app/catalogue/registration/wizards.reducer';
import { AppMenuEffects } from '@app/shell/v2/app-menu/app-menu.effects';
import { appMenuReducer } from '@app/shell/v2/app-menu/app-menu.reducer';
import { communityReducer } from '@app/social/community/community.reducer';
import { contactpageReducer } from '@app/social/contact/contact-page.reducer';
import { newsReducer } from '@app/social/news/news.reducer';
import { searchReducer } from '@app/social/search/search.reducer';
import { fileSharingReducer } from '@app/spaces/file-sharing/file-sharing.reducer';
import { learningSpaceReducer } from '@app/spaces/learning-space/learning-space.reducer';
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
import { appStorageKey, persistSlicesMetaReducer } from '../store/persistence';
import { resetOnLogoutMetaReducer } from '../store/reset-on-logout';
import { RootEffects } from '../store/root.effects';
import { RuntimeServiceEffects } from '../store/runtime-service.effects';
import { tagsContainerReducer } from '../store/tags-container';

const reducers = {
  router: routerReducer,
  device: deviceReducer,
  frontEndEnv: frontEndEnvReducer,
  general: generalReducer,
  history: historyReducer,
  i18n: i18nReducer,
  tagsContainer: tagsContainerReducer,
  activity: activityReducer,
  activityToc: activityTocReducer,
  activitiesTags: activitiesTagsReducer,
  activitiesByTagId: activitiesByTagIdReducer,
  billboards: billboardsReducer,
  portfolio: portfolioReducer,
  fileSharingReadmore: fileSharingReadmoreReducer,
  classroomReadmore: classroomReadmoreReducer,
  coursecatalog: coursecatalogReducer,
  coursecatalogActivitiesByTagId: coursecatalogActivitiesByTagIdReducer,
  contactpage: contactpageReducer,
  news: newsReducer,
  search: searchReducer,
  fileSharing: fileSharingReducer,
  learningSpace: learningSpaceReducer,
  features: featuresReducer,
  legacyCourseCatalog: legacyCourseCatalogReducer,
  legacyActivities: legacyActivitiesReducer,
  profile: profileReducer,
  community: communityReducer,
  wizards: wizardsReducer,
  appMenu: appMenuReducer,
};

/** Those of the core and the frames. The features' own come with the first screen that needs them. */
const effects = [
  AppMenuEffects,
  DeviceEffects,
  FrontEndEnvEffects,
  HistoryEffects,
  I18nEffects,
  RuntimeServiceEffects,
  NavigateToFrontEffects,
  RootEffects,
];

/** Registers every slice of the app, and the effects that it starts with. */
export const provideAppStore = (): EnvironmentProviders =>
  makeEnvironmentProviders([
    // The persistence stands outermost: it sees the state after the reset and the slice reducers.
    provideStore(reducers, {
      metaReducers: [persistSlicesMetaReducer(appStorageKey()), resetOnLogoutMetaReducer],
    }),
    provideEffects(effects),
    provideRouterStore(),
  ]);
