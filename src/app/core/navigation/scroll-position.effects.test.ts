/*
 * Follows one user through a list, its details and back, and checks the scroll position after each
 * step. A fake scroller replaces the window, while router, store and effects are real. The effects
 * scroll in animation frames after the navigation, hence the waiting before most checks.
 */
import { ViewportScroller } from '@angular/common';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { provideStore } from '@ngrx/store';
import { ScrollPositionEffects } from './scroll-position.effects';
import { LEADS_BACK } from './visit';

@Component({ template: '' })
class AnyComponent {}

it('finds a screen as far down as it was left, though its list comes late', async () => {
  // `top` is the current position and `height` the furthest one that the page allows: a jump to
  // 700 with a height of 300 ends at 300.
  let top = 0;
  let height = 2000;
  const scroller = {
    getScrollPosition: () => [0, top],
    scrollToPosition: ([, target]: [number, number]) => (top = Math.min(target, height)),
  };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', component: AnyComponent }]),
      provideLocationMocks(),
      provideStore({ router: routerReducer }),
      provideEffects(ScrollPositionEffects),
      provideRouterStore(),
      { provide: ViewportScroller, useValue: scroller },
    ],
  });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/list');
  await vi.waitFor(() => expect(top).toBe(0));

  top = 700;
  // Another query is the same screen, so 700 must survive this step to be stored for `/list` on
  // leaving.
  await router.navigateByUrl('/list?sort=title');
  await router.navigateByUrl('/details');
  await vi.waitFor(() => expect(top, 'the details begin at their top').toBe(0));

  height = 300;
  await router.navigateByUrl('/list', { state: LEADS_BACK });
  await vi.waitFor(() => expect(top).toBe(300));
  // The list grows while the effect still retries, so a later frame gets from 300 to 700.
  height = 2000;
  await vi.waitFor(() => expect(top).toBe(700));

  // A position is stored for `/list` here too, but the next navigation isn't marked as leading
  // back and mustn't use it.
  await router.navigateByUrl('/list/more');
  await router.navigateByUrl('/list');
  await vi.waitFor(() => expect(top, 'a new visit begins at the top').toBe(0));
});
