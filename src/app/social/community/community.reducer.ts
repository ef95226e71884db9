import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import type {
  CommunityChannel,
  CommunityDisplayType,
  CommunityPost,
  CommunityThread,
  CommunityThreadSummary,
} from './community';
import * as actions from './community.actions';

interface Loads {
  channels: boolean;
  threads: boolean;
  /** By the thread's id. */
  threadsById: Record<number, boolean>;
}

export interface CommunityState extends LoadStatus<Loads> {
  channelsById: Record<number, CommunityChannel>;
  currentlyDisplayingThreadWithId?: number;
  displayType: CommunityDisplayType;
  /** The post to be marked and scrolled to. */
  highlightMessageWithId?: number;
  /** The channel that the route names, or 0 for all of them. */
  selectedChannelId: number;
  threadsByChannelId: Record<number, CommunityThreadSummary[]>;
  threadsById: Record<number, CommunityThread>;
}

const initialState: CommunityState = {
  channelsById: {},
  displayType: 'THREADS',
  loadingStatus: { channels: true, threads: true, threadsById: {} },
  selectedChannelId: 0,
  threadsByChannelId: {},
  threadsById: {},
};

export const communityReducer = withLoads<CommunityState>(
  {
    channels: load(actions.getChannels, actions.getChannelsSuccess),
    threads: load(actions.getThreads, actions.getThreadsSuccess),
    threadsById: load(
      actions.getCommunityThreadById,
      actions.getCommunityThreadByIdSuccess,
      ({ threadId }) => threadId,
    ),
  },
  createReducer(
    initialState,
    on(actions.getChannelsSuccess, (state, { channels }) => ({
      ...state,
      channelsById: { ...state.channelsById, ...byId(channels) },
    })),
    on(actions.getThreads, (state, { forceUpdate }) =>
      // The answer to a new thread must not close another one that the user has opened meanwhile.
      forceUpdate ? state : { ...state, displayType: 'THREADS' as const },
    ),
    on(actions.getThreadsSuccess, (state, { threads }) => ({
      ...state,
      threadsByChannelId: fileThreads(state.threadsByChannelId, threads),
    })),
    on(actions.getCommunityThreadById, (state, { threadId, forceUpdate }) =>
      // The answer to a reply must not bring back a thread that the user has left meanwhile.
      forceUpdate
        ? state
        : {
            ...state,
            currentlyDisplayingThreadWithId: threadId,
            displayType: 'THREAD' as const,
          },
    ),
    on(actions.getCommunityThreadByIdSuccess, (state, { threadId, thread }) => ({
      ...state,
      threadsById: { ...state.threadsById, [threadId]: thread },
      threadsByChannelId: updateSummary(state.threadsByChannelId, threadId, thread),
    })),
    // Until the thread is loaded anew, the old text would be back.
    on(actions.replyToMessageSuccess, (state, { reply }) =>
      reply?.editedMessageId
        ? changePost(state, reply.threadId, reply.editedMessageId, { text: reply.message })
        : state,
    ),
    on(actions.toggleLikeMessageSuccess, (state, { threadId, messageId, likes }) =>
      changePost(state, threadId, messageId, { likes }),
    ),
    on(actions.setSelectedChannel, (state, { selectedChannelId }) => ({
      ...state,
      selectedChannelId,
    })),
    on(actions.setCommunityDisplayType, (state, { displayType }) => ({ ...state, displayType })),
    on(actions.highlightMessage, (state, { highlightMessageWithId }) => ({
      ...state,
      highlightMessageWithId,
    })),
    on(actions.unhighlightMessage, (state) => ({ ...state, highlightMessageWithId: undefined })),
  ),
);

const byId = <T extends { id: number }>(list: T[]): Record<number, T> =>
  Object.fromEntries(list.map((one) => [one.id, one]));

/** New threads come last in their channel, and known ones keep their place. */
function fileThreads(
  lists: CommunityState['threadsByChannelId'],
  threads: CommunityThreadSummary[],
): CommunityState['threadsByChannelId'] {
  const filed = { ...lists };
  for (const channel of new Set(threads.map(({ forumid }) => forumid))) {
    const its = threads.filter(({ forumid }) => forumid === channel);
    const known = [...(lists[channel] ?? []), ...its];
    filed[channel] = [...new Map(known.map((thread) => [thread.id, thread])).values()];
  }
  return filed;
}

/** The lists aren't loaded again, but the user has read the thread now, and may have written in it. */
function updateSummary(
  lists: CommunityState['threadsByChannelId'],
  id: number,
  { post, posts }: CommunityThread,
): CommunityState['threadsByChannelId'] {
  const latest = latestOf({ ...post, replies: posts });
  const update = (summary: CommunityThreadSummary): CommunityThreadSummary =>
    summary.id === id
      ? {
          ...summary,
          lastmessagedate: latest.datecreated,
          lastmessagetext: latest.text,
          unviewedComments: false,
        }
      : summary;
  return Object.fromEntries(
    Object.entries(lists).map(([channel, threads]) => [channel, threads.map(update)]),
  );
}

/** The newest of a post and all that answers it. */
const latestOf = (post: CommunityPost): CommunityPost =>
  post.replies
    .map(latestOf)
    .reduce((one, other) => (other.datecreated > one.datecreated ? other : one), post);

function changePost(
  state: CommunityState,
  threadId: number,
  id: number,
  changes: Partial<CommunityPost>,
): CommunityState {
  const thread = state.threadsById[threadId];
  if (!thread) return state;
  const change = (post: CommunityPost): CommunityPost =>
    post.id === id ? { ...post, ...changes } : { ...post, replies: post.replies.map(change) };
  const changed = { ...thread, post: change(thread.post), posts: thread.posts.map(change) };
  return { ...state, threadsById: { ...state.threadsById, [threadId]: changed } };
}
