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
    on(actions.getCommunityThreadByIdSuccess, (state, { threadId, thread }) =>
      putThread(state, threadId, thread),
    ),
    // The thread is loaded anew, but that may take a while, or fail.
    on(actions.replyToMessageSuccess, (state, { reply, post, deletion }) => {
      if (deletion) {
        return changePosts(state, deletion.threadId, (posts) =>
          posts.filter(({ id }) => id !== deletion.messageId),
        );
      }
      if (reply?.editedMessageId) {
        return changePost(state, reply.threadId, reply.editedMessageId, () => ({
          text: reply.message,
        }));
      }
      return post
        ? changePost(state, post.threadid, post.parentid, ({ replies }) => ({
            replies: [...replies, post],
          }))
        : state;
    }),
    on(actions.toggleLikeMessageSuccess, (state, { threadId, messageId, likes }) =>
      changePost(state, threadId, messageId, () => ({ likes })),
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

function putThread(state: CommunityState, id: number, thread: CommunityThread): CommunityState {
  return {
    ...state,
    threadsById: { ...state.threadsById, [id]: thread },
    threadsByChannelId: updateSummary(state.threadsByChannelId, id, thread),
  };
}

/** Changes each list of posts in a thread, however deep. */
function changePosts(
  state: CommunityState,
  threadId: number,
  change: (posts: CommunityPost[]) => CommunityPost[],
): CommunityState {
  const thread = state.threadsById[threadId];
  if (!thread) return state;
  const changeAll = (posts: CommunityPost[]): CommunityPost[] =>
    change(posts).map((post) => ({ ...post, replies: changeAll(post.replies) }));
  // The top level answers what began the thread.
  const [root] = changeAll([{ ...thread.post, replies: thread.posts }]);
  if (!root) return state;
  const post = { ...root, replies: thread.post.replies };
  return putThread(state, threadId, { ...thread, post, posts: root.replies });
}

const changePost = (
  state: CommunityState,
  threadId: number,
  id: number,
  change: (post: CommunityPost) => Partial<CommunityPost>,
): CommunityState =>
  changePosts(state, threadId, (posts) =>
    posts.map((post) => (post.id === id ? { ...post, ...change(post) } : post)),
  );
