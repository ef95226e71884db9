/*
 * Plays the phone's return to the app from the resume event to the dialog on the page, with a fake
 * server, phone bridge and store. Each test calls resume(), which sets all of this up, fires the
 * event and hands back the spies and the recorded requests. The tests then act on the page as a
 * user would, and tell from dispatch and openSignIn whether the app has left the screen.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { useConfiguration } from '@testing/configuration';
import { dialogTexts, oneDialogWith } from '@testing/dialogs';
import { button, enter, field } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { promisesSettled } from '@testing/promises';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { BootstrapRouteService } from '../session/bootstrap-route.service';
import { setAuthenticated } from '../session/front-end-env.actions';
import { PauseAndResumeService } from './pause-and-resume.service';

describe('SessionRenewalService, when the phone brings the app back', () => {
  // By default the session is dead, the user counts as signed in, and a second factor is needed.
  function resume({ isAlive = 'false', isSignedIn = true, answers = {} }) {
    useConfiguration({ context: { formenabled: 'true' } });
    const user = signIn();
    // Only a login whose body ends with the key 123456 gets the user back, any other gets 401. The
    // answers of a test are spread last, so they win over these.
    const { provider, requests } = fakeServer({
      '/core/user/alive': isAlive,
      '/core/user/authentication': { type: 'TWO_FACTOR' },
      '/twofactorskip/ada': { value: 'false' },
      '/preauthenticate': 'OK',
      '/core/user/login': ({ body }: { body: unknown }) =>
        String(body).endsWith('password=123456') ? user : 401,
      '/locked/ada': { value: 'That key is wrong.' },
      ...answers,
    });
    const phone = usePhoneBridge();
    phone.secrets.set('loginUserName', 'ada').set('loginToken', 'token');
    const dispatch = vi.fn();
    const openSignIn = vi.fn();
    // The store's signal is fixed, so dispatching setAuthenticated changes nothing that the
    // services read; the test only sees that it was called.
    TestBed.configureTestingModule({
      providers: [
        provider,
        { provide: BootstrapRouteService, useValue: { openSignIn } },
        { provide: Store, useValue: { dispatch, selectSignal: () => signal(isSignedIn) } },
      ],
    });
    // The service has to listen before the event is fired, or nothing would start.
    TestBed.inject(PauseAndResumeService).handlePauseAndResume();
    phone.fire('resume');
    return { dispatch, openSignIn, requests };
  }

  it('lets the user sign in over the screen, which stays', async () => {
    const { dispatch, openSignIn } = resume({});
    enter(await field('Password'), 'right');
    (await button('Sign in')).click();
    enter(await field('Confirmation key'), '654321');
    (await button('Sign in')).click();
    // The key 654321 gets 401, so the dialog fetches its text from /locked/ada and goes on asking
    // for the key.
    await oneDialogWith('That key is wrong.');
    enter(await field('Confirmation key'), '123456');
    (await button('Sign in')).click();
    await vi.waitFor(() => expect(dialogTexts()).toEqual([]));
    expect(dispatch).not.toHaveBeenCalled();
    expect(openSignIn).not.toHaveBeenCalled();
  });

  it('leaves for the sign-in page when the user prefers that', async () => {
    const { dispatch, openSignIn } = resume({});
    (await button('Sign in another way')).click();
    // Waiting for openSignIn is enough for both checks, since the service dispatches before it
    // calls this.
    await vi.waitFor(() => expect(openSignIn).toHaveBeenCalledOnce());
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(setAuthenticated({ authenticated: false }));
  });

  // Each row changes one argument of resume() and leaves the others at their defaults.
  it.each([
    { why: 'the session lives', isAlive: 'true' },
    { why: 'nobody is signed in', isSignedIn: false },
    {
      why: 'the app remembers the user',
      answers: {
        '/login.autologin': { value: 'true' },
        '/public/core/user/token': '',
        '/tokenlogin/index.jsp': '',
        '/core/user/authenticated': { id: 7, username: 'ada' },
      },
    },
  ])('asks for nothing when $why', async ({ why: _, ...given }) => {
    const { dispatch, requests } = resume(given);
    // The checks below expect that nothing happens, and would pass at once if they ran before the
    // service had started. So a first request must have gone out, and the promises must have
    // settled.
    await vi.waitFor(() => expect(requests.length).toBeGreaterThan(0));
    await promisesSettled();
    expect(dialogTexts()).toEqual([]);
    expect(dispatch).not.toHaveBeenCalled();
  });
});
