/*
 * Builds a reducer without handlers, so no action changes its state.
 */
import { createReducer } from '@ngrx/store';

export const fileSharingReadmoreReducer = createReducer({});
