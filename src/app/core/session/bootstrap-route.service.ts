import { inject, Service, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { Log } from '../events/log';
import { pathOf } from '../navigation/visit';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';
import { ServerWatch } from '../server/server-watch.service';
import { selectHasFrontEndV2 } from './front-end-env.selectors';

/** Holds the route of a notification that was tapped while nobody was signed in. */
export const NOTIFICATION_ROUTE_KEY = 'notification_induced_route_before_login';

/** Routes that stand for the front page, besides those of a sign-in or an impersonation. */
const FRONT_PAGE_ROUTES = ['/', '/front', '/frontinit'];

/** Screens that only lead on. */
const isPassedThrough = (route: string): boolean =>
  ['/', '/frontinit'].includes(route) || route.startsWith('/impersonate/');

/** On these screens a signed-out user is already where a sign-in begins. */
export const isSignInScreen = (route: string): boolean =>
  /^\/(index|login|oauth2|registration|registrationsuccessful|resetpassword)(?![^/?])/.test(route);

/** News that anybody may read, without signing in. */
const PUBLIC_SCREEN = /^\/(publicnews\/|v2\/news\/\d+\/-1\b)/;

/** May go with a navigation to the landing, which else keeps the screen before it. */
export interface LandingInfo {
  routeAfterSignIn: string;
}

const isFrontPage = (route: string): boolean =>
  FRONT_PAGE_ROUTES.includes(route) || isSignInScreen(route) || route.includes('impersonate');

/** Chooses the first screen after a sign-in, and leads to the front page that the server names. */
@Service()
export class BootstrapRouteService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);
  private readonly router = inject(Router);
  private readonly watch = inject(ServerWatch);
  private readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);

  /** The path of the front page, once it was shown. */
  private front?: string;

  /**
   * A route that waited for the sign-in comes before the one that is loading or in the page's
   * address: that of a tapped notification first, then the web shop's, then the one from which the
   * user was sent to sign in. All of them are forgotten. Resolves when the screen is there, or
   * can't be. The front page's address may have been asked for ahead of time.
   */
  async handleBootStrapRoute(front?: Promise<string | null>): Promise<void> {
    const beforeLogin = takeRoute('route_before_login');
    const webShopRoute = takeRoute('webshop_route_before_login');
    const notificationRoute = takeRoute(NOTIFICATION_ROUTE_KEY);
    const route = webShopRoute ?? beforeLogin ?? this.loadingRoute() ?? location.hash.slice(1);
    if (!notificationRoute && isFrontPage(route)) return this.leadToFront(front);
    await this.open(notificationRoute ?? route);
    // An old or malformed link may lead nowhere, which must not leave the user without any screen.
    if (this.isWaiting()) await this.leadToFront();
  }

  isOnPublicScreen(): boolean {
    return PUBLIC_SCREEN.test(this.latestRoute());
  }

  /** Leads to the sign-in, and from there back to this screen, or to the one that is still loading. */
  openSignIn(): void {
    const routeAfterSignIn = this.latestRoute();
    if (isSignInScreen(routeAfterSignIn)) return;
    void this.openPatiently(() =>
      this.router.navigate(['index'], { info: { routeAfterSignIn } satisfies LandingInfo }),
    );
  }

  /** Asks for the front page's address, unless the page's own address names a screen. */
  askAhead(): Promise<string | null> | undefined {
    if (!isFrontPage(this.loadingRoute() ?? location.hash.slice(1))) return undefined;
    const front = this.getFrontRoute();
    // Whoever takes the answer hears of a failure.
    front.catch(() => undefined);
    return front;
  }

  /** False when there is no way there. Whoever opens another screen meanwhile stays on that one. */
  async navigateToFront(address = this.getFrontRoute()): Promise<boolean> {
    const start = this.latestRoute();
    try {
      const front = (await address) ?? this.ownFront();
      const latest = this.latestRoute();
      const hasGoneElsewhere = latest !== start && !isFrontPage(latest);
      if (hasGoneElsewhere) return true;
      const isShown = await this.open(front);
      // eslint-disable-next-line app/late-answer -- it's the screen that has just opened
      if (isShown) this.front = pathOf(this.router.url);
      return isShown;
    } catch (error) {
      this.log.error('No front route', error);
      return false;
    }
  }

  /** Whether this is the front page or, for whoever is signed out, the sign-in. */
  isAtHome(): boolean {
    const path = pathOf(this.router.url);
    return path === this.front || ['/index', '/login', '/oauth2'].includes(path);
  }

  getFrontRoute(): Promise<string | null> {
    return this.coreWebServices.getValueWithKey(
      this.coreWebServices.urlWithWebservicePrefix('/core/dashboard/defaultfront'),
    );
  }

  /** The start page of the user's front end, for an installation that names none. */
  private ownFront(): string {
    return this.hasFrontEndV2() ? 'v2/activities' : 'front';
  }

  /** Opens a route that is given as one text, with or without its leading "/" and a query part. */
  open(route: string): Promise<boolean> {
    // The browser's back button would lead to an empty page, or straight back here.
    const { url } = this.router;
    const hasSignedInHere = isSignInScreen(url) && readCurrentUser() !== undefined;
    const replaceUrl = isPassedThrough(url) || hasSignedInHere;
    return this.router.navigateByUrl(`/${route.replace(/^\//, '')}`, { replaceUrl });
  }

  /** After a failure, the screen on the way there tries again, and says when that fails, too. */
  private async leadToFront(front?: Promise<string | null>): Promise<void> {
    if ((await this.navigateToFront(front)) || !this.isWaiting()) return;
    await this.openPatiently(() => this.open('frontinit'));
  }

  /** Without a network, a screen's code can't come. Whoever has no other screen yet waits for it. */
  private async openPatiently(open: () => Promise<boolean>): Promise<void> {
    while (!(await open()) && this.latestRoute() === '/') {
      await this.watch.untilThere();
    }
  }

  private isWaiting(): boolean {
    return isFrontPage(this.router.url) && !this.router.currentNavigation();
  }

  /** The route of this screen, or of the one that is still loading. */
  private latestRoute(): string {
    return this.loadingRoute() ?? this.router.url;
  }

  /** The page's address follows only when the screen is there. */
  private loadingRoute(): string | undefined {
    // An effect that leads to the front page must not run again for each navigation.
    const loading = untracked(this.router.currentNavigation)?.extractedUrl;
    return loading && this.router.serializeUrl(loading);
  }
}

function takeRoute(key: string): string | undefined {
  const route = localStorage.getItem(key);
  localStorage.removeItem(key);
  return route && route !== 'null' ? route : undefined;
}
