/*
 * Runs the welcome page in the app, with a fake phone bridge and server, up to the route it leads
 * to. The cases differ in whether the server allows the automatic sign-in and whether a username
 * was handed over.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { RegistrationSuccessfulComponent } from './registration-successful.component';

const USER = { id: 3, username: 'bo', language: 'sv', locale: 'sv_SE', token: 'token' };

describe('RegistrationSuccessfulComponent', () => {
  it.each([
    { what: 'signs the new user in, who can try again after a failure', leadsTo: '/frontinit' },
    { what: 'leads to the sign-in page', allowed: 'false', leadsTo: '/login' },
    { what: 'does so without a new user', username: undefined, leadsTo: '/login' },
  ])('$what', async ({ allowed = 'true', leadsTo, ...handedOver }) => {
    // The first sign-in fails and the second returns the user.
    const answers = [500, USER];
    const { secrets } = usePhoneBridge();
    const { provider, requests } = fakeServer({
      '/login.register.autologin': { value: allowed },
      '/core/user/login': () => answers.shift(),
    });
    TestBed.configureTestingModule({
      providers: [provider, provideRouter([{ path: '**', children: [] }])],
    });
    const signedIn = vi.fn();
    TestBed.inject(EventsService).on('loginWasSuccessful', signedIn);
    const runtime = TestBed.inject(RuntimeService);
    // A case that lists username, even as undefined, gets none stored; the others get 'bo'.
    if (!('username' in handedOver)) runtime.setValueWithKey('registrationusername', 'bo');
    runtime.setValueWithKey('registrationpassword', 'secret');

    const fixture = TestBed.createComponent(RegistrationSuccessfulComponent);
    // The password must be gone from the shared store as soon as the page exists.
    expect(runtime.getValueForKey('registrationpassword')).toBeUndefined();
    const page = fixture.nativeElement as HTMLElement;
    document.body.append(page);
    // Each round presses the button if the card is shown, so the press after the failed sign-in is
    // the second try.
    await vi.waitFor(() => {
      fixture.detectChanges();
      page.querySelector<HTMLElement>('.vl-fading-card--show button')?.click();
      expect(TestBed.inject(Router).url).toBe(leadsTo);
    });
    const isSignedIn = leadsTo === '/frontinit';
    expect(signedIn).toHaveBeenCalledTimes(isSignedIn ? 1 : 0);
    // One refused and one successful sign-in make two; the other cases must not post at all.
    expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(isSignedIn ? 2 : 0);
    expect(secrets.get('loginToken')).toBe(isSignedIn ? 'token' : undefined);
  });
});
