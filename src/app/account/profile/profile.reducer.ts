import { createReducer } from '@ngrx/store';

export const profileReducer = createReducer({});
