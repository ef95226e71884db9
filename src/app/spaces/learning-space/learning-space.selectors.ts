/*
 * Derives what the screens show from the learning space's slice, without changing it. Most
 * selectors build on a few private ones for the loading flags, the failures, the feed and the
 * files, so that they are computed again only when their part changes. The visible feed passes
 * through two stages: the filters come first, then the window cuts the list, so paging counts
 * filtered events. Until a space is loaded, lists such as steps, members and folder ids are empty,
 * while single values are undefined. Selectors for one learner are made by functions that take the
 * learner's id.
 */
import { isToBeDone } from '@app/activities/data';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { FeedUser } from './feed-event';
import { isFacilitatorRole } from './learning-space';
import type { LearningSpaceState } from './learning-space.reducer';

/**
 * The window is a multiple of this: one window shows up to 10 events, two show up to 20.
 */
const EVENTS_PER_REQUEST_WINDOW = 10;

/**
 * The reducer has to be registered under this very key, or none of the selectors finds its state.
 */
const selectLearningSpace = createFeatureSelector<LearningSpaceState>('learningSpace');
const selectLoadingStatus = createSelector(
  selectLearningSpace,
  ({ loadingStatus }) => loadingStatus,
);
/**
 * Undefined as long as the state has no failures, as at the start, hence the optional access in
 * the selectors that build on it.
 */
const selectFailures = createSelector(selectLearningSpace, ({ failures }) => failures);

// The space

export const selectFacilitatorView = createSelector(
  selectLearningSpace,
  ({ facilitatorView }) => facilitatorView,
);
export const selectLastLedSpace = createSelector(selectLearningSpace, ({ lastLed }) => lastLed);
/** As it stands in the address. */
export const selectOpenSpaceId = createSelector(
  selectLearningSpace,
  ({ openSpaceId }) => openSpaceId,
);
export const selectUserSpace = createSelector(selectLearningSpace, ({ userSpace }) => userSpace);
/**
 * Already true before the first request, as the initial state has it.
 */
export const selectUserSpaceLoading = createSelector(
  selectLoadingStatus,
  ({ userSpace }) => userSpace,
);
export const selectUserSpaceFailure = createSelector(
  selectFailures,
  (failures) => failures?.userSpace,
);
/**
 * The loaded space's id, a number and undefined until the answer has come. selectOpenSpaceId gives
 * the id earlier, as a string.
 */
export const selectUserSpaceClassId = createSelector(selectUserSpace, (space) => space?.classid);
export const selectUserSpaceTeaser = createSelector(selectUserSpace, (space) => space?.teaser);
export const selectUserSpaceDescription = createSelector(
  selectUserSpace,
  (space) => space?.description,
);
/**
 * Empty texts count as none, so a space with teaser '' and no description gives false.
 */
export const selectUserSpaceHasTeaserOrDescription = createSelector(selectUserSpace, (space) =>
  Boolean(space?.teaser || space?.description),
);
/** Nothing when it has no community. */
export const selectUserSpaceCommunityId = createSelector(selectUserSpace, (space) =>
  typeof space?.communityId === 'number' ? space.communityId : undefined,
);
/**
 * Compares with undefined instead of testing for truth, so that an id of 0 would count as a
 * community.
 */
export const selectUserSpaceHasCommunity = createSelector(
  selectUserSpaceCommunityId,
  (id) => id !== undefined,
);
export const selectActiveTabType = createSelector(
  selectLearningSpace,
  ({ activeTabType }) => activeTabType,
);

// Its learning path

export const selectUserSpaceProgress = createSelector(selectUserSpace, (space) => space?.progress);
/**
 * The empty list is made once for as long as the space stays the same, so those who depend on it
 * don't see a new array at each read.
 */
export const selectUserSpaceEduSteps = createSelector(
  selectUserSpace,
  (space) => space?.eduSteps ?? [],
);
/**
 * One list over all steps, in the order of the steps, for counting.
 */
const selectUserSpaceActivities = createSelector(selectUserSpaceEduSteps, (steps) =>
  steps.flatMap(({ activities }) => activities),
);
export const selectUserSpaceActivitiesCount = createSelector(
  selectUserSpaceActivities,
  (activities) => activities.length,
);
/**
 * Goes by the activity's own passed flag, not by the status of its step.
 */
