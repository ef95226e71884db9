/*
 * Turns the actions of a learning space into requests, and the answers into success actions for
 * the store. The space has to come first, because the requests for its feed, its folders and its
 * learners take their ids from what the store holds of it. Comments, messages and uploads lead to
 * a forced load of the feed. Likes go the other way round: they change the store at once, are sent
 * afterwards, and are undone if the request fails.
 */
import { inject } from '@angular/core';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { requestEffect } from '@app/core/requests/request-effect';
import { loadEffect } from '@app/core/requests/load-effect';
import { requestFailed } from '@app/core/requests/loading.actions';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { refusalOf } from '@app/core/server/failure';
import {
  createThreadSuccess,
  replyToMessageSuccess,
} from '@app/social/community/community.actions';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  catchError,
  concat,
  concatMap,
  EMPTY,
  filter,
  groupBy,
  ignoreElements,
  map,
  mergeMap,
  type Observable,
  of,
} from 'rxjs';
import { FileSharingV2Mk2Service } from '@app/files/data';
import { isSpaceId } from './learning-space';
import { LearningSpaceV2FacilitatorOverviewService } from './learning-space-v2-facilitator-overview.service';
import { LearningSpaceV2FeedEventService } from './learning-space-v2-feed-event.service';
import { LearningSpaceV2FeedService } from './learning-space-v2-feed.service';
import { LearningSpaceV2Service } from './learning-space-v2.service';
import * as actions from './learning-space.actions';
import * as selectors from './learning-space.selectors';

/**
 * The slash at the end matters where the address is compared: '/v2/learningspace/1' matches, the
 * list at '/v2/learningspaces' doesn't.
 */
const SPACE = 'v2/learningspace/';
/**
 * Both actions have the same fields, so only their type tells a like from an unlike.
 */
type Like = ReturnType<typeof actions.likeEvent | typeof actions.unlikeEvent>;

/**
 * An array, because it serves both as the reload of a request and as a part of a concat. The force
 * is needed since the feed is usually known already.
 */
const renewFeed = () => [actions.getFeed({ forceUpdate: true })];

/**
 * Loads the open space and all that belongs to it, and carries to the server what its members do
 * there. An answer about another space comes too late, and changes nothing.
 */
