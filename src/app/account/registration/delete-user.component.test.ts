import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { readCurrentUser } from '@app/core/server/current-user';
import { provideStore } from '@ngrx/store';
import { oneDialogWith } from '@testing/dialogs';
import { finderIn, press } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { DeleteUserComponent } from './delete-user.component';

describe('DeleteUserComponent', () => {
  it.each([
    { how: 'and the server says so', last: { '/setactive': 'OK' } },
    { how: 'though its answer is lost', last: { '/setactive': 0, '/user/alive': 'false' } },
  ])('deletes nothing without a yes, and leaves no trace after it, $how', async ({ last }) => {
    const alert = vi.spyOn(window, 'alert').mockReturnValue();
    signIn();
    localStorage.setItem('userprofilepicture', '/ada.png');
    const { secrets } = usePhoneBridge();
    secrets.set('loginToken', 'token').set('loginScreenPassword', 'secret');
    const answers: Record<string, unknown> = {
      '/deletedata/enabled': { value: 'true' },
      '/deleteuserConfirmWarning': { value: 'Really?' },
      '/deleteuserYes': { value: 'Yes' },
      '/no': { value: 'No' },
      '/setactive': 500,
      // The server has forgotten the user, or can't be reached.
      '/logout': 500,
    };
    const { provider, requests } = fakeServer(answers);
    TestBed.configureTestingModule({
      providers: [provider, provideStore({ frontEndEnv: () => ({}) })],
    });
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const signedOut = vi.fn();
    TestBed.inject(EventsService).on('logoutWasSuccessful', signedOut);
    const fixture = TestBed.createComponent(DeleteUserComponent);
    const find = finderIn(fixture);
    const answer = async (label: string) => {
      (await find('#confirmButton')).click();
      await oneDialogWith(label);
      await press(label);
      await vi.waitFor(() => expect(document.querySelector('mat-dialog-container')).toBeNull());
    };
    const sent = () => requests.filter(({ url }) => url.endsWith('/setactive'));

    await answer('No');
    expect(sent()).toEqual([]);

    await answer('Yes');
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    expect(signedOut).not.toHaveBeenCalled();
    expect(readCurrentUser()).toBeDefined();

    Object.assign(answers, last);
    await answer('Yes');
    await vi.waitFor(() => expect(signedOut).toHaveBeenCalledOnce());
    expect(sent().at(-1)?.serializeBody()).toBe('active=false');
    expect(alert).toHaveBeenCalledOnce();
    // Other tabs hear of it.
    expect(Object.keys(localStorage)).toEqual(['lastSignOut']);
    expect(secrets.size).toBe(0);
  });
});
