/*
 * Runs the router together with the store to see which route parameters the selectors give after
 * each navigation, first two levels of lazy routes deep, then one.
 */
import { provideLocationMocks } from '@angular/common/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore, Store } from '@ngrx/store';
import { selectRouteParam, selectRouteParams } from './router.selectors';

it('finds the parameters of a screen also where a lazy feature has routes of its own', async () => {
  // This innermost route has an empty path and names no parameter, so whatever the selectors find
  // has come down from the routes above it.
  const screen = [{ path: '', children: [] }];
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'space/:classid', loadChildren: () => screen },
        {
          path: 'news',
          loadChildren: () => [{ path: ':classid/:instanceid', loadChildren: () => screen }],
        },
      ]),
      provideLocationMocks(),
      provideStore({ router: routerReducer }),
      provideRouterStore(),
    ],
  });
  const store = TestBed.inject(Store);
  const params = store.selectSignal(selectRouteParams);
  const instanceId = store.selectSignal(selectRouteParam('instanceid'));
  // Before the first navigation the store holds no route, and the selector must bear that.
  expect(instanceId()).toBeUndefined();
  await TestBed.inject(Router).navigateByUrl('/news/3/4?from=home');
  expect([params(), instanceId()]).toEqual([{ classid: '3', instanceid: '4' }, '4']);
  // The `instanceid` of the former address must vanish, not linger beside the new `classid`.
  await TestBed.inject(Router).navigateByUrl('/space/5');
  expect([params(), instanceId()]).toEqual([{ classid: '5' }, undefined]);
});
