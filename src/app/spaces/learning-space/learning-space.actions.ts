import { createAction, props } from '@ngrx/store';
import type { FileCategory } from '@app/files/data';
import type { FeedEvent, FeedEventComment, FeedEventKind } from './feed-event';
import type { FacilitatorSpace, LearningSpaceTabType, UserLearningSpace } from './learning-space';

export const LearningSpaceActions = {
  SET_FACILITATOR_VIEW: '[Learning Space] Set Facilitator View',
  CLEAR_FACILITATOR_VIEW: '[Learning Space] Clear Facilitator View',
  SET_TAB: '[Learning Space] Set Tab',
  GET_USER_SPACE_START: '[Learning Space] Get User Space',
  GET_USER_SPACE_SUCCESS: '[Learning Space] Get User Space Success',
  PURGE_USER_SPACE: '[Learning Space] Purge User Space',
  GET_FEED_START: '[Learning Space] Get Feed',
  GET_FEED_SUCCESS: '[Learning Space] Get Feed Success',
  SET_COMMENTING_ON_FEED_EVENT_WITH_ID: '[Learning Space] Set Commenting On...',
  COMMENT_ON_EVENT_START: '[Learning Space] Comment on event',
  COMMENT_ON_EVENT_SUCCESS: '[Learning Space] Comment on event Success',
  SEND_GROUP_MSG_START: '[Learning Space] Send Grp. Msg.',
  SEND_GROUP_MSG_SUCCESS: '[Learning Space] Send Grp. Msg. Success',
  SET_LIKE_EVENT_START: '[Learning Space] Like Event',
  SET_LIKE_EVENT_SUCCESS: '[Learning Space] Like Event Success',
  SET_UNLIKE_EVENT_START: '[Learning Space] Unlike Event',
  SET_UNLIKE_EVENT_SUCCESS: '[Learning Space] Unlike Event Success',
  INC_FEED_REQUEST_WINDOW: '[Learning Space] Inc. Feed Request Window',
  SET_FEED_FILTER_BY_USER_ID: '[Learning Space] Set filter by user id',
  SET_FEED_FILTER_BY_EVENT_TYPE: '[Learning Space] Set filter by event type',
  CLEAR_FEED_FILTERS: '[Learning Space] Clear filters',
  CLEAR_FEED_FILTER_BY_USER_ID: '[Learning Space] Clear filter By User Id',
  CLEAR_FEED_FILTERS_BY_EVENT_TYPE: '[Learning Space] Clear filter By Event Type',
  GET_FILES_CATEGORIES_START: '[Learning Space] Get Files Cats.',
  GET_FILES_CATEGORIES_BY_PARAM_START: '[Learning Space] Get Files Cats. By Param',
  GET_FILES_CATEGORIES_SUCCESS: '[Learning Space] Get Files Cats. Success',
  IS_UPLOADING: '[Learning] Set Is Uploading',
  HIGHLIGHT_FILE: '[Learning Space] Hightlight File',
  UNHIGHLIGHT_FILE: '[Learning Space] Unhightlight File',
  GET_FACILITATOR_SPACES_START: '[Learning Space] Get Fac. Spaces',
  GET_FACILITATOR_SPACES_SUCCESS: '[Learning Space] Get Fac. Spaces Success',
  GET_FACILITATOR_OVERVIEW_BY_USER_ID_START: '[Learning Space] Get Fac. Overview By User Id',
  GET_FACILITATOR_OVERVIEW_BY_USER_ID_SUCCESS:
    '[Learning Space] Get Fac. Overview By User Id Success',
  TOGGLE_FACILITATOR_OVERVIEW_EXPANDED_STATE_BY_USER_ID:
    '[Learning Space] Toggle Facilitator User Space View',
} as const;

/** With it, the server is asked also for what is known already. */
interface Force {
  forceUpdate?: boolean;
}

// The space

/** The next space to be opened is shown as those see it who facilitate it. */
export const setFacilitatorView = createAction(LearningSpaceActions.SET_FACILITATOR_VIEW);
export const clearFacilitatorView = createAction(LearningSpaceActions.CLEAR_FACILITATOR_VIEW);
export const setLearningSpaceTab = createAction(
  LearningSpaceActions.SET_TAB,
  props<{ activeTabType: LearningSpaceTabType }>(),
);

/** Opens the space that the address names. What the slice holds of another one is dropped. */
export const getUserSpace = createAction(
  LearningSpaceActions.GET_USER_SPACE_START,
  props<{ classid: string } & Force>(),
);
export const getUserSpaceSuccess = createAction(
  LearningSpaceActions.GET_USER_SPACE_SUCCESS,
  props<{ userSpace: UserLearningSpace }>(),
);
/** What it says of the user's progress is out of date. */
export const purgeUserSpace = createAction(LearningSpaceActions.PURGE_USER_SPACE);

// Its feed

