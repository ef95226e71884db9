/*
 * Answers the community's actions with requests and turns the results into success actions for the
 * reducer. After a reply or a deletion, a success action changes the stored thread provisionally,
 * and a forced load later replaces it with the server's. The signals are read when an action
 * arrives, and the reducer has handled that action by then. So the order in which an effect emits
 * matters: a later action finds what an earlier one has set.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { selectRouteParams, selectUrl } from '@app/core/navigation/router.selectors';
import { requestEffect, screenEffect } from '@app/core/requests/request-effect';
import { loadEffect } from '@app/core/requests/load-effect';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ROUTER_NAVIGATED } from '@ngrx/router-store';
import { Store } from '@ngrx/store';
import {
  concatMap,
  filter,
  groupBy,
  map,
  mergeMap,
  type Observable,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import type { CommunityPost, CommunityThread } from './community';
import { CommunityPostService } from './community-post.service';
import * as actions from './community.actions';
import * as selectors from './community.selectors';
import { CommunityService } from './community.service';

/** The screens with lists of threads. */
const LISTS = /^v2\/(learningspace\/|community(?!\/thread))/;

/** Loads the community, carries to the server what the user writes there, and follows the route. */
export class CommunityEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly community = inject(CommunityService);
  private readonly posts = inject(CommunityPostService);
  private readonly router = inject(Router);
  private readonly web = inject(CoreWebServices);
  private readonly route = this.store.selectSignal(selectRouteParams);
  private readonly url = this.store.selectSignal(selectUrl);
  private readonly displayType = this.store.selectSignal(selectors.selectCommunityDisplayType);
  private readonly selectedChannelId = this.store.selectSignal(selectors.selectSelectedChannelId);
  private readonly threadId = this.store.selectSignal(selectors.selectCurrentThreadId);
  private readonly thread = this.store.selectSignal(selectors.selectCurrentThread);
  private readonly allThreads = this.store.selectSignal(selectors.selectAllThreads);

  readonly communityGetCommunityChannelsEffect$ = loadEffect({
    on: actions.getChannels,
    // The pattern expects no leading slash, unlike `url` further down. `v2/community/channel/5`
    // passes, `v2/community/thread/5` doesn't.
    refreshOn: (address) => LISTS.test(address),
    known: selectors.selectVisibleChannels,
    request: () => this.community.getChannels$(),
    success: (channels) => actions.getChannelsSuccess({ channels }),
  });

  /**
   * With threads in the store and channel 5 selected, a forced load asks for channel 5 alone. The
   * reducer merges the answer by channel, so the other lists stay.
   */
  readonly communityGetCommunityThreadsEffect$ = loadEffect({
    on: actions.getThreads,
    refreshOn: (address) => LISTS.test(address),
    known: selectors.selectThreadsOfSelectedChannel,
    // Whoever finds some threads takes them for all. So those of one channel never come first.
    request: ({ forceUpdate }) =>
      this.community.getThreads$(
        forceUpdate && this.allThreads().length ? this.selectedChannelId() : 0,
      ),
    success: (threads) => actions.getThreadsSuccess({ threads }),
  });

  /**
   * The first request starts at once. A like that succeeds before the answer is there cancels it
   * and sends another, and `take(1)` ends this with the first answer, so later likes load nothing.
   */
  readonly communitySpaceGetCommunityThreadByIdEffect$ = loadEffect({
    on: actions.getCommunityThreadById,
    refreshOn: (address) =>
      this.displayType() === 'THREAD' && /^v2\/(learningspace\/|community)/.test(address),
    // Looks up the id in the action, not the thread on display: a forced load may concern one that
    // the user has left.
    known: ({ threadId }) => selectors.selectThread(threadId),
    // What is on its way when the user likes a post may not know of it: it's asked for again.
    request: ({ threadId }) =>
      this.actions$.pipe(
        ofType(actions.toggleLikeMessageSuccess),
        startWith(undefined),
        switchMap(() => this.community.getThread$(threadId)),
        take(1),
      ),
    success: (thread, { threadId }) => actions.getCommunityThreadByIdSuccess({ threadId, thread }),
  });

  /** Somebody may have written the message after the thread was loaded. */
  readonly communityLoadHighlightedMessageEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.highlightMessage),
      filter(({ highlightMessageWithId: id }) => {
        // Undefined means that the current thread isn't in the store yet, so there is nothing to
        // compare and no second load is asked for. Only `highlightMessage` leads here, so a
        // message that the new answer lacks as well causes no loop.
        const thread = this.thread();
        return thread !== undefined && !postsOf(thread).some((post) => post.id === id);
      }),
      map(() => actions.getCommunityThreadById({ threadId: this.threadId()!, forceUpdate: true })),
    ),
  );

  /**
   * `toPost` runs for an edit, too, but the reducer then looks at `editedMessageId` first and only
   * replaces the text. A new post is appended to the replies of `replyId` until the loaded thread
   * takes its place.
   */
  readonly communitySaveReplyEffect$ = requestEffect(
    actions.replyToMessage,
    (reply) =>
      this.posts
        .replyToMessage$(
          reply.message,
          reply.threadId,
          reply.replyId,
          reply.userIsEditingOwnMessage,
          reply.editedMessageId,
        )
        .pipe(
          mergeMap(() => [
            actions.getCommunityThreadById({ threadId: reply.threadId, forceUpdate: true }),
            actions.replyToMessageSuccess({ reply, post: this.toPost(reply) }),
          ]),
        ),
    { flatten: mergeMap, reload: renewThread },
  );

  /**
   * The count changes when the server has answered, not at the press. Two presses on message 8 are
   * sent in turn, while one on message 9 goes out beside them.
   */
  readonly communityToggleLikeMessageEffect$ = requestEffect(
    actions.toggleLikeMessage,
    ({ threadId, messageId }) =>
      this.posts
        .toggleLikeMessage$(messageId)
        .pipe(map((likes) => actions.toggleLikeMessageSuccess({ threadId, messageId, likes }))),
    { flatten: concatMapOfMessage, reload: renewThread },
  );

  /**
   * Shares its success action with replies, and `deletion` tells the reducer to drop the post
   * along with its answers. If it's the post that began the thread, the reducer changes nothing,
   * and the store waits for the load.
   */
  readonly learningSpaceCommunityDeleteMessageEffect$ = requestEffect(
    actions.deleteMessage,
    (deletion) =>
      this.posts
        .deleteMessage$(deletion.messageId, deletion.overwrite)
        .pipe(
          mergeMap(() => [
            actions.getCommunityThreadById({ threadId: deletion.threadId, forceUpdate: true }),
            actions.replyToMessageSuccess({ deletion }),
          ]),
        ),
    { flatten: mergeMap, reload: renewThread },
  );

  readonly learningSpaceCommunityCreateThreadEffect = requestEffect(
    actions.createThread,
    (thread) => {
      const { title, message } = thread;
      // An id of 0 counts as none, like undefined. The selected channel is itself 0 when the route
      // names none.
      const channelId = thread.channelId || this.selectedChannelId();
      return this.community
        .createThread(channelId, title, message)
        .pipe(
          mergeMap(() => [
            actions.createThreadSuccess({ thread }),
            actions.getThreads({ forceUpdate: true }),
          ]),
        );
    },
    { flatten: mergeMap, reload: () => [actions.getThreads({ forceUpdate: true })] },
  );

  readonly communityDetermineDisplayType = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.determineDisplayType),
      mergeMap(() => {
        const { threadid, messageid } = this.route();
        // Without `forceUpdate`, `getThreads` also switches the display back to the lists.
        if (threadid === undefined) {
          return [actions.getChannels({ forceUpdate: false }), actions.getThreads()];
        }
        // The thread has to come first: it sets the current id, by which the effect for
        // highlighted messages looks for the post. The other way round, that effect would search
        // the thread shown before and might load that one anew.
        return [
          actions.getCommunityThreadById({ threadId: Number(threadid) }),
          ...(messageid === undefined
            ? []
            : [actions.highlightMessage({ highlightMessageWithId: Number(messageid) })]),
        ];
      }),
    ),
  );

  /**
   * Inside the community only the route changes here, and the thread is loaded once
   * `determineDisplayType` reads it. Elsewhere the load itself switches the display to the thread.
   */
  readonly communityDisplayThreadWithIdEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.displayThreadWithId),
      map(({ threadId }) =>
        this.url().startsWith('/v2/community')
          ? actions.navigateToThreadWithId({ threadId })
          : actions.getCommunityThreadById({ threadId }),
      ),
    ),
  );

  readonly communityNavigateToThreadWithIdEffect$ = screenEffect(
    actions.navigateToThreadWithId,
    ({ threadId }) => void this.router.navigate(['v2', 'community', 'thread', threadId]),
  );

  /**
   * Runs after each navigation, so a route without a channel clears the selection:
   * `Number(undefined)` is NaN, which becomes 0, while `channel/5` gives 5.
   */
  readonly communitySetSelectedChannelIdByRouterParamEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ROUTER_NAVIGATED),
      map(() =>
        actions.setSelectedChannel({ selectedChannelId: Number(this.route()['channelid']) || 0 }),
      ),
    ),
  );

  /** The server doesn't tell what it has made of the message. */
  private toPost({ message, threadId, replyId }: Reply): CommunityPost {
    // The negative time serves as an id that can't meet a positive one, and `parentid` tells the
    // reducer where to append the post. A missing first or last name leaves no stray space.
    const { firstname, lastname } = this.web.getCurrentUserData();
    const now = Date.now();
    return {
      id: -now,
      threadid: threadId,
      parentid: replyId,
      createdby: [firstname, lastname].filter(Boolean).join(' '),
      userimage: this.web.userProfilePicturePath,
      datecreated: now,
      text: message,
      likes: 0,
      userownsthread: true,
      replies: [],
    };
  }
}

type Reply = ReturnType<typeof actions.replyToMessage>;
type Press = ReturnType<typeof actions.toggleLikeMessage>;

/**
 * Puts each post before its answers: post 1, answered by 2, which is answered by 3, gives 1, 2, 3.
 * No thread gives an empty list.
 */
const postsOf = (thread?: CommunityThread): CommunityPost[] => {
  const withReplies = (post: CommunityPost): CommunityPost[] => [
    post,
    ...post.replies.flatMap(withReplies),
  ];
  return thread ? [thread.post, ...thread.posts].flatMap(withReplies) : [];
};

/** One after the other, or the last answer might not be that to the last press. Other messages don't wait. */
const concatMapOfMessage = ((send: (press: Press) => Observable<unknown>) =>
  (presses$: Observable<Press>) =>
    presses$.pipe(
      groupBy(({ messageId }) => messageId),
      mergeMap((ofOne$) => ofOne$.pipe(concatMap(send))),
    )) as typeof concatMap;

/**
 * Fits replies, likes and deletions alike, as each carries a `threadId`. Being forced, the load
 * doesn't change which thread is shown.
 */
const renewThread = ({ threadId }: { threadId: number }) => [
  actions.getCommunityThreadById({ threadId, forceUpdate: true }),
];
