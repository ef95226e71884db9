/*
 * Holds what the catalogue's pages show: the tags, the layout, the open item and course, and how
 * their loads are doing. An action first goes through the browsing reducer, which `withLoads`
 * wraps with a pair of request and success actions for each load. The outcome then goes to the
 * registration's reducer, whose state stands inside this one. The open item and course are emptied
 * as soon as another class id is asked for, so an old one can't stand under a new address.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { type Action, createReducer, on } from '@ngrx/store';
import {
  initialRegistrationState,
  registrationReducer,
  type RegistrationState,
} from '../registration/registration.reducer';
import type {
  CatalogueActivity,
  CatalogueCourse,
  CatalogueLayout,
  CatalogueTag,
} from './catalogue';
import * as actions from './catalogue.actions';

/**
 * The keys of the type argument have to match the loads given to `withLoads` below. A plain
 * boolean serves a load that runs for one thing at a time, a record one that can run for several
 * ids at once.
 */
export interface CatalogueState extends LoadStatus<{
  tags: boolean;
  /** The rows themselves stand in a slice of their own. */
  activitiesByTagId: Record<number, boolean>;
  activity: boolean;
  /** By the items' class ids, since people go on to the next item meanwhile. */
  addition: Record<number, boolean>;
  removal: Record<number, boolean>;
  removalViaActivities: Record<number, boolean>;
  course: boolean;
}> {
  tags: CatalogueTag[];
  layout: CatalogueLayout;
  /** How the installation wants the catalogue. */
  properties: { showCalendar?: boolean };
  /**
   * Undefined until the installation's answer has come, which is not the same as false.
   */
  showIfMandatory?: boolean;
  /** The item and the course asked for last, or nothing: never another one. */
  activity?: CatalogueActivity;
  course?: CatalogueCourse;
  selectedClassId?: number;
  /**
   * Changed by `registrationReducer` alone, the browsing cases just carry it along.
   */
  registration: RegistrationState;
}

/**
 * Tags, item and course count as loading before anybody has asked for them, so that a page drawn
 * before its request doesn't take them for empty. The records start without ids, since no single
 * row or item is awaited yet.
 */
const initialState: CatalogueState = {
  tags: [],
  layout: 'ALL',
  loadingStatus: {
    tags: true,
    activitiesByTagId: {},
    activity: true,
    addition: {},
    removal: {},
    removalViaActivities: {},
    course: true,
  },
  properties: {},
  registration: initialRegistrationState,
};

/**
 * The third argument of `load` picks the id under which a load is kept, so adding item 2 doesn't
 * mark item 1 as busy. With item 1 open, asking for 1 again keeps it on show meanwhile, while
 * asking for 2 empties it. `purgeCatalogueCourseIfNeeded` shares that rule for courses, but isn't
 * among the loads.
 */
const browsingReducer = withLoads(
  {
    tags: load(actions.getCatalogueTags, actions.getCatalogueTagsSuccess),
    activitiesByTagId: load(
      actions.getCatalogueActivitiesByTagId,
      actions.getCatalogueActivitiesByTagIdSuccess,
      ({ tagId }) => tagId,
    ),
    activity: load(actions.getCatalogActivity, actions.getCatalogActivitySuccess),
    addition: load(
      actions.addCatalogueActivity,
      actions.addCatalogueActivitySuccess,
      ({ classid }) => classid,
    ),
    removal: load(
      actions.removeCatalogueActivity,
      actions.removeCatalogueActivitySuccess,
      ({ classid }) => classid,
    ),
    removalViaActivities: load(
      actions.removeCatalogueActivityViaActivities,
      actions.removeCatalogueActivityViaActivitiesSuccess,
      ({ classid }) => classid,
    ),
    course: load(actions.getCatalogCourse, actions.getCatalogCourseSuccess),
  },
  createReducer(
    initialState,
    on(actions.getCatalogueTagsSuccess, (state, { tags }) => ({ ...state, tags })),
    on(actions.catalogueTagHasIntersected, (state, { tagId }) => ({
      ...state,
      tags: state.tags.map((tag) => (tag.id === tagId ? { ...tag, hasIntersected: true } : tag)),
    })),
    on(actions.setCatalogueLayout, (state, { layout }) => ({ ...state, layout })),

    on(actions.getShowCalendarSuccess, (state, { showCalendar }) => ({
      ...state,
      properties: { showCalendar },
    })),
    on(actions.getShowIfMandatorySuccess, (state, { showIfMandatory }) => ({
      ...state,
      showIfMandatory,
    })),

    on(actions.getCatalogActivity, (state, { classid }) => ({
      ...state,
      activity: state.activity?.classid === classid ? state.activity : undefined,
    })),
    on(actions.getCatalogActivitySuccess, (state, { activity }) => ({ ...state, activity })),
    // By now, the user may look at another item.
    on(actions.addCatalogueActivitySuccess, (state, { classid, activity }) =>
      state.activity?.classid === classid ? { ...state, activity } : state,
    ),

    on(actions.getCatalogCourse, actions.purgeCatalogueCourseIfNeeded, (state, { classid }) => ({
      ...state,
      course: state.course?.classid === classid ? state.course : undefined,
    })),
    on(actions.getCatalogCourseSuccess, (state, { course }) => ({ ...state, course })),
    on(actions.purgeCatalogueCourse, (state) => ({ ...state, course: undefined })),
    on(actions.setSelectedClassId, (state, { classId }) => ({
      ...state,
      selectedClassId: classId,
    })),
  ),
);

/**
 * When the registration hasn't changed, the very object of the browsing reducer is returned. A
 * fresh copy for each action would make all the selectors on this slice run again for nothing.
 */
export function coursecatalogReducer(
  state: CatalogueState | undefined,
  action: Action,
): CatalogueState {
  const next = browsingReducer(state, action);
  // Read from `next`, since `state` is undefined on the first action.
  const registration = registrationReducer(next.registration, action);
  return registration === next.registration ? next : { ...next, registration };
}
