/*
 * Decides whether an activity opens in front end 2 and, if so, navigates there.
 * handleFrontEndV2Redirect() waits until the store knows the front end and then hands over to
 * determineRouteIfFrontEndV2(). A result of false means that nothing was done and the caller has
 * to navigate.
 */
import { inject, Service } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { Store } from '@ngrx/store';
import { filter, map, type Observable, take } from 'rxjs';
import { ActivityType } from '../data';

/** Leads users of front end 2 to the activities that have a screen of their own there. */
@Service()
export class FrontEndV2RedirectService {
  private readonly router = inject(Router);
  /** Undefined until it's known. */
  readonly hasFrontEndV2$ = inject(Store).select(selectHasFrontEndV2);

  /** Tells once whether it has navigated. */
  handleFrontEndV2Redirect(
    type: string,
    classid: number,
    instanceid: number,
    extras?: NavigationExtras,
  ): Observable<boolean> {
    // Nothing happens without a subscription. The filter lets false pass, as that is an answer
    // too, and take(1) keeps later changes in the store from navigating again.
    return this.hasFrontEndV2$.pipe(
      filter((hasFrontEndV2) => hasFrontEndV2 !== undefined),
      take(1),
      map((hasFrontEndV2) =>
        this.determineRouteIfFrontEndV2(hasFrontEndV2, type, classid, instanceid, extras),
      ),
    );
  }

  determineRouteIfFrontEndV2(
    hasFrontEndV2: boolean,
    type: string,
    classid: number,
    instanceid: number,
    extras?: NavigationExtras,
  ): boolean {
    // Falsy in two cases: the user lacks front end 2, or the type has no screen there.
    const target = hasFrontEndV2 && targetOf(type, classid, instanceid);
    if (!target) return false;
    // Not awaited, so true means that the navigation was begun, not that it succeeded.
    void this.router.navigate(target, extras);
    return true;
  }
}

/**
 * Gives the router commands for a type: NEWS with 5 and 9 becomes /v2/news/5/9. A file sharing
 * category is found by its class id alone.
 */
function targetOf(type: string, classid: number, instanceid: number) {
  switch (type) {
    case ActivityType.FILESHARING_CATEGORY:
      return ['v2', 'filesharing', classid];
    case ActivityType.NEWS:
      return ['v2', 'news', classid, instanceid];
    case ActivityType.SEQUENCER:
      return ['v2', 'activities', 'readmore', type, classid, instanceid];
    default:
      return undefined;
  }
}
