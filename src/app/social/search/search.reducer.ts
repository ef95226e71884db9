/*
 * Holds the state of the search and says how each action changes it. `withLoads` is told the start
 * and success action of both requests, so the handlers inside deal with query, types and hits
 * alone. A search empties the hits when it starts and fills them when it succeeds.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import type { SearchResult } from './search-result';
import * as actions from './search.actions';

export interface SearchState extends LoadStatus<{ result: boolean; supportedTypes: boolean }> {
  /** What was searched for last. */
  query: string;
  /**
   * Empty until the supported types are loaded, then all of them until the user toggles one.
   */
  selectedTypes: string[];
  /**
   * While this is empty, a pull may ask for the types again.
   */
  supportedTypes: string[];
  result: SearchResult[];
}

const initialState: SearchState = {
  loadingStatus: { result: false, supportedTypes: false },
  query: '',
  selectedTypes: [],
  supportedTypes: [],
  result: [],
};

export const searchReducer = withLoads(
  {
    result: load(actions.startSearch, actions.searchSuccess),
    supportedTypes: load(actions.setSupportedTypes, actions.setSupportedTypesSuccess),
  },
  createReducer(
    initialState,
    on(actions.changeQuery, (state, { query }) => ({ ...state, query })),
    on(actions.clearQuery, (state) => ({ ...state, query: '' })),
    // The last hits don't belong to what is searched for now, whatever becomes of the search.
    on(actions.startSearch, actions.clearResult, (state) => ({ ...state, result: [] })),
    on(actions.searchSuccess, (state, { result }) => ({ ...state, result })),
    on(actions.setSupportedTypesSuccess, (state, { supportedTypes }) => ({
      ...state,
      supportedTypes,
    })),
    on(actions.setTypes, actions.toggleTypeSuccess, (state, { selectedTypes }) => ({
      ...state,
      selectedTypes,
    })),
  ),
);
