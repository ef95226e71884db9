/*
 * Follows activity links through a real router whose other routes all lead to one blank screen.
 * The store doesn't know the user's front end at first, so a link waits on the redirect until the
 * test dispatches know(). The tests then compare the address with the expected screen and try the
 * way back.
 */
import { Location } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withRouterConfig } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { createAction, createReducer, on, props, provideStore, Store } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { ActivityRedirectComponent } from './activity-redirect.component';

@Component({ template: '' })
class AnyScreenComponent {}

/**
 * Until this is dispatched the state is empty, and so hasFrontEndV2 is undefined.
 */
const know = createAction('[Test] Know', props<{ hasFrontEndV2: boolean }>());

/** Follows a link to an activity, as a user whose front end isn't known yet. */
async function follow(address: string, isFromOutside = false) {
  // The patterns that can be reached. The longer v2 one takes
  // /v2/activities/readmore/SEQUENCER/5/9, with "activities" as its area. No pattern fits a quick
  // guide, so that navigation fails.
  const screens = [
    'home',
    'frontinit',
    'v2/:area/:a/:b',
    'v2/:area/:a/:b/:c/:d',
    'news/:a/:b',
    'mycourses/:kind/:a/:b',
    'coursecatalog/course/:a',
  ];
  // With the option set below, a failed navigation resolves its promise instead of rejecting it,
  // so the cases without a screen leave no unhandled rejection. The router still emits its
  // NavigationError.
  TestBed.configureTestingModule({
    providers: [
      fakeServer({}).provider,
      provideRouter(
        [
          {
            path: 'activityredirect/:type/:classid/:instanceid',
            component: ActivityRedirectComponent,
          },
          ...screens.map((path) => ({ path, component: AnyScreenComponent })),
        ],
        withRouterConfig({ resolveNavigationPromiseOnError: true }),
      ),
      provideStore({
        frontEndEnv: createReducer(
          {},
          on(know, (_, { hasFrontEndV2 }) => ({ hasFrontEndV2 })),
        ),
      }),
    ],
  });
  // Starting on /home leaves a page to go back to. Whoever comes from outside has none.
  const harness = await RouterTestingHarness.create(isFromOutside ? undefined : '/home');
  await harness.navigateByUrl(`/activityredirect/${address}`);
  const router = TestBed.inject(Router);
  // Makes the router follow Location when it goes back.
  router.setUpLocationChangeListener();
  return router;
}

// The address, whether the user has front end 2, and the screen to end on. An education plan leads
// to the same kind of screen as in the old front end even with true, and the query is kept.
it.each([
  ['NEWS/5/9', true, '/v2/news/5/9'],
  ['NEWS/5/9', false, '/news/5/9'],
  ['SEQUENCER/5/9?tab=info', true, '/v2/activities/readmore/SEQUENCER/5/9?tab=info'],
  ['EDUCATIONPLAN/3/4?tab=info', true, '/mycourses/educationplan/3/4?tab=info'],
  ['ZORUZAZOZIRUDAV_COURSE/3/-1', false, '/coursecatalog/course/3'],
  // Nobody has a screen for it.
  ['QUICKGUIDE/3/4', true, '/home'],
])('%s with front end 2 %s leads to %s', async (address, hasFrontEndV2, screen) => {
  const router = await follow(address);
  // Nothing moves before the front end is known.
  expect(router.url).toBe(`/activityredirect/${address}`);
  TestBed.inject(Store).dispatch(know({ hasFrontEndV2 }));
  await vi.waitFor(() => expect(router.url).toBe(screen));
  expect(TestBed.inject(Location).path()).toBe(screen);
  // Here the redirect itself has already stepped back.
  if (screen === '/home') return;
  // The browser's own button leads to where the link was, not to the link.
  TestBed.inject(Location).back();
  await vi.waitFor(() => expect(router.url).toBe('/home'));
});

// With no earlier page, stepping back ends on /frontinit.
it('leads whoever came from outside to the front page when nobody has a screen for it', async () => {
  const router = await follow('QUICKGUIDE/3/4', true);
  TestBed.inject(Store).dispatch(know({ hasFrontEndV2: true }));
  await vi.waitFor(() => expect(router.url).toBe('/frontinit'));
});
