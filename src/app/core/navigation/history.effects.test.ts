/*
 * Checks the way back with the real router, store, reducer and effects working together; only the
 * location is mocked. visit() builds the app and walks through addresses, during which the effects
 * fill the route stack, and the back() that it returns dispatches actions and tells where the
 * router ended up. The two variables below steer the guard and the session's slice, and outlive a
 * single test, so a test that changes one has to put it back.
 */
import { Location } from '@angular/common';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { type Action, provideStore, Store } from '@ngrx/store';
import { historyGoBack, historyPop, historyPurge } from './history.actions';
import { HistoryEffects } from './history.effects';
import { historyReducer } from './history.reducer';
import { selectIsRootView } from './history.selectors';

@Component({ template: '' })
class AnyComponent {}

/** Whether the user lets a screen go that would lose something. */
let mayLeave = true;

let hasFrontEndV2 = true;

/** Visits the addresses one after the other, in an app whose front end 2 has the paths below "v2". */
async function visit(...addresses: string[]) {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        {
          path: 'v2',
          data: { frontendVersion: 2 },
          canActivateChild: [() => mayLeave],
          children: [{ path: '**', component: AnyComponent }],
        },
        { path: '**', component: AnyComponent },
      ]),
      provideLocationMocks(),
      provideStore({
        router: routerReducer,
        history: historyReducer,
        // Evaluated anew with each action, so the variable has to be set before visit() for the
        // whole run to see it.
        frontEndEnv: () => ({ hasFrontEndV2 }),
      }),
      provideEffects(HistoryEffects),
      provideRouterStore(),
    ],
  });
  const router = TestBed.inject(Router);
  // Nothing here calls initialNavigation(), so the router would otherwise miss the location's own
  // back().
  router.setUpLocationChangeListener();
  const store = TestBed.inject(Store);
  for (const address of addresses) await router.navigateByUrl(address);
  return {
    store,
    // The given actions come first, because the effect takes its target from the store when
    // historyGoBack arrives. A historyPop stands for a screen that takes itself off the stack
    // before it leads back.
    back: async (...actions: Action[]) => {
      for (const action of [...actions, historyGoBack()]) store.dispatch(action);
      await vi.waitFor(() => expect(router.getCurrentNavigation()).toBeNull());
      return router.url;
    },
  };
}

describe('the way back in front end 2', () => {
  // In the second case both searches share one path, so the stack is /front, /v2/news, /v2/search.
  // The pop takes the search, and /v2/news is the latest one left.
  it.each([
    {
      name: 'leads to the screen before, with its query',
      visited: ['/front', '/v2/search?q=a&types=NEWS', '/v2/news'],
      target: '/v2/search?q=a&types=NEWS',
    },
    {
      name: 'counts a screen once, whatever its query',
      visited: ['/front', '/v2/news', '/v2/search?q=a', '/v2/search?q=ab'],
      target: '/v2/news',
    },
    {
      name: 'takes paths as they were',
      visited: ['/front', '/v2/tag/r%C3%A4tt%20%26%20fel%2Fannat', '/v2/news'],
      target: '/v2/tag/r%C3%A4tt%20&%20fel%2Fannat',
    },
    {
      name: 'leads into front end 1 when the user came from there',
      visited: ['/front', '/v2/news', '/mycourses?state=PASSED', '/v2/readmore/1'],
      target: '/mycourses?state=PASSED',
    },
    {
      name: 'leads into no content that has ended',
      visited: ['/front', '/v2/activities', '/v2/readmore/1', '/sequencer/1', '/v2/news'],
      target: '/v2/readmore/1',
    },
    {
      name: 'leads to the start page of front end 2 when the app was opened here',
      visited: ['/v2/news/12'],
      target: '/v2/activities',
    },
  ])('$name', async ({ visited, target }) => {
    const { back } = await visit(...visited);
    expect(await back(historyPop())).toBe(target);
  });

  it('leads from content, which is not part of it, to the screen that started it', async () => {
    const { back } = await visit('/front', '/v2/activities', '/v2/readmore/1', '/sequencer/1');
    // Needs no pop: /sequencer/1 never came onto the stack, whose top is /v2/readmore/1 already.
    expect(await back()).toBe('/v2/readmore/1');
  });

  it('leads to the first screen, whose opening was replaced by another one of the same', async () => {
    const { back } = await visit();
    const router = TestBed.inject(Router);
    void router.navigateByUrl('/v2/news/12');
    // Cancels the opening above, which still counts: 1 for the cancelled one, 1 for this one, 1
    // for the search. At 3 the search no longer passes for the first navigation, which would lead
    // to the start page.
    await router.navigateByUrl('/v2/news/12');
    await router.navigateByUrl('/v2/search');
    expect(await back(historyPop())).toBe('/v2/news/12');
  });

  it("goes on from where the browser's own button has led", async () => {
    const { back } = await visit('/front', '/v2/activities', '/v2/news', '/v2/search');
    const router = TestBed.inject(Router);
    TestBed.inject(Location).back();
    await vi.waitFor(() => expect(router.url).toBe('/v2/news'));
    // The browser's button came to index 2 of 4 entries, so 4 - 2 - 1 = 1 was dropped, the search.
    // The pop then takes /v2/news.
    expect(await back(historyPop())).toBe('/v2/activities');
  });

  it('never leads forward again, wherever it has led', async () => {
    const { back } = await visit('/v2/news', '/mycourses', '/v2/readmore/1', '/v2/provider');
    expect(await back(), 'the provider leads back by itself').toBe('/v2/readmore/1');
    // A page of front end 1 leaves the stack when it is reached: it is at index 1 of 2 entries, so
    // 2 - 1 - 0 = 1 is dropped and only /v2/news stays for the next step.
    expect(await back(historyPop())).toBe('/mycourses');
    expect(await back(), 'the bar of front end 1').toBe('/v2/news');
    expect(await back(historyPop())).toBe('/v2/activities');
  });

  it('stays the same for whoever decides to stay', async () => {
    const { back } = await visit('/front', '/v2/activities', '/v2/news', '/v2/profile');
    // Changed only after visit(), whose navigations pass the same guard. The pop has taken
    // /v2/profile when the guard refuses, so the effect pushes it again; otherwise the second pop
    // would take /v2/news and lead too far.
    mayLeave = false;
    expect(await back(historyPop())).toBe('/v2/profile');
    mayLeave = true;
    expect(await back(historyPop())).toBe('/v2/news');
  });

  it('skips the screen that is shown, also one with a query', async () => {
    const { back } = await visit('/front', '/v2/activities', '/v2/provider?id=1');
    expect(await back()).toBe('/v2/activities');
  });

  it('leads to the start page when the way was forgotten', async () => {
    const { back } = await visit('/front', '/v2/coursecatalog', '/v2/coursecatalog/register');
    expect(await back(historyPurge())).toBe('/v2/activities');
  });

  it('ends for users of front end 1 at their own front page', async () => {
    hasFrontEndV2 = false;
    const { back } = await visit('/v2/news/12');
    expect(await back(historyPop())).toBe('/frontinit');
    hasFrontEndV2 = true;
  });

  it('ends at the start page, and only there', async () => {
    const { store } = await visit('/v2/activities?tag=3');
    const isRootView = store.selectSignal(selectIsRootView);
    // The query is cut off before the segments are compared, and their number has to match as
    // well: two here, three with /portfolio.
    expect(isRootView()).toBe(true);
    await TestBed.inject(Router).navigateByUrl('/v2/activities/portfolio');
    expect(isRootView()).toBe(false);
  });
});
