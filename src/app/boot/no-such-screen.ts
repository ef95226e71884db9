import type { Injector } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { isSignInScreen } from '@app/core/session/bootstrap-route.service';
import { BUILT_IN_TEXTS } from '@app/core/texts/built-in-texts';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { filter, takeUntil } from 'rxjs';

/** Says on the page that is shown that an address leads nowhere. */
export async function tellThatNothingIsThere(injector: Injector, page: string): Promise<void> {
  const key = 'core::no_such_screen';
  const text = await injector
    .get(Ri18nService)
    .getLocalizedValueWithKey(key)
    .catch(() => BUILT_IN_TEXTS[key]!);
  const notices = injector.get(LazySnackBar);
  const notice = notices.open(text, 'X', { duration: 5000 });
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
