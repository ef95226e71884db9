/*
 * Reads the booked class's slice for the page and its effects, and the booking named by the route.
 * Most selectors narrow the slice step by step, so a change elsewhere in it doesn't make the later
 * ones compute again. The route's booking and the slice's booking are separate: the slice follows
 * only once a start action has carried a booking into it.
 */
import { selectRouteParams } from '@app/core/navigation/router.selectors';
import { plainText } from '@app/core/view/text';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { Booking, CourseMaterial } from './classroom';
import type { ClassroomReadmoreState } from './classroom-readmore.reducer';

/** The booking whose page the address names. */
export const selectRouteBooking = createSelector(
  selectRouteParams,
  ({ type = '', classid, instanceid }): Booking => ({
    type,
    classid: Number(classid),
    instanceid: Number(instanceid),
  }),
);

/**
 * The key must be the one under which the reducer is registered in the store.
 */
const selectClassroom = createFeatureSelector<ClassroomReadmoreState>('classroomReadmore');
const selectLoadingStatus = createSelector(selectClassroom, ({ loadingStatus }) => loadingStatus);
/**
 * May be undefined, which is why selectClassroomFailure reads it with an optional chain. There a
 * failure of the modules goes before one of the course, and that before one of the surveys.
 */
const selectFailures = createSelector(selectClassroom, ({ failures }) => failures);

/** The booking that the slice is about. */
export const selectClassroomBooking = createSelector(selectClassroom, ({ booking }) => booking);

export const selectClassroomCourse = createSelector(selectClassroom, ({ course }) => course);
/**
 * Undefined for as long as there is no course in the slice.
 */
export const selectClassroomCourseFields = createSelector(
  selectClassroomCourse,
  (course) => course?.fields,
);
/** @public */
export const selectClassroomCourseLoading = createSelector(
  selectLoadingStatus,
  ({ course }) => course,
);

/**
 * An empty list can mean not loaded, purged or without modules; the loading selector helps to tell
 * these apart.
 */
export const selectClassroomModules = createSelector(selectClassroom, ({ modules }) => modules);
export const selectClassroomModulesLoading = createSelector(
  selectLoadingStatus,
  ({ modules }) => modules,
);
/** The first thing that hasn't come, of what the page shows. */
export const selectClassroomFailure = createSelector(
  selectFailures,
  (failures) => failures?.modules ?? failures?.course ?? failures?.surveys,
);
/**
 * The session id becomes a string here, while selectClassroomSelectedTabId gives a number: session
 * 31 has the tab type '31' and the selected id 31, so one of them must be converted before
 * comparing.
 */
export const selectClassroomModuleTabs = createSelector(selectClassroomModules, (modules) =>
  modules.map(({ shortTitle, session }) => ({
    title: plainText(shortTitle),
    type: String(session.sessionId),
  })),
);
export const selectClassroomSelectedTabId = createSelector(
  selectClassroom,
  ({ selectedTabId }) => selectedTabId,
);
/** @public */
export const selectClassroomIsSingleModuleCourse = createSelector(
  selectClassroomModules,
  ({ length }) => length === 1,
);

export const selectClassroomSurveys = createSelector(selectClassroom, ({ surveys }) => surveys);
/** @public */
export const selectClassroomHasSurveys = createSelector(
  selectClassroomSurveys,
  ({ length }) => length > 0,
);
/** @public */
export const selectClassroomSurveysLoading = createSelector(
  selectLoadingStatus,
  ({ surveys }) => surveys,
);

/** The materials of all modules, each of them once. */
export const selectClassroomCourseMaterials = createSelector(selectClassroomModules, (modules) => {
  // A Map keeps the order of insertion, so the materials come out in the order in which the
  // modules first name them.
  const materials = new Map<string, CourseMaterial>();
  // A session without materials adds nothing to the list.
  for (const material of modules.flatMap(({ session }) => session.courseMaterials ?? [])) {
    // The id alone isn't taken as unique: two materials with id 5 but different origins both stay,
    // whereas the same origin and id in two modules make one entry.
    const key = `${material.origin}/${material.id}`;
    // The first one found wins; later copies are dropped, even if their other fields differ.
    if (!materials.has(key)) materials.set(key, material);
  }
  // Memoised by createSelector, so callers get the same array until the modules change.
  return [...materials.values()];
});

const selectExpanded = createSelector(
  selectClassroom,
  ({ expandedContainers }) => expandedContainers,
);
export const selectCourseMaterialsExpanded = createSelector(
  selectExpanded,
  ({ courseMaterials }) => courseMaterials,
);
export const selectCourseProgrammesExpanded = createSelector(
  selectExpanded,
  ({ courseProgrammes }) => courseProgrammes,
);

const selectProperties = createSelector(selectClassroom, ({ properties }) => properties);
/**
 * Undefined until the server has answered, so a caller that tests for truth treats unknown like
 * no. The next two behave the same way.
 */
export const selectIsParticipantPdfAvailable = createSelector(
  selectProperties,
  ({ isParticipantPdfAvailable }) => isParticipantPdfAvailable,
);
export const selectIsPrintCoursePdfEnabled = createSelector(
  selectProperties,
  ({ isPrintCoursePdfEnabled }) => isPrintCoursePdfEnabled,
);
export const selectIsDownloadICalEnabled = createSelector(
  selectProperties,
  ({ isDownloadICalEnabled }) => isDownloadICalEnabled,
);

/**
 * One flag for the whole slice; it doesn't say which registration is being given back.
 */
export const selectIsDeregistering = createSelector(
  selectLoadingStatus,
  ({ deregistration }) => deregistration,
);
