/*
 * Drives the service with a fake clock and checks when it signs the user out and where it goes
 * afterwards. Each test starts it with a value of the server's setting, lets time pass with or
 * without signs of activity, and looks at the stubs for signing out and leaving. Tests that switch
 * the watch on end it with destroy, so that its interval and listeners don't reach into the next
 * one.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { EventsService } from '../events/events.service';
import { RuntimeService } from '../events/runtime.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { CoreWebServices } from '../server/core-web-services';
import { AutoLogoutService } from './auto-logout.service';
import { SignOutService } from './sign-out.service';

describe('AutoLogoutService', () => {
  // The stubbed store gives the same signal for whatever is selected, and it doesn't change after
  // a sign-out. leaveFor returns true, as if the page were left, which is what keeps reset from
  // going on to its second address.
  async function start(value: string | null, isSignedIn = true) {
    const signOut = vi.fn();
    const leaveFor = vi.fn((_address: string) => true);
    const coreWebServices = {
      getWsProperty: async () => ({ value }),
      ngContext: 'https://velmora.test/ng',
    };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: CoreWebServices, useValue: coreWebServices },
        { provide: OutsideAddressOpener, useValue: { leaveFor } },
        { provide: SignOutService, useValue: { signOut } },
        { provide: Store, useValue: { selectSignal: () => signal(isSignedIn) } },
      ],
    });
    const service = TestBed.inject(AutoLogoutService);
    await service.handleAutoLogout();
    return { service, signOut, leaveFor };
  }

  // The clock has to be faked before the service starts, because both its interval and its
  // Date.now() must follow the same time.
  beforeEach(() => void vi.useFakeTimers());

  it('signs the user out within ten seconds after the allowed time without input', async () => {
    const { service, signOut } = await start('600000');
    // The key is pressed at 300 s. The check at 900 s finds exactly 600 s of rest, which isn't
    // more than allowed; the one at 910 s finds 610 s and signs out.
    vi.advanceTimersByTime(300_000);
    window.dispatchEvent(new Event('keyup'));
    vi.advanceTimersByTime(600_000);
    expect(signOut).not.toHaveBeenCalled();
    vi.advanceTimersByTime(10_000);
    expect(signOut).toHaveBeenCalledOnce();

    // The stub leaves the user signed in, so every further check would call signOut again if the
    // interval were still running.
    service.destroy();
    vi.advanceTimersByTime(600_000);
    expect(signOut).toHaveBeenCalledOnce();
  });

  // Each show adds its element after the service has started, so only the repeated search of the
  // checks can find a new frame. It returns the act that is to count as activity or not.
  it.each([
    {
      what: 'typing in a frame within a frame',
      show: () => {
        const frame = document.body.appendChild(document.createElement('iframe'));
        const { body } = frame.contentDocument!;
        const inner = body.appendChild(frame.contentDocument!.createElement('iframe'));
        return () =>
          inner.contentDocument!.body.dispatchEvent(new Event('keyup', { bubbles: true }));
      },
      isBusy: true,
    },
    {
      what: 'a film that plays',
      show: () => {
        const film = document.body.appendChild(document.createElement('video'));
        // This event doesn't bubble; the service hears it on the window because it listens in the
        // capture phase.
        return () => film.dispatchEvent(new Event('timeupdate'));
      },
      isBusy: true,
    },
    {
      what: 'a sound that repeats for ever',
      show: () => {
        const sound = document.body.appendChild(document.createElement('audio'));
        sound.loop = true;
        return () => sound.dispatchEvent(new Event('timeupdate'));
      },
      isBusy: false,
    },
    {
      what: 'a page of a course that plays',
      show: () => () =>
        TestBed.inject(EventsService).broadcast('updateContentProgressWithValue', 0.5, 300, 600),
      isBusy: true,
    },
  ])('tells whether somebody is there by $what: $isBusy', async ({ show, isBusy }) => {
    const { service, signOut } = await start('600000');
    const act = show();
    vi.advanceTimersByTime(300_000);
    act();
    // That makes 700 s since the start but 400 s since the act. If the act counts, the user stays;
    // if not, the check at 610 s has signed them out.
    vi.advanceTimersByTime(400_000);
    expect(signOut.mock.calls.length > 0).toBe(!isBusy);
    service.destroy();
    document.body.replaceChildren();
  });

  it('leaves a visitor alone, who may be filling in the registration', async () => {
    const { service, signOut } = await start('600000', false);
    // Twice the allowed time: the period is over, and only the missing sign-in holds the sign-out
    // back.
    vi.advanceTimersByTime(1_200_000);
    expect(signOut).not.toHaveBeenCalled();
    service.destroy();
  });

  it('keeps the user signed in who is busy in another tab', async () => {
    const { service, signOut } = await start('600000');
    vi.advanceTimersByTime(599_000);
    // A channel doesn't hear its own messages, so a third one tells when the message has gone
    // round. It is delivered outside the faked clock, which is why it has to be awaited.
    const [otherTab, thirdTab] = [1, 2].map(() => new BroadcastChannel('last-activity'));
    const heard = new Promise((resolve) => (thirdTab!.onmessage = resolve));
    otherTab!.postMessage(Date.now());
    await heard;
    // Without the message, the check at 610 s would sign out. With it, the last activity is at 599
    // s, and only 60 s have passed at the end.
    vi.advanceTimersByTime(60_000);
    expect(signOut).not.toHaveBeenCalled();
    for (const tab of [otherTab!, thirdTab!]) tab.close();
    service.destroy();
  });

  // Text that is no number becomes NaN and then 0, as null and the empty string become 0 directly;
  // -5 stays a number but isn't above 0. No interval is started for any of them, so there is
  // nothing to destroy, even after a whole day.
  it.each([null, 'null', '', '0', '-5', 'ten minutes'])(
    'is off with the setting %o',
    async (value) => {
      const { signOut } = await start(value);
      vi.advanceTimersByTime(86_400_000);
      expect(signOut).not.toHaveBeenCalled();
    },
  );

  it("leaves for the server's page after a sign-out in a browser", async () => {
    const { service, leaveFor } = await start(null);
    service.reset();
    // The faked clock stands still between the calls, so the time in the address can be compared
    // exactly.
    expect(leaveFor).toHaveBeenLastCalledWith(
      `https://velmora.test/ng/public/loggedout.jsf?t=${Date.now()}`,
    );
    TestBed.inject(RuntimeService).setValueWithKey('logoutredirect', 'https://portal.test/');
    service.reset();
    expect(leaveFor).toHaveBeenLastCalledWith('https://portal.test/');
  });

  it('goes back to the first screen after a sign-out in the phone app', async () => {
    usePhoneBridge();
    const { service, leaveFor } = await start(null);
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    service.reset();
    // Only the route is compared; the second argument carries the landing information for the next
    // user.
    expect(navigate.mock.calls[0]![0]).toEqual(['index']);
    expect(leaveFor).not.toHaveBeenCalled();
  });
});
