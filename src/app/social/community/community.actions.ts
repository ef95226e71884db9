import { createAction, props } from '@ngrx/store';
import type {
  CommunityChannel,
  CommunityDisplayType,
  CommunityPost,
  CommunityThread,
  CommunityThreadSummary,
} from './community';

export const CommunityActions = {
  GET_THREADS: '[Community] Get Threads',
  GET_THREADS_SUCCESS: '[Community] Get Threads Success',
  GET_CHANNELS: '[Community] Get Channels',
  GET_CHANNELS_SUCCESS: '[Community] Get Channels Success',
  GET_THREAD_BY_ID: '[Community] Get Community Thread By Id',
  GET_THREAD_BY_ID_SUCCESS: '[Community] Get Community Thread By Id Success',
  REPLY_TO_MESSAGE: '[Community] Reply To Message',
  REPLY_TO_MESSAGE_SUCCESS: '[Community] Reply To Message Success',
  TOGGLE_LIKE_MESSAGE: '[Community] Toggle Like Message',
  TOGGLE_LIKE_MESSAGE_SUCCESS: '[Community] Toggle Like Message Success',
  SET_SELECTED_CHANNEL: '[Community] Set Selected Channel',
  SET_DISPLAY_TYPE: '[Community] Set Community Display Type',
  HIGHLIGHT_MESSAGE: '[Community] Hightlight Message',
  UNHIGHLIGHT_MESSAGE: '[Community] Unhightlight Message',
  DELETE_MESSAGE: '[Community] Delete Message',
  CREATE_THREAD: '[Community] Create Thread',
  CREATE_THREAD_SUCCESS: '[Community] Create Thread Success',
  DETERMINE_DISPLAY_TYPE: '[Community] Determine Display Type',
  DISPLAY_THREAD_WITH_ID: '[Community] Display Thread w/Id',
  NAVIGATE_TO_THREAD_WITH_ID: '[Community] Nav. to Thread w/Id',
} as const;

/** Shows the lists of threads. */
export const getThreads = createAction(
  CommunityActions.GET_THREADS,
  (load: { forceUpdate?: boolean } = {}) => load,
);
export const getThreadsSuccess = createAction(
  CommunityActions.GET_THREADS_SUCCESS,
  props<{ threads: CommunityThreadSummary[] }>(),
);
export const getChannels = createAction(
  CommunityActions.GET_CHANNELS,
  (load: { forceUpdate?: boolean } = {}) => load,
);
export const getChannelsSuccess = createAction(
  CommunityActions.GET_CHANNELS_SUCCESS,
  props<{ channels: CommunityChannel[] }>(),
);

/** Shows a thread. With `forceUpdate`, it's only loaded anew, and the user stays where they are. */
export const getCommunityThreadById = createAction(
  CommunityActions.GET_THREAD_BY_ID,
  props<{ threadId: number; forceUpdate?: boolean }>(),
);
export const getCommunityThreadByIdSuccess = createAction(
  CommunityActions.GET_THREAD_BY_ID_SUCCESS,
  props<{ threadId: number; thread: CommunityThread }>(),
);

export const replyToMessage = createAction(
  CommunityActions.REPLY_TO_MESSAGE,
  props<{
    /** As HTML. */
    message: string;
    threadId: number;
    /** The post that is answered, also by a message that the user edits. */
    replyId: number;
    userIsEditingOwnMessage: boolean;
    editedMessageId?: number;
  }>(),
);
export const toggleLikeMessage = createAction(
  CommunityActions.TOGGLE_LIKE_MESSAGE,
  props<{ threadId: number; messageId: number }>(),
);
export const toggleLikeMessageSuccess = createAction(
  CommunityActions.TOGGLE_LIKE_MESSAGE_SUCCESS,
  props<{ threadId: number; messageId: number; likes: number }>(),
);
export const deleteMessage = createAction(
  CommunityActions.DELETE_MESSAGE,
  props<{ threadId: number; messageId: number; overwrite?: boolean }>(),
);
/** The server has taken a message, new or edited, or has deleted one. */
export const replyToMessageSuccess = createAction(
  CommunityActions.REPLY_TO_MESSAGE_SUCCESS,
  (done: {
    reply?: ReturnType<typeof replyToMessage>;
    /** Stands for a new message until the thread is loaded anew. */
    post?: CommunityPost;
    deletion?: ReturnType<typeof deleteMessage>;
  }) => done,
);

/** Without a channel, the thread goes to the one that the route names. */
export const createThread = createAction(
  CommunityActions.CREATE_THREAD,
  props<{ title: string; message: string; channelId?: number }>(),
);
export const createThreadSuccess = createAction(
  CommunityActions.CREATE_THREAD_SUCCESS,
  props<{ thread: ReturnType<typeof createThread> }>(),
);

export const setSelectedChannel = createAction(
  CommunityActions.SET_SELECTED_CHANNEL,
  props<{ selectedChannelId: number }>(),
);
export const setCommunityDisplayType = createAction(
  CommunityActions.SET_DISPLAY_TYPE,
  props<{ displayType: CommunityDisplayType }>(),
);
export const highlightMessage = createAction(
  CommunityActions.HIGHLIGHT_MESSAGE,
  props<{ highlightMessageWithId: number }>(),
);
export const unhighlightMessage = createAction(CommunityActions.UNHIGHLIGHT_MESSAGE);

/** Shows what the route names: a thread, a channel or all of them. */
export const determineDisplayType = createAction(CommunityActions.DETERMINE_DISPLAY_TYPE);
/** Opens a thread, on its own page or, outside of the community, in place. */
export const displayThreadWithId = createAction(
  CommunityActions.DISPLAY_THREAD_WITH_ID,
  props<{ threadId: number }>(),
);
export const navigateToThreadWithId = createAction(
  CommunityActions.NAVIGATE_TO_THREAD_WITH_ID,
  props<{ threadId: number }>(),
);