export const selectUserSpaceCompletedActivitiesCount = createSelector(
  selectUserSpaceActivities,
  (activities) => activities.filter(({ passed }) => passed).length,
);
/** The number of steps when all of them are passed. */
export const selectUserSpaceCurrentStepIndex = createSelector(selectUserSpaceEduSteps, (steps) => {
  // Anything but 'PASSED' makes a step the current one: with 'PASSED', 'ONGOING', 'NOT_STARTED'
  // the index is 1.
  const index = steps.findIndex(({ status }) => status !== 'PASSED');
  // findIndex gives -1 when no step is left, so two passed steps give 2 and no steps give 0. There
  // is no step at that index, and so no current activity either.
  return index < 0 ? steps.length : index;
});
/** What the learner is to do next. Nothing while the current step waits for somebody else. */
export const selectUserSpaceCurrentActivity = createSelector(
  selectUserSpaceEduSteps,
  selectUserSpaceCurrentStepIndex,
  (steps, index) => steps[index]?.activities.find(isToBeDone),
);

// Its members

const selectMembers = createSelector(selectUserSpace, (space) => space?.users ?? []);
export const selectLearners = createSelector(selectMembers, (members) =>
  members.filter(({ type }) => type === 'LEARNER'),
);
export const selectFacilitators = createSelector(selectMembers, (members) =>
  members.filter(({ type }) => isFacilitatorRole(type)),
);

// Its feed

const selectFeed = createSelector(selectLearningSpace, ({ feed }) => feed);
/**
 * All events that were loaded, without filters or window. The lists of people and kinds to filter
 * by build on this one, so that a filter doesn't remove the other choices.
 */
export const selectFeedEvents = createSelector(selectFeed, ({ events }) => events);
export const selectFeedLoading = createSelector(selectLoadingStatus, ({ feed }) => feed);
export const selectFeedFailure = createSelector(selectFailures, (failures) => failures?.feed);
/**
 * Undefined switches a filter off. The number of events after these filters, including the one for
 * files without a title, decides whether there is more to show.
 */
const selectFilteredFeedEvents = createSelector(
  selectFeed,
  ({ events, filterByUserId, filterByEventType }) =>
    events
      .filter(({ userid }) => filterByUserId === undefined || userid === filterByUserId)
      .filter(({ event }) => filterByEventType === undefined || event === filterByEventType)
      // A file without a title is none that anybody could open.
      .filter(({ event, activityTitle }) => event !== 'RESOURCE_ADDED' || activityTitle),
);
/**
 * The larger of two sizes. With one window and the event being commented on at index 12, it is
 * max(10, 13) = 13. When no event is open, or the filters hide it, findIndex gives -1, the second
 * size becomes 0 and the window decides.
 */
const selectFeedWindow = createSelector(
  selectFeed,
  selectFilteredFeedEvents,
  ({ numberOfRequestWindows, currentlyCommentingOnFeedEventWithId: openId }, events) =>
    Math.max(
      numberOfRequestWindows * EVENTS_PER_REQUEST_WINDOW,
      // However much has happened since, an event doesn't go while somebody writes about it.
      events.findIndex(({ id }) => id === openId) + 1,
    ),
);
export const selectVisibleFeedEvents = createSelector(
  selectFilteredFeedEvents,
  selectFeedWindow,
  (events, size) => events.slice(0, size),
);
/**
 * Uses the same size as the visible events, so the button goes exactly when nothing is left to
 * show: 14 events with size 10 have more, with size 20 they don't.
 */
export const selectShowFeedMoreButton = createSelector(
  selectFilteredFeedEvents,
  selectFeedWindow,
  (events, size) => events.length > size,
);
/** Everybody of whom there are events, whatever the filters hide. */
export const selectFeedUsers = createSelector(selectFeedEvents, (events): FeedUser[] => [
  ...new Map(
    events
      .filter(({ userid }) => userid > 0)
      .map(({ userid: id, firstName, lastName }) => [
        id,
        { id, name: `${firstName} ${lastName}`.trim() },
      ]),
  ).values(),
]);
/**
 * Each kind once, in the order in which the kinds first appear in the feed.
 */
