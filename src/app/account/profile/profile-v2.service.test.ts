import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { readCurrentUser } from '@app/core/server/current-user';
import { usePhoneBridge } from '@testing/phone-bridge';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { firstValueFrom } from 'rxjs';
import type { UserProfile } from './profile';
import { ProfileV2Service } from './profile-v2.service';

it.each([
  { was: 'old', isTaken: true, becomes: 'new' },
  { was: 'old', isTaken: false, becomes: 'old' },
  { was: undefined, isTaken: true, becomes: undefined },
])(
  'a changed password takes the place of the one that the phone fills in ($was, $isTaken)',
  async ({ was, isTaken, becomes }) => {
    const { secrets } = usePhoneBridge();
    if (was) secrets.set('loginScreenPassword', was);
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });

    const change = TestBed.inject(ProfileV2Service).changePassword('new', 'new');
    requestTo('/validatepassword').flush('');
    await Promise.resolve();
    requestTo('/changepassword').flush(
      'Too short',
      isTaken ? {} : { status: 400, statusText: 'Bad Request' },
    );

    expect(await change).toBe(isTaken ? undefined : 'Too short');
    expect(secrets.get('loginScreenPassword')).toBe(becomes);
  },
);

describe('saving a profile', () => {
  const ada = (changes: Partial<UserProfile> = {}) =>
    ({ id: 7, firstname: 'Ada', lastname: 'Lovelace', locale: 'en', ...changes }) as UserProfile;

  const save = (changes: Partial<UserProfile>) => {
    signIn({ id: 7, locale: 'en_GB', initials: 'AL' });
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
    return firstValueFrom(TestBed.inject(ProfileV2Service).saveProfile$(ada(changes), ada()));
  };

  it('leaves the record of whoever has signed in meanwhile alone', async () => {
    const saved = save({ firstname: 'Augusta' });
    requestTo('/profile/viewng').flush(ada({ id: 8, firstname: 'Grace' }));
    await expect(saved).rejects.toThrow('Another user');
    TestBed.inject(HttpTestingController).expectNone(({ method }) => method === 'POST');
  });

  it('takes an empty answer for a success', async () => {
    const saved = save({ locale: 'sv' });
    requestTo('/profile/viewng').flush(ada({ lastname: 'King' }));
    requestTo('/profile/editng').flush(null);
    expect((await saved).profile).toMatchObject({ lastname: 'King', locale: 'sv' });
    expect(readCurrentUser()?.userdata).toMatchObject({ locale: 'sv_GB', initials: 'AL' });
  });
});
