/*
 * Drives a real ProfileScreenService against a fake HTTP backend and checks its signals, the
 * events it broadcasts and what it stores for the session. The tests start with a loaded profile,
 * because beforeEach answers the first request. Those that go on to the server start an action
 * without awaiting it, answer its requests in the order the service sends them, and then wait for
 * the outcome. Awaiting the action first would hang, since nobody else answers.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { readCurrentUser } from '@app/core/server/current-user';
import { readProfilePicture } from '@app/core/session/profile-picture';
import { AddImageOnMobileMethodEnum } from '@app/ui/device-image-upload/add-image-on-mobile-sheet.component';
import { provideStore } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import type { UserProfile } from '../profile';
import { ProfileScreenService } from './profile-screen.service';

/**
 * Has just some of the fields, hence the cast. `changes` come last so that they win: with {
 * lastname: 'King' } the first name stays 'Ada'.
 */
const ada = (changes: Partial<UserProfile> = {}) =>
  ({
    id: 7,
    firstname: 'Ada',
    lastname: 'Lovelace',
    profilepic: '/ada.png',
    locale: 'en',
    country: 'GB',
    domains: [{ id: 3, title: 'Choir', selected: false }],
    ...changes,
  }) as UserProfile;

describe('ProfileScreenService', () => {
  let screen: ProfileScreenService;
  let http: HttpTestingController;
  let told: string[];

  /** Answers every request that is waiting at an address, which may take a moment to get there. */
  const answer = (path: string, body: object | string, status = 200) =>
    vi.waitFor(() => {
      // `match` also takes the requests off the waiting list, so a later call for the same path
      // sees newer ones only.
      const requests = http.match((request) => request.url.endsWith(path));
      // Throws while nothing is waiting, which makes `waitFor` try again.
      expect(requests).not.toHaveLength(0);
      requests.forEach((request) => request.flush(body, { status, statusText: 'Answered' }));
    });

  beforeEach(async () => {
    signIn({ country: 'GB' });
    TestBed.configureTestingModule({
      providers: [provideHttpClientTesting(), provideStore(), ProfileScreenService],
    });
    http = TestBed.inject(HttpTestingController);
    const events = TestBed.inject(EventsService);
    told = [];
    for (const name of [
      'profilepicturechanged',
      'UpdateLocaleNotification',
      'UpdateLocaleCompletedNotification',
    ] as const) {
      events.on(name, () => told.push(name));
    }
    // Creating the service is enough to have the profile requested. The next line answers that, so
    // later loads belong to the test.
    screen = TestBed.inject(ProfileScreenService);
    await answer('/profile/viewng', ada());
  });

  it('keeps what the user is typing when the profile is loaded again', async () => {
    screen.startEditing();
    screen.edit({ firstname: 'Augusta' });
    void screen.rotate(true);
    await answer('/profile/rotate', 'true');
    await answer('/profile/viewng', ada({ lastname: 'King' }));
    await vi.waitFor(() => expect(screen.loading()).toBe(false));
    // The typed 'Augusta' differs from the loaded 'Ada' and survives, while the untouched last
    // name follows the server from 'Lovelace' to 'King'.
    expect(screen.draft()).toMatchObject({ firstname: 'Augusta', lastname: 'King' });
    expect(screen.profile()?.firstname).toBe('Ada');
    expect(told).toEqual(['profilepicturechanged']);

    screen.cancelEditing();
    expect(screen.draft()?.firstname).toBe('Ada');
  });

  it('shows the picture as it is, and calls it no failure, when nobody knows whether it was turned', async () => {
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    void screen.rotate(true);
    // A gateway timeout leaves open whether the picture was turned, so the service loads the
    // profile again instead of repeating the request.
    await answer('/profile/rotate', '', 504);
    await answer('/profile/viewng', ada({ profilepic: '/turned.png' }));
    await vi.waitFor(() => expect(screen.picture()).toContain('/turned.png'));
    expect(tell).toHaveBeenCalledExactlyOnceWith(undefined, 'core::may_have_worked');
    expect(screen.failure()).toBeUndefined();
  });

  it('shows the changes when the server has taken them, and passes a new language on', async () => {
    screen.startEditing();
    screen.edit({ locale: 'sv' });
    const saved = screen.updateProfile();
    // On a phone the form may be closed meanwhile, which must not bring the old values back.
    screen.cancelEditing();
    // Nothing has been answered yet, so the screen still shows the server's value.
    expect(screen.profile()?.locale).toBe('en');
    // What was changed elsewhere since the screen was opened has to stay.
    await answer('/profile/viewng', ada({ lastname: 'King' }));
    // The save goes out after the fresh profile has come in, with the edits merged into it: 'King'
    // is from the server, 'sv' from the draft.
    const save = await vi.waitFor(() => requestTo('/profile/editng'));
    expect(save.request.body).toMatchObject({ lastname: 'King', locale: 'sv' });
    save.flush({ locale: 'sv_GB', initials: 'AK' });
    await answer('/profile/viewng', ada({ locale: 'sv', languageLocalized: 'Svenska' }));
    expect(await saved).toBe(true);
    // 'Svenska' wasn't in what was sent; it comes from the load that follows the save.
    expect(screen.profile()).toMatchObject({ locale: 'sv', languageLocalized: 'Svenska' });
    expect(screen.draft()).toEqual(screen.profile());
    expect(readCurrentUser()?.userdata).toMatchObject({ locale: 'sv_GB', initials: 'AK' });

    const runtime = TestBed.inject(RuntimeService);
    // Still set because the synchronize request is waiting.
    expect(runtime.getValueForKey('ProfileUpdatingLanguage')).toBe(true);
    await answer('/profile/synchronize/7', 'true');
    await vi.waitFor(() => expect(told).toContain('UpdateLocaleCompletedNotification'));
    expect(runtime.getValueForKey('ProfileUpdatingLanguage')).toBeUndefined();
    expect(told).toContain('UpdateLocaleNotification');
  });

  describe('when the user has left meanwhile', () => {
    /** The service of another visit, which ends before that of `screen`. */
    const visit = () => {
      // The child injector gives the visit a service of its own, while events, runtime values and
      // the HTTP backend come from the parent and are shared with `screen`. Destroying it stands
      // for leaving the screen.
      const parent = TestBed.inject(EnvironmentInjector);
      const injector = createEnvironmentInjector([ProfileScreenService], parent);
      return { earlier: injector.get(ProfileScreenService), leave: () => injector.destroy() };
    };

    it('tells the bar about the new picture all the same', async () => {
      const { earlier, leave } = visit();
      await answer('/profile/viewng', ada());
      void earlier.uploadPicture(new File([], 'new.png'));
      leave();
      await answer('/profile/image', 'true');
      await answer('/profile/viewng', ada({ profilepic: '/new.png' }));
      await vi.waitFor(() => expect(told).toEqual(['profilepicturechanged']));
      // Stored while the profile is loaded, before the event goes out, so whoever hears the event
      // finds the new address.
      expect(readProfilePicture()).toEqual({ picture: '/new.png' });
    });

    it('says on the next visit that the new language is being passed on, until it is', async () => {
      const { earlier, leave } = visit();
      await answer('/profile/viewng', ada());
      earlier.edit({ locale: 'sv' });
      void earlier.updateProfile();
      await answer('/profile/viewng', ada());
      await answer('/profile/editng', { locale: 'sv', initials: 'AL' });
      await answer('/profile/viewng', ada({ locale: 'sv' }));
      await vi.waitFor(() => expect(earlier.profileIsUpdating()).toBe(true));
      leave();
      // The signal of `earlier` isn't shared, so the new service has to take its first value from
      // the runtime.
      const next = visit().earlier;
      expect(next.profileIsUpdating()).toBe(true);
      // This request is still that of `earlier`. When it is done, `next` learns of it through the
      // broadcast event.
      await answer('/profile/synchronize/7', 'true');
      await vi.waitFor(() => expect(next.profileIsUpdating()).toBe(false));
    });
  });

  it('lets the user go on editing when the server refuses', async () => {
    screen.startEditing();
    screen.edit({ firstname: '' });
    const saved = screen.updateProfile();
    await answer('/profile/viewng', ada());
    await answer('/profile/editng', { userpropertyerror: 'No name' }, 400);
    expect(await saved).toBe(false);
    // Taken from the body of the refusal; without a message there, the failure would be an empty
    // text.
    expect(screen.failure()).toBe('No name');
    expect([screen.editmode(), screen.working()]).toEqual([true, false]);
    // An emptied field counts as an edit, so the draft keeps '' and doesn't fall back to 'Ada'.
    expect([screen.draft()?.firstname, screen.profile()?.firstname]).toEqual(['', 'Ada']);
  });

  // The first text counts as the user's own cancelling and shows nothing. The second is a failure,
  // and a plain string is shown as it is.
  it.each([
    ['No image selected', undefined],
    ['has no access to camera', 'has no access to camera'],
  ])('after the camera said "%s" shows the message "%s"', async (words, message) => {
    const getPicture = () => Promise.reject(words);
    usePhoneBridge({ camera: { getPicture }, fileSystem: {} as never });
    await screen.takePicture(AddImageOnMobileMethodEnum.CAMERA);
    expect(screen.failure()).toBe(message);
    // The camera failed before uploadPicture was called, so no picture change was started.
    expect(screen.loading()).toBe(false);
  });
});
