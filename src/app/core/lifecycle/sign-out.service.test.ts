/*
 * Checks when a sign-out reaches the server, what the app hears of it, and what the user sees when
 * it fails. setUp() replaces the login service and the store, while the events, the course runtime
 * and the dialogs are the real ones. The results given to setUp() are used up one by one, so a
 * test can let a first try fail and a second succeed.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { oneDialogWith } from '@testing/dialogs';
import { press } from '@testing/page';
import { EventsService } from '../events/events.service';
import { RuntimeService } from '../events/runtime.service';
import { TypedTexts } from '../navigation/typed-texts.service';
import { LoginService } from '../session/login.service';
import { LazyDialogs } from '../view/lazy-dialogs';
import { LossQuestion } from '../view/loss-question.service';
import { SignOutService } from './sign-out.service';

describe('SignOutService', () => {
  // Shared by the whole suite and not set back: the last test turns it to false, so a test placed
  // after that one starts signed out.
  const isSignedIn = signal(true);

  function setUp(...answers: boolean[]) {
    // Without any results left, logout answers false.
    const logout = vi.fn(async () => answers.shift() ?? false);
    TestBed.configureTestingModule({
      providers: [
        { provide: LoginService, useValue: { logout } },
        { provide: Store, useValue: { selectSignal: () => isSignedIn } },
      ],
    });
    const heard: string[] = [];
    for (const name of ['appWillShutdownNotification', 'logoutWasSuccessful'] as const) {
      TestBed.inject(EventsService).on(name, () => heard.push(name));
    }
    return { signOut: TestBed.inject(SignOutService), logout, heard };
  }

  it('tells the app once the server has confirmed it, however often it was asked for', async () => {
    const { signOut, logout, heard } = setUp(true);
    // The second call comes while the first still runs and gets the same promise, hence one logout
    // and one pair of events for two callers.
    expect(await Promise.all([signOut.signOut(), signOut.signOut()])).toEqual([true, true]);
    expect(logout).toHaveBeenCalledOnce();
    expect(heard).toEqual(['appWillShutdownNotification', 'logoutWasSuccessful']);
  });

  it('asks before a text is lost that the app keeps for its user only', async () => {
    const { signOut, logout } = setUp(true);
    TestBed.inject(TypedTexts).add(() => true, true);
    vi.spyOn(TestBed.inject(LossQuestion), 'ask').mockResolvedValue(false);
    expect(await signOut.askToSignOut()).toBe(false);
    expect(logout).not.toHaveBeenCalled();
  });

  it('lets a running course save first, but not for ever', async () => {
    const { signOut, logout } = setUp(true, true);
    const runtime = TestBed.inject(RuntimeService);
    // From here on the API counts as in use, so signOut waits for the course before it calls
    // logout.
    runtime.scormApiIntialized();
    const first = signOut.signOut();
    expect(logout).not.toHaveBeenCalled();
    runtime.scormApiTerminatedOrFinished();
    expect(await first).toBe(true);

    // The clock is replaced before signOut starts its timer. This course never finishes, so only
    // the 5,000 ms limit lets the sign-out go on.
    vi.useFakeTimers();
    runtime.scormApiIntialized();
    const second = signOut.signOut();
    await vi.advanceTimersByTimeAsync(5_000);
    expect(await second).toBe(true);
  });

  it('changes nothing without a confirmation, and lets the user try again', async () => {
    const { signOut, heard } = setUp(false, true);
    // The result is there before the dialog is answered, since signOut doesn't wait for the report
    // of the failure.
    expect(await signOut.signOut()).toBe(false);
    expect(heard).toEqual([]);

    await oneDialogWith('You are still signed in');
    // Starts a second signOut, which takes the remaining result, true.
    await press('Try again');
    await vi.waitFor(() => expect(heard).toContain('logoutWasSuccessful'));
  });

  it('tells nobody that they are still signed in who are not', async () => {
    isSignedIn.set(false);
    const { signOut } = setUp(false);
    await signOut.signOut();
    expect(TestBed.inject(LazyDialogs).isOpen('sign-out-failed')).toBe(false);
  });
});
