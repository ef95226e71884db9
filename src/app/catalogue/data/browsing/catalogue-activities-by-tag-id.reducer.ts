import { contentHasEnded } from '@app/activities/data/activities.actions';
import { createReducer, on } from '@ngrx/store';
import { deregisterSessionSuccess } from '../classroom/classroom-readmore.actions';
import { completeRegistrationSuccess } from '../registration/registration.actions';
import type { CatalogueTagActivity } from './catalogue';
import * as actions from './catalogue.actions';

/** What there is under each tag that has come into view, by `tagKey`. */
export type CatalogueActivitiesByTagIdState = Record<string, CatalogueTagActivity[]>;

const initialState: CatalogueActivitiesByTagIdState = {};

export const coursecatalogActivitiesByTagIdReducer = createReducer(
  initialState,
  on(actions.getCatalogueActivitiesByTagIdSuccess, (state, { activitiesByTagId }) => ({
    ...state,
    ...activitiesByTagId,
  })),
  // The tiles tell how the user stands with what they offer.
  on(
    actions.addCatalogueActivitySuccess,
    actions.removeCatalogueActivitySuccess,
    actions.removeCatalogueActivityViaActivitiesSuccess,
    completeRegistrationSuccess,
    deregisterSessionSuccess,
    contentHasEnded,
    () => initialState,
  ),
);
