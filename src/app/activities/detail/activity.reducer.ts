/*
 * Creates a reducer without handlers, which keeps its empty object whatever is dispatched.
 */
import { createReducer } from '@ngrx/store';

export const activityReducer = createReducer({});
