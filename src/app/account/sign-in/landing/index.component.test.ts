/*
 * Tests where the landing leads visitors, depending on the enabled sign-in methods, in a browser
 * and in the phone app. `arrive` walks through a list of addresses with a router that knows the
 * landing and a catch-all, lets short timers run and reports the place reached. The configuration
 * and the phone bridge are set up before it, since the landing may decide as soon as it is
 * created. What the landing keeps for after the sign-in is read from the local storage.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { useConfiguration } from '@testing/configuration';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { IndexComponent } from './index.component';

@Component({ template: '' })
class OtherScreen {}

/** Opens the landing after the given addresses, and tells where the visitor ends up. */
async function arrive(addresses: string[], answers: Record<string, unknown> = {}) {
  const { provider } = fakeServer(answers);
  TestBed.configureTestingModule({
    providers: [
      provider,
      provideRouter([
        { path: 'index', component: IndexComponent },
        { path: '**', component: OtherScreen },
      ]),
    ],
  });
  // Fixed, so that the outcome doesn't depend on the browser in which the tests run.
  vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'browserIsSafari').mockReturnValue(false);
  // Stands in for really leaving, which would end the test page. The mock's last call then holds
  // the address.
  const leaveFor = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'leaveFor').mockReturnValue(true);
  const signedIn = vi.fn();
  // Listens before the first navigation, since a token may sign the visitor in during the arrival.
  TestBed.inject(EventsService).on('loginWasSuccessful', signedIn);
  const [first, ...others] = addresses;
  const harness = await RouterTestingHarness.create(first);
  // The same router goes on to the later addresses, so the landing can see which screen came
  // before it.
  for (const address of others) await harness.navigateByUrl(address);
  // Long enough for short waits, but well below the three seconds that the single sign-on test
  // skips by itself.
  await vi.advanceTimersByTimeAsync(100);
  await harness.fixture.whenStable();
  return {
    signedIn,
    page: harness.routeNativeElement,
    // An address outside the app wins over the router's, which stays at the landing in that case.
    // As a function it can be asked again after more time has passed.
    place: () => leaveFor.mock.lastCall?.[0] ?? TestBed.inject(Router).url,
  };
}

