import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { requestTo } from '@testing/server';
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
