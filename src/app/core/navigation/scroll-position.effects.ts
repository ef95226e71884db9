import { ViewportScroller } from '@angular/common';
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { ROUTER_NAVIGATED, ROUTER_REQUEST } from '@ngrx/router-store';
import { tap } from 'rxjs';
import { leadsBack, pathOf } from './visit';

/**
 * Screens draw what they know at once. For a list that still loads, a late jump would only disturb.
 * Counted in frames, which take longer while much is drawn.
 */
const PATIENCE = 100;
/** A list that hasn't grown for so many frames is probably whole. */
const PAUSE = 10;

/**
 * Lets users who come back to a screen find it as far down as they've left it. Every other screen
 * begins at its top.
 */
export class ScrollPositionEffects {
  private readonly actions$ = inject(Actions);
  private readonly router = inject(Router);
  private readonly scroller = inject(ViewportScroller);

  private readonly positions = new Map<string, number>();
  /** The latest navigation: whatever still scrolls for an earlier one stops. */
  private latest = 0;

  readonly keepPosition$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ROUTER_REQUEST),
        tap(() => {
          this.latest++;
          // Nothing has been scrolled at the start, and looking would hold up the first screen.
          if (!this.router.navigated) return;
          this.positions.set(pathOf(this.router.url), this.top());
        }),
      ),
    { dispatch: false },
  );

  readonly restorePosition$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(ROUTER_NAVIGATED),
        tap(() => {
          const navigation = this.router.currentNavigation();
          const path = pathOf(this.router.url);
          const before = navigation?.previousNavigation?.finalUrl;
          if (!before || pathOf(before.toString()) === path) return;
          this.scrollTo((leadsBack(navigation) && this.positions.get(path)) || 0);
        }),
      ),
    { dispatch: false },
  );

  private scrollTo(target: number): void {
    const navigation = this.latest;
    const { documentElement } = document;
    // Lists above the place still grow. The browser would keep what it sees meanwhile in its place.
    documentElement.style.overflowAnchor = target ? 'none' : '';
    let patience = PATIENCE;
    let height = 0;
    let reached: number | undefined;
    const step = () => {
      const isUserScrolling = reached !== undefined && Math.abs(this.top() - reached) > 1;
      if (navigation !== this.latest || isUserScrolling) return;
      const { scrollHeight, clientHeight } = documentElement;
      if (scrollHeight > height) patience = PATIENCE;
      height = scrollHeight;
      // Long lists are drawn bit by bit. To follow one down, the browser would have to paint all of it.
      const isGrowing = scrollHeight - clientHeight < target && patience > PATIENCE - PAUSE;
      if (reached === undefined || !isGrowing) {
        this.scroller.scrollToPosition([0, target]);
        reached = this.top();
      }
      // The page may still be too short.
      if (reached < target - 1 && patience-- > 0) requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  }

  private top(): number {
    return this.scroller.getScrollPosition()[1];
  }
}
