/*
 * Works out what the page shows from the store and the address. A selected tag goes before the
 * folder of the address, and without a usable id in the address the folder is ROOT_FOLDER.
 * Contents, title and failures all make this same choice, so they have to change together.
 * Undefined means not loaded yet, and null means that the server has no such folder.
 */
import { numberAttribute } from '@angular/core';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { NO_TAG, ROOT_FOLDER } from './file-sharing';
import type { FileSharingState } from './file-sharing.reducer';

/**
 * The name has to be the key under which the reducer is registered.
 */
const selectFileSharing = createFeatureSelector<FileSharingState>('fileSharing');
const selectField = <K extends keyof FileSharingState>(key: K) =>
  createSelector(selectFileSharing, (state) => state[key]);

export const selectFileSharingLayout = selectField('layout');
export const selectFileSharingTags = selectField('tags');
export const selectFileSharingSelectedTagId = selectField('selectedTagId');
export const selectFileSharingCanCollapseCategories = selectField('canCollapseCategories');
export const selectFileSharingExpandedCategories = selectField('expandedCategories');

export const selectFileSharingHasTags = createSelector(
  selectFileSharingTags,
  (tags) => tags.length > 0,
);
export const selectFileSharingTagsLoading = createSelector(
  selectFileSharing,
  ({ loadingStatus }) => loadingStatus.tags,
);

/**
 * Each call makes a new selector with a memory of its own.
 */
export const selectFileSharingCategory = (categoryId: number) =>
  createSelector(selectFileSharing, ({ categoriesById }) => categoriesById[categoryId]);

// What is shown: a folder or, as soon as there is one, a tag

const selectCategoryIdOfRoute = createSelector(selectRouteParam('categoryid'), (id) =>
  numberAttribute(id, ROOT_FOLDER),
);
export const selectFileSharingCategoryOfRoute = createSelector(
  selectFileSharing,
  selectCategoryIdOfRoute,
  ({ categoriesById }, id) => categoriesById[id],
);
/** Nothing while it's on its way. */
export const selectFileSharingCategoryForDisplay = createSelector(
  selectFileSharing,
  selectFileSharingCategoryOfRoute,
  ({ selectedTagId, categoriesBySelectedTagId }, category) =>
    selectedTagId > NO_TAG ? categoriesBySelectedTagId[selectedTagId] : category,
);
/**
 * Compares with undefined alone: null is a finished answer, and treating it as loading would leave
 * the page waiting.
 */
export const selectFileSharingCategoryLoading = createSelector(
  selectFileSharingCategoryForDisplay,
  (category) => category === undefined,
);
/**
 * Undefined both while the folder is loading and when it doesn't exist; the loading selector tells
 * which.
 */
export const selectFileSharingEntries = createSelector(
  selectFileSharingCategoryForDisplay,
  (category) => category?.entries,
);
export const selectFileSharingSubCategoriesForDisplay = createSelector(
  selectFileSharingCategoryForDisplay,
  (category) => category?.subCategories,
);
/**
 * A tag's title comes from the list of tags, not from the folder with its files, so it's missing
 * until that list has arrived. The comparison with NO_TAG lets 0 count as a tag.
 */
export const selectFileSharingTitle = createSelector(
  selectFileSharing,
  selectFileSharingCategoryOfRoute,
  ({ selectedTagId, tags }, category) =>
    selectedTagId > NO_TAG ? tags.find(({ id }) => id === selectedTagId)?.title : category?.title,
);
/** What couldn't be loaded of the page: its contents, the tags, or both. */
export const selectFileSharingFailures = createSelector(
  selectFileSharing,
  selectCategoryIdOfRoute,
  ({ selectedTagId, failures }, categoryId) =>
    [
      selectedTagId > NO_TAG
        ? failures?.categoriesBySelectedTagId?.[selectedTagId]
        : failures?.categoriesById?.[categoryId],
      failures?.tags,
    ].filter((failure) => failure !== undefined),
);
