import { createReducer } from '@ngrx/store';

export const appMenuReducer = createReducer({});
