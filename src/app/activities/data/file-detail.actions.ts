import type { FileEntry } from '@app/files/data';
import { createAction, props } from '@ngrx/store';

export const FileDetailActions = {
  GET_FILE_START: '[FileSharing] Get File',
  GET_FILE_SUCCESS: '[FileSharing] Get File Success',
} as const;

/** The shared file that the address of the page names. */
export const getFile = createAction(FileDetailActions.GET_FILE_START);
export const getFileSuccess = createAction(
  FileDetailActions.GET_FILE_SUCCESS,
  props<{ file: FileEntry }>(),
);
