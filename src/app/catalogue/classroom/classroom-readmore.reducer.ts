/*
 * Without handlers, this reducer keeps its empty initial state whatever is dispatched.
 */
import { createReducer } from '@ngrx/store';

export const classroomReadmoreReducer = createReducer({});
