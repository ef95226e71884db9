import { createAction, props } from '@ngrx/store';

export const LegacyActivitiesActions = {
  SET_TAG: '[Legacy Activities] Set tag',
  SET_STATUS: '[Legacy Activities] Set status',
  SET_TYPE: '[Legacy Activities] Set type',
} as const;

/** The filters of the list. Without a value, a filter lets everything through. */
export const setLegacyActivitiesTag = createAction(
  LegacyActivitiesActions.SET_TAG,
  props<{ tag?: number }>(),
);
export const setLegacyActivitiesStatus = createAction(
  LegacyActivitiesActions.SET_STATUS,
  props<{ status?: string }>(),
);
export const setLegacyActivitiesType = createAction(
  LegacyActivitiesActions.SET_TYPE,
  props<{ selectedType?: string }>(),
);
