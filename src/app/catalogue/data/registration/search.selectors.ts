/** @public */

import { createSelector } from '@ngrx/store';
import type { SearchEntry } from './registration';
import { selectRegistration } from './registration.selectors';

/**
 * Narrows the registration state to its search part, so that the selectors built on it compute
 * anew only when that part is replaced.
 */
const selectSearch = createSelector(selectRegistration, ({ searchUsers }) => searchUsers);

/** Also those who are on the list already. */
export const selectSearchResults = createSelector(
  selectSearch,
  ({ searchResults }) => searchResults,
);
export const selectSearchResultsEmpty = createSelector(
  selectSearchResults,
  ({ length }) => length === 0,
);
export const selectIsSearching = createSelector(
  selectRegistration,
  ({ loadingStatus }) => loadingStatus.search,
);
/**
 * Undefined while there is no failures object, as well as when it holds nothing for the search.
 */
export const selectSearchFailure = createSelector(
  selectRegistration,
  ({ failures }) => failures?.search,
);

const selectSelection = createSelector(
  selectSearch,
  ({ searchResultsSelection }) => searchResultsSelection,
);
/**
 * The seats selectors add this number to those listed already when they work out whether there is
 * room for one more.
 */
export const selectSearchSelectionCount = createSelector(selectSelection, ({ length }) => length);
/**
 * Compares by id and not by object, so a person found again by a later search still counts as
 * selected.
 */
export const selectSearchResultIsSelected = (userId: number) =>
  createSelector(selectSelection, (selection) => selection.some(({ id }) => id === userId));
/** Everybody can be selected. */
export const selectSearchUserSelectionDisabled = (_userId: number) => createSelector(() => false);

export const selectSearchEntry = createSelector(selectSearch, ({ searchEntry }) => searchEntry);
export const selectSearchEntryField = (key: keyof SearchEntry) =>
  createSelector(selectSearchEntry, (entry) => entry[key]);
/**
 * Only a text without any characters is empty here: a single space already makes this false.
 */
export const selectSearchEntryFieldIsEmpty = (key: keyof SearchEntry) =>
  createSelector(selectSearchEntry, (entry) => entry[key] === '');
export const selectSearchEntryIsEmpty = createSelector(selectSearchEntry, (entry) =>
  Object.values(entry).every((text) => text === ''),
);
/**
 * Needs one field with more than blanks. With a first name of ' ' and the rest '', the entry isn't
 * empty, yet it can't be searched for.
 */
export const selectCanSearch = createSelector(selectSearchEntry, (entry) =>
  Object.values(entry).some((text: string) => text.trim() !== ''),
);
/** The search's parameters, only those that say something. */
export const selectSearchQueryParameters = createSelector(
  selectSearchEntry,
  ({ firstName, lastName, email, username }) =>
    Object.fromEntries(
      Object.entries({ firstName, lastName, email, username }).filter(([, text]) => text !== ''),
    ),
);
