/*
 * Keeps the tag and type filters of the course catalogue: each action carries one of them, and a
 * shared handler lays it over the state.
 */
import { createAction, createReducer, on, props } from '@ngrx/store';

export const setLegacyCourseCatalogTag = createAction(
  '[Legacy CourseCatalog] Set tag',
  props<{ tag?: number }>(),
);
export const setLegacyCourseCatalogType = createAction(
  '[Legacy CourseCatalog] Set type',
  props<{ selectedType?: string }>(),
);

/** The filters of the course catalogue in front end 1. */
export interface LegacyCourseCatalogState {
  tag?: number;
  selectedType?: string;
}

const initialState: LegacyCourseCatalogState = {};

/**
 * The action's own `type` is dropped before the merge, so a filter of that name would get lost;
 * hence `selectedType`.
 */
export const legacyCourseCatalogReducer = createReducer(
  initialState,
  on(
    setLegacyCourseCatalogTag,
    setLegacyCourseCatalogType,
    (state, { type: _, ...filter }): LegacyCourseCatalogState => ({ ...state, ...filter }),
  ),
);
