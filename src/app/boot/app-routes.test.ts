import { provideHttpClientTesting } from '@angular/common/http/testing';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, type Routes } from '@angular/router';
import { redirects } from './app-routes-v2';
import { applicationConfig } from './app.config';
import { featureRoute } from './feature-route';

@Component({ template: '' })
class AnyComponent {}

/** The app's router, with other routes where they are given. */
function create(routes?: Routes): Router {
  TestBed.configureTestingModule({
    providers: [
      ...applicationConfig().providers,
      provideHttpClientTesting(),
      provideLocationMocks(),
    ],
  });
  const router = TestBed.inject(Router);
  if (routes) router.resetConfig(routes);
  return router;
}

const feature = (...paths: string[]) => {
  const routes = paths.map((path) => ({ path, component: AnyComponent }));
  return () => Promise.resolve({ default: routes });
};

describe('the routes', () => {
  it('lead old paths to the screens that took their place', async () => {
    const router = create([...redirects, { path: '**', component: AnyComponent }]);
    for (const [path, screen] of [
      ['news', 'v2/news'],
      ['news/12', 'v2/news/12/-1'],
      ['news/12/3', 'v2/news/12/3'],
      ['publicnews/12', 'v2/news/12/-1'],
      ['community/7/99', 'v2/community/thread/7/99'],
      ['community/redirect/7/99', 'v2/community/thread/7/99'],
      ['mobilecommunity/thread/7/99', 'v2/community/thread/7/99'],
      ['communityv2/thread/7?channelid=5', 'v2/community/thread/7?channelid=5'],
      ['filesharingv2/4', 'v2/filesharing/4'],
      [
        'mycourses/learningspace/4/5?active-tab=activityfeed',
        'v2/learningspace/4/5?active-tab=activityfeed',
      ],
    ]) {
      await router.navigateByUrl(`/${path}`);
      expect(router.url).toBe(`/${screen}`);
    }
  });

  it('pass a path on until a feature has a screen for it', async () => {
    const router = create([
      featureRoute('mycourses', feature()),
      featureRoute('mycourses', feature('')),
      featureRoute('mycourses/type/:typeid', feature('')),
    ]);
    await router.navigateByUrl('/mycourses/type/4');
    expect(router.routerState.snapshot.root.firstChild?.params).toEqual({ typeid: '4' });
    await router.navigateByUrl('/mycourses');
    expect(router.routerState.snapshot.root.firstChild?.firstChild?.component).toBe(AnyComponent);
  });

  it('leave the screen as it is for a path that nobody knows', async () => {
    const router = create();
    await router.navigateByUrl('/blank');
    expect(await router.navigateByUrl('/percipio/12')).toBe(false);
    expect(router.url).toBe('/blank');
  });

  it('keep the query of a route that is navigated to as one text', async () => {
    const router = create([{ path: '**', component: AnyComponent }]);
    await router.navigate(['v2/search?from=/v2/news']);
    expect(router.url).toBe('/v2/search?from=/v2/news');
  });
});
