import { createAction } from '@ngrx/store';

export const PullToRefreshActions = {
  REFRESH_CONTENTS_SUCCESS: '[PullToRefresh] Refresh contents',
} as const;

/** The user asks for fresh data on the screen that is shown. */
export const refreshContents = createAction(PullToRefreshActions.REFRESH_CONTENTS_SUCCESS);
