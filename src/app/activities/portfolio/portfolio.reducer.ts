/*
 * Holds an empty object as its state, which no action changes.
 */
import { createReducer } from '@ngrx/store';

export const portfolioReducer = createReducer({});
