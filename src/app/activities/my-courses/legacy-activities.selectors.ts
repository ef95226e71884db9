/*
 * Reads the list's filters from the `legacyActivities` state and gives the key for "all" where no
 * status or type is set. An unset tag stays undefined.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { LegacyActivitiesState } from './legacy-activities.reducer';

/** The keys that stand for "all" in the filters. */
export const ALL_STATUSES = 'Status';
export const ALL_TYPES = 'Type';

const selectState = createFeatureSelector<LegacyActivitiesState>('legacyActivities');

export const selectLegacyActivitiesTag = createSelector(selectState, ({ tag }) => tag);
/**
 * An empty string counts as unset too, which `??` would let through.
 */
export const selectLegacyActivitiesStatus = createSelector(
  selectState,
  ({ status }) => status || ALL_STATUSES,
);
export const selectLegacyActivitiesType = createSelector(
  selectState,
  ({ selectedType }) => selectedType || ALL_TYPES,
);
