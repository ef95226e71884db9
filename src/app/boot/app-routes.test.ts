/*
 * Drives the real router configuration of the app through redirects, lazily loaded features and
 * unknown addresses. Tests create a router from the app's own providers, usually replace its
 * routes with a small table, navigate, and then look at the address or the activated route.
 * Locations and HTTP are replaced by Angular's testing providers, so neither the browser's address
 * nor a server is involved.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, type Routes } from '@angular/router';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { fallbacks, redirects } from './address-table';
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
  // Replaces the whole table, so a test sees none of the app's routes except those it passes in.
  if (routes) router.resetConfig(routes);
  return router;
}

/**
 * Imitates the module of a feature: one route per path given. Without arguments the feature loads
 * but has no screen at all.
 */
const feature = (...paths: string[]) => {
  const routes = paths.map((path) => ({ path, component: AnyComponent }));
  return () => Promise.resolve({ default: routes });
};

describe('the routes', () => {
  it('lead old paths to the screens that took their place', async () => {
    const screens = { path: '**', component: AnyComponent };
    // Order matters: the catch-all must come last, or it would take the old paths before a
    // redirect could. It accepts any target, so the test needs no real screens.
    const router = create([...redirects, fallbacks[0]!, screens]);
    // The path news/12 has to match in full and gains the instance -1, whereas news/12/3 falls to
    // the shorter news entry, which keeps the rest.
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
      ['filesharing/preview/4/5', 'v2/activities/readmore/FILESHARING/4/5'],
      [
        'mycourses/classroom/ZORUZAZOZIRUDAV_COURSE_CLASS/4/5',
        'v2/activities/readmore/ZORUZAZOZIRUDAV_COURSE_CLASS/4/5',
      ],
      ['mycourses/catalogue/4/5', 'v2/coursecatalog/readmore/CATALOGUE/4'],
      ['coursecatalog/course/4', 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/4'],
      ['coursecatalog/tag/4', 'v2/coursecatalog/tag/4'],
      ['percipio/4', 'v2/activities/readmore/PERCIPIO/4/-1'],
      ['v2/activities/readmore/CATALOGUE/4/5', 'v2/coursecatalog/readmore/CATALOGUE/4'],
      ['v2/activities/readmore/LEARNINGSPACE/4/5', 'v2/learningspace/4/5'],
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
    // For mycourses/type/4 the first feature is empty and the second leaves type/4 over, so the
    // third entry wins with typeid 4. Plain mycourses ends at the second.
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

  it('leave the screen as it is for a path that nobody knows, and say so', async () => {
    const router = create([
      ...['blank', 'news'].map((path) => ({ path, component: AnyComponent })),
      ...fallbacks,
    ]);
    vi.spyOn(TestBed.inject(Ri18nService), 'getLocalizedValueWithKey').mockResolvedValue('Nothing');
    const notice = vi.spyOn(TestBed.inject(LazySnackBar), 'open').mockResolvedValue(false);
    await router.navigateByUrl('/blank');
    // EVENT is first sent on by the fallback for activities without a page. PERCIPIO counts as
    // having one, so that fallback refuses it and the last one answers directly.
    for (const path of [
      'event/12',
      'v2/activities/readmore/EVENT/12/3',
      'v2/activities/readmore/PERCIPIO/1/2',
    ]) {
      expect(await router.navigateByUrl(`/${path}`)).toBe(false);
      expect(router.url).toBe('/blank');
    }
    // The notice comes from a lazily imported file, after the navigation has already been
    // answered.
    await vi.waitFor(() => expect(notice).toHaveBeenCalledTimes(3));

    // A promise that never settles keeps the fourth notice open, so that leaving it can be
    // observed.
    notice.mockReturnValue(new Promise(() => undefined));
    const dismiss = vi.spyOn(TestBed.inject(LazySnackBar), 'dismiss');
    await router.navigateByUrl('/event/12');
    await vi.waitFor(() => expect(notice).toHaveBeenCalledTimes(4));
    // The user is on blank already, so this leads nowhere new and the notice stays. Going to news
    // does change the screen and dismisses it.
    await router.navigateByUrl('/blank');
    expect(dismiss).not.toHaveBeenCalled();
    await router.navigateByUrl('/news');
    expect(dismiss).toHaveBeenCalledOnce();
  });

  it('keep the query of a route that is navigated to as one text', async () => {
    const router = create([{ path: '**', component: AnyComponent }]);
    // Angular by itself would escape a question mark inside a command as part of the path.
    await router.navigate(['v2/search?from=/v2/news']);
    expect(router.url).toBe('/v2/search?from=/v2/news');
  });
});
