import { createReducer } from '@ngrx/store';

export const searchReducer = createReducer({});
