import { ProfileEffects } from '@app/account/profile/profile.effects';
import { profileReducer } from '@app/account/profile/profile.reducer';
import { ActivityTocEffects } from '@app/activities/detail/activity-toc.effects';
import { activityTocReducer } from '@app/activities/detail/activity-toc.reducer';
import { ActivityDetailEffects } from '@app/activities/detail/activity.effects';
import { activityReducer } from '@app/activities/detail/activity.reducer';
import { FileDetailEffects } from '@app/activities/detail/file-detail.effects';
import { fileSharingReadmoreReducer } from '@app/activities/detail/file-detail.reducer';
import { ActivitiesByTagIdEffects } from '@app/activities/home/activities-by-tag-id.effects';
import { activitiesByTagIdReducer } from '@app/activities/home/activities-by-tag-id.reducer';
import { ActivitiesTagsEffects } from '@app/activities/home/activities-tags.effects';
import { activitiesTagsReducer } from '@app/activities/home/activities-tags.reducer';
import { BillboardEffects } from '@app/activities/home/billboards.effects';
import { billboardsReducer } from '@app/activities/home/billboards.reducer';
import { FeaturesEffects } from '@app/activities/home/features.effects';
import { featuresReducer } from '@app/activities/home/features.reducer';
import { PortfolioEffects } from '@app/activities/portfolio/portfolio.effects';
import { portfolioReducer } from '@app/activities/portfolio/portfolio.reducer';
import { coursecatalogActivitiesByTagIdReducer } from '@app/catalogue/browsing/catalogue-activities-by-tag-id.reducer';
import { CatalogueEffects } from '@app/catalogue/browsing/catalogue.effects';
import { coursecatalogReducer } from '@app/catalogue/browsing/catalogue.reducer';
import { ClassroomReadmoreEffects } from '@app/catalogue/classroom/classroom-readmore.effects';
import { classroomReadmoreReducer } from '@app/catalogue/classroom/classroom-readmore.reducer';
import { wizardsReducer } from '@app/catalogue/registration/wizards.reducer';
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
import { FileSharingEffects } from '@app/spaces/file-sharing/file-sharing.effects';
import { fileSharingReducer } from '@app/spaces/file-sharing/file-sharing.reducer';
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
  ActivitiesTagsEffects,
  ActivityDetailEffects,
  ActivityTocEffects,
  BillboardEffects,
  CatalogueEffects,
  ClassroomReadmoreEffects,
  FileSharingEffects,
  FileDetailEffects,
  ActivitiesByTagIdEffects,
  LearningSpaceEffects,
  NewsEffects,
  SearchEffects,
  LearningSpaceInvalidateEffects,
  FeaturesEffects,
  ProfileEffects,
  CommunityEffects,
  ContactEffects,
];
