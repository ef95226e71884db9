/*
 * Tests that saving first fetches the profile anew and sends the edit only if the user is still
 * there and still the same one. The helper signs in and starts a save without awaiting it, so that
 * each test can change the circumstances before it answers that first request.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Overtaken } from '@app/core/requests/overtaken';
import { readCurrentUser } from '@app/core/server/current-user';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { firstValueFrom } from 'rxjs';
import type { UserProfile } from './profile';
import { ProfileV2Service } from './profile-v2.service';

describe('saving a profile', () => {
  // The same record serves as the loaded profile and, with changes, as the edited one, so the
  // changes are exactly what the user typed.
  const ada = (changes: Partial<UserProfile> = {}) =>
    ({ id: 7, firstname: 'Ada', lastname: 'Lovelace', locale: 'en', ...changes }) as UserProfile;

  // Returns the pending promise. The request has gone out by then, but nothing has been answered.
  const save = (changes: Partial<UserProfile>) => {
    signIn({ id: 7, locale: 'en_GB', initials: 'AL' });
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
    return firstValueFrom(TestBed.inject(ProfileV2Service).saveProfile$(ada(changes), ada()));
  };

  it('sends nothing once the user has left the profile', async () => {
    const saved = save({ firstname: 'Augusta' });
    // The user leaves between the request and its answer, so the address has to change before the
    // flush.
    vi.spyOn(TestBed.inject(Router), 'url', 'get').mockReturnValue('/v2/news');
    requestTo('/profile/viewng').flush(ada());
    await expect(saved).rejects.toThrow(Overtaken);
    TestBed.inject(HttpTestingController).expectNone(() => true);
  });

  it('leaves the record of whoever has signed in meanwhile alone', async () => {
    const saved = save({ firstname: 'Augusta' });
    // The fresh profile has id 8 where the edited one has 7, which is what gives the other user
    // away.
    requestTo('/profile/viewng').flush(ada({ id: 8, firstname: 'Grace' }));
    await expect(saved).rejects.toThrow('Another user');
    // Only writing is ruled out here; further reading would be harmless.
    TestBed.inject(HttpTestingController).expectNone(({ method }) => method === 'POST');
  });

  it('takes an empty answer for a success', async () => {
    const saved = save({ locale: 'sv' });
    // The surname changed on the server in the meantime and the user didn't touch it, so 'King'
    // has to survive along with the user's own 'sv'.
    requestTo('/profile/viewng').flush(ada({ lastname: 'King' }));
    requestTo('/profile/editng').flush(null);
    expect((await saved).profile).toMatchObject({ lastname: 'King', locale: 'sv' });
    // Only the language part of the locale is replaced: 'en_GB' becomes 'sv_GB' and keeps its
    // region. The initials show that the rest of the user's data stays.
    expect(readCurrentUser()?.userdata).toMatchObject({ locale: 'sv_GB', initials: 'AL' });
  });
});
