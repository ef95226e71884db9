/*
 * Runs the password check against a mocked server, while real dialogs open in the document and are
 * filled in as a user would do it. Two things tell the service who is there: `isSignedIn$`
 * replaces the store, and `signIn` sets the id of the current user. The second test changes them
 * separately.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { dialogTexts, oneDialogWith } from '@testing/dialogs';
import { enter, press } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { signIn } from '@testing/signed-in-user';
import { BehaviorSubject } from 'rxjs';
import { AppService } from '../session/app.service';
import { Ri18nService } from '../texts/ri18n.service';
import { CheckPasswordService } from './check-password.service';

describe('CheckPasswordService', () => {
  const server = {
    getPasswordStatus: vi.fn(),
    validatePassword: vi.fn(),
    savePassword: vi.fn(),
  };

  // Hands its latest value to the service as soon as that subscribes. `true` changes nothing,
  // `false` closes the dialog.
  const isSignedIn$ = new BehaviorSubject(true);

  function setUp(): CheckPasswordService {
    // Each text is its own key, so the tests look for keys. The casing pipe makes `SAVE` of
    // `save`.
    const texts = { getplugin: (_plugin: string, key: string) => key };
    TestBed.configureTestingModule({
      providers: [
        { provide: AppService, useValue: server },
        { provide: Ri18nService, useValue: texts },
        { provide: Store, useValue: { select: () => isSignedIn$ } },
      ],
    });
    return TestBed.inject(CheckPasswordService);
  }

  const noDialog = () => vi.waitFor(() => expect(dialogTexts()).toEqual([]));

  beforeEach(() => {
    signIn({ id: 1 });
    server.getPasswordStatus.mockResolvedValue(true);
  });

  it('keeps asking for a new password until the server has taken one', async () => {
    const phone = usePhoneBridge();
    phone.secrets.set('loginScreenPassword', 'old');
    const service = setUp();
    // Not awaited, since the promise settles only once the dialog has closed.
    void service.checkPassword();
    await oneDialogWith('change_password_message');
    const [password, repeated] = document.querySelectorAll('input');
    enter(password!, 'n+w');
    enter(repeated!, 'new');

    server.validatePassword.mockRejectedValue(
      new HttpErrorResponse({ status: 400, error: 'Not the same' }),
    );
    await press('SAVE');
    await oneDialogWith('Not the same');
    expect(server.validatePassword).toHaveBeenCalledWith('n+w', 'new');
    expect(server.savePassword).not.toHaveBeenCalled();

    server.validatePassword.mockResolvedValue(true);
    // A `ProgressEvent` as the body carries no message, so the dialog falls back to the general
    // text `error`.
    server.savePassword.mockRejectedValue(new HttpErrorResponse({ error: new ProgressEvent('') }));
    await press('SAVE');
    await oneDialogWith('error');

    server.savePassword.mockResolvedValue(true);
    await press('SAVE');
    await noDialog();
    expect(phone.secrets.get('loginScreenPassword')).toBe('n+w');
    // The server mock still says that a change is due, but the service remembers the successful
    // one and returns at once.
    await service.checkPassword();
    expect(dialogTexts()).toEqual([]);
  });

  it('asks each user for their own password only', async () => {
    const service = setUp();
    void service.checkPassword();
    await oneDialogWith('change_password_message');
    isSignedIn$.next(false);
    await noDialog();

    // An answer about the user who has gone meanwhile
    server.getPasswordStatus.mockImplementation(async () => {
      // The id goes from 1 to 2 between the question and its answer, so the `true` that follows
      // must not open a dialog for user 2.
      signIn({ id: 2 });
      return true;
    });
    await service.checkPassword();
    expect(dialogTexts()).toEqual([]);

    void service.checkPassword();
    await oneDialogWith('change_password_message');
  });
});
