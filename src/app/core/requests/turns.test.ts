/*
 * Takes turns from `injectTurns` on a real router and lets promises settle, or navigations start,
 * in a chosen order. A turn has to stay valid across a change of query and a detour over '/blank',
 * but reject with `Overtaken` after a newer turn or on the way to another screen.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Overtaken } from './overtaken';
import { injectTurns } from './turns';

@Component({ template: '' })
class AnyComponent {}

async function setUp() {
  const routes = ['page', 'other', 'blank'].map((path) => ({ path, component: AnyComponent }));
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/page');
  return { router, next: TestBed.runInInjectionContext(injectTurns) };
}

it('lets only the latest answer through, and a failure only while somebody waits for it', async () => {
  const { next } = await setUp();
  // Both turns are taken before anything is awaited, so the first is overtaken from the start, and
  // even its own error is replaced by `Overtaken`.
  const [first, second] = [next(), next()];
  await expect(first(Promise.resolve('A'))).rejects.toThrow(Overtaken);
  await expect(first(Promise.reject(new Error('no A')))).rejects.toThrow(Overtaken);
  expect(await second(Promise.resolve('B'))).toBe('B');
  await expect(second(Promise.reject(new Error('no B')))).rejects.toThrow('no B');
});

it('gives up as soon as the user goes to another screen, but not for another query', async () => {
  const { router, next } = await setUp();
  const current = next();
  // This promise never settles, so only the check at a router event can reject it, once '/other'
  // is being opened.
  const slow = current(new Promise(() => undefined));
  const answer = current(router.navigateByUrl('/page?sort=name'));
  expect(await answer).toBe(true);
  // In another language, the same screen opens anew.
  await router.navigateByUrl('/blank');
  await router.navigateByUrl('/page');
  expect(await current(Promise.resolve('late'))).toBe('late');
  void router.navigateByUrl('/other');
  await expect(slow).rejects.toThrow(Overtaken);

  // A screen that is still opening may ask already.
  const opening = next()(router.navigateByUrl('/other'));
  expect(await opening).toBe(true);
  void router.navigateByUrl('/page');
  // The turn belongs to '/page', which is still opening, and not to '/other', so it's still good
  // after the arrival.
  const early = next();
  await vi.waitFor(() => expect(router.url).toBe('/page'));
  expect(await early(Promise.resolve('there'))).toBe('there');
});
