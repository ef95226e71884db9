/*
 * Renders the bar with the back button inside it, over a real store seeded with a session and a
 * route. The tests check the bar's look while the page scrolls, the history actions that a click
 * on the button causes, and the states without a button.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { historyGoBack, historyPop } from '@app/core/navigation/history.actions';
import {
  frontEndEnvReducer,
  initialFrontEndEnvState,
} from '@app/core/session/front-end-env.reducer';
import { routerReducer } from '@ngrx/router-store';
import { type Action, provideStore, ScannedActionsSubject } from '@ngrx/store';
import { NavbarBackButtonComponent } from './navbar-back-button.component';
import { NavigationBarComponent } from './navigation-bar.component';

@Component({
  imports: [NavbarBackButtonComponent, NavigationBarComponent],
  template: '<vl-navigation-bar><vl-navbar-back-button left-aligned /></vl-navigation-bar>',
})
class FrameComponent {}

/**
 * The defaults describe a screen on which the back button shows, so a test names only what it
 * wants different.
 */
async function start({ frontendVersion = 2, url = '/v2/news', backBtnIsVisible = true } = {}) {
  TestBed.configureTestingModule({
    providers: [
      provideStore(
        { frontEndEnv: frontEndEnvReducer, router: routerReducer, i18n: () => ({}) },
        {
          initialState: {
            frontEndEnv: { ...initialFrontEndEnvState, frontendVersion, backBtnIsVisible },
            router: { state: { url, root: {} }, navigationId: 3 },
          } as object,
        },
      ),
    ],
  });
  const fixture = TestBed.createComponent(FrameComponent);
  await fixture.whenStable();
  const find = (id: string) => fixture.nativeElement.querySelector(`#${id}`) as HTMLElement | null;
  return { fixture, find };
}

it('turns translucent when the page scrolls down, and opaque near its top only', async () => {
  const { fixture, find } = await start();
  const isTranslucent = [];
  // Going down to 1 and 80 makes the bar translucent. At 30 the page moves up but isn't below 25
  // yet, so nothing changes, and 24 turns the bar opaque. The bounce at -9 counts as 0, so the 0
  // after it is no move down.
  for (const scrollTop of [1, 80, 30, 24, -9, 0]) {
    // An own property hides the document's getter, and it must be configurable to be defined anew
    // in each round.
    Object.defineProperty(document, 'scrollingElement', {
      value: { scrollTop },
      configurable: true,
    });
    window.dispatchEvent(new Event('scroll'));
    await fixture.whenStable();
    const { classList } = find('navigationbarcontainer')!;
    isTranslucent.push(classList.contains('transparent-background-on-scroll-down'));
  }
  expect(isTranslucent).toEqual([true, true, true, false, false, false]);
});

it.each([
  { frontendVersion: 2, expected: [historyPop(), historyGoBack()] },
  { frontendVersion: 1, expected: [historyGoBack()] },
])('leads back from front end $frontendVersion', async ({ frontendVersion, expected }) => {
  const { find } = await start({ frontendVersion });
  const actions: Action[] = [];
  // This subject emits each action once the reducers have run. Subscribing after start() keeps the
  // actions of the setup out of the list.
  TestBed.inject(ScannedActionsSubject).subscribe((action) => actions.push(action));
  find('back-button')!.click();
  expect(actions.filter(({ type }) => type.startsWith('[History]'))).toEqual(expected);
});

// Each row changes one default, which shows that either condition alone hides the button.
it.each([{ url: '/v2/activities' }, { backBtnIsVisible: false }])(
  'offers no way back with %o',
  async (state) => {
    const { find } = await start(state);
    expect(find('back-button')).toBeNull();
  },
);
