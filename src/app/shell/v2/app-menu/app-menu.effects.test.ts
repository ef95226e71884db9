/*
 * Runs the menu's effects, reducer and selectors together against a fake HTTP backend, so that
 * each test leads from a dispatched action through the requests to what the selectors yield. The
 * menu starts closed, and an odd number of toggles leaves it open. Each call of requests() takes
 * the pending requests out of the backend, so a test has to keep the result if it wants to answer
 * them later.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { setDeviceCharacteristicsSuccess } from '@app/core/device/device.actions';
import { deviceReducer, initialDeviceState } from '@app/core/device/device.reducer';
import { toggleAppMenu } from '@app/core/navigation/menu.actions';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { menuItem } from '@testing/menu-item';
import { startSlices } from '@testing/slice';
import { AppMenuEffects } from './app-menu.effects';
import { appMenuReducer } from './app-menu.reducer';
import {
  selectAppMenuProfileEnabled,
  selectCombinedAppMenuItems,
  selectCombinedAppMenuItemsLoading,
} from './app-menu.selectors';

const ITEMS = 'navigationmenuitems';
const LEGACY_ITEMS = 'navigationitems';
const PROFILE = 'profile/enabled';

function start() {
  const { store } = startSlices({ appMenu: appMenuReducer, device: deviceReducer }, AppMenuEffects);
  const http = TestBed.inject(HttpTestingController);
  return {
    store,
    items: store.selectSignal(selectCombinedAppMenuItems),
    /** What the server is being asked for, by the end of its address. */
    requests: () =>
      Object.fromEntries(
        http.match(() => true).map((one) => [one.request.url.split('/dashboard/').pop()!, one]),
      ),
  };
}

describe('the app menu', () => {
  it('asks for its entries once, and for the profile at every opening', () => {
    const { store, requests } = start();
    // The menu is still closed, so a refresh asks for nothing.
    store.dispatch(refreshContents());
    expect(requests()).toEqual({});

    store.dispatch(toggleAppMenu());
    const first = requests();
    expect(Object.keys(first)).toEqual([ITEMS, LEGACY_ITEMS, PROFILE]);
    expect(store.selectSignal(selectCombinedAppMenuItemsLoading)()).toBe(true);
    first[ITEMS]!.flush([menuItem('News', 'v2/news')]);
    first[LEGACY_ITEMS]!.flush([menuItem('News', 'news')]);
    first[PROFILE]!.flush({ value: 'true' });
    expect(store.selectSignal(selectCombinedAppMenuItemsLoading)()).toBe(false);
    expect(store.selectSignal(selectAppMenuProfileEnabled)()).toBe(true);

    // This toggle closes the menu and the next one opens it again. Both lists are known by then,
    // so only the profile is fetched anew.
    store.dispatch(toggleAppMenu());
    expect(requests()).toEqual({});
    store.dispatch(toggleAppMenu());
    expect(Object.keys(requests())).toEqual([PROFILE]);
    // A refresh while the menu is open asks for the lists too, although they are known.
    store.dispatch(refreshContents());
    expect(Object.keys(requests())).toEqual([ITEMS, LEGACY_ITEMS, PROFILE]);
  });

  it("keeps the order of front end 1's entries, and leads to front end 2's screens", () => {
    const { store, items, requests } = start();
    store.dispatch(toggleAppMenu());
    const { [ITEMS]: newer, [LEGACY_ITEMS]: legacy } = requests();
    // D has no legacy entry of the same text and drops out, while C has no newer one and keeps its
    // own link. B comes first because the legacy list says so.
    newer!.flush([menuItem('A', 'v2/a'), menuItem('B', 'v2/b'), menuItem('D', 'v2/d')]);
    legacy!.flush([menuItem('B', 'b'), menuItem('C', 'c'), menuItem('A', 'a')]);
    expect(items().map(({ link }) => link)).toEqual(['v2/b', 'c', 'v2/a']);
  });

  it('stops loading when the server fails, and asks again at the next opening', () => {
    const { store, items, requests } = start();
    store.dispatch(toggleAppMenu());
    for (const request of Object.values(requests())) request.error(new ProgressEvent('error'));
    expect(store.selectSignal(selectCombinedAppMenuItemsLoading)()).toBe(false);
    // The first toggle closes the menu and the second opens it. The failed lists are still empty,
    // so they are asked for again.
    store.dispatch(toggleAppMenu());
    store.dispatch(toggleAppMenu());
    requests()[LEGACY_ITEMS]!.flush([menuItem('C', 'c')]);
    expect(items()).toHaveLength(1);
  });

  it('keeps what a later request has brought when an earlier one fails', () => {
    const { store, items, requests } = start();
    store.dispatch(toggleAppMenu());
    // This request stays unanswered while the menu closes and opens again, so that its failure can
    // arrive after the later reply.
    const early = requests()[LEGACY_ITEMS]!;
    store.dispatch(toggleAppMenu());
    store.dispatch(toggleAppMenu());
    requests()[LEGACY_ITEMS]!.flush([menuItem('C', 'c')]);
    // The later request may have cancelled this one, and the testing backend throws when a
    // cancelled request is answered.
    if (!early.cancelled) early.error(new ProgressEvent('error'));
    expect(items()).toHaveLength(1);
  });

  it("doesn't show one user's entries to the next", () => {
    const { store, items, requests } = start();
    store.dispatch(toggleAppMenu());
    const late = requests()[LEGACY_ITEMS]!;
    // The user signs out while the entries are still on their way.
    store.dispatch(setAuthenticated({ authenticated: false }));
    if (!late.cancelled) late.flush([menuItem('C', 'c')]);
    expect(items()).toEqual([]);
  });

  it('offers the administration on desktops only', () => {
    const { store, items, requests } = start();
    const administration = menuItem('Administration', '/ng/admin/menu.xhtml');
    store.dispatch(toggleAppMenu());
    requests()[LEGACY_ITEMS]!.flush([menuItem('C', 'c'), administration]);
    // The device is neither phone nor tablet so far, so the entry arrives without marks.
    expect(items()[1]).toEqual(administration);

    store.dispatch(
      setDeviceCharacteristicsSuccess({ deviceModel: { ...initialDeviceState, isTablet: true } }),
    );
    // The marks are set while a reply is mapped, so the change of device shows only once the
    // entries are fetched again.
    store.dispatch(refreshContents());
    requests()[LEGACY_ITEMS]!.flush([menuItem('C', 'c'), administration]);
    expect(items()).toEqual([
      menuItem('C', 'c'),
      { ...administration, hiddenondevices: true, hiddenonsmall: true },
    ]);
  });
});
