/*
 * Taps the same flag three times on one component: without a configured password, with a failing
 * server, and with a working one. The order matters, as a later tap relies on the card having come
 * back after the failure before it.
 */
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { provideStore } from '@ngrx/store';
import { useConfiguration } from '@testing/configuration';
import { fakeServer } from '@testing/server';
import { SimplifiedLoginComponent } from './simplified-login.component';

describe('SimplifiedLoginComponent', () => {
  it('signs in with the account of a language, and can be tapped again after a failure', async () => {
    // The fake server gets this very object, so the answer put in further down takes effect for
    // the last tap.
    const answers: Record<string, unknown> = { '/core/user/login': 500 };
    const { provider, requests } = fakeServer(answers);
    TestBed.configureTestingModule({ providers: [provider, provideStore()] });
    const signedIn = vi.fn();
    TestBed.inject(EventsService).on('loginWasSuccessful', signedIn);
    const fixture = TestBed.createComponent(SimplifiedLoginComponent);
    const page = fixture.nativeElement as HTMLElement;
    const tapEnglish = async () => {
      await fixture.whenStable();
      page.querySelector<HTMLButtonElement>('[lang=en]')!.click();
      await fixture.whenStable();
    };

    await tapEnglish();
    expect(page.textContent).toContain('not set up');
    // Without a password the tap ends before any request.
    expect(requests).toHaveLength(0);

    // A random password shows that the request carries the configured value, read at the tap and
    // not when the component was made.
    const simplifiedloginpassword = crypto.randomUUID();
    useConfiguration({ app: { simplifiedloginpassword } });
    await tapEnglish();
    expect(page.textContent).toContain('try again');

    answers['/core/user/login'] = { id: 3, username: 'uk', language: 'en', locale: 'en_GB' };
    await tapEnglish();
    expect(requests.at(-1)?.serializeBody()).toBe(
      `username=uk&password=${simplifiedloginpassword}`,
    );
    expect(signedIn).toHaveBeenCalledOnce();
  });
});
