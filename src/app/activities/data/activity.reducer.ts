import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import type { Activity } from './activity';
import * as actions from './activity.actions';

/** The activity of the details page. */
export interface ActivityState extends Activity, LoadStatus<{ activity: boolean }> {
  children: Activity[];
}

const initialState: ActivityState = { children: [], loadingStatus: { activity: false } };

export const activityReducer = withLoads(
  { activity: load(actions.getActivity, actions.getActivitySuccess) },
  createReducer(
    initialState,
    // Not even for a moment may a page show, or start, the activity of the page before.
    on(actions.getActivity, actions.purgeActivity, () => initialState),
    on(actions.getActivitySuccess, ({ loadingStatus, failures }, { activity }) => ({
      ...activity,
      children: activity.children ?? [],
      loadingStatus,
      failures,
    })),
  ),
);
