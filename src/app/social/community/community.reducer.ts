import { createReducer } from '@ngrx/store';

export const communityReducer = createReducer({});