export class LearningSpaceEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly spaces = inject(LearningSpaceV2Service);
  private readonly learners = inject(LearningSpaceV2FacilitatorOverviewService);
  private readonly feed = inject(LearningSpaceV2FeedService);
  private readonly events = inject(LearningSpaceV2FeedEventService);
  private readonly files = inject(FileSharingV2Mk2Service);
  private readonly web = inject(CoreWebServices);
  /**
   * These signals are read when an effect runs, so a request gets the state of that moment and not
   * that of the start.
   */
  private readonly url = this.store.selectSignal(selectUrl);
  private readonly isFeedLoading = this.store.selectSignal(selectors.selectFeedLoading);
  private readonly feedEvents = this.store.selectSignal(selectors.selectFeedEvents);
  private readonly openSpaceId = this.store.selectSignal(selectors.selectOpenSpaceId);
  private readonly facilitatorView = this.store.selectSignal(selectors.selectFacilitatorView);
  private readonly folderIds = this.store.selectSignal(selectors.selectFileCategoryIds);
  private readonly folders = this.store.selectSignal(selectors.selectFilesByCategories);

  readonly learningSpaceGetUserSpaceEffect$ = loadEffect({
    on: actions.getUserSpace,
    refreshOn: SPACE,
    about: selectors.selectOpenSpaceId,
    // The user may have changed the view meanwhile.
    onlyLatest: true,
    known: selectors.selectUserSpace,
    // An id that isn't one of a space sends no request and yields no action. The view is read
    // here, so setFacilitatorView has to be dispatched before getUserSpace.
    request: ({ classid }) =>
      isSpaceId(classid) ? this.spaces.getSpace$(classid, this.facilitatorView()) : EMPTY,
    success: (userSpace) => actions.getUserSpaceSuccess({ userSpace }),
  });

  readonly learningSpaceGetFeedEffect$ = loadEffect({
    on: actions.getFeed,
    refreshOn: SPACE,
    about: selectors.selectOpenSpaceId,
    onlyLatest: true,
    known: selectors.selectFeedEvents,
    // Expects a space to be open. The feed service checks the id again and emits nothing for one
    // that it turns down.
    request: () => this.feed.getFeed$(this.openSpaceId()!),
    success: (feed) => actions.getFeedSuccess({ feed }),
  });

  /**
   * Comments on different events may be on their way together, and mergeMap lets none cancel
   * another. The success action also sets off learningSpaceRenewFeedEffect$.
   */
  readonly learningSpaceCommentOnFeedEventEffect$ = requestEffect(
    actions.commentOnEvent,
    ({ eventId, text }) =>
      this.events
        .commentOnEvent$(eventId, text)
        .pipe(
          map((commentsForEvent) => actions.commentOnEventSuccess({ eventId, commentsForEvent })),
        ),
    { flatten: mergeMap, reload: renewFeed },
  );

  /**
   * The id of the space travels on with the answer, since by then the open space may be a
   * different one from the one written to.
   */
  readonly learningSpaceSendGroupMesageEffect$ = requestEffect(
    actions.sendGroupMessage,
    ({ learningSpaceId, message }) =>
      this.feed
        .sendGroupMessage$(learningSpaceId, message)
        .pipe(map((feed) => actions.sendGroupMessageSuccess({ learningSpaceId, feed }))),
    // The user may write to the next group before the first one has its message.
    { flatten: mergeMap, reload: renewFeed },
  );

  /** What was on its way doesn't know yet what the user has written or uploaded. */
  readonly learningSpaceRenewFeedEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        actions.commentOnEventSuccess,
        actions.sendGroupMessageSuccess,
        actions.getFilesCategoriesByParam,
        createThreadSuccess,
        replyToMessageSuccess,
      ),
      filter(() => this.url().startsWith(`/${SPACE}`)),
      map(() => actions.getFeed({ forceUpdate: true })),
    ),
  );

  /** A like shows at once. */
  readonly learningSpaceLikeEventEffect$ = createEffect(() =>
    this.actions$.pipe(ofType(actions.likeEvent), map(actions.likeEventSuccess)),
  );

  /**
   * Changes only the store. The server hears of it through learningSpaceSendLikesEffect$, which
   * listens to the same action.
   */
  readonly learningSpaceUnlikeEventEffect$ = createEffect(() =>
    this.actions$.pipe(ofType(actions.unlikeEvent), map(actions.unlikeEventSuccess)),
  );

  /** Those of one event go one after the other, so that the last press counts. */
  readonly learningSpaceSendLikesEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.likeEvent, actions.unlikeEvent),
      groupBy(({ eventId }) => eventId),
      mergeMap((presses$) => presses$.pipe(concatMap((press) => this.sendLike$(press)))),
    ),
  );

  /**
   * The ids of the folders come with the space, so the space has to be loaded before this can ask
   * for them.
   */
  readonly learningSpaceFilesGetCategories = loadEffect({
    on: actions.getFilesCategories,
    refreshOn: SPACE,
    about: selectors.selectOpenSpaceId,
    known: selectors.selectFilesByCategories,
    // A space without folders is answered with an empty list right here. The load then succeeds
    // without a request that names no ids.
    request: () => (this.folderIds().length ? this.files.getCategories$(this.folderIds()) : of([])),
    success: (filesByCategories) => actions.getFilesCategoriesSuccess({ filesByCategories }),
  });

  /**
   * Puts the renewed folders in the place of the old ones. With folders 5 and 6 in the store and
   * only 5 renewed, 6 is kept and the order stays. The filter comes after the catchError, so a
   * failure is dropped as well when none of the folders is in the store any more. The flag is
   * lowered after the outcome, so the button isn't free before the new list or the failure is
   * stored.
   */
  readonly learningSpaceFilesGetCategoryByIdEffect$ = requestEffect(
    actions.getFilesCategoriesByParam,
    ({ fileCategoryIds }) =>
      this.files.getCategories$(fileCategoryIds).pipe(
        map((renewed) =>
          actions.getFilesCategoriesSuccess({
            filesByCategories: this.folders().map(
              (folder) => renewed.find(({ id }) => id === folder.id) ?? folder,
            ),
          }),
        ),
        // The file has arrived. So the user is to try the folders again, not the upload.
        catchError((error: unknown) =>
          of(
            requestFailed({
              load: actions.getFilesCategories({ forceUpdate: true }),
              reason: refusalOf(error),
            }),
          ),
        ),
        // The user may be in another space by now.
        filter(() => this.folders().some(({ id }) => fileCategoryIds.includes(id))),
        mergeMap((outcome) => [outcome, actions.setIsUploading({ isUploading: false })]),
      ),
    { flatten: mergeMap },
  );

  /** The feed also tells of files that have come since the folders were loaded. */
  readonly learningSpaceFindHighlightedFileEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.highlightFile),
      filter(({ highlightFileWithId }) => {
        // Without folders in the store there is nothing to renew, and the files component asks for
        // them itself when it is created. With files 1 and 2 loaded, highlighting 2 does nothing,
        // while highlighting 3 loads the folders again.
        const files = this.folders().flatMap(({ entries }) => entries);
        return this.folders().length > 0 && !files.some(({ id }) => id === highlightFileWithId);
      }),
      map(() => actions.getFilesCategories({ forceUpdate: true })),
    ),
  );

  /**
   * It has no 'about', since this list doesn't depend on the open space.
   */
  readonly learningSpaceGetFacilitatorSpacesEffect$ = loadEffect({
    on: actions.getFacilitatorSpaces,
    refreshOn: 'v2/learningspaces',
    known: selectors.selectFacilitatorSpaces,
    request: () => this.spaces.getFacilitatorLearningSpaces$(),
    success: (facilitatorSpaces) => actions.getFacilitatorSpacesSuccess({ facilitatorSpaces }),
  });

  readonly learningSpaceGetFacilitatorUserSpaceById$ = loadEffect({
    on: actions.getFacilitatorUserSpace,
    refreshOn: SPACE,
    about: selectors.selectOpenSpaceId,
    // What is known is looked up for each learner, so having one of them loaded doesn't stand in
    // for another.
    known: ({ userId }) => selectors.selectFacilitatorUserSpace(userId),
    request: ({ userId }) =>
      this.learners.getFacilitatorUserSpacebyId$(this.openSpaceId()!, userId),
    // The id of the learner is taken from the action that asked, so the answer is stored under the
    // right one.
    success: (userSpace, { userId }) =>
      actions.getFacilitatorUserSpaceSuccess({ userId, userSpace }),
  });

  /** What the server refuses is taken back. */
  private sendLike$({ type, eventId, currentUserId }: Like): Observable<Action> {
    // Called when it is this press's turn, after the earlier ones of the same event have ended.
    const isLike = type === actions.likeEvent.type;
    // The opposite success action changes the store without sending anything, because only
    // likeEvent and unlikeEvent go to the server.
    const takeBack = isLike ? actions.unlikeEventSuccess : actions.likeEventSuccess;
    // What is on its way already won't know of the like.
    const renewal = this.isFeedLoading() ? renewFeed() : [];
    // The feed is asked for only after the server has answered, so that it includes the press. If
    // a like of event 7 fails while the feed is loading, this emits unlikeEventSuccess for 7 and
    // then the forced getFeed. The error is caught in here, as it would otherwise end the stream
    // that sends all later likes.
    return concat(
      (isLike ? this.events.likeEvent(eventId) : this.events.unlikeEvent(eventId)).pipe(
        ignoreElements(),
        catchError(() => of(takeBack({ eventId, currentUserId }))),
      ),
      renewal,
    );
  }
}
