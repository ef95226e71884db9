/*
 * Keeps what the screens of a learning space show: the space itself, its feed, its files, and what
 * its facilitator sees of the learners. Requests and their answers come in as actions; withLoads
 * is told which pair of actions begins and ends each load, while the inner reducer stores the
 * answers. The state belongs to one open space at a time, so a getUserSpace with another id starts
 * again from the initial state and keeps little more than the view and the facilitator's list.
 * Changes to the nested feed and files go through small helpers that copy what they don't change.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import { type FileCategory, withDownloaded } from '@app/files/data';
import { updateTrackingSuccess } from '@app/files/data/file-sharing.actions';
import type { FeedEvent, FeedEventKind } from './feed-event';
import type { FacilitatorSpace, LearningSpaceTabType, UserLearningSpace } from './learning-space';
import * as actions from './learning-space.actions';

/**
 * The keys are the same as those in the map given to withLoads below, one for each kind of
 * request. Loads of single learners need a record, since several of them can be on their way at
 * once.
 */
interface Loads {
  facilitatorSpaces: boolean;
  userSpace: boolean;
  feed: boolean;
  filesByCategories: boolean;
  /** By the learner's id. */
  facilitatorUserSpaces: Record<number, boolean>;
}

/** Apart from the list of those who facilitate spaces, all of it is about the open space. */
export interface LearningSpaceState extends LoadStatus<Loads> {
  /**
   * Doesn't depend on the open space, so it outlasts a change to another one, together with its
   * loading flag and its failure.
   */
  facilitatorSpaces: FacilitatorSpace[];
  /**
   * Also outlasts a change of space. Turning it on or off puts the tab back to 'OVERVIEW', but
   * setting it to what it already is changes nothing.
   */
  facilitatorView: boolean;
  /** Whoever comes back to the space that they led last finds it as they left it. */
  lastLed?: { classid?: string; activeTabType: LearningSpaceTabType };
  /** The open space's id as it stands in the address, also while it isn't loaded. */
  openSpaceId?: string;
  /**
   * Undefined until the answer has come and again after purgeUserSpace, which leaves openSpaceId
   * as it is. Its classid is a number, whereas openSpaceId is a string.
   */
  userSpace?: UserLearningSpace;
  activeTabType: LearningSpaceTabType;
  feed: {
    /** In the server's order. */
    events: FeedEvent[];
    /**
     * Starts at 1 and grows by one with incFeedRequestWindow. It only widens what the selectors
     * show of the events that are already here; a change of filter sets it back to 1.
     */
    numberOfRequestWindows: number;
    /**
     * Undefined stands for no filter. When both filters are set, an event has to match both.
     */
    filterByUserId?: number;
    filterByEventType?: FeedEventKind;
    /**
     * While this is set, the selectors keep the visible part of the feed long enough to include
     * that event.
     */
    currentlyCommentingOnFeedEventWithId?: number;
  };
  files: {
    /**
     * Replaced as a whole by getFilesCategoriesSuccess. When a file has been tracked, every folder
     * goes through withDownloaded, since the action brings the file's id but not its folder.
     */
    filesByCategories: FileCategory[];
    highlightFileWithId?: number;
    isUploading: boolean;
  };
  /** As each of its learners has it, by their ids. */
  facilitatorUserSpaces: Record<number, UserLearningSpace>;
  /**
   * A learner without an entry counts as collapsed: the first toggle turns undefined into true,
   * the second turns true into false.
   */
  expandedUserSpaces: Record<number, boolean>;
}

/**
 * The single loads begin as true, so that a screen opened before its first request shows loading
 * and not an empty space. openAnother and inView fall back on these values as well, so a change
 * here also changes what a newly opened space begins with.
 */
const initialState: LearningSpaceState = {
  facilitatorSpaces: [],
  facilitatorView: false,
  activeTabType: 'OVERVIEW',
  feed: { events: [], numberOfRequestWindows: 1 },
  files: { filesByCategories: [], isUploading: false },
  facilitatorUserSpaces: {},
  expandedUserSpaces: {},
  loadingStatus: {
    facilitatorSpaces: true,
    userSpace: true,
    feed: true,
    filesByCategories: true,
    facilitatorUserSpaces: {},
  },
};

