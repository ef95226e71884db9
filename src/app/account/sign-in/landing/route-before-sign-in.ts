import type { Router } from '@angular/router';
import { isSignInScreen, type LandingInfo } from '@app/core/session/bootstrap-route.service';

/**
 * The screen from which the visitor was sent to sign in, without the sign-in data that its address
 * may carry. Nothing when that was a step of the same sign-in, or the app was opened at the landing.
 */
export function routeBeforeSignIn(router: Router): string | undefined {
  // The landing's own navigation may have ended or not when its screen is made.
  const navigation = router.currentNavigation() ?? router.lastSuccessfulNavigation();
  const info = navigation?.extras.info as LandingInfo | undefined;
  const before = navigation?.previousNavigation?.finalUrl;
  const route = (info?.routeAfterSignIn ?? (before && router.serializeUrl(before)))?.replace(
    /.(ssousername|ssopassword).*/,
    '',
  );
  return route && !isSignInScreen(route) ? route : undefined;
}
