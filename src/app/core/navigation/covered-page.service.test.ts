/*
 * Runs the real router over a mocked browser location to check where the way back from a course
 * leads. start() visits /list and /details, then plays an item over them without changing the
 * address, which is the state that cover() reads; the last test injects the service only after its
 * navigations.
 */
import { Location } from '@angular/common';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { CoveredPageService } from './covered-page.service';

@Component({ template: '' })
class Screen {}

async function start() {
  TestBed.configureTestingModule({
    providers: [provideRouter([{ path: '**', component: Screen }]), provideLocationMocks()],
  });
  const router = TestBed.inject(Router);
  const location = TestBed.inject(Location);
  const coveredPage = TestBed.inject(CoveredPageService);
  // Also makes the router listen to the location; without it, back() would change the address and
  // nothing else.
  router.initialNavigation();
  await router.navigateByUrl('/list');
  await router.navigateByUrl('/details');
  const play = (item: string) => router.navigateByUrl(item, { skipLocationChange: true });
  const back = () => location.back();
  await play('/item/1');
  return { router, coveredPage, play, back };
}

it('leads back from a course to the page that it covers, and from there as ever', async () => {
  const { router, coveredPage, play, back } = await start();
  coveredPage.cover();
  await play('/item/2');
  // The location steps to /list, but the service answers this popstate by navigating to /details
  // and forgets the page once that ends, so the second back() reaches /list.
  back();
  await vi.waitFor(() => expect(router.url).toBe('/details'));
  back();
  await vi.waitFor(() => expect(router.url).toBe('/list'));
});

it('leads past a page that only led on to the course', async () => {
  const { router, coveredPage, back } = await start();
  coveredPage.cover();
  coveredPage.forget();
  back();
  await vi.waitFor(() => expect(router.url).toBe('/list'));
});

it('knows where to go back to from a course that nobody wants to start', async () => {
  const { coveredPage } = await start();
  coveredPage.cover();
  expect(coveredPage.wayBack()).toBe('/details');
  // What remains is the page noted before /details. The item hasn't replaced it, since navigations
  // that skip the location aren't noted.
  coveredPage.forget();
  expect(coveredPage.wayBack()).toBe('/list');
});

it('also knows it when it comes into being with the first course', async () => {
  TestBed.configureTestingModule({
    providers: [provideRouter([{ path: '**', component: Screen }]), provideLocationMocks()],
  });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/news');
  await router.navigateByUrl('/course');
  expect(TestBed.inject(CoveredPageService).wayBack()).toBe('/news');
});
