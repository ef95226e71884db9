import { HttpTestingController } from '@angular/common/http/testing';
import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { getCommunityThreadById, highlightMessage } from '@app/social/community/community.actions';
import { button, field } from '@testing/page';
import { formIn, requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { startSlices } from '@testing/slice';
import type { FeedEvent, FeedEventKind } from '../feed-event';
import type { LearningSpaceMemberType } from '../learning-space';
import { getFeed, getUserSpace, setFeedFilterByUserId } from '../learning-space.actions';
import { LearningSpaceEffects } from '../learning-space.effects';
import { learningSpaceReducer } from '../learning-space.reducer';
import { LearningSpaceFeedComponent } from './learning-space-feed.component';

const event = (id: number, changes: Partial<FeedEvent> = {}): FeedEvent => ({
  id,
  userid: 11,
  firstName: 'Ada',
  lastName: 'Ek',
  dateFormatted: 'today',
  event: 'COMMENT',
  message: `Message ${id}.`,
  likes: [],
  comments: [],
  ...changes,
});
/** The latest comes first. */
const eventsUpTo = (id: number) => Array.from({ length: id }, (_, index) => event(id - index));

const TEXTS = {
  add_comment: 'Comment',
  add_message: 'Write',
  clear_filters: 'Show everything',
  wrote: 'Wrote:',
  QUIZ_WON: 'Won',
  you: 'You',
};

/** Opens the feed of a space for user 7, who has this role in it. */
async function open(type: LearningSpaceMemberType = 'LEARNER') {
  signIn({ id: 7 });
  const i18n = Object.fromEntries(
    Object.entries(TEXTS).map(([key, text]) => [`learningspace::${key}`, text]),
  );
  const { goTo, state, store } = startSlices(
    { community: () => ({}), learningSpace: learningSpaceReducer, i18n: () => i18n },
    LearningSpaceEffects,
  );
  goTo('/v2/learningspace/1/-1');
  store.dispatch(getUserSpace({ classid: '1' }));
  requestTo('/learningspace/userspace/1').flush({
    ...{ classid: 1, title: '', filecategoryids: [], eduSteps: [], progress: 0 },
    users: [{ userid: 7, firstname: '', lastname: '', type, typeName: '', progress: 0 }],
  });

  const show = () => {
    const view = TestBed.createComponent(LearningSpaceFeedComponent);
    document.body.append(view.nativeElement as Node);
    return view;
  };
  let view = show();
  await view.whenStable();
  const page = () => view.nativeElement as HTMLElement;
  const cards = () => [...page().querySelectorAll('vl-learningspacev2-feed-event')];
  return {
    page,
    state,
    store,
    answer: async (feed: FeedEvent[] | null) => {
      const request = await vi.waitFor(() => requestTo('/learningspace/1/feed'));
      if (feed) request.flush(feed);
      else request.flush('', { status: 500, statusText: 'Error' });
      await view.whenStable();
    },
    /** As on a phone, which has the feed on a tab. */
    leaveAndReturn: async () => {
      view.destroy();
      view = show();
      await view.whenStable();
    },
    press: async (name: string) => {
      (await button(name)).click();
      await view.whenStable();
    },
    on: async (id: number, selector: string) => {
      const card = cards().find(({ textContent }) => textContent.includes(`Message ${id}.`))!;
      card.querySelector<HTMLElement>(selector)!.click();
      await view.whenStable();
    },
    write: async (name: string, text: string) => {
      const editor = await field(name);
      editor.innerHTML = text;
      editor.dispatchEvent(new Event('input'));
      await view.whenStable();
    },
    lines: () => cards().map(({ textContent }) => textContent.replace(/\s+/g, ' ').trim()),
  };
}
const SAVE = 'vl-action-button button';

it('keeps what somebody writes about an event until the server has taken it', async () => {
  const { answer, leaveAndReturn, on, write } = await open();
  const text = async () => (await field('Comment')).textContent;
  await answer(eventsUpTo(10));
  await on(1, '.comment-toggle');
  await write('Comment', 'Well done');
  const closing = new Event('beforeunload', { cancelable: true });
  window.dispatchEvent(closing);
  expect(closing.defaultPrevented, 'the browser asks before the page closes').toBe(true);

  // The latest event pushes the first one out of what is shown otherwise.
  await leaveAndReturn();
  await answer(eventsUpTo(11));
  expect(await text()).toBe('Well done');

  await on(1, SAVE);
  requestTo('/learningspace/event/1/comment').flush('', { status: 500, statusText: 'Error' });
  expect(await text()).toBe('Well done');

  await on(1, SAVE);
  await on(1, SAVE);
  const sent = requestTo('/learningspace/event/1/comment');
  expect(formIn(sent.request)).toEqual({ comment: 'Well done' });
  sent.flush([{ firstName: 'Bo', lastName: 'Ek', text: 'Well done' }]);
  await answer(eventsUpTo(11));
  expect(await text()).toBe('');
  await on(1, SAVE);
  TestBed.inject(HttpTestingController).expectNone(({ url }) => url.endsWith('/comment'));
});

it('lets only those who lead the space write to all, and closes the field once that is done', async () => {
  const { answer, leaveAndReturn, page, press, write } = await open('TRAINER');
  await answer([]);
  await press('Write');
  await write('Write', 'Hello');
  await write('Write', '<div><br></div>');
  await leaveAndReturn();
  await answer([]);
  expect(page().querySelector('[role=textbox]'), 'nothing is left of the text').toBeNull();
  await press('Write');
  await write('Write', 'Hello');
  await leaveAndReturn();
  await answer([]);
  page().querySelector<HTMLElement>(SAVE)!.click();
  const sent = requestTo('/learningspace/1/groupmessage');
  expect(String(sent.request.body)).toBe('comment=Hello');
  sent.flush([event(1)]);
  await answer([event(1)]);
  expect(page().querySelector('[role=textbox]')).toBeNull();

  TestBed.resetTestingModule();
  const learner = await open('LEARNER');
  await learner.answer([event(1)]);
  expect(learner.page().textContent).not.toContain('Write');
});

it('leads out of a filter that leaves nothing to see', async () => {
  const { answer, lines, press, store } = await open();
  await answer([event(1)]);
  store.dispatch(setFeedFilterByUserId({ filterByUserId: 12 }));
  await press('Show everything');
  expect(lines()).toHaveLength(1);
});

it('says who did what, and takes likes for what others did', async () => {
  const { answer, lines, on } = await open();
  await answer([
    event(2, {
      ...{ userid: 7, likes: [{ userid: 9 }] },
      message: 'Message 2. &lt;b&gt;<div><br></div><div><i>Well</i> done</div>',
    }),
    // Some servers leave out what is empty.
    event(1, { likes: undefined, comments: undefined }),
    event(0, { event: 'QUIZ_WON' as FeedEventKind, activityTitle: 'The newest kind' }),
  ]);
  const like = '[aria-label=Like]';
  await on(2, like);
  await on(1, like);
  requestTo('/event/1/like').flush('true');
  expect(lines()).toEqual([
    'todayYou wrote: Message 2. <b> Well done Comment arrow_right thumb_up (1)',
    'todayAda Ek wrote: Message 1. Comment arrow_right thumb_up (1)',
    'todayAda Ek won The newest kind Comment arrow_right thumb_up',
  ]);
  await on(1, like);
  requestTo('/event/1/unlike').flush('true');
  expect(lines()[1]).toMatch(/thumb_up$/);
});

it('opens the discussion or the file that an event is about', async () => {
  const { answer, press, state, store } = await open();
  await answer([
    event(2, {
      ...{ event: 'REPLY_COMMUNITY_MESSAGE', type: 'COMMUNITY', activityTitle: 'Shoes' },
      ...{ classid: 5, instanceid: 6 },
    }),
    event(1, { event: 'RESOURCE_ADDED', type: 'FILESHARING', activityTitle: 'Map', classid: 8 }),
  ]);
  const dispatch = vi.spyOn(store, 'dispatch');
  await press('Ada Ek Shoes');
  expect(state().learningSpace.activeTabType).toBe('COMMUNITY');
  expect(dispatch).toHaveBeenCalledWith(getCommunityThreadById({ threadId: 5 }));
  expect(dispatch).toHaveBeenLastCalledWith(highlightMessage({ highlightMessageWithId: 6 }));
  await press('Ada Ek Map');
  expect(state().learningSpace).toMatchObject({
    activeTabType: 'FILES',
    files: { highlightFileWithId: 8 },
  });
});

it('offers to try again when it could not be loaded, also above what it has', async () => {
  const { answer, page, store } = await open();
  const shown = () =>
    [...page().querySelectorAll('vl-failed-list, .placeholder')].map(({ localName }) => localName);
  expect(shown()).toEqual(['div', 'div', 'div']);
  await answer(null);
  expect(shown()).toEqual(['vl-failed-list']);

  page().querySelector<HTMLElement>('vl-failed-list button')!.click();
  await answer([]);
  store.dispatch(getFeed({ forceUpdate: true }));
  await TestBed.inject(ApplicationRef).whenStable();
  expect(shown()).toEqual([]);
  await answer(null);
  expect(shown()).toEqual(['vl-failed-list']);
});
