/*
 * Runs the community's reducer, effects and selectors together, with only the server replaced. A
 * test goes to an address, dispatches what a page would, answers the requests in the order in
 * which they arise, and then looks at the state, the selectors or the requests still open. That
 * order matters: a reload exists only once the request before it has been answered.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { ROUTER_NAVIGATED } from '@ngrx/router-store';
import { formIn, requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { startSlices } from '@testing/slice';
import type { CommunityThreadSummary } from './community';
import * as actions from './community.actions';
import { CommunityEffects } from './community.effects';
import { communityReducer } from './community.reducer';
import * as selectors from './community.selectors';

const start = () => startSlices({ community: communityReducer }, CommunityEffects);
/**
 * The condition matches whatever is asked, so a single request that no test line has taken yet
 * makes this fail.
 */
const expectNoRequest = () => TestBed.inject(HttpTestingController).expectNone(() => true);
const summary = (id: number, forumid: number) => ({ id, forumid }) as CommunityThreadSummary;
/**
 * The replies follow the id, so nested calls draw the tree: post(41, post(42)) is post 41 with 42
 * as its answer.
 */
const post = (id: number, ...replies: object[]) => ({ id, likes: 0, replies });

describe('the channels', () => {
  // Without a channel the address has no channelid at all, which stands for all channels. The
  // address has to be set before the two actions, since they carry no ids themselves.
  function visit({ store, goTo }: ReturnType<typeof start>, channelid?: number) {
    goTo('/v2/community', channelid ? { channelid: String(channelid) } : {});
    store.dispatch(actions.determineDisplayType());
    store.dispatch({ type: ROUTER_NAVIGATED });
  }

  it('are loaded once, and each keeps the order of its threads when one is added', () => {
    const slices = start();
    const { store } = slices;
    const threadsOf = (channel?: number) =>
      store
        .selectSignal(selectors.selectThreadsOfChannel(channel))()
        ?.map(({ id }) => id);
    visit(slices, 5);
    requestTo('/community/v2/channels').flush([{ id: 12 }, { id: 5, title: 'Ideas' }]);
    // Channel 5 is visited, yet the threads of all channels are asked for. That one answer serves
    // the later visits too.
    requestTo('/threads?channelid=0').flush([summary(1, 12), summary(2, 5)]);
    expect(store.selectSignal(selectors.selectSelectedChannelTitle)()).toBe('Ideas');

    store.dispatch(actions.createThread({ title: 'New', message: '<p>+ & =</p>' }));
    const creation = requestTo('/community/forum/5/createthread');
    expect(formIn(creation.request)).toEqual({ title: 'New', message: '<p>+ & =</p>' });
    creation.flush('3');
    // Only the channel with the new thread is asked for again. The server puts 3 before 2, but 2
    // was there already and keeps its place, so the new one comes after it.
    requestTo('/threads?channelid=5').flush([summary(3, 5), summary(2, 5)]);
    expect(threadsOf(5)).toEqual([2, 3]);

    visit(slices);
    visit(slices, 12);
    visit(slices);
    expectNoRequest();
    // The server named 12 first, yet 5 leads here. The list without a channel follows the same
    // order: 2 and 3 of channel 5, then 1 of channel 12.
    expect(store.selectSignal(selectors.selectVisibleChannels)()).toMatchObject([
      { id: 5 },
      { id: 12 },
    ]);
    expect(threadsOf()).toEqual([2, 3, 1]);

    // Pulling the page asks for channels and threads again although both are there. Thread 4 is
    // new and stands behind 1.
    store.dispatch(refreshContents());
    requestTo('/community/v2/channels').flush([{ id: 12 }, { id: 5 }]);
    requestTo('/threads?channelid=0').flush([summary(1, 12), summary(4, 12)]);
    expect(threadsOf(12)).toEqual([1, 4]);
  });

  it('are all asked for after a failure, also when a new thread comes first', () => {
    const slices = start();
    visit(slices, 5);
    requestTo('/channels').flush([{ id: 5 }]);
    requestTo('/threads?channelid=0').flush('', { status: 500, statusText: 'Error' });
    slices.store.dispatch(actions.createThread({ title: '', message: '', channelId: 7 }));
    requestTo('/forum/7/createthread').flush('3');
    // The new thread is in channel 7, but the first list never came. Asking for 7 alone would
    // leave channel 5 without its threads, so the request is for all.
    requestTo('/threads?channelid=0').flush([]);
  });
});

