/*
 * Renders the menu panel on real reducers with a prepared state, then checks which entries each
 * device shows and what a click on each of them does. Navigation is real but runs against a mocked
 * location, while outside addresses and sign-out are mocks. Since the store is real, a click that
 * hides the menu removes its rows, which is how the tests tell an open menu from a closed one.
 */
import { Location } from '@angular/common';
import { provideLocationMocks } from '@angular/common/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { deviceReducer, initialDeviceState } from '@app/core/device/device.reducer';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { SignOutService } from '@app/core/lifecycle/sign-out.service';
import { expersonate } from '@app/core/session/front-end-env.actions';
import {
  frontEndEnvReducer,
  initialFrontEndEnvState,
} from '@app/core/session/front-end-env.reducer';
import { i18nReducer } from '@app/core/texts/i18n.reducer';
import { ofType } from '@ngrx/effects';
import { provideStore, ScannedActionsSubject } from '@ngrx/store';
import { menuItem } from '@testing/menu-item';
import { AppMenuPanelComponent } from './app-menu-panel.component';
import { appMenuReducer, initialAppMenuState } from './app-menu.reducer';

describe('AppMenuPanelComponent', () => {
  const openOutside = vi.fn();
  const signOut = vi.fn();
  const expersonated = vi.fn();

  // The state has the menu visible, the profile enabled and an impersonated user, so that the
  // entries depending on these appear. The device flags passed in override the initial ones.
  async function open(device: { isApp?: boolean; isPhone?: boolean } = {}) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', children: [] }]),
        provideLocationMocks(),
        provideStore(
          {
            appMenu: appMenuReducer,
            device: deviceReducer,
            frontEndEnv: frontEndEnvReducer,
            i18n: i18nReducer,
          },
          {
            initialState: {
              appMenu: {
                ...initialAppMenuState,
                visible: true,
                profileEnabled: true,
                legacyAppMenuItems: [
                  menuItem('Search', '/v2/search/all?types=NEWS'),
                  menuItem('Quick guides', 'quickguide', { disabled: true }),
                  menuItem('Portfolio', 'mycourses/portfolio', { hiddenonsmall: true }),
                  menuItem('Administration', '/ng/admin/', { hiddenondevices: true }),
                  menuItem('More', '/more', { routerLink: null }),
                  menuItem('Help', 'https://example.com/help', { routerLink: false }),
                ],
              },
              device: { ...initialDeviceState, ...device },
              frontEndEnv: { ...initialFrontEndEnvState, impersonate: true },
              i18n: { 'profile::profile': 'Profile' },
            },
          },
        ),
        { provide: OutsideAddressOpener, useValue: { open: openOutside } },
        { provide: SignOutService, useValue: { askToSignOut: signOut } },
      ],
    });
    const fixture = TestBed.createComponent(AppMenuPanelComponent);
    await fixture.whenStable();
    // Queries afresh on each call, because the rows change with the menu's state.
    const rows = () =>
      [...fixture.nativeElement.querySelectorAll('#vl-app-menu-item')] as HTMLElement[];
    return {
      titles: () => rows().map((row) => row.textContent!.trim()),
      click: async (title: string) => {
        rows()
          .find((row) => row.textContent!.trim() === title)!
          .click();
        await fixture.whenStable();
      },
    };
  }

  // Entries without a hiding flag, and the panel's own. 'Quick guides' is disabled but still
  // listed.
  const ALWAYS = ['Profile', 'Expersonate', 'Search', 'Quick guides', 'More', 'Help', 'Logout'];

  // 'Portfolio' has hiddenonsmall and goes on a phone; 'Administration' has hiddenondevices and
  // goes in the app. Being a phone doesn't hide the latter: the flags are independent.
  it.each([
    { device: {}, shown: ['Portfolio', 'Administration'] },
    { device: { isPhone: true }, shown: ['Administration'] },
    { device: { isApp: true }, shown: ['Portfolio'] },
  ])('shows $shown on $device', async ({ device, shown }) => {
    const { titles } = await open(device);
    // Sorted on both sides, so the order of the entries isn't checked here.
    expect(titles().toSorted()).toEqual([...ALWAYS, ...shown].toSorted());
  });

  // What a row leaves out must not happen: without `url` the path stays empty, without `outside`
  // nothing opens, and without `staysOpen` the menu closes. 'More' has a null routerLink, so it
  // only closes the menu.
  it.each([
    { title: 'Search', url: '/v2/search/all?types=NEWS' },
    { title: 'Profile', url: '/v2/profile' },
    { title: 'More' },
    { title: 'Help', outside: 'https://example.com/help' },
    { title: 'Logout', signsOut: true },
    { title: 'Quick guides', staysOpen: true },
    { title: 'Expersonate', staysOpen: true },
  ])('$title', async ({ title, url = '', outside, signsOut, staysOpen }) => {
    const { titles, click } = await open();
    // Subscribed before the click, as only actions dispatched afterwards are of interest.
    TestBed.inject(ScannedActionsSubject).pipe(ofType(expersonate)).subscribe(expersonated);
    await click(title);
    expect(TestBed.inject(Location).path()).toBe(url);
    expect(openOutside.mock.calls.flat()).toEqual(outside ? [outside] : []);
    expect(signOut).toHaveBeenCalledTimes(signsOut ? 1 : 0);
    // A closed menu has no rows left.
    expect(titles().length > 0).toBe(!!staysOpen);
    expect(expersonated).toHaveBeenCalledTimes(title === 'Expersonate' ? 1 : 0);
  });
});