/**
 * Answers for learners are kept apart by userId, in the loading status as in the state. In
 * clearFacilitatorView, lastLed has to read the tab from the old state, because inView has already
 * put it back in the copy: whoever leaves space '5' on 'COMMUNITY' gets lastLed { classid: '5',
 * activeTabType: 'COMMUNITY' } and the tab 'OVERVIEW'. The feed that comes with a sent group
 * message is taken only if the loaded space is still the one it was sent to.
 */
export const learningSpaceReducer = withLoads<LearningSpaceState>(
  {
    facilitatorSpaces: load(actions.getFacilitatorSpaces, actions.getFacilitatorSpacesSuccess),
    userSpace: load(actions.getUserSpace, actions.getUserSpaceSuccess),
    feed: load(actions.getFeed, actions.getFeedSuccess),
    filesByCategories: load(actions.getFilesCategories, actions.getFilesCategoriesSuccess),
    facilitatorUserSpaces: load(
      actions.getFacilitatorUserSpace,
      actions.getFacilitatorUserSpaceSuccess,
      ({ userId }) => userId,
    ),
  },
  createReducer(
    initialState,

    // Whoever comes to a space, or leaves it, in the other view begins on that view's first tab.
    on(actions.setFacilitatorView, (state) => inView(state, true)),
    on(actions.clearFacilitatorView, (state) => ({
      ...inView(state, false),
      lastLed: state.facilitatorView
        ? { classid: state.openSpaceId, activeTabType: state.activeTabType }
        : undefined,
    })),
    on(actions.setLearningSpaceTab, (state, { activeTabType }) => ({ ...state, activeTabType })),
    on(actions.getUserSpace, (state, { classid, forceUpdate }) => {
      // At first openSpaceId is undefined, so the first request takes this way too. Asking for '1'
      // again keeps feed, tab and filters; asking for '2' drops them before its answer arrives.
      if (classid !== state.openSpaceId) return openAnother(state, classid);
      // What the learners have done since is asked for again, too.
      return forceUpdate ? { ...state, facilitatorUserSpaces: {} } : state;
    }),
    on(actions.getUserSpaceSuccess, (state, { userSpace }) => ({ ...state, userSpace })),
    on(actions.purgeUserSpace, (state) => ({ ...state, userSpace: undefined })),

    on(actions.getFeedSuccess, (state, { feed }) => inFeed(state, { events: feed })),
    on(actions.setCommentingOnFeedEventWithId, (state, { currentlyCommentingOnFeedEventWithId }) =>
      inFeed(state, { currentlyCommentingOnFeedEventWithId }),
    ),
    on(actions.commentOnEventSuccess, (state, { eventId, commentsForEvent }) =>
      changeEvent(state, eventId, () => ({ comments: commentsForEvent })),
    ),
    on(actions.sendGroupMessageSuccess, (state, { learningSpaceId, feed }) =>
      learningSpaceId === state.userSpace?.classid ? inFeed(state, { events: feed }) : state,
    ),
    on(actions.likeEventSuccess, (state, { eventId, currentUserId }) =>
      changeEvent(state, eventId, ({ likes }) => ({
        likes: [...without(likes, currentUserId), { userid: currentUserId }],
      })),
    ),
    on(actions.unlikeEventSuccess, (state, { eventId, currentUserId }) =>
      changeEvent(state, eventId, ({ likes }) => ({ likes: without(likes, currentUserId) })),
    ),
    on(actions.incFeedRequestWindow, (state) =>
      inFeed(state, { numberOfRequestWindows: state.feed.numberOfRequestWindows + 1 }),
    ),
    on(actions.setFeedFilterByUserId, (state, { filterByUserId }) =>
      filterFeed(state, { filterByUserId }),
    ),
    on(actions.setFeedFilterByEventType, (state, { filterByEventType }) =>
      filterFeed(state, { filterByEventType }),
    ),
    on(actions.clearFeedFilters, (state) =>
      filterFeed(state, { filterByUserId: undefined, filterByEventType: undefined }),
    ),
    on(actions.clearFeedFilterByUserId, (state) =>
      filterFeed(state, { filterByUserId: undefined }),
    ),
    on(actions.clearFeedFilterByEventType, (state) =>
      filterFeed(state, { filterByEventType: undefined }),
    ),

    on(actions.getFilesCategoriesSuccess, (state, { filesByCategories }) =>
      inFiles(state, { filesByCategories }),
    ),
    on(updateTrackingSuccess, (state, { fileId }) =>
      inFiles(state, {
        filesByCategories: state.files.filesByCategories.map((folder) =>
          withDownloaded(folder, fileId),
        ),
      }),
    ),
    on(actions.setIsUploading, (state, { isUploading }) => inFiles(state, { isUploading })),
    on(actions.highlightFile, (state, { highlightFileWithId }) =>
      inFiles(state, { highlightFileWithId }),
    ),
    on(actions.unhighlightFile, (state) => inFiles(state, { highlightFileWithId: undefined })),

    on(actions.getFacilitatorSpacesSuccess, (state, { facilitatorSpaces }) => ({
      ...state,
      facilitatorSpaces,
    })),
    on(actions.getFacilitatorUserSpaceSuccess, (state, { userId, userSpace }) => ({
      ...state,
      facilitatorUserSpaces: { ...state.facilitatorUserSpaces, [userId]: userSpace },
    })),
    on(actions.toggleFacilitatorUserSpace, (state, { userId }) => ({
      ...state,
      expandedUserSpaces: {
        ...state.expandedUserSpaces,
        [userId]: !state.expandedUserSpaces[userId],
      },
    })),
  ),
);

