/*
 * Checks how TopLevelNavigation leaves a screen while course content runs. The runtime and event
 * services are real, so calls such as scormApiIntialized() put content in use and the matching
 * terminate call lets the waiting navigation proceed. Sign-out, outside addresses and the router's
 * navigation are replaced, and the tests read from these mocks and from `visited` what would have
 * happened, and in which order.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { EventName } from '@app/core/events/event-names';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { SignOutService } from '@app/core/lifecycle/sign-out.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { TopLevelNavigation } from './top-level-navigation';

describe('TopLevelNavigation', () => {
  // True from leaveFor makes goTo announce the shutdown of the app.
  const outside = { open: vi.fn(() => true), leaveFor: vi.fn(() => true) };
  const signOut = vi.fn(async () => true);
  let navigation: TopLevelNavigation;
  let events: EventsService;
  let runtime: RuntimeService;
  let visited: string[];

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([
          {
            path: '',
            children: ['news', 'frontinit', 'profile'].map((path) => ({ path, children: [] })),
          },
        ]),
        { provide: OutsideAddressOpener, useValue: outside },
        { provide: SignOutService, useValue: { askToSignOut: signOut } },
      ],
    });
    navigation = TestBed.inject(TopLevelNavigation);
    events = TestBed.inject(EventsService);
    runtime = TestBed.inject(RuntimeService);
    visited = [];
    // Nothing really navigates, so router.url keeps its initial '/' in all the tests.
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (url) => {
      visited.push(String(url));
      return true;
    });
  });

  // Must be called before the step that broadcasts, as the listener hears only later events.
  const heard = (name: EventName) => {
    const listener = vi.fn();
    events.on(name, listener);
    return listener;
  };

  it('lets running content end first, and then follows the latest request only', () => {
    runtime.scormApiIntialized();
    const finish = heard('coursePlayBackShouldFinishNotification');
    navigation.goTo({ routerLink: true, link: '/news' });
    expect(finish).toHaveBeenCalledOnce();
    expect(runtime.getValueForKey('userRequestedTopLevelNavigation')).toBe(true);
    // Replaces the waiting request for /news; nothing is visited until the content reports its
    // end.
    navigation.goToFront();
    expect(visited).toEqual([]);

    runtime.scormApiTerminatedOrFinished();
    expect(visited).toEqual(['/frontinit']);
    expect(runtime.getValueForKey('userRequestedTopLevelNavigation')).toBeUndefined();
    // The wait was released with the first termination, so another one must not navigate again.
    events.broadcast('SCORMDidTerminateNotification');
    expect(visited).toHaveLength(1);
  });

  it('ends no content for an entry without a screen', () => {
    runtime.scormApiIntialized();
    const finish = heard('coursePlayBackShouldFinishNotification');
    // No configured route matches this address, so open() navigates at once and leaves the content
    // running.
    navigation.goTo({ routerLink: true, link: '/webshop/basket?from=bar' });
    expect(finish).not.toHaveBeenCalled();
    expect(visited).toEqual(['/webshop/basket?from=bar']);
  });

  it('signs out when the content has ended, that of the old player included', () => {
    runtime.scormApiIntialized();
    // With both players in use, signOut() waits for the old one: the end of the other alone
    // doesn't release it.
    runtime.legacyScormApiIntialized();
    navigation.signOut();
    runtime.scormApiTerminatedOrFinished();
    expect(signOut).not.toHaveBeenCalled();
    runtime.legacyScormApiTerminatedOrFinished();
    expect(signOut).toHaveBeenCalledOnce();
  });

  it('leads out of a course that has ended when the user stays signed in after all', async () => {
    signOut.mockResolvedValue(false);
    // No content was running, so nothing has ended and the user stays on the current screen.
    navigation.signOut();
    await vi.waitFor(() => expect(signOut).toHaveBeenCalledOnce());
    expect(visited).toEqual([]);
    // Now content ends for the sign-out, and declining it leads to /frontinit.
    runtime.scormApiIntialized();
    navigation.signOut();
    runtime.scormApiTerminatedOrFinished();
    await vi.waitFor(() => expect(visited).toEqual(['/frontinit']));
  });

  it('ends the session in this page only when another one takes its place', () => {
    const shutdown = heard('appWillShutdownNotification');
    runtime.scormApiIntialized();
    navigation.goTo({ routerLink: false, link: 'https://example.com/help' });
    expect(outside.open).toHaveBeenCalledWith('https://example.com/help');
    expect(shutdown).not.toHaveBeenCalled();

    // Without content in use, the next goTo proceeds at once instead of waiting for a termination.
    runtime.resetApiInUse();
    navigation.goTo({ routerLink: false, link: '/ng/admin/core-ng/menu.xhtml' });
    expect(outside.leaveFor).toHaveBeenCalledWith('/ng/admin/core-ng/menu.xhtml');
    expect(shutdown).toHaveBeenCalledOnce();
  });

  it('forgets the way back when the menu leads to another screen', () => {
    const clear = vi.spyOn(TestBed.inject(HistoryService), 'clear');
    // The link equals router.url, so this isn't a move to another screen; open() by itself never
    // clears the history.
    navigation.goTo({ routerLink: true, link: '/' });
    navigation.open('/profile');
    expect(clear).not.toHaveBeenCalled();
    navigation.goTo({ routerLink: true, link: '/news' });
    expect(clear).toHaveBeenCalledOnce();
  });
});
