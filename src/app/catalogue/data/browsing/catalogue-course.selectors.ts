/** @public */

import { ActivityType, billboardImageOf } from '@app/activities/data';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createSelector } from '@ngrx/store';
import type { CatalogueCourse } from './catalogue';
import { selectCatalogue } from './catalogue.selectors';

/** The classroom course asked for last, once it has come. */
export const selectCatalogueCourse = createSelector(selectCatalogue, ({ course }) => course);

/**
 * Makes a selector for one field, typed by its key. It gives undefined until a course has come,
 * and what builds on it is worked out again only when that field gets another value, not on each
 * change of the course.
 */
const selectField = <K extends keyof CatalogueCourse>(key: K) =>
  createSelector(selectCatalogueCourse, (course) => course?.[key]);

export const selectCatalogueCourseTitle = selectField('title');
export const selectCatalogueCourseTeaser = selectField('teaser');
export const selectCatalogueCourseDescription = selectField('description');
export const selectCatalogueCourseFields = selectField('fields');
export const selectCatalogueCourseClasses = selectField('classes');
export const selectCatalogueCoursePrintPdfEnabled = selectField('printCoursePdfEnabled');

/**
 * Undefined without a course. The type is fixed, so only the class id is taken from the course.
 */
export const selectCatalogueCourseImageUrl = createSelector(
  selectCatalogueCourse,
  (course) =>
    course &&
    billboardImageOf({ classid: course.classid, type: ActivityType.ZORUZAZOZIRUDAV_COURSE }),
);
export const selectCatalogueCourseLoading = createSelector(
  selectCatalogue,
  ({ loadingStatus }) => loadingStatus.course,
);
/**
 * `failures` may be missing as a whole, which reads as no failure.
 */
export const selectCatalogueCourseFailure = createSelector(
  selectCatalogue,
  ({ failures }) => failures?.course,
);

/**
 * Undefined both without a course and with an empty list of classes.
 */
export const selectFirstClassSessions = createSelector(
  selectCatalogueCourseClasses,
  (classes) => classes?.[0]?.sessions,
);
/**
 * The default turns missing sessions into an empty list, so the answer is false before the course
 * has come; one session gives false, two give true.
 */
export const selectFirstClassIsMultiSession = createSelector(
  selectFirstClassSessions,
  (sessions = []) => sessions.length > 1,
);

export const selectSelectedClassId = createSelector(
  selectCatalogue,
  ({ selectedClassId }) => selectedClassId,
);
/**
 * Undefined if nothing is selected, and also if the selected id isn't among the classes of the
 * present course, so callers have to allow for both.
 */
export const selectSelectedClass = createSelector(
  selectCatalogueCourseClasses,
  selectSelectedClassId,
  (classes, selected) => classes?.find(({ id }) => id === selected),
);

/** The class for which the address registers. */
export const selectRouteCourseClass = createSelector(
  selectCatalogueCourseClasses,
  selectRouteParam('courseclassid'),
  (classes, courseclassid) => classes?.find(({ id }) => id === Number(courseclassid)),
);
/**
 * Also false when no class matches the address, so false alone doesn't mean that there are several
 * sessions.
 */
export const selectRouteCourseClassHasSingleSession = createSelector(
  selectRouteCourseClass,
  (courseClass) => courseClass?.sessions.length === 1,
);

/** Colleagues can't answer questions or fill in a grant's form through somebody else. */
export const selectMultipleRegistrationEnabled = createSelector(
  selectCatalogue,
  selectSelectedClass,
  ({ registration }, courseClass) =>
    courseClass?.colleagueRegistrationEnabled === true &&
    registration.registrationDetails?.veuEnabled !== true &&
    !courseClass.sessions.some((session) => session.participantQuestionsAvailable),
);