export const getFeed = createAction(
  LearningSpaceActions.GET_FEED_START,
  (force: Force = {}) => force,
);
export const getFeedSuccess = createAction(
  LearningSpaceActions.GET_FEED_SUCCESS,
  props<{ feed: FeedEvent[] }>(),
);
/** Opens the comments of an event, or closes them when it names none. */
export const setCommentingOnFeedEventWithId = createAction(
  LearningSpaceActions.SET_COMMENTING_ON_FEED_EVENT_WITH_ID,
  props<{ currentlyCommentingOnFeedEventWithId?: number }>(),
);
export const commentOnEvent = createAction(
  LearningSpaceActions.COMMENT_ON_EVENT_START,
  /** The text as HTML. */
  props<{ eventId: number; text: string }>(),
);
export const commentOnEventSuccess = createAction(
  LearningSpaceActions.COMMENT_ON_EVENT_SUCCESS,
  props<{ eventId: number; commentsForEvent: FeedEventComment[] }>(),
);
export const sendGroupMessage = createAction(
  LearningSpaceActions.SEND_GROUP_MSG_START,
  /** The message as HTML. */
  props<{ learningSpaceId: number; message: string }>(),
);
/** The server has taken it, and sends the feed of that space. */
export const sendGroupMessageSuccess = createAction(
  LearningSpaceActions.SEND_GROUP_MSG_SUCCESS,
  props<{ learningSpaceId: number; feed: FeedEvent[] }>(),
);
export const likeEvent = createAction(
  LearningSpaceActions.SET_LIKE_EVENT_START,
  props<{ eventId: number; currentUserId: number }>(),
);
export const likeEventSuccess = createAction(
  LearningSpaceActions.SET_LIKE_EVENT_SUCCESS,
  props<{ eventId: number; currentUserId: number }>(),
);
export const unlikeEvent = createAction(
  LearningSpaceActions.SET_UNLIKE_EVENT_START,
  props<{ eventId: number; currentUserId: number }>(),
);
export const unlikeEventSuccess = createAction(
  LearningSpaceActions.SET_UNLIKE_EVENT_SUCCESS,
  props<{ eventId: number; currentUserId: number }>(),
);
/** Shows some more events. */
export const incFeedRequestWindow = createAction(LearningSpaceActions.INC_FEED_REQUEST_WINDOW);
export const setFeedFilterByUserId = createAction(
  LearningSpaceActions.SET_FEED_FILTER_BY_USER_ID,
  props<{ filterByUserId: number }>(),
);
export const setFeedFilterByEventType = createAction(
  LearningSpaceActions.SET_FEED_FILTER_BY_EVENT_TYPE,
  props<{ filterByEventType: FeedEventKind }>(),
);
export const clearFeedFilters = createAction(LearningSpaceActions.CLEAR_FEED_FILTERS);
export const clearFeedFilterByUserId = createAction(
  LearningSpaceActions.CLEAR_FEED_FILTER_BY_USER_ID,
);
export const clearFeedFilterByEventType = createAction(
  LearningSpaceActions.CLEAR_FEED_FILTERS_BY_EVENT_TYPE,
);

// Its files

export const getFilesCategories = createAction(
  LearningSpaceActions.GET_FILES_CATEGORIES_START,
  (force: Force = {}) => force,
);
/** Loads some of the folders anew, after an upload. The others stay as they are. */
export const getFilesCategoriesByParam = createAction(
  LearningSpaceActions.GET_FILES_CATEGORIES_BY_PARAM_START,
  props<{ fileCategoryIds: number[] }>(),
);
/** These are all folders of the space. */
export const getFilesCategoriesSuccess = createAction(
  LearningSpaceActions.GET_FILES_CATEGORIES_SUCCESS,
  props<{ filesByCategories: FileCategory[] }>(),
);
export const setIsUploading = createAction(
  LearningSpaceActions.IS_UPLOADING,
  props<{ isUploading: boolean }>(),
);
/** Marks a file in the list, which scrolls to it. */
export const highlightFile = createAction(
  LearningSpaceActions.HIGHLIGHT_FILE,
  props<{ highlightFileWithId: number }>(),
);
export const unhighlightFile = createAction(LearningSpaceActions.UNHIGHLIGHT_FILE);

// For those who facilitate spaces

export const getFacilitatorSpaces = createAction(LearningSpaceActions.GET_FACILITATOR_SPACES_START);
export const getFacilitatorSpacesSuccess = createAction(
  LearningSpaceActions.GET_FACILITATOR_SPACES_SUCCESS,
  props<{ facilitatorSpaces: FacilitatorSpace[] }>(),
);
/** Loads the open space as one of its learners has it. */
export const getFacilitatorUserSpace = createAction(
  LearningSpaceActions.GET_FACILITATOR_OVERVIEW_BY_USER_ID_START,
  props<{ userId: number }>(),
);
export const getFacilitatorUserSpaceSuccess = createAction(
  LearningSpaceActions.GET_FACILITATOR_OVERVIEW_BY_USER_ID_SUCCESS,
  props<{ userId: number; userSpace: UserLearningSpace }>(),
);
/** Shows what a learner has done, or hides it. */
export const toggleFacilitatorUserSpace = createAction(
  LearningSpaceActions.TOGGLE_FACILITATOR_OVERVIEW_EXPANDED_STATE_BY_USER_ID,
  props<{ userId: number }>(),
);
