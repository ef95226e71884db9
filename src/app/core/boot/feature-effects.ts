import { ProfileEffects } from '@app/account/profile/profile.effects';
import { ActivityTocEffects } from '@app/activities/detail/activity-toc.effects';
import { ActivityDetailEffects } from '@app/activities/detail/activity.effects';
import { FileDetailEffects } from '@app/activities/detail/file-detail.effects';
import { ActivitiesByTagIdEffects } from '@app/activities/home/activities-by-tag-id.effects';
import { ActivitiesTagsEffects } from '@app/activities/home/activities-tags.effects';
import { BillboardEffects } from '@app/activities/home/billboards.effects';
import { FeaturesEffects } from '@app/activities/home/features.effects';
import { PortfolioEffects } from '@app/activities/portfolio/portfolio.effects';
import { CatalogueEffects } from '@app/catalogue/browsing/catalogue.effects';
import { ClassroomReadmoreEffects } from '@app/catalogue/classroom/classroom-readmore.effects';
import { CommunityEffects } from '@app/social/community/community.effects';
import { ContactEffects } from '@app/social/contact/contact-page.effects';
import { NewsEffects } from '@app/social/news/news.effects';
import { SearchEffects } from '@app/social/search/search.effects';
import { FileSharingEffects } from '@app/spaces/file-sharing/file-sharing.effects';
import { LearningSpaceInvalidateEffects } from '@app/spaces/learning-space/learning-space-invalidate.effects';
import { LearningSpaceEffects } from '@app/spaces/learning-space/learning-space.effects';

/** What the features do upon actions. Loaded with the first screen that isn't part of the sign-in. */
export const featureEffects = [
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
