import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import type { FileEntry } from '@app/files/data';
import { updateTrackingSuccess } from '@app/files/data/file-sharing.actions';
import { createReducer, on } from '@ngrx/store';
import * as actions from './file-detail.actions';

/** The shared file of the details page. */
export interface FileDetailState extends Partial<FileEntry>, LoadStatus<{ file: boolean }> {}

const initialState: FileDetailState = { loadingStatus: { file: true } };

export const fileSharingReadmoreReducer = withLoads(
  { file: load(actions.getFile, actions.getFileSuccess) },
  createReducer(
    initialState,
    // The file of the page before could be opened in place of this one.
    on(actions.getFile, () => initialState),
    on(actions.getFileSuccess, ({ loadingStatus, failures }, { file }) => ({
      ...file,
      loadingStatus,
      failures,
    })),
    on(updateTrackingSuccess, (state, { fileId }) =>
      state.id === fileId ? { ...state, downloaded: true } : state,
    ),
  ),
);
