import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { EventsService } from '../services/events.service';
import { NotificationService } from '../services/notification.service';
import { HeartbeatService } from './heartbeat.service';
import { PauseAndResumeService } from './pause-and-resume.service';

describe('PauseAndResumeService', () => {
  it.each([
    { answer: 'false', appOpenedFromNotification: false, isSignedIn: true, isSignedOut: true },
    { answer: 'true', appOpenedFromNotification: false, isSignedIn: true, isSignedOut: false },
    { answer: 'false', appOpenedFromNotification: true, isSignedIn: true, isSignedOut: false },
    { answer: 'false', appOpenedFromNotification: false, isSignedIn: false, isSignedOut: false },
  ])('checks the session when the app comes back: %o', async ({ isSignedOut, ...given }) => {
    const { answer, appOpenedFromNotification, isSignedIn } = given;
    const phone = usePhoneBridge();
    const clearNotificationBadge = vi.fn();
    const beat = Promise.resolve(answer);
    TestBed.configureTestingModule({
      providers: [
        { provide: HeartbeatService, useValue: { beat: () => beat } },
        {
          provide: NotificationService,
          useValue: { appOpenedFromNotification, clearNotificationBadge },
        },
        { provide: Store, useValue: { selectSignal: () => signal(isSignedIn) } },
      ],
    });
    const signedOut = vi.fn();
    TestBed.inject(EventsService).on('logoutWasSuccessful', signedOut);
    TestBed.inject(PauseAndResumeService).handlePauseAndResume();
    phone.fire('resume');
    expect(clearNotificationBadge).toHaveBeenCalled();
    await new Promise((resolve) => setTimeout(resolve));
    expect(signedOut).toHaveBeenCalledTimes(isSignedOut ? 1 : 0);
  });
});
