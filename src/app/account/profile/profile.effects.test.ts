/*
 * Runs the real effects, reducer and service against a fake server, so that each test covers the
 * whole way from an action to the request and back into the state. Before each test a user is
 * signed in, the profile screen is opened and a first profile is loaded. The tests then dispatch
 * actions, answer the requests in the order in which they go out, and check the state, the request
 * bodies and the stored user record.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { readCurrentUser } from '@app/core/server/current-user';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import type { Store } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { startSlices } from '@testing/slice';
import { ProfileV2PropertyFieldType as FieldType, type UserProfile } from './profile';
import * as actions from './profile.actions';
import { ProfileEffects } from './profile.effects';
import { profileReducer, type ProfileState } from './profile.reducer';

/**
 * Builds new objects at each call, so a second answer never is the object already in the state.
 * The cast allows for the fields left out.
 */
const profile = (changes: Partial<UserProfile> = {}) =>
  ({
    id: 7,
    firstname: 'Ada',
    lastname: 'Lovelace',
    profilepic: '/ada.png',
    locale: 'en',
    changeLanguage: false,
    properties: [
      { fieldType: FieldType.FIELDTYPE_TEXT, value: 'Analyst', localizedKey: 'Job' },
      { fieldType: FieldType.FIELDTYPE_BOOLEAN, value: 'false', localizedKey: 'First aider' },
    ],
    ...changes,
  }) as UserProfile;

