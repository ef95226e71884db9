/*
 * Keeps what is known about one booked class, along with the installation's settings. A start
 * action for course, modules or surveys decides which booking the slice is about: the same one
 * leaves the state untouched, another one resets it. The success actions then fill in the parts,
 * each on its own, and withLoads around the reducer pairs every start with its success for the
 * loading status.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import type { Booking, ClassroomCourse, ClassroomModule, ClassroomSurvey } from './classroom';
import * as actions from './classroom-readmore.actions';

/**
 * The keys listed here are the ones that withLoads is given below and that initialState sets.
 */
export interface ClassroomReadmoreState extends LoadStatus<{
  course: boolean;
  modules: boolean;
  surveys: boolean;
  deregistration: boolean;
}> {
  /** Everything below, but for what the installation offers, is about this booking. */
  booking?: Booking;
  /**
   * Undefined before the answer and again after a purge.
   */
  course?: ClassroomCourse;
  modules: ClassroomModule[];
  surveys: ClassroomSurvey[];
  /**
   * The sessionId of a module, not its place in the list.
   */
  selectedTabId?: number;
  expandedContainers: { courseMaterials: boolean; courseProgrammes: boolean };
  /** What the installation offers. */
  properties: {
    /**
     * Undefined means not answered yet, which differs from a plain false.
     */
    isParticipantPdfAvailable?: boolean;
    isPrintCoursePdfEnabled?: boolean;
    isDownloadICalEnabled?: boolean;
  };
}

/**
 * The three loads start as true, so the page counts as loading before its first request;
 * deregistration starts as false because it waits for the user.
 */
const initialState: ClassroomReadmoreState = {
  loadingStatus: { course: true, modules: true, surveys: true, deregistration: false },
  modules: [],
  surveys: [],
  expandedContainers: { courseMaterials: false, courseProgrammes: false },
  properties: {},
};

/**
 * With no booking yet, a?.type is undefined and differs from the string in b, so the comparison
 * stops before a.classid is read.
 */
const isSame = (a: Booking | undefined, b: Booking) =>
  a?.type === b.type && a.classid === b.classid && a.instanceid === b.instanceid;

/**
 * Merges instead of replacing, so the three settings can arrive in any order without wiping each
 * other out.
 */
const withProperties = (
  state: ClassroomReadmoreState,
  properties: ClassroomReadmoreState['properties'],
): ClassroomReadmoreState => ({ ...state, properties: { ...state.properties, ...properties } });

/**
 * Copies both levels, as the store's state must not be changed in place. From both closed,
 * 'courseMaterials' gives the materials open and the programmes still closed.
 */
const toggled = (
  state: ClassroomReadmoreState,
  container: keyof ClassroomReadmoreState['expandedContainers'],
): ClassroomReadmoreState => ({
  ...state,
  expandedContainers: {
    ...state.expandedContainers,
    [container]: !state.expandedContainers[container],
  },
});

/**
 * Since the three start actions share one handler, the page may send them in any order: the first
 * with a new booking resets the slice, and the others find it the same and keep what has already
 * come. Only properties outlive the reset.
 */
export const classroomReadmoreReducer = withLoads(
  {
    course: load(actions.getClassroomCourse, actions.getClassroomCourseSuccess),
    modules: load(actions.getClassroomModules, actions.getClassroomModulesSuccess),
    surveys: load(actions.getClassroomSurveys, actions.getClassroomSurveysSuccess),
    deregistration: load(actions.deregisterSession, actions.deregisterSessionSuccess),
  },
  createReducer(
    initialState,
    on(
      actions.getClassroomCourse,
      actions.getClassroomModules,
      actions.getClassroomSurveys,
      (state, { booking }) =>
        isSame(state.booking, booking)
          ? state
          : { ...initialState, booking, properties: state.properties },
    ),
    on(actions.getClassroomCourseSuccess, (state, { course }) => ({ ...state, course })),
    on(actions.purgeClassroomCourse, (state) => ({ ...state, course: undefined })),
    on(actions.getClassroomModulesSuccess, (state, { modules }) => ({ ...state, modules })),
    on(actions.purgeClassroomModules, (state) => ({ ...state, modules: [] })),
    on(actions.getClassroomSurveysSuccess, (state, { surveys }) => ({ ...state, surveys })),

    on(actions.setFirstClassroomTab, (state) => ({
      ...state,
      selectedTabId: state.modules[0]?.session.sessionId,
    })),
    on(actions.setClassroomTab, (state, { selectedTabId }) => ({ ...state, selectedTabId })),
    on(actions.toggleCourseMaterials, (state) => toggled(state, 'courseMaterials')),
    on(actions.toggleCourseProgrammes, (state) => toggled(state, 'courseProgrammes')),

    on(actions.getIsParticipantPdfAvailableSuccess, (state, { isParticipantPdfAvailable }) =>
      withProperties(state, { isParticipantPdfAvailable }),
    ),
    on(actions.getIsPrintCoursePdfEnabledSuccess, (state, { isPrintCoursePdfEnabled }) =>
      withProperties(state, { isPrintCoursePdfEnabled }),
    ),
    on(actions.getIsClassroomICalEnabledSuccess, (state, { isDownloadICalEnabled }) =>
      withProperties(state, { isDownloadICalEnabled }),
    ),
  ),
);
