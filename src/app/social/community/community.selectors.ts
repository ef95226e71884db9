/*
 * Derives from the community's state what the effects and the screens read. The selectors build on
 * each other and are memoized, so a derived list stays the same object until one of its inputs
 * changes. The id 0 stands for no selection: as a channel it means all of them, and as a thread
 * it's the fallback while none has been opened.
 */
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CommunityState } from './community.reducer';

/**
 * The name has to be the key under which the reducer is registered.
 */
export const selectCommunity = createFeatureSelector<CommunityState>('community');
/**
 * May be undefined, hence the `?.` in the selectors built on it.
 */
const selectFailures = createSelector(selectCommunity, ({ failures }) => failures);

export const selectCommunityDisplayType = createSelector(
  selectCommunity,
  ({ displayType }) => displayType,
);

// Channels, always in the order of their ids

const selectChannelsById = createSelector(selectCommunity, ({ channelsById }) => channelsById);
export const selectSelectedChannelId = createSelector(
  selectCommunity,
  ({ selectedChannelId }) => selectedChannelId,
);
/** All of them, or the one that the route names. */
export const selectVisibleChannels = createSelector(
  selectChannelsById,
  selectSelectedChannelId,
  (channels, selected) => Object.values(channels).filter(({ id }) => !selected || id === selected),
);
/**
 * Undefined while no channel is selected or the selected one isn't loaded yet.
 */
export const selectSelectedChannelTitle = createSelector(
  selectChannelsById,
  selectSelectedChannelId,
  (channels, selected) => channels[selected]?.title,
);
/**
 * True from the start, before anything has been requested, as the initial state says so.
 */
export const selectCommunityChannelsLoading = createSelector(
  selectCommunity,
  ({ loadingStatus }) => loadingStatus.channels,
);
export const selectCommunityChannelsFailure = createSelector(
  selectFailures,
  (failures) => failures?.channels,
);

// Lists of threads

const selectThreadsByChannelId = createSelector(
  selectCommunity,
  ({ threadsByChannelId }) => threadsByChannelId,
);
/**
 * Integer keys are listed in ascending order, so the threads of channel 2 precede those of channel
 * 10, whichever was loaded first.
 */
export const selectAllThreads = createSelector(selectThreadsByChannelId, (lists) =>
  Object.values(lists).flat(),
);
/**
 * A known channel without threads gives an empty list. One that isn't in the store, such as 0 or
 * one not loaded yet, gives the threads of all.
 */
export const selectThreadsOfSelectedChannel = createSelector(
  selectThreadsByChannelId,
  selectAllThreads,
  selectChannelsById,
  selectSelectedChannelId,
  (lists, all, channels, selected) => (selected in channels ? (lists[selected] ?? []) : all),
);
/** Without a channel, those of all. */
export const selectThreadsOfChannel = (channelId?: number) =>
  createSelector(selectThreadsByChannelId, selectAllThreads, (lists, all) =>
    channelId ? lists[channelId] : all,
  );
export const selectCommunityThreadsLoading = createSelector(
  selectCommunity,
  ({ loadingStatus }) => loadingStatus.threads,
);
export const selectCommunityThreadsFailure = createSelector(
  selectFailures,
  (failures) => failures?.threads,
);

// The thread that is shown

export const selectCurrentThreadId = createSelector(
  selectCommunity,
  ({ currentlyDisplayingThreadWithId }) => currentlyDisplayingThreadWithId,
);
/**
 * Each call makes a new selector with its own memory, so keep the result rather than calling this
 * again for each read.
 */
export const selectThread = (threadId: number) =>
  createSelector(selectCommunity, ({ threadsById }) => threadsById[threadId]);
export const selectCurrentThread = createSelector(
  selectCommunity,
  selectCurrentThreadId,
  ({ threadsById }, id = 0) => threadsById[id],
);
export const selectCurrentThreadRootPost = createSelector(
  selectCurrentThread,
  (thread) => thread?.post,
);
/** Not while a thread that is there already is loaded anew. */
export const selectCurrentThreadIsLoading = createSelector(
  selectCommunity,
  selectCurrentThreadId,
  selectCurrentThread,
  ({ loadingStatus }, id = 0, thread) => !thread && loadingStatus.threadsById[id] === true,
);
/**
 * Failures of threads are kept by id, so one that failed earlier doesn't show up on another
 * thread.
 */
export const selectCurrentThreadFailure = createSelector(
  selectFailures,
  selectCurrentThreadId,
  (failures, id = 0) => failures?.threadsById?.[id],
);
export const selectCurrentThreadVisits = createSelector(
  selectCurrentThread,
  (thread) => thread?.visits,
);
/** Only the top level. What answers a post keeps the server's order. */
export const selectCurrentThreadSortedPosts = createSelector(selectCurrentThread, (thread) =>
  thread?.posts.toSorted((one, other) => one.datecreated - other.datecreated),
);
/**
 * Keeps its value until `unhighlightMessage` clears it or another message is highlighted; opening
 * another thread doesn't reset it.
 */
export const selectHighlightMessageWithId = createSelector(
  selectCommunity,
  ({ highlightMessageWithId }) => highlightMessageWithId,
);
/** The thread has a page of its own, rather than a place inside another screen. */
export const selectCommunityIsStandAlone = createSelector(
  selectRouteParam('threadid'),
  (threadid) => threadid !== undefined,
);