describe('the profile of front end 2', () => {
  let store: Store;
  let state: () => ProfileState;
  let http: HttpTestingController;
  // Flushing is synchronous, so the state can be checked on the next line.
  const answer = (path: string, body: object | string) => requestTo(path).flush(body);

  beforeEach(() => {
    // The country is what turns the locale into "sv_GB" when a save is answered.
    signIn({ country: 'gb' });
    const slices = startSlices({ profile: profileReducer }, ProfileEffects);
    // Comes before the first action because a refresh reloads the profile for this screen, and a
    // save compares addresses.
    slices.goTo('/v2/profile');
    store = slices.store;
    state = () => slices.state().profile;
    http = TestBed.inject(HttpTestingController);
    store.dispatch(actions.getProfile());
    answer('/profile/viewng', profile());
  });

  it('is loaded once, and again when the user refreshes or it was changed elsewhere', () => {
    store.dispatch(actions.getProfile());
    // The profile from the setup is still up to date, so no request may go out.
    http.expectNone((request) => request.url.endsWith('/profile/viewng'));

    store.dispatch(refreshContents());
    answer('/profile/viewng', profile({ firstname: 'Augusta' }));
    expect(state().profile?.firstname).toBe('Augusta');

    // Only marks the profile as outdated; it takes the getProfile after it to send the request.
    store.dispatch(actions.changedElsewhere());
    store.dispatch(actions.getProfile());
    answer('/profile/viewng', profile({ firstname: 'Ada' }));
    expect(state().profile?.firstname).toBe('Ada');
  });

  it('says when it could not be loaded, until it could', () => {
    store.dispatch(refreshContents());
    requestTo('/profile/viewng').flush('', { status: 500, statusText: 'Server Error' });
    const failure = state().failures!.profile!;
    // A failed refresh leaves the earlier profile in place and ends the loading.
    expect(state()).toMatchObject({ profile: profile(), loadingStatus: { profile: false } });

    // The failure carries the action that starts the load again, so dispatching it is the retry.
    // Success then clears the failure.
    store.dispatch(failure.load);
    answer('/profile/viewng', profile({ firstname: 'Augusta' }));
    expect(state()).toMatchObject({
      profile: { firstname: 'Augusta' },
      failures: { profile: undefined },
    });
  });

  it('asks for the languages only where there is a choice between them', () => {
    store.dispatch(actions.getLanguages());
    http.expectNone((request) => request.url.endsWith('/profile/languages'));

    const property = { fieldType: FieldType.FIELDTYPE_LANGUAGE } as const;
    const withChoice = profile({ properties: [property as never] });
    // Puts a profile with a language field into the state without a request. The same action that
    // sent nothing before now has to reach the server.
    store.dispatch(actions.getProfileSuccess({ profile: withChoice }));
    store.dispatch(actions.getLanguages());
    answer('/profile/languages', []);
    expect(state().languages).toEqual([]);
  });

  it('saves what the user typed on top of what was changed elsewhere', async () => {
    const openDialog = vi.spyOn(TestBed.inject(MatDialog), 'open');
    // Taken from the state rather than built here, because propertyChanged finds its property by
    // identity.
    const [job, firstAider] = state().profile!.properties!;
    store.dispatch(actions.setIsEditing({ isEditing: true }));
    store.dispatch(actions.firstNameChanged({ firstname: 'Augusta' }));
    store.dispatch(actions.propertyChanged({ property: firstAider!, $event: true }));
    store.dispatch(actions.localeChanged({ locale: 'sv', languageLocalized: 'Swedish' }));

    store.dispatch(actions.saveProfile());
    // Put in front, this moves "First aider" from second to third place, so an edit merged by
    // position would land on the wrong property.
    const added = { ...job!, value: '27', localizedKey: 'Locker' };
    const changedElsewhere = [added, { ...job!, value: 'Countess' }, firstAider!];
    answer('/profile/viewng', profile({ lastname: 'King', properties: changedElsewhere }));
    const save = requestTo('/profile/editng');
    // The first name, the locale and "true" are the user's; King, 27 and Countess come from the
    // fresh profile, as the user didn't touch them.
    expect(save.request.body).toMatchObject({
      firstname: 'Augusta',
      lastname: 'King',
      locale: 'sv',
      properties: [{ value: '27' }, { value: 'Countess' }, { value: 'true' }],
    });
    // The form stays open until the server has answered the save itself.
    expect(state().isEditing).toBe(true);

    // "sv_SE" is cut down to "sv" and joined with the user's country, which gives "sv_GB".
    save.flush({ locale: 'sv_SE', initials: 'AK' });
    expect(state()).toMatchObject({ isEditing: false, profile: { lastname: 'King' } });
    expect(readCurrentUser()?.userdata).toMatchObject({
      language: 'sv',
      locale: 'sv_GB',
      initials: 'AK',
      lastname: 'King',
    });
    expect(localStorage.getItem('userprofilepicture')).toBe('{"picture":"/ada.png"}');
    // The effect doesn't wait for the dialog, so the test has to poll for it.
    await vi.waitFor(() => expect(openDialog).toHaveBeenCalledOnce());

    const inSwedish = profile({ locale: 'sv', languageLocalized: 'Svenska' });
    // The changed language makes the effect load the profile once more after the save.
    answer('/profile/viewng', inSwedish);
    expect(state().profile).toMatchObject(inSwedish);
  });

  it('keeps the user in the form, with a reason, when the server refuses', () => {
    // Replaced by a stub, so the test can count the notices without showing one.
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    store.dispatch(actions.setIsEditing({ isEditing: true }));
    store.dispatch(actions.firstNameChanged({ firstname: '' }));
    // Dispatched here because saveProfile sets only isSaving, and the test has to see both flags
    // cleared.
    store.dispatch(actions.setIsUpdating({ isUpdating: true }));
    store.dispatch(actions.saveProfile());
    answer('/profile/viewng', profile());
    requestTo('/profile/editng').flush(
      { userpropertyerror: 'No name' },
      { status: 400, statusText: 'Bad Request' },
    );
    expect(tell).toHaveBeenCalledOnce();
    // The empty first name is still there: a refusal gives up nothing that was typed.
    expect(state()).toMatchObject({
      isEditing: true,
      isUpdating: false,
      isSaving: false,
      profile: { firstname: '' },
    });
  });

  it('keeps what is typed on a return while an earlier save was still on its way', () => {
    // Goes as far as the open save request and returns it unanswered, so that the test decides
    // when the answer comes.
    const save = (firstname: string) => {
      store.dispatch(actions.setIsEditing({ isEditing: true }));
      store.dispatch(actions.firstNameChanged({ firstname }));
      store.dispatch(actions.saveProfile());
      answer('/profile/viewng', profile());
      return requestTo('/profile/editng');
    };
    const earlier = save('Augusta');
    // Leaving puts the saved profile back and clears isSaving. By that flag the late answer can
    // tell that it must not close the form.
    store.dispatch(actions.setIsEditing({ isEditing: false }));
    store.dispatch(actions.setIsEditing({ isEditing: true }));
    store.dispatch(actions.firstNameChanged({ firstname: 'Byron' }));
    // The answer makes Augusta the saved name, but Byron differs from the saved name before it, so
    // it counts as an edit and stays.
    earlier.flush({});
    expect(state()).toMatchObject({ isEditing: true, profile: { firstname: 'Byron' } });

    save('Grace');
    store.dispatch(actions.setIsEditing({ isEditing: false }));
    // The second save has to replace the one still open. If it queued behind it, its request for
    // the fresh profile would never go out.
    expect(save('Annabella').request.body).toMatchObject({ firstname: 'Annabella' });
  });

  it("never shows one user's profile to the next", () => {
    store.dispatch(refreshContents());
    store.dispatch(setAuthenticated({ authenticated: false }));
    // Signing out has to cancel the refresh, or its answer would bring the old user's profile
    // back.
    expect(http.match((request) => request.url.endsWith('/profile/viewng'))[0]?.cancelled).toBe(
      true,
    );
    expect(state().profile).toBeUndefined();
  });
});
