import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { SearchState } from './search.reducer';

export const selectSearch = createFeatureSelector<SearchState>('search');

const selectField = <K extends keyof SearchState>(key: K) =>
  createSelector(selectSearch, (state) => state[key]);

export const selectSearchQuery = selectField('query');
export const selectSearchResult = selectField('result');
export const selectSelectedTypes = selectField('selectedTypes');
/** In the order in which the server has told of them. */
export const selectKnownTypes = selectField('supportedTypes');
export const selectSupportedTypes = createSelector(selectKnownTypes, (types) => types.toSorted());
export const selectIsSearching = createSelector(
  selectSearch,
  ({ loadingStatus }) => loadingStatus.result,
);
/** Why there is no result, or nothing to choose from. */
export const selectSearchFailure = createSelector(
  selectSearch,
  ({ failures }) => failures?.result ?? failures?.supportedTypes,
);
