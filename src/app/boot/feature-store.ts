import { ProfileEffects } from '@app/account/profile/profile.effects';
import { profileReducer } from '@app/account/profile/profile.reducer';
import { activitiesByTagIdReducer } from '@app/activities/data/activities-by-tag-id.reducer';
import { activitiesTagsReducer } from '@app/activities/data/activities-tags.reducer';
import { ActivitiesEffects } from '@app/activities/data/activities.effects';
import { activityTocReducer } from '@app/activities/data/activity-toc.reducer';
import { ActivityEffects } from '@app/activities/data/activity.effects';
import { activityReducer } from '@app/activities/data/activity.reducer';
import { BillboardEffects } from '@app/activities/data/billboards.effects';
import { billboardsReducer } from '@app/activities/data/billboards.reducer';
import { FeaturesEffects } from '@app/activities/data/features.effects';
import { featuresReducer } from '@app/activities/data/features.reducer';
import { FileDetailEffects } from '@app/activities/data/file-detail.effects';
import { fileSharingReadmoreReducer } from '@app/activities/data/file-detail.reducer';
import { PortfolioEffects } from '@app/activities/data/portfolio.effects';
import { portfolioReducer } from '@app/activities/data/portfolio.reducer';
import { coursecatalogActivitiesByTagIdReducer } from '@app/catalogue/data/browsing/catalogue-activities-by-tag-id.reducer';
import { CatalogueEffects } from '@app/catalogue/data/browsing/catalogue.effects';
import { coursecatalogReducer } from '@app/catalogue/data/browsing/catalogue.reducer';
import { ClassroomReadmoreEffects } from '@app/catalogue/data/classroom/classroom-readmore.effects';
import { classroomReadmoreReducer } from '@app/catalogue/data/classroom/classroom-readmore.reducer';
import { RegistrationEffects } from '@app/catalogue/data/registration/registration.effects';
import { wizardsReducer } from '@app/catalogue/data/registration/wizards.reducer';
import { AppMenuEffects } from '@app/shell/v2/app-menu/app-menu.effects';
import { appMenuReducer } from '@app/shell/v2/app-menu/app-menu.reducer';
import { CommunityEffects } from '@app/social/community/community.effects';
import { communityReducer } from '@app/social/community/community.reducer';
import { ContactEffects } from '@app/social/contact/contact-page.effects';
import { contactpageReducer } from '@app/social/contact/contact-page.reducer';
import { NewsEffects } from '@app/social/news/news.effects';
import { newsReducer } from '@app/social/news/news.reducer';
import { SearchEffects } from '@app/social/search/search.effects';
import { searchReducer } from '@app/social/search/search.reducer';
import { FileSharingEffects } from '@app/files/data/file-sharing.effects';
import { fileSharingReducer } from '@app/files/data/file-sharing.reducer';
import { LearningSpaceInvalidateEffects } from '@app/spaces/learning-space/learning-space-invalidate.effects';
import { LearningSpaceEffects } from '@app/spaces/learning-space/learning-space.effects';
import { learningSpaceReducer } from '@app/spaces/learning-space/learning-space.reducer';

/** The slices of the features and of the app menu. */
export const featureReducers = {
  appMenu: appMenuReducer,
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
  profile: profileReducer,
  community: communityReducer,
  wizards: wizardsReducer,
};

/** What they do upon actions. Loaded with the first screen that isn't part of the sign-in. */
export const featureEffects = [
  AppMenuEffects,
  PortfolioEffects,
  ActivitiesEffects,
  ActivityEffects,
  BillboardEffects,
  CatalogueEffects,
  RegistrationEffects,
  ClassroomReadmoreEffects,
  FileSharingEffects,
  FileDetailEffects,
  LearningSpaceEffects,
  NewsEffects,
  SearchEffects,
  LearningSpaceInvalidateEffects,
  FeaturesEffects,
  ProfileEffects,
  CommunityEffects,
  ContactEffects,
];
