/*
 * Runs the slice's reducer, effects and selectors together against a fake server: the tests
 * dispatch actions, answer the requests that follow and read the result through the selectors.
 * They cover changes between spaces, when something is asked for again, folders and uploads, the
 * paging and filters of the feed, likes and comments, and the learner's next activity. The order
 * of the answers matters in many of them, since they hold requests back to see what a late or
 * failed answer does.
 */
import { contentHasEnded, invalidateAllTags } from '@app/activities/data/activities.actions';
import { resetLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { updateTrackingSuccess } from '@app/files/data/file-sharing.actions';
import { replyToMessageSuccess } from '@app/social/community/community.actions';
import { TestBed } from '@angular/core/testing';
import { HttpTestingController } from '@angular/common/http/testing';
import { ROUTER_NAVIGATED } from '@ngrx/router-store';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { startSlices } from '@testing/slice';
import type { FeedEvent } from './feed-event';
import type { LearningSpaceEduStep, UserLearningSpace } from './learning-space';
import { LearningSpaceInvalidateEffects } from './learning-space-invalidate.effects';
import * as actions from './learning-space.actions';
import { LearningSpaceEffects } from './learning-space.effects';
import { learningSpaceReducer } from './learning-space.reducer';
import * as selectors from './learning-space.selectors';

/**
 * Folders 5 and 6 are those of any space made here, which is why the file requests below ask for
 * ids=5&ids=6.
 */
const space = (changes: Partial<UserLearningSpace> = {}): UserLearningSpace => ({
  classid: 1,
  title: 'Space',
  filecategoryids: [5, 6],
  eduSteps: [],
  progress: 0,
  users: [],
  ...changes,
});

/**
 * By default from user 11, 'Ada Ek'. Tests that depend on order, author or kind change only those
 * fields.
 */
const event = (changes: Partial<FeedEvent> = {}): FeedEvent => ({
  id: 1,
  userid: 11,
  firstName: 'Ada',
  lastName: 'Ek',
  dateFormatted: 'today',
  event: 'ACTIVITY_PASSED',
  likes: [],
  comments: [],
  ...changes,
});

/**
 * The numbers after the title are the ids of the folder's files.
 */
const folder = (id: number, title: string, ...files: number[]) => ({
  id,
  title,
  entries: files.map((file) => ({ id: file })),
  subCategories: [],
});

/**
 * The invalidating effects run along with the others, so an action from another part of the app
 * can lead to requests here.
 */
function start() {
  const slices = startSlices(
    { learningSpace: learningSpaceReducer },
    LearningSpaceEffects,
    LearningSpaceInvalidateEffects,
  );
  const { store, goTo } = slices;
  // Does what coming to a space does: the address changes first, then the space is asked for.
  // Whether a request follows depends on what is loaded already, so each test checks that itself.
  const open = (classid: number) => {
    goTo(`/v2/learningspace/${classid}/-1`);
    // The action takes the id as a string, as it stands in the address, while the server's space
    // has a number.
    store.dispatch(actions.getUserSpace({ classid: String(classid) }));
  };
  const select = store.selectSignal.bind(store);
  return { ...slices, open, select };
}
/**
 * Matches whatever request is still waiting, so it fails on any that a test hasn't taken with
 * requestTo before.
 */
const expectNoRequest = () => TestBed.inject(HttpTestingController).expectNone(() => true);

describe('the slice of the open learning space', () => {
  it('shows nothing of one space in another, however late the answers come', () => {
    const { store, open, state, select } = start();
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    store.dispatch(actions.getFeed());
    requestTo('/learningspace/1/feed').flush([event()]);
    // From here on, several requests are left unanswered on purpose, while filter and tab are
    // changed, so that space 1 has something to leave behind in each part of the state.
    store.dispatch(actions.getFilesCategories());
    store.dispatch(actions.getFacilitatorUserSpace({ userId: 11 }));
    // The feed has been loaded already, so forceUpdate is what makes it go out once more.
    store.dispatch(actions.getFeed({ forceUpdate: true }));
    store.dispatch(actions.setFeedFilterByUserId({ filterByUserId: 11 }));
    store.dispatch(actions.setLearningSpaceTab({ activeTabType: 'COMMUNITY' }));
    store.dispatch(actions.sendGroupMessage({ learningSpaceId: 1, message: 'Hello' }));
    const late = [
      requestTo('/filesharing/v2/fullcategory?ids=5&ids=6'),
      requestTo('/learningspace/userspace/1/facilitator/11'),
      requestTo('/learningspace/1/feed'),
    ];
    // Held apart from the others, as sending a message isn't expected to be cancelled by a change
    // of space.
    const message = requestTo('/learningspace/1/groupmessage');

    open(2);
    // The answers that would fill space 1 are given up as soon as space 2 is opened, before its
    // own answer is here.
    expect(late.map(({ cancelled }) => cancelled)).toEqual([true, true, true]);
    requestTo('/learningspace/userspace/2').flush(space({ classid: 2 }));
    // A second message is on its way when the first is answered, so neither may get in the way of
    // the other.
    store.dispatch(actions.sendGroupMessage({ learningSpaceId: 2, message: 'Hello, too' }));
    requestTo('/learningspace/2/groupmessage');
    // The feed of space 1 arrives while space 2 is loaded. The reducer compares the message's
    // space 1 with classid 2 and leaves the events empty.
    message.flush([event()]);
    expect(state().learningSpace).toMatchObject({
      userSpace: { classid: 2 },
      activeTabType: 'OVERVIEW',
      feed: { events: [] },
      files: { filesByCategories: [] },
      facilitatorUserSpaces: {},
    });
    // The filter by user 11 was set in space 1 and would hide events of space 2 if it stayed.
    expect(select(selectors.selectFeedHasAppliedFilter)()).toBe(false);
  });

  it('asks once for a space, but again after a course or a booking, in the other view and after a failure', () => {
    const { store, goTo, open, select } = start();
    open(1);
    // The body of the refused answer is what the failure gives as its reason.
    requestTo('/learningspace/userspace/1').flush('Closed', { status: 403, statusText: 'No' });
    expect(select(selectors.selectUserSpaceFailure)()?.reason).toBe('Closed');
    // The same id again, but after a failure it leads to a new request, whereas the third opening,
    // after a success, doesn't.
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    open(1);
    expectNoRequest();

    // Coming back from the other front end makes the loaded space outdated, so the next opening
    // asks again.
    store.dispatch(resetLaunchedViaFrontendV2());
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    // While the address is still that of the space, the end of a content doesn't make the next
    // opening ask again. It does once the address has changed and the router has reported it.
    store.dispatch(contentHasEnded());
    open(1);
    expectNoRequest();
    goTo('/v2/home');
    store.dispatch({ type: ROUTER_NAVIGATED });
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    // Away from the space, either of these actions is enough for the next opening to ask again,
    // without a report from the router in between.
    for (const change of [contentHasEnded(), invalidateAllTags()]) {
      goTo('/v2/activities/readmore/FILESHARING/7/8');
      store.dispatch(change);
      open(1);
      requestTo('/learningspace/userspace/1').flush(space());
    }

    // The learner's copy of space 1 is loaded, but the facilitator's view has its own answer,
    // asked for with a query parameter.
    store.dispatch(actions.setFacilitatorView());
    store.dispatch(actions.getUserSpace({ classid: '1', forceUpdate: true }));
    requestTo('/learningspace/userspace/1?facilitatorView=true').flush(space());

    // An id like this leads to no request, so no answer will ever end the loading. The flag has to
    // be false nevertheless, or the screen would wait for good.
    store.dispatch(actions.getUserSpace({ classid: '../1' }));
    expectNoRequest();
    expect(select(selectors.selectUserSpaceLoading)()).toBe(false);
  });

  it('calls people by no more than the names that they have', () => {
    const { store, open, select } = start();
    open(1);
    // The server may send null for a name, which the type of the fixture doesn't show.
    const maya = { userid: 11, firstname: 'Maya', lastname: null, type: 'LEARNER' };
    requestTo('/learningspace/userspace/1').flush({ ...space(), users: [maya] });
    store.dispatch(actions.getFeed());
    requestTo('/learningspace/1/feed').flush([{ ...event(), firstName: 'Maya', lastName: null }]);
    // The null has become an empty string on its way into the state.
    expect(select(selectors.selectLearners)()).toMatchObject([{ firstname: 'Maya', lastname: '' }]);
    // With '' as last name the template gives 'Maya ' and trim takes the space off. A null would
    // have come out as 'Maya null'.
    expect(select(selectors.selectFeedUsers)()).toEqual([{ id: 11, name: 'Maya' }]);
  });

  it('renews the folder of an upload and keeps the others', () => {
    const { store, open, select } = start();
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    store.dispatch(actions.getFilesCategories());
    requestTo('/filesharing/v2/fullcategory?ids=5&ids=6').flush([folder(5, 'A'), folder(6, 'B')]);

    // One round each for a renewed folder, a broken connection and an answer without the folder.
    // The rounds share one state, so each begins with what the last one left.
    for (const answer of ['arrives', 'fails', 'is gone']) {
      store.dispatch(actions.setIsUploading({ isUploading: true }));
      // Asks for folder 6 alone, so the answer must be merged into the list and not replace it.
      store.dispatch(actions.getFilesCategoriesByParam({ fileCategoryIds: [6] }));
      const request = requestTo('/filesharing/v2/fullcategory?ids=6');
      if (answer === 'fails') request.error(new ProgressEvent('error'));
      else request.flush(answer === 'arrives' ? [folder(6, 'Bees')] : []);
      // Whatever the answer, the upload counts as over; the name of the round is given so that a
      // failing check tells which one it was.
      expect(select(selectors.selectIsUploading)(), answer).toBe(false);
      const failure = select(selectors.selectFilesFailure)();
      // The failure names the load of all folders, though only one was asked for. In the last
      // round it is undefined again, so a later success clears it.
      expect(failure?.load.type, answer).toBe(
        answer === 'fails' ? actions.getFilesCategories.type : undefined,
      );
    }
    // 'Bees' comes from the first round and has outlasted both the error and the empty answer.
    // Folder 5 wasn't asked for again and keeps its title and its place.
    const titles = select(selectors.selectFilesByCategories)().map(({ title }) => title);
    expect(titles).toEqual(['A', 'Bees']);
  });

  it('finds the file that the feed tells of, also when it has come since', () => {
    const { store, open, select } = start();
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    store.dispatch(actions.getFilesCategories());
    requestTo('/filesharing/v2/fullcategory?ids=5&ids=6').flush([folder(5, 'A', 50)]);
    // File 50 is in the loaded folder, so highlighting it needs no request.
    store.dispatch(actions.highlightFile({ highlightFileWithId: 50 }));
    expectNoRequest();
    store.dispatch(actions.setIsUploading({ isUploading: true }));
    // File 51 isn't in any loaded folder, so all folders are asked for again.
    store.dispatch(actions.highlightFile({ highlightFileWithId: 51 }));
    requestTo('/filesharing/v2/fullcategory?ids=5&ids=6').flush([folder(5, 'A', 50, 51)]);
    // Loading folders because of a highlight must not end an upload, unlike the load of a single
    // folder in the test before.
    expect(select(selectors.selectIsUploading)(), 'the upload goes on').toBe(true);

    // Whoever has got it isn't asked again to agree.
    store.dispatch(updateTrackingSuccess({ fileId: 51 }));
    const files = select(selectors.selectFilesByCategories)()[0]?.entries;
    // toMatchObject looks only at the fields named here: file 51 has to be marked, while nothing
    // is said about a mark on file 50.
    expect(files).toMatchObject([{ id: 50 }, { id: 51, downloaded: true }]);
  });

  it('asks again what a learner has done when its facilitator comes back', () => {
    const { store, open } = start();
    open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    const learner = '/learningspace/userspace/1/facilitator/11';
    store.dispatch(actions.getFacilitatorUserSpace({ userId: 11 }));
    requestTo(learner).flush(space());
    // The learner's space is kept by id, so a second request for learner 11 isn't sent.
    store.dispatch(actions.getFacilitatorUserSpace({ userId: 11 }));
    expectNoRequest();
    // The same space with forceUpdate empties the learners' copies in the reducer, which is what
    // lets the next line lead to a request.
    store.dispatch(actions.getUserSpace({ classid: '1', forceUpdate: true }));
    store.dispatch(actions.getFacilitatorUserSpace({ userId: 11 }));
    requestTo(learner);
  });
});

describe('the feed of a learning space', () => {
  // Leaves the feed loaded with the given events and no request waiting, so the tests can start
  // from their own actions.
  const startFeed = (feed: FeedEvent[]) => {
    const slices = start();
    slices.open(1);
    requestTo('/learningspace/userspace/1').flush(space());
    slices.store.dispatch(actions.getFeed());
    requestTo('/learningspace/1/feed').flush(feed);
    return slices;
  };

  it('shows some events at a time, by author and kind', () => {
    // 15 events in all. The first is a file without a title and doesn't count, which leaves 14 to
    // show.
    const { store, select } = startFeed([
      event({ id: 30, event: 'RESOURCE_ADDED', activityTitle: '' }),
      ...Array.from({ length: 11 }, (_, index) => event({ id: index })),
      event({ id: 20, userid: 12, event: 'COMMENT', firstName: 'Bo' }),
      event({ id: 21, userid: 0, event: 'COMMENT' }),
      event({ id: 22, event: 'COMMENT', lastName: 'Alm' }),
    ]);
    const visible = () => select(selectors.selectVisibleFeedEvents)().map(({ id }) => id);
    const hasMore = select(selectors.selectShowFeedMoreButton);
    // The window is filled with 10 events after the file has been left out, and not with 9.
    expect(visible()).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
    expect(hasMore()).toBe(true);
    store.dispatch(actions.incFeedRequestWindow());
    // Two windows have room for 20, so all 14 are visible and nothing more is left.
    expect(visible()).toHaveLength(14);
    expect(hasMore()).toBe(false);

    store.dispatch(actions.setFeedFilterByEventType({ filterByEventType: 'COMMENT' }));
    expect(visible()).toEqual([20, 21, 22]);
    store.dispatch(actions.setFeedFilterByUserId({ filterByUserId: 11 }));
    // Both filters apply together: of the three comments, only 22 is by user 11.
    expect(visible()).toEqual([22]);
    store.dispatch(actions.clearFeedFilterByEventType());
    // User 11 has the 11 plain events and comment 22, which makes 12. The change of filter has set
    // the window back to one, so 10 are visible and there are more.
    expect([visible().length, hasMore()]).toEqual([10, true]);
    // The filter doesn't shorten this list. User 0 is left out, and a Map keeps the place of a
    // key's first entry but the value of its last, so user 11 stands first with the name from
    // event 22.
    expect(select(selectors.selectFeedUsers)()).toEqual([
      { id: 11, name: 'Ada Alm' },
      { id: 12, name: 'Bo Ek' },
    ]);
  });

  it('takes a like back that the server refuses, and keeps the order of quick presses', () => {
    const { store, select } = startFeed([event()]);
    const likes = () => select(selectors.selectFeedEvents)()[0]?.likes;
    const press = { eventId: 1, currentUserId: 7 };
    store.dispatch(actions.likeEvent(press));
    // The like is visible before the server has answered.
    expect(likes()).toEqual([{ userid: 7 }]);
    // Pressed while the like is still on its way; the two requests are answered in the order of
    // the presses.
    store.dispatch(actions.unlikeEvent(press));
    expect(likes()).toEqual([]);
    requestTo('/learningspace/event/1/like').flush('');
    requestTo('/learningspace/event/1/unlike').error(new ProgressEvent('error'));
    // Only the refused unlike is undone, so the like that the server accepted is back.
    expect(likes()).toEqual([{ userid: 7 }]);
  });

  it('takes likes of several events at the same time, and shows them whatever was on its way', () => {
    const { store, select } = startFeed([event(), event({ id: 2 })]);
    // This request was sent before the likes, so its answer may not know of them.
    store.dispatch(actions.getFeed({ forceUpdate: true }));
    const outdated = requestTo('/learningspace/1/feed');
    for (const eventId of [1, 2]) {
      store.dispatch(actions.likeEvent({ eventId, currentUserId: 7 }));
    }
    const likes = [{ userid: 7 }];
    // The second like is answered first; neither waits for the other.
    requestTo('/learningspace/event/2/like').flush('');
    // The older request is given up and a new one takes its place, otherwise its answer could wipe
    // out the like.
    expect(outdated.cancelled).toBe(true);
    requestTo('/learningspace/1/feed').flush([event(), event({ id: 2, likes })]);
    requestTo('/learningspace/event/1/like').flush('');
    // The second accepted like leads to another request for the feed, and its answer has both
    // likes.
    requestTo('/learningspace/1/feed').flush([event({ likes }), event({ id: 2, likes })]);
    expect(select(selectors.selectFeedEvents)()).toMatchObject([{ likes }, { likes }]);
  });

  it('is loaded anew when somebody has written something in the space', () => {
    signIn();
    const { store, goTo, select } = startFeed([event()]);
    store.dispatch(actions.getFeed({ forceUpdate: true }));
    const outdated = requestTo('/learningspace/1/feed');
    store.dispatch(actions.commentOnEvent({ eventId: 1, text: 'Well done' }));
    const comments = [{ firstName: 'Bo', lastName: 'Ek', text: 'Well done' }];
    // The answer holds the event's comments, which replace those in the state at once, before the
    // feed is loaded anew.
    requestTo('/learningspace/event/1/comment').flush(comments);
    expect(select(selectors.selectFeedEvents)()[0]?.comments).toEqual(comments);
    // The feed that was asked for before the comment would come without it.
    expect(outdated.cancelled).toBe(true);
    requestTo('/learningspace/1/feed').flush([event({ comments })]);

    store.dispatch(replyToMessageSuccess({}));
    // A reply in the community reloads the feed as well, as long as the address is that of the
    // space.
    requestTo('/learningspace/1/feed').flush([]);
    goTo('/v2/community/thread/3');
    store.dispatch(replyToMessageSuccess({}));
    // The same reply, written at the community's own address, leaves the feed alone.
    expectNoRequest();
  });
});

describe('the next activity in a learning space', () => {
  // Takes the step's status first and then one status for each of its activities, which is all
  // that the choice of the next activity is tested by.
  const step = (
    status: LearningSpaceEduStep['status'],
    ...activities: LearningSpaceEduStep['status'][]
  ): LearningSpaceEduStep => ({
    title: status,
    status,
    activities: activities.map((one) => ({ status: one })),
  });

  // Where next is left out, no activity is expected. The third case passes over the 'NOT_STARTED'
  // activity of a step that is itself passed, and in the last one nothing in the current step is
  // to be done, yet the open activity of the step after it isn't offered.
  it.each([
    { steps: [], index: 0, because: 'there are no steps' },
    { steps: [step('PASSED', 'PASSED')], index: 1, because: 'all are passed' },
    {
      steps: [step('PASSED', 'NOT_STARTED'), step('ONGOING', 'PASSED', 'ONGOING', 'NOT_STARTED')],
      index: 1,
      next: 'ONGOING',
      because: 'it comes first in the current step',
    },
    {
      steps: [step('IN_PROGRESS', 'PASSED', 'FAILED'), step('NOT_STARTED', 'NOT_STARTED')],
      index: 0,
      because: 'later steps have to wait',
    },
  ])('is $next, since $because', ({ steps, index, next }) => {
    const { open, select } = start();
    open(1);
    requestTo('/learningspace/userspace/1').flush(space({ eduSteps: steps }));
    expect(select(selectors.selectUserSpaceCurrentStepIndex)()).toBe(index);
    // Without a current activity the optional access gives undefined, the same as a next that is
    // left out.
    expect(select(selectors.selectUserSpaceCurrentActivity)()?.status).toBe(next);
  });
});
