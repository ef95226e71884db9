/*
 * Keeps an empty state that no action changes.
 */
import { createReducer } from '@ngrx/store';

export const fileSharingReducer = createReducer({});
