import { createReducer } from '@ngrx/store';

export const learningSpaceReducer = createReducer({});
