import { createReducer } from '@ngrx/store';

export const legacyCourseCatalogReducer = createReducer({});
