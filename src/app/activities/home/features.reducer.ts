/*
 * Starts with an empty object and leaves its state unchanged.
 */
import { createReducer } from '@ngrx/store';

export const featuresReducer = createReducer({});
