/*
 * Gathers what tests of the activity lists need in the store: real reducers and effects for the
 * activity slices, and fixed state for device, frontEndEnv and i18n. Everything is passed to
 * startSlices, whose result goes back to the caller. The device comes first and the texts second,
 * the other way round than in startCatalogue.
 */
import { activitiesByTagIdReducer } from '@app/activities/data/activities-by-tag-id.reducer';
import { activitiesTagsReducer } from '@app/activities/data/activities-tags.reducer';
import { ActivitiesEffects } from '@app/activities/data/activities.effects';
import { BillboardEffects } from '@app/activities/data/billboards.effects';
import { billboardsReducer } from '@app/activities/data/billboards.reducer';
import { FeaturesEffects } from '@app/activities/data/features.effects';
import { featuresReducer } from '@app/activities/data/features.reducer';
import { PortfolioEffects } from '@app/activities/data/portfolio.effects';
import { portfolioReducer } from '@app/activities/data/portfolio.reducer';
import { startSlices } from './slice';

/** Starts what the lists of activities in front end 2 stand on, for a device and with texts by keys. */
export const startActivities = (device = {}, texts: Record<string, string> = {}) =>
  startSlices(
    {
      activitiesTags: activitiesTagsReducer,
      activitiesByTagId: activitiesByTagIdReducer,
      billboards: billboardsReducer,
      features: featuresReducer,
      portfolio: portfolioReducer,
      // Ignores state and action, so no action can change the device during a test.
      device: () => device,
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
      i18n: () => texts,
    },
    ActivitiesEffects,
    BillboardEffects,
    FeaturesEffects,
    PortfolioEffects,
  );
