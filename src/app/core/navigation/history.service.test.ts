/*
 * Checks the back history of front end 1 with a real router: the tests visit pages, and the
 * service decides from its table of parents which of them to remember. That table is loaded by a
 * dynamic import, so each service has to be given time for it before the first page is left.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { signIn } from '@testing/signed-in-user';
import { NEVER } from 'rxjs';
import { HistoryService } from './history.service';

@Component({ template: '' })
class PageComponent {}

describe('HistoryService', () => {
  const course = 'mycourses/elearning/:classid/:instanceid';
  let history: HistoryService;
  let router: Router;

  beforeEach(async () => {
    // Parents are looked up by configured path, not by address, so these strings have to equal
    // those in the service's table.
    const paths = ['mycourses', 'contact', 'front', 'frontinit', 'search/:module/:searchstring'];
    TestBed.configureTestingModule({
      providers: [
        provideRouter([...paths, course].map((path) => ({ path, component: PageComponent }))),
      ],
    });
    // Comes before the injection, because the constructor loads the table only for a user who is
    // signed in already.
    signIn();
    history = TestBed.inject(HistoryService);
    router = TestBed.inject(Router);
    history.listenForRouterEvents(NEVER);
    // Until the import has ended the table is empty, and no page would be remembered.
    await vi.dynamicImportSettled();
  });

  async function goBack(fallback?: string) {
    history.goBack(fallback);
    await vi.waitFor(() => expect(router.currentNavigation()).toBeNull());
    return router.url;
  }

  it('leads from a page to its parent, as it was, and then to the fallback', async () => {
    await router.navigateByUrl('/mycourses?status=OPEN');
    await router.navigateByUrl('/mycourses/elearning/1/2');
    expect(await goBack()).toBe('/mycourses?status=OPEN');
    expect(history.isEmpty()).toBe(true);
    expect(await goBack('front')).toBe('/front');
    expect(await goBack()).toBe('/frontinit');
  });

  it('starts from the page that is shown already', async () => {
    await router.navigateByUrl('/mycourses');
    // TestBed.inject() would return the instance that has followed the router since before
    // /mycourses. This one can learn of that page only from the router's current state.
    history = TestBed.runInInjectionContext(() => new HistoryService());
    history.listenForRouterEvents(NEVER);
    await vi.dynamicImportSettled();
    await router.navigateByUrl('/mycourses/elearning/1/2');
    expect(await goBack()).toBe('/mycourses');
  });

  it('skips pages that lie beside each other', async () => {
    await router.navigateByUrl('/front');
    await router.navigateByUrl('/mycourses');
    await router.navigateByUrl('/contact');
    expect(await goBack()).toBe('/front');
  });

  it('never leads to the page that is shown', async () => {
    await router.navigateByUrl('/front');
    await router.navigateByUrl('/mycourses');
    await router.navigateByUrl('/mycourses/elearning/1/2');
    // As the browser's own back button does.
    await router.navigateByUrl('/mycourses');
    // Coming to /mycourses has removed its own entry from the top, so /front is next.
    expect(await goBack()).toBe('/front');

    // A frame that opens with a search hears of it twice.
    await router.navigateByUrl('/contact');
    await router.navigateByUrl('/search/all/text');
    // Follows the shown search once more. As it equals the current location, nothing is remembered
    // or removed.
    history.listenForRouterEvents(NEVER);
    expect(history.isEmpty()).toBe(true);
  });

  it('keeps the latest of several searches', async () => {
    for (const text of ['first', 'second']) {
      await router.navigateByUrl(`/search/all/${text}`);
      await router.navigateByUrl('/mycourses/elearning/1/2');
    }
    // Both searches have the same configured path, so the second one has replaced the first
    // instead of being added, and one step back empties the history.
    expect(await goBack()).toBe('/search/all/second');
    expect(history.isEmpty()).toBe(true);
  });
});
