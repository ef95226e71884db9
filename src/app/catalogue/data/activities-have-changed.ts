import { getActivitiesTags, invalidateAllTags } from '@app/activities/data/activities.actions';

/** The user has more or fewer activities than the lists of them know. */
export const activitiesHaveChanged = () => [
  invalidateAllTags(),
  getActivitiesTags({ discardCache: true }),
];
