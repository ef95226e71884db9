/*
 * A reducer without handlers: its state starts as an empty object, and no action changes it.
 */
import { createReducer } from '@ngrx/store';

export const coursecatalogActivitiesByTagIdReducer = createReducer({});