describe('IndexComponent', () => {
  beforeEach(() => {
    // Only `setTimeout` is faked, and it still moves along with real time, so that waiting code
    // doesn't hang while a test can jump ahead.
    vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
  });

  // A single method is opened without asking. With two of them, `goto` picks the single sign-on,
  // but only where it is enabled: with the form alone the same address ends at the support page,
  // as does an installation without any method.
  it.each([
    ['/index', { formenabled: 'true' }, '/ng/login.html'],
    ['/index', { bankidenabled: 'true' }, '/bankidlogin/'],
    ['/index?goto=adfslogin', { formenabled: 'true', ssoenabled: 'true' }, '/adfslogin/'],
    ['/index?goto=adfslogin', { formenabled: 'true' }, '/support/'],
    ['/index', {}, '/support/'],
  ])('leads a browser from %s with %o to %s', async (address, context, place) => {
    useConfiguration({ context });
    const visitor = await arrive([address]);
    expect(visitor.place()).toBe(location.origin + place);
  });

  it('lets visitors choose between several methods, without the texts that the server lacks', async () => {
    useConfiguration({ context: { formenabled: 'true', ssoenabled: 'true' } });
    const { page } = await arrive(['/index'], {
      '/index_sso_title': { value: 'Company account' },
      '/index_sso_description': { value: 'index_sso_description' },
      '/index_sso_button': { value: 'Go' },
      '/index_form_button': { value: '&nbsp;' },
    });
    const methods = [...page!.querySelectorAll('.vl-index-method')];
    // The description is dropped because the server answered with the text's own key, which means
    // that it has none. The second method ends up empty: its button text is a mere `&nbsp;`, and
    // its other texts have no answer.
    expect(methods.map(({ children }) => [...children].map((one) => one.tagName))).toEqual([
      ['H2', 'BUTTON'],
      [],
    ]);
    expect(methods[0]!.classList).toContain('col-md-6');
  });

  it('lets them choose when the server has no texts to give', async () => {
    useConfiguration({ context: { formenabled: 'true', ssoenabled: 'true' } });
    const { page, place } = await arrive(['/index']);
    // The buttons have to be there even without a single text, or nobody could get any further.
    // The first one belongs to the single sign-on.
    page!.querySelector('button')!.click();
    expect(place()).toBe(`${location.origin}/adfslogin/`);
  });

  // The address is kept with its query, apart from the credentials of another sign-on:
  // "/news/5?a=1" stays whole, while "/news/5?ssousername=x&ssopassword=y" shrinks to "/news/5".
  // In the third row the landing is reached again from the login page, which must not replace the
  // "/news/5" of the first visit.
  it.each([
    ['the screen before', ['/news/5?a=1', '/index'], '/news/5?a=1'],
    ['it without another sign-on', ['/news/5?ssousername=x&ssopassword=y', '/index'], '/news/5'],
    [
      'nothing new between steps of a sign-in',
      ['/news/5', '/index', '/login', '/index'],
      '/news/5',
    ],
    ['nothing when it comes first', ['/index'], null],
  ])('keeps %s for after the sign-in', async (_, addresses, kept) => {
    useConfiguration({ context: { formenabled: 'true' } });
    await arrive(addresses);
    expect(localStorage.getItem('route_before_login')).toBe(kept);
  });

  it('keeps what whoever leads to it asks for instead', async () => {
    useConfiguration({ context: { formenabled: 'true' } });
    await arrive(['/news/5']);
    // Without this `info` the landing would keep "/news/5", the screen before it.
    await TestBed.inject(Router).navigate(['/index'], { info: { routeAfterSignIn: '/' } });
    expect(localStorage.getItem('route_before_login')).toBe('/');
  });

  describe('in the phone app', () => {
    // What the server needs to say for a sign-in by token, except for its verdict on the token
    // itself, which each case adds.
    const token = {
      '/login.autologin': { value: 'true' },
      '/tokenlogin/index.jsp': 'true',
      '/user/authenticated': { id: 3, username: 'bo' },
    };

    // A success stays at the landing, since the test listens for the event and nothing here
    // navigates on. In the last row the server would accept the token, but without the setting for
    // automatic sign-in it isn't used.
    it.each([
      ['signs in with the remembered token', { ...token, '/user/token': 'true' }, 1, '/index'],
      ['goes on when the token is refused', { ...token, '/user/token': 401 }, 0, '/login'],
      ['goes on when the installation wants none', { '/user/token': 'true' }, 0, '/login'],
    ])('%s', async (_, answers, signIns, place) => {
      useConfiguration({ context: { formenabled: 'true' } });
      const { secrets } = usePhoneBridge();
      secrets.set('loginUserName', 'bo');
      secrets.set('loginToken', 'token');
      const visitor = await arrive(['/index'], answers);
      expect(visitor.signedIn).toHaveBeenCalledTimes(signIns);
      expect(visitor.place()).toBe(place);
    });

    it('asks nobody for a password while the server is silent who has a remembered login', async () => {
      useConfiguration({ context: { formenabled: 'true' } });
      const { secrets } = usePhoneBridge();
      secrets.set('loginUserName', 'bo');
      secrets.set('loginToken', 'token');
      // Status 0 is how Angular reports a request that got no answer, as opposed to the 401 of a
      // refusal. The visitor therefore stays at the landing instead of being sent to the login
      // form.
      const answers: Record<string, unknown> = { ...token, '/user/token': 0, '/user/alive': 0 };
      const visitor = await arrive(['/index'], answers);
      expect(visitor.place()).toBe('/index');
      // Changes the object that the fake server already uses, so the next attempt finds a server
      // that answers.
      Object.assign(answers, { '/user/token': 'true', '/user/alive': 'false' });
      // The browser's sign that the network is back sets off the new attempt, without the visitor
      // doing anything.
      window.dispatchEvent(new Event('online'));
      await vi.waitFor(() => expect(visitor.signedIn).toHaveBeenCalledOnce());
    });

    it('lets a visitor without a remembered login type while the server is silent', async () => {
      useConfiguration({ context: { formenabled: 'true' } });
      // No secrets are set, which is the difference from the test before: with nothing to wait
      // for, the silent server doesn't hold the visitor back.
      usePhoneBridge();
      const visitor = await arrive(['/index'], { '/login.autologin': 0 });
      expect(visitor.place()).toBe('/login');
    });

    it('leaves time for the support staff before it opens the single sign-on', async () => {
      useConfiguration({ context: { ssoenabled: 'true', openidenabled: 'true' } });
      usePhoneBridge();
      const visitor = await arrive(['/index']);
      // Still at the landing after the 100 milliseconds of `arrive`; the sign-on opens only within
      // the three seconds that follow.
      expect(visitor.place()).toBe('/index');
      await vi.advanceTimersByTimeAsync(3000);
      expect(visitor.place()).toBe('/oauth2');
    });

    it("says when the installation's only method needs a browser", async () => {
      // Open ID alone is enabled here, without the single sign-on of the test before, so the phone
      // app has nowhere to lead and shows an alert.
      useConfiguration({ context: { openidenabled: 'true' } });
      usePhoneBridge();
      const { page } = await arrive(['/index']);
      expect(page?.querySelector('[role=alert]')?.textContent).toContain('browser');
    });
  });
});
