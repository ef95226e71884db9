/*
 * Sends a resume event through a stubbed phone bridge and looks at what becomes of the session.
 * SessionRenewalService isn't replaced: the real one runs on top of the stubbed heartbeat,
 * sign-in, route and store, so the table tests it together with the service that reacts to the
 * phone.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { promisesSettled } from '@testing/promises';
import { BootstrapRouteService } from '../session/bootstrap-route.service';
import { setAuthenticated } from '../session/front-end-env.actions';
import { LoginService } from '../session/login.service';
import { NotificationService } from '../session/notification.service';
import { HeartbeatService } from './heartbeat.service';
import { PauseAndResumeService } from './pause-and-resume.service';

describe('PauseAndResumeService', () => {
  // The user is signed out only when the server calls the session invalid, somebody was signed in,
  // and signing in again fails; each of the other rows breaks one of these conditions.
  it.each([
    { answer: 'false', isSignedIn: true, isSignedOut: true },
    { answer: 'false', isSignedIn: true, isRemembered: true, isSignedOut: false },
    { answer: 'true', isSignedIn: true, isSignedOut: false },
    { answer: 'false', isSignedIn: false, isSignedOut: false },
  ])('checks the session when the app comes back: %o', async (given) => {
    const { answer, isSignedIn, isRemembered = false, isSignedOut } = given;
    const phone = usePhoneBridge();
    const clearNotificationBadge = vi.fn();
    const dispatch = vi.fn();
    const openSignIn = vi.fn();
    const beat = Promise.resolve(answer);
    TestBed.configureTestingModule({
      providers: [
        { provide: HeartbeatService, useValue: { beat: () => beat } },
        {
          provide: NotificationService,
          useValue: { clearNotificationBadge },
        },
        { provide: LoginService, useValue: { signInAgain: async () => isRemembered } },
        { provide: BootstrapRouteService, useValue: { openSignIn } },
        { provide: Store, useValue: { dispatch, selectSignal: () => signal(isSignedIn) } },
      ],
    });
    TestBed.inject(PauseAndResumeService).handlePauseAndResume();
    phone.fire('resume');
    // Checked before anything is awaited: the badge goes at once, whatever the session's check
    // will bring.
    expect(clearNotificationBadge).toHaveBeenCalled();
    await promisesSettled();
    expect(dispatch.mock.calls).toEqual(
      isSignedOut ? [[setAuthenticated({ authenticated: false })]] : [],
    );
    expect(openSignIn).toHaveBeenCalledTimes(isSignedOut ? 1 : 0);
  });
});
