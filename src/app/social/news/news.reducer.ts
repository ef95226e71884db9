import { createReducer } from '@ngrx/store';

export const newsReducer = createReducer({});