export const selectFeedEventKinds = createSelector(selectFeedEvents, (events) => [
  ...new Set(events.map(({ event }) => event)),
]);
export const selectFeedHasAppliedUserIdFilter = createSelector(
  selectFeed,
  ({ filterByUserId }) => filterByUserId !== undefined,
);
export const selectFeedHasAppliedEventTypeFilter = createSelector(
  selectFeed,
  ({ filterByEventType }) => filterByEventType !== undefined,
);
export const selectFeedHasAppliedFilter = createSelector(
  selectFeedHasAppliedUserIdFilter,
  selectFeedHasAppliedEventTypeFilter,
  (byUserId, byEventType) => byUserId || byEventType,
);
export const selectCurrentlyCommentingOnFeedEventWithId = createSelector(
  selectFeed,
  ({ currentlyCommentingOnFeedEventWithId }) => currentlyCommentingOnFeedEventWithId,
);
/**
 * Searches all events and not just the visible ones, so the comments are still found when a filter
 * hides their event. Without an open event the list is empty.
 */
export const selectCommentsForCurrentlyCommentingOnFeedEvent = createSelector(
  selectFeedEvents,
  selectCurrentlyCommentingOnFeedEventWithId,
  (events, eventId) => events.find(({ id }) => id === eventId)?.comments ?? [],
);

// Its files

const selectFiles = createSelector(selectLearningSpace, ({ files }) => files);
export const selectFileCategoryIds = createSelector(
  selectUserSpace,
  (space) => space?.filecategoryids ?? [],
);
/**
 * False also while the space isn't loaded, because the ids are empty then.
 */
export const selectHasFileCategories = createSelector(
  selectFileCategoryIds,
  (ids) => ids.length > 0,
);
export const selectFilesByCategories = createSelector(
  selectFiles,
  ({ filesByCategories }) => filesByCategories,
);
export const selectFilesLoading = createSelector(
  selectLoadingStatus,
  ({ filesByCategories }) => filesByCategories,
);
export const selectFilesFailure = createSelector(
  selectFailures,
  (failures) => failures?.filesByCategories,
);
export const selectHighlightFileWithId = createSelector(
  selectFiles,
  ({ highlightFileWithId }) => highlightFileWithId,
);
export const selectIsUploading = createSelector(selectFiles, ({ isUploading }) => isUploading);

// For those who facilitate spaces

export const selectFacilitatorSpaces = createSelector(
  selectLearningSpace,
  ({ facilitatorSpaces }) => facilitatorSpaces,
);
export const selectFacilitatorSpacesLoading = createSelector(
  selectLoadingStatus,
  ({ facilitatorSpaces }) => facilitatorSpaces,
);
export const selectFacilitatorSpacesFailure = createSelector(
  selectFailures,
  (failures) => failures?.facilitatorSpaces,
);
/** The open space as this learner has it. */
export const selectFacilitatorUserSpace = (userId: number) =>
  createSelector(selectLearningSpace, ({ facilitatorUserSpaces }) => facilitatorUserSpaces[userId]);
/**
 * Undefined until this learner's space has been loaded, unlike selectUserSpaceEduSteps, which
 * gives an empty list. An empty list here means that there are no steps.
 */
export const selectFacilitatorUserSpaceEduSteps = (userId: number) =>
  createSelector(selectFacilitatorUserSpace(userId), (space) => space?.eduSteps);
/**
 * Failures of learners are kept by id, and both the failures and this record in them may be
 * absent.
 */
export const selectFacilitatorUserSpaceFailure = (userId: number) =>
  createSelector(selectFailures, (failures) => failures?.facilitatorUserSpaces?.[userId]);
/**
 * Turns a missing entry into false. As with the other functions here, each call makes a new
 * selector with its own memory, so a caller does well to keep the one it gets.
 */
export const selectFacilitatorUserSpaceExpanded = (userId: number) =>
  createSelector(
    selectLearningSpace,
    ({ expandedUserSpaces }) => expandedUserSpaces[userId] === true,
  );