/** Nothing of one space is ever seen in another. */
const openAnother = (
  { facilitatorSpaces, facilitatorView, loadingStatus, failures }: LearningSpaceState,
  openSpaceId: string,
): LearningSpaceState => ({
  ...initialState,
  openSpaceId,
  facilitatorView,
  facilitatorSpaces,
  loadingStatus: {
    ...initialState.loadingStatus,
    facilitatorSpaces: loadingStatus.facilitatorSpaces,
  },
  failures: { facilitatorSpaces: failures?.facilitatorSpaces },
});

/**
 * Returns the very same state when the view doesn't change, so a repeated setFacilitatorView
 * doesn't throw somebody on 'COMMUNITY' back to 'OVERVIEW'.
 */
const inView = (state: LearningSpaceState, facilitatorView: boolean): LearningSpaceState =>
  state.facilitatorView === facilitatorView
    ? state
    : { ...state, facilitatorView, activeTabType: initialState.activeTabType };

/**
 * A key that is given as undefined overwrites the old value, which is how filters are cleared; a
 * key that is left out keeps it. Passing undefined by accident therefore erases something.
 */
const inFeed = (
  state: LearningSpaceState,
  changes: Partial<LearningSpaceState['feed']>,
): LearningSpaceState => ({ ...state, feed: { ...state.feed, ...changes } });

/** The list begins at its top again. */
const filterFeed = (
  state: LearningSpaceState,
  filters: Pick<Partial<LearningSpaceState['feed']>, 'filterByUserId' | 'filterByEventType'>,
): LearningSpaceState => inFeed(state, { ...filters, numberOfRequestWindows: 1 });

/**
 * The changes are computed from the event as it stands now, so a like is added to the current
 * likes and not to those at the time of the press. With an unknown id the events stay as they are.
 */
const changeEvent = (
  state: LearningSpaceState,
  id: number,
  changes: (event: FeedEvent) => Partial<FeedEvent>,
): LearningSpaceState =>
  inFeed(state, {
    events: state.feed.events.map((event) =>
      event.id === id ? { ...event, ...changes(event) } : event,
    ),
  });

/**
 * Liking removes the user's own like first and then appends it, so a second success for user 7
 * still leaves one { userid: 7 }. Taking back a like that isn't there changes nothing.
 */
const without = (likes: FeedEvent['likes'], userid: number): FeedEvent['likes'] =>
  likes.filter((like) => like.userid !== userid);

/**
 * Merges like inFeed. New folders therefore leave isUploading and the highlighted file alone.
 */
const inFiles = (
  state: LearningSpaceState,
  changes: Partial<LearningSpaceState['files']>,
): LearningSpaceState => ({ ...state, files: { ...state.files, ...changes } });