describe('a thread', () => {
  beforeEach(() => signIn());

  // Spreading an undefined messageid adds nothing, so the address then names the thread only.
  const open = (
    { store, goTo }: ReturnType<typeof start>,
    threadId: number,
    messageid?: number,
  ) => {
    goTo(`/v2/community/thread/${threadId}`, {
      threadid: String(threadId),
      ...(messageid && { messageid: String(messageid) }),
    });
    store.dispatch(actions.determineDisplayType());
  };
  const reply = actions.replyToMessage({
    message: 'Yes',
    threadId: 9,
    replyId: 41,
    userIsEditingOwnMessage: false,
  });

  it('shows the likes of every post in it, and what was written when the page is pulled', () => {
    const slices = start();
    const { store, state } = slices;
    open(slices, 9, 44);
    const deep = post(44);
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [post(41, post(42, deep))] });
    expect(state().community.highlightMessageWithId).toBe(44);
    // Post 44 lies two levels below 41, 40 is the root, and 99 isn't in the thread, so its count
    // must change nothing. Each count equals the id, which would show a like that landed on the
    // wrong post.
    for (const messageId of [44, 40, 99]) {
      store.dispatch(actions.toggleLikeMessage({ threadId: 9, messageId }));
      requestTo(`/message/${messageId}/like`).flush({ count: messageId });
    }
    expect(state().community.threadsById[9]).toEqual({
      post: { ...post(40), likes: 40 },
      posts: [post(41, post(42, { ...deep, likes: 44 }))],
    });

    store.dispatch(refreshContents());
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [] });
    expect(store.selectSignal(selectors.selectCurrentThreadSortedPosts)()).toEqual([]);
  });

  it('takes likes of several posts at the same time, and shows them whatever was on its way', () => {
    const slices = start();
    const { store, state } = slices;
    open(slices, 9);
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [post(41)] });
    store.dispatch(refreshContents());
    const outdated = requestTo('/v2/thread/9');
    // Three presses before any answer: the likes of 40 and 41 go out side by side, since they
    // concern different posts.
    for (const messageId of [40, 41, 41]) {
      store.dispatch(actions.toggleLikeMessage({ threadId: 9, messageId }));
    }
    const [first, second] = [requestTo('/message/40/like'), requestTo('/message/41/like')];
    first.flush({ count: 1 });
    // The reload set out before the like was counted and could bring back the old number. The
    // answer to the like therefore cancels it, and another reload takes its place.
    expect(outdated.cancelled).toBe(true);
    requestTo('/v2/thread/9').flush({ post: { ...post(40), likes: 1 }, posts: [post(41)] });
    // The second press on the same post waits.
    second.flush({ count: 1 });
    // The second press takes the like back, so 41 goes from 1 to 0 and equals a fresh post(41)
    // again.
    requestTo('/message/41/like').flush({ count: 0 });
    expect(state().community.threadsById[9]).toMatchObject({
      post: { likes: 1 },
      posts: [post(41)],
    });
  });

  it('is loaded anew for a message that was written since, wherever it stands', () => {
    const slices = start();
    open(slices, 9);
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [post(41, post(42))] });
    // Post 42 is a nested reply and 40 the root. Both are found in the loaded thread, so neither
    // visit needs the server.
    open(slices, 9, 42);
    open(slices, 9, 40);
    expectNoRequest();
    // No loaded post has the id 43, so the thread must be older than the message. Once the reload
    // has brought it, the same address asks for nothing more.
    open(slices, 9, 43);
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [post(41, post(42, post(43)))] });
    open(slices, 9, 43);
    expectNoRequest();
  });

  it('shows at once what the server has taken or deleted, whatever becomes of the reload', () => {
    const slices = start();
    const { store, state } = slices;
    // Fails like a broken connection, without any status from the server.
    const drop = (end: string) => requestTo(end).error(new ProgressEvent('error'));
    open(slices, 9);
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [post(41, post(42))] });
    store.dispatch(reply);
    requestTo('/thread/9/reply/message/41').flush('true');
    drop('/v2/thread/9');
    const answers = () => state().community.threadsById[9]?.posts[0]?.replies;
    // The server's answer is a bare 'true', so the reply shown here is put together from the
    // action and the signed-in user. It stands after 42, the answer that was there before.
    expect(answers()).toMatchObject([{ id: 42 }, { text: 'Yes', createdby: 'Ada', parentid: 41 }]);
    // The failed reload is still reported, beside the content that stays visible.
    expect(store.selectSignal(selectors.selectCurrentThreadFailure)()).toBeDefined();

    store.dispatch(actions.deleteMessage({ threadId: 9, messageId: 42 }));
    requestTo('/message/42/delete').flush('true');
    drop('/v2/thread/9');
    // Post 42 goes although this reload fails as well, and the reply that the server never sent
    // back survives.
    expect(answers()).toMatchObject([{ text: 'Yes' }]);
  });

  it('is loaded anew after a reply, but not shown again to a user who has left it', () => {
    const slices = start();
    const { store, state } = slices;
    open(slices, 9);
    requestTo('/v2/thread/9').flush({ post: post(40) });
    store.dispatch(reply);
    // The user moves on to thread 10 before the reply in thread 9 is answered.
    open(slices, 10);
    requestTo('/v2/thread/10').flush({ post: post(50) });
    requestTo('/thread/9/reply/message/41').flush('true');
    requestTo('/v2/thread/9').flush({ post: post(40), posts: [post(41)] });
    // The reload of 9 fills only its own entry. The current thread is still 10, whose root is 50,
    // and going back to 9 finds the new post without a request.
    expect(store.selectSignal(selectors.selectCurrentThreadRootPost)()?.id).toBe(50);
    open(slices, 9);
    expectNoRequest();
    expect(state().community.threadsById[9]?.posts).toHaveLength(1);
  });

  it('stays open when a new one, written before, has reached the server', () => {
    const { store, state, goTo } = start();
    goTo('/v2/learningspace/12/34');
    store.dispatch(actions.createThread({ title: 'New', message: '', channelId: 5 }));
    store.dispatch(actions.displayThreadWithId({ threadId: 9 }));
    requestTo('/v2/thread/9').flush({ post: post(40) });
    // The creation was sent before thread 9 was opened. Its late answer refreshes the list but
    // must not take the reader out of the thread.
    requestTo('/forum/5/createthread').flush('10');
    requestTo('/threads?channelid=0').flush([summary(9, 5), summary(10, 5)]);
    expect(state().community.displayType).toBe('THREAD');
  });

  it.each([
    ['/v2/community/channel/5', 'THREADS', ['v2', 'community', 'thread', 9]],
    ['/v2/learningspace/12/34?tab=community', 'THREAD', undefined],
  ])('opens from %s, and in a learning space in place', (address, displayType, page) => {
    const { store, state, goTo } = start();
    // The navigation is only recorded, so the address doesn't change. That is why the first row
    // still expects THREADS: in the community, the new route and not the action opens the thread.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    goTo(address);
    store.dispatch(actions.displayThreadWithId({ threadId: 9 }));
    expect(state().community.displayType).toBe(displayType);
    // Without a call this is undefined, which is how the second row proves that nobody was led
    // away from the learning space.
    expect(navigate.mock.calls[0]?.[0]).toEqual(page);
  });

  it('tells its list what was written last, however deep', () => {
    const slices = start();
    const { store, state } = slices;
    const threads = [{ ...summary(9, 5), unviewedComments: true }, summary(10, 5)];
    store.dispatch(actions.getThreadsSuccess({ threads }));
    open(slices, 9);
    const written = (id: number, datecreated: number, ...replies: object[]) => ({
      ...post(id, ...replies),
      datecreated,
      text: `Text ${id}`,
    });
    // By time, 42 is the last with 4, ahead of 43 with 3, although it is nested under 41. Its text
    // and date go to summary 9, which also counts as seen now, while 10 is left alone.
    const posts = [written(41, 2, written(42, 4)), written(43, 3)];
    requestTo('/v2/thread/9').flush({ post: written(40, 1), posts });
    expect(state().community.threadsByChannelId[5]).toMatchObject([
      { id: 9, lastmessagetext: 'Text 42', lastmessagedate: 4, unviewedComments: false },
      summary(10, 5),
    ]);
  });

  it('leaves nothing to the next user, also when a reply arrives late', () => {
    const slices = start();
    slices.store.dispatch(reply);
    const late = requestTo('/reply/message/41');
    // Signing out cancels the reply under way, so its answer can't start a reload for whoever
    // signs in next.
    slices.store.dispatch(setAuthenticated({ authenticated: false }));
    expect(late.cancelled).toBe(true);
    expectNoRequest();
  });
});
