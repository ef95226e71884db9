/*
 * Drives a real router through `opened` to tell its three outcomes apart: true, false and a
 * rejection.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withRouterConfig } from '@angular/router';
import { opened } from './opened';

@Component({ template: '' })
class AnyComponent {}

it('tells a screen that is open from one that nobody waits for, and from one that there is not', async () => {
  // With this option the router resolves its promise even when a navigation fails, so the
  // rejection for '/nowhere' has to come from the `NavigationError` that `opened` has caught.
  TestBed.configureTestingModule({
    providers: [
      provideRouter(
        ['page', 'other'].map((path) => ({ path, component: AnyComponent })),
        withRouterConfig({ resolveNavigationPromiseOnError: true }),
      ),
    ],
  });
  const router = TestBed.inject(Router);
  const open = (url: string) => opened(router, () => router.navigateByUrl(url));
  expect(await open('/page')).toBe(true);
  expect(await Promise.all([open('/page'), open('/other')])).toEqual([false, true]);
  await expect(open('/nowhere')).rejects.toThrow();
});
