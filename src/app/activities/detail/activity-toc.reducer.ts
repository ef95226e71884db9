/*
 * Creates a reducer whose state is an empty object and which handles no action, so its state never
 * changes.
 */
import { createReducer } from '@ngrx/store';

export const activityTocReducer = createReducer({});
