import { createReducer } from '@ngrx/store';

export const contactpageReducer = createReducer({});
