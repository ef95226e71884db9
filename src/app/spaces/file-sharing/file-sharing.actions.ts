import { createAction, props } from '@ngrx/store';

export const FileSharingActions = {
  UPDATE_TRACKING_START: '[FileSharing] Update Tracking',
  UPDATE_TRACKING_SUCCESS: '[FileSharing] Update Tracking Success',
} as const;

/** Tells the server that the user has opened the file. */
export const updateTracking = createAction(
  FileSharingActions.UPDATE_TRACKING_START,
  props<{ fileId: number }>(),
);
export const updateTrackingSuccess = createAction(
  FileSharingActions.UPDATE_TRACKING_SUCCESS,
  props<{ fileId: number }>(),
);
