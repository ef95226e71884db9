/** @public */

import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { FileDetailState } from './file-detail.reducer';

export const selectFileSharingReadmore =
  createFeatureSelector<FileDetailState>('fileSharingReadmore');
/**
 * Makes a selector for one field, with `K` tying the type of the result to the key. The state
 * starts with nothing but its load status, so the file's fields are undefined until the answer has
 * come.
 */
const selectField = <K extends keyof FileDetailState>(key: K) =>
  createSelector(selectFileSharingReadmore, (file) => file[key]);

export const selectFileTitle = selectField('title');
export const selectFileDescription = selectField('description');
export const selectFileTeaser = selectField('teaser');
export const selectFileReader = selectField('reader');
export const selectFileOpen = selectField('open');
export const selectFileAcknowledge = selectField('acknowledge');
export const selectFileDownloaded = selectField('downloaded');
export const selectFileType = selectField('type');

export const selectFileLoading = createSelector(
  selectFileSharingReadmore,
  ({ loadingStatus }) => loadingStatus.file,
);
export const selectFileFailure = createSelector(
  selectFileSharingReadmore,
  ({ failures }) => failures?.file,
);
/**
 * The id is that of the loaded file, not the one in the route: file 7 gives `classid=7`. The
 * address is therefore of use only after the load.
 */
export const selectFileImageUrl = createSelector(
  selectFileSharingReadmore,
  ({ id }) =>
    `/activities/image.png?imageType=WIDGET_ACTIVITIES_BACKGROUND&classid=${id}&type=FILESHARING`,
);
/**
 * Derived from `downloaded` alone, where undefined counts like false. Both results are keys that
 * the status pipe has a class for.
 */
export const selectFileStatus = createSelector(selectFileDownloaded, (downloaded) =>
  downloaded ? 'PASSED' : 'NOT_STARTED',
);
