/*
 * Feeds actions and addresses by hand into `ofTypeOrRefresh` and the helper for effects with their
 * own check. Both let a refresh through only where the route fits, and other actions aren't held
 * back by the address.
 */
import { type Action, createAction, type Store } from '@ngrx/store';
import { BehaviorSubject, Subject } from 'rxjs';
import { ofTypeOrRefresh, RefreshMatchMode, StoreHelperService } from './of-type-or-refresh';
import { refreshContents } from '../navigation/pull-to-refresh.actions';

const load = createAction('[News] Get');
const { EQUALS, STARTS_WITH } = RefreshMatchMode;

describe('a refresh of contents', () => {
  // The leading slash is dropped first: 'v2/news?page=2' isn't equal to 'v2/news', but begins with
  // it. In the last row EQUALS has no effect, since a list is always compared by its beginnings,
  // so 'v2/community/1' is reached.
  it.each([
    { url: '/v2/news', route: 'v2/news', mode: EQUALS, isReached: true },
    { url: '/v2/news?page=2', route: 'v2/news', mode: EQUALS, isReached: false },
    { url: '/v2/news?page=2', route: 'v2/news', mode: STARTS_WITH, isReached: true },
    { url: '/v2/activities', route: 'v2/news', mode: STARTS_WITH, isReached: false },
    { url: '/v2/community/1', route: ['v2/news', 'v2/community'], mode: EQUALS, isReached: true },
  ])('reaches the effects of the screen at $url: $route', ({ url, route, mode, isReached }) => {
    // Has a value from the start, as the operator lets nothing through before the first address is
    // there.
    const currentUrl = new BehaviorSubject('/elsewhere');
    const actions = new Subject<Action>();
    const taken: Action[] = [];
    const store = { select: () => currentUrl } as unknown as Store;
    actions.pipe(ofTypeOrRefresh(load, route, store, mode)).subscribe((one) => taken.push(one));

    // Passes at '/elsewhere', which fits none of the routes.
    actions.next(load());
    actions.next(createAction('[Other] Get')());
    currentUrl.next(url);
    actions.next(refreshContents());
    expect(taken).toEqual(isReached ? [load(), refreshContents()] : [load()]);
  });

  it('is checked by effects themselves with a route in parts', () => {
    const helper = new StoreHelperService();
    const applies = (action: Action) =>
      helper.checkIfPullToRefreshApplies(action, ['v2', 'news'], '/v2/activities');
    // The parts are joined to 'v2/news', which '/v2/activities' doesn't begin with.
    expect([applies(load()), applies(refreshContents())]).toEqual([true, false]);
  });
});
