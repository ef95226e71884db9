/*
 * Starts the root component with the app's real providers, but with a simulated server and a
 * single screen that matches every address. Most tests go through start(), which opens an address
 * and answers the sign-in check, then move the clock on and read where the router stands or what
 * the store says about the user.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { showAppMenu } from '@app/core/navigation/menu.actions';
import { selectAuthenticated } from '@app/core/session/front-end-env.selectors';
import { selectAppMenuVisible } from '@app/shell/v2/app-menu/app-menu.selectors';
import { Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { signIn } from '@testing/signed-in-user';
import { applicationConfig } from './app.config';
import { RootComponent } from './root.component';

@Component({ template: 'screen' })
class ScreenComponent {}

describe('RootComponent', () => {
  let router: Router;

  // Returns once the check is answered and the screen is shown. A redirect that follows from the
  // answer comes later, so callers move the clock on before they look at the address.
  async function start(url: string, answer: { status: number; statusText: string }) {
    TestBed.configureTestingModule({
      providers: [...applicationConfig().providers, provideHttpClientTesting()],
    });
    router = TestBed.inject(Router);
    // This has to come before the first navigation, so that no real screen is loaded and no real
    // redirect changes the address under test.
    router.resetConfig([{ path: '**', component: ScreenComponent }]);
    const fixture = TestBed.createComponent(RootComponent);
    await router.navigateByUrl(url);
    await fixture.whenStable();
    const isCheck = ({ url }: { url: string }) => url.endsWith('/user/authenticated');
    // The check may not have gone out yet. As expectOne throws until there is exactly one such
    // request, waitFor repeats it.
    const check = await vi.waitFor(() => TestBed.inject(HttpTestingController).expectOne(isCheck));
    check.flush(null, answer);
    await vi.waitFor(() => expect(fixture.nativeElement.textContent).toContain('screen'));
    return fixture.nativeElement as HTMLElement;
  }

  const isSignedIn = () => TestBed.inject(Store).selectSignal(selectAuthenticated)();

  beforeEach(() => {
    // The address outlives a test, and the next one would otherwise start where this one ended.
    location.hash = '';
    // The faked clock also runs on with real time, so that timers go off even while a test only
    // waits. Promises aren't faked.
    vi.useFakeTimers({
      toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
      shouldAdvanceTime: true,
    });
  });

  const refused = { status: 401, statusText: 'Unauthorized' };
  const broken = { status: 500, statusText: 'Server Error' };

  // Screens that are open to everybody stay, with their query or further path. "/loginhelp" shows
  // that beginning with the same letters isn't enough. A broken server leads away as well, since
  // no user of an earlier run is known here.
  it.each([
    { what: 'refused', answer: refused, url: '/front', leadsTo: '/index' },
    { what: 'refused', answer: refused, url: '/login?x=1', leadsTo: '/login?x=1' },
    { what: 'refused', answer: refused, url: '/registration/sv', leadsTo: '/registration/sv' },
    { what: 'refused', answer: refused, url: '/loginhelp', leadsTo: '/index' },
    { what: 'broken', answer: broken, url: '/front', leadsTo: '/index' },
  ])('leads from $url to $leadsTo when the sign-in check is $what', async (one) => {
    await start(one.url, one.answer);
    expect(isSignedIn()).toBe(false);
    await vi.advanceTimersByTimeAsync(1000);
    expect(router.url).toBe(one.leadsTo);
  });

  // The sign-in check is deliberately left without an answer, and the screen has to appear all the
  // same.
  it('shows the sign-in page before the server has said that it is needed', async () => {
    location.hash = '#/login';
    TestBed.configureTestingModule({
      providers: [...applicationConfig().providers, provideHttpClientTesting()],
    });
    TestBed.inject(Router).resetConfig([{ path: '**', component: ScreenComponent }]);
    const fixture = TestBed.createComponent(RootComponent);
    TestBed.inject(Router).initialNavigation();
    await vi.waitFor(() => expect(fixture.nativeElement.textContent).toContain('screen'));
  });

  it.each([
    { url: '/news', kept: '/news' },
    { url: '/login', kept: undefined },
  ])('takes $url for the requested screen while it is still loading', async ({ url, kept }) => {
    await start('/front', refused);
    // A guard that never decides keeps the navigation pending, as a slow download would. The new
    // route goes in front because the router takes the first match, and "**" would win otherwise.
    const load = () => new Promise<boolean>(() => undefined);
    router.resetConfig([{ path: url.slice(1), canMatch: [load], children: [] }, ...router.config]);
    void router.navigateByUrl(url);
    await vi.advanceTimersByTimeAsync(1000);
    const { info } = router.lastSuccessfulNavigation()!.extras;
    // The redirect carries the pending address along, to return there after the sign-in. For the
    // sign-in page itself, kept is undefined and so is the whole expectation.
    expect(info).toEqual(kept && { routeAfterSignIn: kept });
  });

  it.each([
    { what: 'public news', publiclink: 'true', leadsTo: '/publicnews/3' },
    { what: 'other news', publiclink: 'false', leadsTo: '/index' },
  ])('lets a notification about $what open the app at $leadsTo', async (one) => {
    const { publiclink, leadsTo } = one;
    usePhoneBridge({
      push: {
        requestPermission: async () => undefined,
        getToken: async () => 'token',
        onMessage: () => undefined,
        // The message is delivered as soon as the app registers its handler, as if a tap on it had
        // opened the app. The address is made from classid, hence the 3 and not the 4.
        onBackgroundMessage: (handle) =>
          handle({ additionalData: { type: 'NEWS', classid: 3, instanceid: 4, publiclink } }),
      },
    });
    await start('/', refused);
    const http = TestBed.inject(HttpTestingController);
    // There may be no such request or several, and match copes with both.
    for (const sheet of http.match((one) => one.url.includes('mainv2'))) sheet.flush('');
    await vi.advanceTimersByTimeAsync(1000);
    expect(router.url).toBe(leadsTo);
  });

  it('lets the user of the last run go on when the server has no answer', async () => {
    // This must precede the start. The same answer without a known user leads to "/index", as the
    // table above shows.
    signIn();
    const page = await start('/front', broken);
    expect(isSignedIn()).toBe(true);
    await vi.advanceTimersByTimeAsync(5000);
    expect(router.url).toBe('/front');
    expect(page.classList).not.toContain('starting');
  });

  it('has the menu ready above a screen that needs no feature', async () => {
    signIn();
    await start('/front', broken);
    const store = TestBed.inject(Store);
    // An action that is dispatched before its reducer is there has no effect, so each attempt
    // sends it anew.
    await vi.waitFor(() => {
      store.dispatch(showAppMenu());
      expect(store.selectSignal(selectAppMenuVisible)()).toBe(true);
    });
  });

  it('leaves those alone who have signed in before they were asked to', async () => {
    await start('/front', refused);
    // The sign-in falls between the refusal and the redirect that it would cause. A second later,
    // the address must still be the old one.
    signIn();
    TestBed.inject(EventsService).broadcast('loginWasSuccessful');
    await vi.advanceTimersByTimeAsync(1000);
    expect(router.url).toBe('/front');
  });

  it('signs the user out of the store, whoever says so', async () => {
    signIn();
    await start('/front', broken);
    TestBed.inject(EventsService).broadcast('logoutWasSuccessful');
    // Nothing is awaited, so the store has to change while the event is being broadcast.
    expect(isSignedIn()).toBe(false);
  });
});
