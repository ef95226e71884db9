import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { Router } from '@angular/router';

/**
 * One step back in the browser. It would lead out of the app whoever has come by a link from outside:
 * they get to their front page.
 */
export function injectStepBack(): () => void {
  const location = inject(Location);
  const router = inject(Router);
  return () => {
    const shown = router.lastSuccessfulNavigation();
    const before = shown?.previousNavigation?.finalUrl?.toString();
    // The start opens its first screen twice.
    if (before && before !== shown?.finalUrl?.toString()) location.back();
    else void router.navigateByUrl('/frontinit', { replaceUrl: true });
  };
}
