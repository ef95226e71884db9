import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventsService } from '@app/core/services/events.service';
import { RuntimeService } from '@app/core/services/runtime.service';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { RegistrationSuccessfulComponent } from './registration-successful.component';

const USER = { id: 3, username: 'bo', language: 'sv', locale: 'sv_SE', token: 'token' };

describe('RegistrationSuccessfulComponent', () => {
  beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());
  afterEach(() => vi.restoreAllMocks());

  it.each([
    { what: 'signs the new user in', allowed: 'true', answer: USER, leadsTo: '/frontinit' },
    { what: 'leads to the sign-in after a failure', answer: 500, leadsTo: '/login' },
    { what: 'leads to the sign-in', allowed: 'false', answer: USER, leadsTo: '/login' },
    { what: 'does so without a new user', username: undefined, answer: USER, leadsTo: '/login' },
  ])('$what', async ({ allowed = 'true', answer, leadsTo, ...handedOver }) => {
    const { secrets } = usePhoneBridge();
    const { provider } = fakeServer({
      '/login.register.autologin': { value: allowed },
      '/core/user/login': answer,
    });
    TestBed.configureTestingModule({
      providers: [provider, provideRouter([{ path: '**', children: [] }])],
    });
    const signedIn = vi.fn();
    TestBed.inject(EventsService).on('loginWasSuccessful', signedIn);
    const runtime = TestBed.inject(RuntimeService);
    if (!('username' in handedOver)) runtime.setValueWithKey('registrationusername', 'bo');
    runtime.setValueWithKey('registrationpassword', 'secret');

    const fixture = TestBed.createComponent(RegistrationSuccessfulComponent);
    expect(runtime.getValueForKey('registrationpassword')).toBeUndefined();
    const page = fixture.nativeElement as HTMLElement;
    document.body.append(page);
    await vi.waitFor(() => {
      fixture.detectChanges();
      expect(page.querySelector('.vl-fading-card--show')).not.toBeNull();
    });
    page.querySelector('button')!.click();
    await vi.waitFor(() => {
      fixture.detectChanges();
      expect(TestBed.inject(Router).url).toBe(leadsTo);
    });
    const isSignedIn = leadsTo === '/frontinit';
    expect(signedIn).toHaveBeenCalledTimes(isSignedIn ? 1 : 0);
    expect(secrets.get('loginToken')).toBe(isSignedIn ? 'token' : undefined);
  });
});
