/*
 * Holds a state that starts as an empty object and that no action changes.
 */
import { createReducer } from '@ngrx/store';

export const wizardsReducer = createReducer({});
