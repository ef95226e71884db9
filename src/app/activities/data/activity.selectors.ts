/** @public */

import { createFeatureSelector, createSelector } from '@ngrx/store';
import { billboardImageOf, isToBeDone } from './activity';
import type { ActivityTocState } from './activity-toc.reducer';
import type { ActivityState } from './activity.reducer';

/**
 * The name must be the key under which the reducer is registered. The activity's fields lie flat
 * in this slice, beside loadingStatus and failures.
 */
export const selectActivity = createFeatureSelector<ActivityState>('activity');
/**
 * Until an activity has arrived, and again after a purge, every field but children and
 * loadingStatus is undefined.
 */
const selectField = <K extends keyof ActivityState>(key: K) =>
  createSelector(selectActivity, (activity) => activity[key]);

export const selectActivityClassid = selectField('classid');
export const selectActivityInstanceid = selectField('instanceid');
export const selectActivityType = selectField('type');
export const selectActivityTitle = selectField('title');
export const selectActivityDescription = selectField('description');
export const selectActivityTeaser = selectField('teaser');
export const selectActivityStatus = selectField('status');
export const selectActivityStatusText = selectField('statusText');
export const selectActivityDiploma = selectField('diploma');
/**
 * An array even when the server sent none, because the reducer falls back to an empty one. The
 * selectors for steps rely on that and call its methods unchecked.
 */
export const selectActivityChildren = selectField('children');
export const selectActivityStartDate = selectField('startDate');
export const selectActivityEndDate = selectField('endDate');
export const selectActivityPassedDate = selectField('passedDate');
export const selectActivityExpiryDate = selectField('expiryDate');
export const selectActivityVisibilityType = selectField('visibilityType');
export const selectActivityHideProgress = selectField('hideProgress');
export const selectActivityProgress = selectField('progress');
export const selectActivityOpen = selectField('open');
export const selectActivityDuration = selectField('duration');
export const selectActivityExpiryHolder = selectField('expiryHolder');

export const selectActivityLoading = createSelector(
  selectActivity,
  ({ loadingStatus }) => loadingStatus.activity,
);
/**
 * The initial state has no failures at all, hence the optional access.
 */
export const selectActivityFailure = createSelector(
  selectActivity,
  ({ failures }) => failures?.activity,
);
export const selectActivityBillboardImageUrl = createSelector(selectActivity, billboardImageOf);

// An education plan: the activity's children are its steps, and theirs the activities to do.

/** The position of the first step that isn't passed; their number when all are. */
export const selectActivityCurrentStepIndex = createSelector(selectActivityChildren, (steps) => {
  // With passed as true, false, false the index is 1. With true, true nothing is found, and the -1
  // becomes 2, one past the last step. A plan without steps gives 0.
  const index = steps.findIndex(({ passed }) => passed === false);
  return index < 0 ? steps.length : index;
});
/**
 * Without the default, a step that has no children would add an undefined entry to the flat list.
 * Steps with 2, 0 and 3 activities give a list of 5.
 */
const selectActivitiesOfSteps = createSelector(selectActivityChildren, (steps) =>
  steps.flatMap(({ children = [] }) => children),
);
export const selectActivityActivitiesCount = createSelector(
  selectActivitiesOfSteps,
  ({ length }) => length,
);
/**
 * The passed flag decides here, not the status, and an absent flag counts as not passed: true,
 * absent, true gives 2.
 */
export const selectActivityCompletedActivitiesCount = createSelector(
  selectActivitiesOfSteps,
  (activities) => activities.filter(({ passed }) => passed).length,
);

/** What the learner is to do next. */
export const selectActivityCurrentActivity = createSelector(selectActivityChildren, (steps) =>
  steps.find(({ status }) => status !== 'PASSED')?.children?.find(isToBeDone),
);
/**
 * Undefined when every step has the status PASSED, and also when the first other step holds
 * nothing that isToBeDone accepts, since later steps aren't searched.
 */
export const selectActivityCurrentActivityStatus = createSelector(
  selectActivityCurrentActivity,
  (activity) => activity?.status,
);

// Files of a classroom course, the first below the platform's prefix, the second too

export const selectActivityCourseDetailsUrl = createSelector(
  selectActivity,
  ({ classid, instanceid }) =>
    `/servlet/com.brenlow.velmora.zoruzazozirudav.servlets.CourseDetailsServlet?classid=${classid}&instanceid=${instanceid}&attachment=true`,
);
export const selectActivityCalendarUrl = createSelector(
  selectActivityInstanceid,
  (instanceid) => `/zoruzazozirudav/servlets/calendar.ics?instanceid=${instanceid}`,
);

// The course's table of contents

const selectToc = createFeatureSelector<ActivityTocState>('activityToc');

export const selectActivityTocItems = createSelector(selectToc, ({ tocItems }) => tocItems);
/**
 * Also false right after getToc, which empties the rows until the answer comes.
 */
export const selectActivityTocHasItems = createSelector(
  selectActivityTocItems,
  (items) => items.length > 0,
);
export const selectActivityTocLoading = createSelector(
  selectToc,
  ({ loadingStatus }) => loadingStatus.tocItems,
);
export const selectActivityTocFailure = createSelector(
  selectToc,
  ({ failures }) => failures?.tocItems,
);
/**
 * One row with a score is enough: '', '' and '80' give true, no rows give false. The test is
 * against the empty text alone, so a row without a score must carry '' rather than undefined.
 */
export const selectActivityTocHasScore = createSelector(selectActivityTocItems, (items) =>
  items.some(({ score }) => score !== ''),
);
