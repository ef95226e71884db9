/*
 * Defines the actions to which the search's effects and reducer respond. A start action leads to
 * an effect, whose success action brings the outcome into the state. Toggling a type works in the
 * same two steps, though without a request.
 */
import { createAction, props } from '@ngrx/store';
import type { SearchResult } from './search-result';

export const SearchActions = {
  SEARCH_CHANGE_QUERY: '[Search] Change Query',
  SEARCH_CLEAR_QUERY: '[Search] Clear Query',
  SEARCH_CLEAR_RESULT: '[Search] Clear Result',
  SEARCH_SET_SUPPORTED_TYPES_START: '[Search] Set Supported Types',
  SEARCH_SET_SUPPORTED_TYPES_SUCCESS: '[Search] Set Supported Types Success',
  SEARCH_SET_SELECTED_TYPES: '[Search] Set Types',
  SEARCH_TOGGLE_SELECTED_TYPE_START: '[Search] Toggle Type',
  SEARCH_TOGGLE_SELECTED_TYPE_SUCCESS: '[Search] Toggle Type Success',
  SEARCH_START: '[Search] Start',
  SEARCH_SUCCESS: '[Search] Success',
} as const;

export const changeQuery = createAction(
  SearchActions.SEARCH_CHANGE_QUERY,
  props<{ query: string }>(),
);
export const clearQuery = createAction(SearchActions.SEARCH_CLEAR_QUERY);
export const clearResult = createAction(SearchActions.SEARCH_CLEAR_RESULT);

export const setSupportedTypes = createAction(SearchActions.SEARCH_SET_SUPPORTED_TYPES_START);
export const setSupportedTypesSuccess = createAction(
  SearchActions.SEARCH_SET_SUPPORTED_TYPES_SUCCESS,
  props<{ supportedTypes: string[] }>(),
);
/**
 * Replaces the whole selection. It also follows on the loading of the supported types, which
 * selects all of them.
 */
export const setTypes = createAction(
  SearchActions.SEARCH_SET_SELECTED_TYPES,
  props<{ selectedTypes: string[] }>(),
);
/**
 * Names just the pressed type; an effect works out the whole new selection from the state.
 */
export const toggleType = createAction(
  SearchActions.SEARCH_TOGGLE_SELECTED_TYPE_START,
  props<{ selectedType: string }>(),
);
export const toggleTypeSuccess = createAction(
  SearchActions.SEARCH_TOGGLE_SELECTED_TYPE_SUCCESS,
  props<{ selectedTypes: string[] }>(),
);

/**
 * Has no payload, as the effect reads query and types from the state. `changeQuery` therefore has
 * to come first.
 */
export const startSearch = createAction(SearchActions.SEARCH_START);
export const searchSuccess = createAction(
  SearchActions.SEARCH_SUCCESS,
  props<{ result: SearchResult[] }>(),
);
