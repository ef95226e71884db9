/*
 * Runs the news effects, reducer and service together against a fake server, and checks both the
 * requests that go out and the state that results. Each test gets its own store on the news home
 * screen, dispatches actions, takes the requests by the end of their address and answers, fails or
 * drops them. The order of the steps matters: a request can only be answered once the action or
 * answer that causes it has been handled.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { startNews } from '@testing/news';
import { requestTo } from '@testing/server';
import * as actions from './news.actions';

/**
 * The instance id is text here, so that the tests also cover its conversion to a number.
 */
const item = (classid: number, more = {}) => ({ classid, instanceid: '9', read: false, ...more });
const ids = (items: { classid: number }[]) => items.map(({ classid }) => classid);

describe('the news', () => {
  // The address is set first because a refresh loads different things depending on the screen that
  // is open.
  const start = () => {
    const { store, state, goTo } = startNews();
    goTo('/v2/news');
    return { store, goTo, news: () => state().news };
  };
  // Looks only at requests that nobody has taken yet. One fetched by `requestTo` no longer counts,
  // even if it was never answered.
  const expectNoRequest = () => TestBed.inject(HttpTestingController).expectNone(() => true);
  // The server does answer here, with an error. That differs from a lost connection, where nobody
  // knows whether the request took effect.
  const fail = (end: string) =>
    requestTo(end).flush('', { status: 500, statusText: 'Server Error' });

  it('are asked for once, until the user opens one of them or refreshes', () => {
    const { store, goTo, news } = start();
    store.dispatch(actions.getFeaturedNews());
    requestTo('/news/user/hotnews').flush([item(1)]);
    // The list has an item by now, so this dispatch must end without a request.
    store.dispatch(actions.getFeaturedNews());
    expectNoRequest();

    goTo('/v2/news/1/9');
    store.dispatch(actions.getNewsEntry({ classid: 1, instanceid: 9 }));
    // The answer has no instance id, as the effect adds the one it asked with. Its arrival is what
    // sets off the three list requests below.
    requestTo('/news/1/9').flush({ classid: 1, title: 'One' });
    requestTo('/news/tags').flush([{ id: 3, title: 'Shops', unreadCount: 0 }]);
    requestTo('/news/favorited').flush([]);
    requestTo('/news/user/hotnews').flush([item(1, { read: true })]);
    expect(news().featuredNews).toMatchObject([{ classid: 1, instanceid: 9, read: true }]);

    // Entry 1 is in the store, so neither it nor the lists that follow an entry are asked for.
    store.dispatch(actions.getNewsEntry({ classid: 1, instanceid: 9 }));
    expectNoRequest();
    // On an entry's screen only the entry reacts to the pull. The lists come after its answer, so
    // each is requested once and not twice.
    store.dispatch(refreshContents());
    requestTo('/news/1/9').flush({ classid: 1, title: 'Uno' });
    expect(news().entries['1']?.title).toBe('Uno');
    requestTo('/news/tags').flush([]);
    requestTo('/news/favorited').flush([]);
    requestTo('/news/user/hotnews').flush([item(1)]);

    // Back on the home screen the three lists react themselves, and the latest news start at page
    // 1.
    goTo('/v2/news');
    store.dispatch(refreshContents());
    requestTo('/news/tags');
    requestTo('/news/favorited');
    requestTo('/news/user/hotnews');
    requestTo('/news/user/-1/1/false');
    expectNoRequest();
  });

  it('of a tag are those of the tag that was asked for last', () => {
    const { store, news } = start();
    store.dispatch(actions.getTaggedNews({ tagid: 1 }));
    requestTo('/news/user/1/1/false').flush([item(1)]);
    store.dispatch(actions.getTaggedNews({ tagid: 2 }));
    // Left unanswered on purpose, to see it cancelled when tag 3 is asked for.
    const late = requestTo('/news/user/2/1/false');
    store.dispatch(actions.getTaggedNews({ tagid: 3 }));
    expect(late.cancelled).toBe(true);
    fail('/news/user/3/1/false');
    // The items of tag 1 went away as soon as another tag was asked for, so the failure doesn't
    // leave them under the wrong tag.
    expect(news().taggedNews).toEqual([]);
    // A failure keeps the action that led to it. Dispatching that action again is the retry, here
    // for tag 3.
    store.dispatch(news().failures!.taggedNews!.load);
    requestTo('/news/user/3/1/false').flush([item(3)]);
    expect(ids(news().taggedNews)).toEqual([3]);
  });

  it('come page by page, each item once, and no page is left out', () => {
    const { store, news } = start();
    const more = () => store.dispatch(actions.getLatestNews({ forceUpdate: true }));
    store.dispatch(actions.getLatestNews());
    // Another screen asks before the answer is there.
    store.dispatch(actions.getLatestNews());
    // Takes both requests for page 1. The first was cancelled by the second and can't be answered
    // any more.
    const [, second] = TestBed.inject(HttpTestingController).match(({ url }) =>
      url.endsWith('/news/user/-1/1/false'),
    );
    // Now the page to ask for moves from 1 to 2.
    second!.flush([item(5), item(4)]);
    more();
    fail('/news/user/-1/2/false');
    // The user comes back to the list later.
    store.dispatch(actions.getLatestNews());
    // The list has items, so coming back asks for nothing, although page 2 has failed.
    expectNoRequest();
    more();
    // The failure left the page number at 2, so the same page is asked for again. Item 4 is on
    // both pages and must show up once.
    requestTo('/news/user/-1/2/false').flush([item(4), item(3)]);
    expect(ids(news().latestNews.entries)).toEqual([5, 4, 3]);
    expect(news().latestNews.moreNewsAvailable).toBe(true);
    more();
    // An empty page ends the list: the three items stay, and no more are on offer.
    requestTo('/news/user/-1/3/false').flush([]);
    expect(news().latestNews).toMatchObject({ entries: { length: 3 }, moreNewsAvailable: false });

    store.dispatch(refreshContents());
    // Page 1 replaces the three old items and sets the count back, so the next request is for page
    // 2 and not 3.
    requestTo('/news/user/-1/1/false').flush([item(6), item(5)]);
    expect(ids(news().latestNews.entries)).toEqual([6, 5]);
    more();
    requestTo('/news/user/-1/2/false').flush([item(4)]);
    expect(ids(news().latestNews.entries)).toEqual([6, 5, 4]);
  });

  it('have favourites, which are what the server says they are', () => {
    const { store, news } = start();
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const entry = { classid: 1, instanceid: 9 };
    store.dispatch(actions.toggleNewsFavorite(entry));
    // Set under the class id while the toggle is on its way, and back to false once it has failed.
    expect(news().loadingStatus.favorites['1']).toBe(true);
    fail('/news/favorite/1');
    expect(tell).toHaveBeenCalledOnce();
    expect(news().loadingStatus.favorites['1']).toBe(false);
    // A plain error from the server means that nothing changed, so the entry isn't looked up.
    expectNoRequest();

    store.dispatch(actions.toggleNewsFavorite(entry));
    requestTo('/news/favorite/1').flush(null);
    // The entry wasn't in the store, so the toggle alone couldn't show anything. It is this reload
    // that brings the mark.
    requestTo('/news/1/9').flush({ classid: 1, favorited: true });
    expect(news().entries['1']?.favorited).toBe(true);
  });

  it('have favourites that show at once, also when an answer or the reload is lost', () => {
    const { store, news } = start();
    // An error event instead of a response stands for a lost connection.
    const drop = (end: string) => requestTo(end).error(new ProgressEvent('error'));
    const entry = { classid: 1, instanceid: 9 };
    store.dispatch(actions.getNewsEntry(entry));
    requestTo('/news/1/9').flush({ classid: 1, title: 'One' });
    requestTo('/news/favorited').flush([]);

    store.dispatch(actions.toggleNewsFavorite(entry));
    requestTo('/news/favorite/1').flush('true');
    // Both reloads are lost, yet the mark and the favourite show, because the reducer has already
    // made them from the stored entry.
    drop('/news/1/9');
    drop('/news/favorited');
    expect(news()).toMatchObject({
      entries: { 1: { favorited: true } },
      favoriteNews: [{ classid: 1, title: 'One' }],
    });

    store.dispatch(actions.toggleNewsFavorite(entry));
    // Now the answer to the toggle itself is lost. The entry is looked up, and as the server has
    // `favorited: false`, which is what was wanted, the toggle counts as done.
    drop('/news/favorite/1');
    requestTo('/news/1/9').flush({ classid: 1, favorited: false });
    expect(news()).toMatchObject({ entries: { 1: { favorited: false } }, favoriteNews: [] });
  });

  it('have an address each', () => {
    const { store } = start();
    // The stub keeps the router from really leaving the screen, so that only the paths are
    // compared.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    store.dispatch(actions.goToNewsEntry({ classid: 1, instanceid: 9 }));
    store.dispatch(actions.goToTag({ tagid: 3 }));
    store.dispatch(actions.goToAllFavourites());
    expect(navigate.mock.calls.map(([path]) => path.join('/'))).toEqual([
      'v2/news/1/9',
      'v2/news/tag/3',
      'v2/news/favourites',
    ]);
  });
});
