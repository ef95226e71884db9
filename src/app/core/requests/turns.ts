import { inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { firstValueFrom, from, ignoreElements, merge, tap } from 'rxjs';
import { pathOf } from '../navigation/visit';
import { Overtaken } from './overtaken';

/** What is awaited goes through the turn: `await current(answer)`. */
export type Turn = <T>(answer: Promise<T>) => Promise<T>;

/** A screen that is shown anew, as in another language, is left for this one and opened again. */
const BLANK = '/blank';

/**
 * For whatever waits, and then writes into a service of the whole app or leads elsewhere. Of several
 * turns the latest counts, and none once the user is on another screen, or on the way there. What is
 * awaited then rejects with `Overtaken`, be the answer good or bad, and nobody is told of it.
 *
 *     private readonly nextStart = injectTurns();
 *     …
 *     const current = this.nextStart();
 *     const course = await current(this.getCourse(id));
 *     this.course.set(course);
 */
export function injectTurns(): () => Turn {
  const router = inject(Router);
  let latest: Turn | undefined;
  return () => {
    const screen = screenOf(router);
    const check = () => {
      if (current !== latest || ![screen, BLANK].includes(screenOf(router))) throw new Overtaken();
    };
    // Who leaves needn't wait for the answer until all is as it was.
    const leaving = router.events.pipe(tap(check), ignoreElements());
    const current: Turn = (answer) => firstValueFrom(merge(from(answer), leaving)).finally(check);
    latest = current;
    return current;
  };
}

/** The one that is opening counts already. */
function screenOf(router: Router): string {
  const navigation = untracked(router.currentNavigation);
  return pathOf(String(navigation?.finalUrl ?? navigation?.extractedUrl ?? router.url));
}
