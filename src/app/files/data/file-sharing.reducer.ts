import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import {
  type FileCategory,
  type FileSharingLayout,
  type FileSharingTag,
  NO_TAG,
  withDownloaded,
} from './file-sharing';
import * as actions from './file-sharing.actions';

/** Null stands for a folder that the server doesn't have, or no longer. */
type Folders = Partial<Record<number, FileCategory | null>>;

/** Shared files, as far as the user has looked at them, and how they look at them. */
export interface FileSharingState extends LoadStatus<{
  tags: boolean;
  categoriesById: Record<number, boolean>;
  categoriesBySelectedTagId: Record<number, boolean>;
}> {
  categoriesById: Folders;
  /** What carries a tag, by the tag's id. */
  categoriesBySelectedTagId: Folders;
  tags: FileSharingTag[];
  selectedTagId: number;
  layout: FileSharingLayout;
  /** The ids of the folders that the user has opened in a list that can be collapsed. */
  expandedCategories: number[];
  canCollapseCategories: boolean;
}

const initialState: FileSharingState = {
  categoriesById: {},
  categoriesBySelectedTagId: {},
  loadingStatus: { tags: false, categoriesById: {}, categoriesBySelectedTagId: {} },
  tags: [],
  selectedTagId: NO_TAG,
  layout: 'LIST',
  expandedCategories: [],
  canCollapseCategories: false,
};

export const fileSharingReducer = withLoads(
  {
    tags: load(actions.getTags, actions.getTagsSuccess),
    categoriesById: load(
      actions.getCategory,
      actions.getCategorySuccess,
      ({ categoryId }) => categoryId,
    ),
    categoriesBySelectedTagId: load(
      actions.getCategoriesBySelectedTagId,
      actions.getCategoriesBySelectedTagIdSuccess,
      ({ selectedTagId }) => selectedTagId,
    ),
  },
  createReducer(
    initialState,
    on(actions.getTagsSuccess, (state, { tags }) => ({ ...state, tags })),
    on(actions.setSelectedTagId, (state, { selectedTagId }) => ({ ...state, selectedTagId })),
    on(actions.getCategorySuccess, (state, { categoryId, category }) => ({
      ...state,
      categoriesById: { ...state.categoriesById, [categoryId]: category },
    })),
    on(
      actions.getCategoriesBySelectedTagIdSuccess,
      (state, { selectedTagId, categoriesBySelectedTagId }) => ({
        ...state,
        categoriesBySelectedTagId: {
          ...state.categoriesBySelectedTagId,
          [selectedTagId]: categoriesBySelectedTagId,
        },
      }),
    ),
    on(actions.setLayout, (state, { layout }) => ({ ...state, layout })),
    on(actions.getCanCollapseCategoriesSuccess, (state, { canCollapseCategories }) => ({
      ...state,
      canCollapseCategories,
    })),
    on(actions.toggleCategoryExpanded, (state, { categoryId }) => ({
      ...state,
      expandedCategories: state.expandedCategories.includes(categoryId)
        ? state.expandedCategories.filter((id) => id !== categoryId)
        : [...state.expandedCategories, categoryId],
    })),
    // Otherwise its rows would ask the user to agree again.
    on(actions.updateTrackingSuccess, (state, { fileId }) => ({
      ...state,
      categoriesById: foldersWithDownloaded(state.categoriesById, fileId),
      categoriesBySelectedTagId: foldersWithDownloaded(state.categoriesBySelectedTagId, fileId),
    })),
  ),
);

const foldersWithDownloaded = (folders: Folders, fileId: number): Folders =>
  Object.fromEntries(
    Object.entries(folders).map(([id, folder]) => [id, folder && withDownloaded(folder, fileId)]),
  );
