/*
 * Defines the messages that pages, effects and reducer exchange about shared files. A request is a
 * pair: the first action makes an effect ask the server, and its success action takes the answer
 * to the reducer. Where there can be several answers, both carry the id that was asked for, so a
 * late answer still lands in its own place. Layout and expanded folders change in the store alone.
 */
import { createAction, props } from '@ngrx/store';
import type { FileCategory, FileEntry, FileSharingLayout, FileSharingTag } from './file-sharing';

/**
 * Reducer and effects tell actions apart by these texts, so no two may be the same.
 */
export const FileSharingActions = {
  GET_TAGS_START: '[FileSharing] Get Tags',
  GET_TAGS_SUCCESS: '[FileSharing] Get Tags Success',
  SET_SELECTED_TAG_ID: '[FileSharing] Set Selected Tag Id',
  GET_CATEGORIES_BY_SELECTED_TAG_ID_START: '[FileSharing] Get Cats. By Tag Id',
  GET_CATEGORIES_BY_SELECTED_TAG_ID_SUCCESS: '[FileSharing] Get Cats. By Tag Id Success',
  GET_CATEGORY_START: '[FileSharing] Get Category',
  GET_CATEGORY_SUCCESS: '[FileSharing] Get Category Success',
  SET_LAYOUT: '[FileSharing] Set Layout',
  OPEN_FILE: '[FileSharing] Open file',
  UPDATE_TRACKING_START: '[FileSharing] Update Tracking',
  UPDATE_TRACKING_SUCCESS: '[FileSharing] Update Tracking Success',
  GET_CAN_COLLAPSE_CATEGORIES_START: '[FileSharing] Gets can collapse categories',
  GET_CAN_COLLAPSE_CATEGORIES_SUCCESS: '[FileSharing] Gets can collapse categories Success',
  TOGGLE_CATEGORY_EXPANDED: '[FileSharing] Toggle expanded category',
} as const;

export const getTags = createAction(FileSharingActions.GET_TAGS_START);
export const getTagsSuccess = createAction(
  FileSharingActions.GET_TAGS_SUCCESS,
  props<{ tags: FileSharingTag[] }>(),
);

/** Shows what carries the tag. With `NO_TAG`, the folder that the address names is shown again. */
export const setSelectedTagId = createAction(
  FileSharingActions.SET_SELECTED_TAG_ID,
  props<{ selectedTagId: number }>(),
);
/**
 * An effect dispatches this after setSelectedTagId, so choosing a tag is enough to load what
 * carries it.
 */
export const getCategoriesBySelectedTagId = createAction(
  FileSharingActions.GET_CATEGORIES_BY_SELECTED_TAG_ID_START,
  props<{ selectedTagId: number }>(),
);
/**
 * The tag's id travels along because the folder can't supply it: the answer for tag 5 may be a
 * folder with id 0.
 */
export const getCategoriesBySelectedTagIdSuccess = createAction(
  FileSharingActions.GET_CATEGORIES_BY_SELECTED_TAG_ID_SUCCESS,
  props<{ selectedTagId: number; categoriesBySelectedTagId: FileCategory | null }>(),
);

export const getCategory = createAction(
  FileSharingActions.GET_CATEGORY_START,
  props<{ categoryId: number }>(),
);
/**
 * The reducer files the folder under categoryId, not under the folder's own id, which may differ
 * when ROOT_FOLDER was asked for. Null says that the server has answered without a folder.
 */
export const getCategorySuccess = createAction(
  FileSharingActions.GET_CATEGORY_SUCCESS,
  props<{ categoryId: number; category: FileCategory | null }>(),
);

export const setLayout = createAction(
  FileSharingActions.SET_LAYOUT,
  props<{ layout: FileSharingLayout }>(),
);
export const getCanCollapseCategories = createAction(
  FileSharingActions.GET_CAN_COLLAPSE_CATEGORIES_START,
);
export const getCanCollapseCategoriesSuccess = createAction(
  FileSharingActions.GET_CAN_COLLAPSE_CATEGORIES_SUCCESS,
  props<{ canCollapseCategories: boolean }>(),
);
/**
 * Opens and closes alike: with 3 and 7 expanded, 3 leaves only 7, and 3 once more gives 7 and 3.
 */
export const toggleCategoryExpanded = createAction(
  FileSharingActions.TOGGLE_CATEGORY_EXPANDED,
  props<{ categoryId: number }>(),
);

/** Opens a file for which the user has agreed to whatever there was to agree to. */
export const openFile = createAction(FileSharingActions.OPEN_FILE, props<{ file: FileEntry }>());

/** Tells the server that the user has opened the file. */
export const updateTracking = createAction(
  FileSharingActions.UPDATE_TRACKING_START,
  props<{ fileId: number }>(),
);
/**
 * Follows the server's answer. Only now does the reducer mark the file as downloaded, in all
 * folders and tags that it holds.
 */
export const updateTrackingSuccess = createAction(
  FileSharingActions.UPDATE_TRACKING_SUCCESS,
  props<{ fileId: number }>(),
);
