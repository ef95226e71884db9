/*
 * Holds an empty object as its state and handles no action.
 */
import { createReducer } from '@ngrx/store';

export const coursecatalogReducer = createReducer({});
