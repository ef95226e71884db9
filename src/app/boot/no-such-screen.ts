import type { Injector } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { isSignInScreen } from '@app/core/session/bootstrap-route.service';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { filter, takeUntil } from 'rxjs';

/** Says on the page that is shown that an address leads nowhere. */
export function tellThatNothingIsThere(injector: Injector, page: string): void {
  const notices = injector.get(LazySnackBar);
  const notice = notices.open("This can't be opened here.", 'X', { duration: 5000 });
  // Whoever has just come is led on to the front page, and reads it there.
  const leadsOn = page === '/' || page.startsWith('/activityredirect/') || isSignInScreen(page);
  if (leadsOn) return;
  // On the next page, it would seem to be about that one.
  const router = injector.get(Router);
  router.events
    .pipe(
      filter((event) => event instanceof NavigationEnd && router.url !== page),
      takeUntil(notice),
    )
    .subscribe(() => notices.dismiss());
}
