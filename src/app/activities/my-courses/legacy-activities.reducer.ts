/*
 * Keeps the list's tag, status and type filters, with one handler for the three actions since
 * their fields are named like those of the state.
 */
import { createReducer, on } from '@ngrx/store';
import * as actions from './legacy-activities.actions';

/** The list's filters, which outlive the run of the app. */
export interface LegacyActivitiesState {
  tag?: number;
  status?: string;
  selectedType?: string;
}

const initialState: LegacyActivitiesState = {};

/**
 * The action's own `type` is taken out, so it stays out of the state. A filter is cleared by a
 * field that is there but undefined; one that is left out keeps its old value.
 */
export const legacyActivitiesReducer = createReducer(
  initialState,
  on(
    actions.setLegacyActivitiesTag,
    actions.setLegacyActivitiesStatus,
    actions.setLegacyActivitiesType,
    (state, { type: _, ...filter }): LegacyActivitiesState => ({ ...state, ...filter }),
  ),
);
