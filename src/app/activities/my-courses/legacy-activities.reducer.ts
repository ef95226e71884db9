import { createReducer } from '@ngrx/store';

export const legacyActivitiesReducer = createReducer({});
