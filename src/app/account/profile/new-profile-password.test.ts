/*
 * Runs the password dialog against a faked server, dialog reference and phone, to show what
 * becomes of the password that the phone keeps. A small component gives the abstract directive a
 * form to submit and shows its failure. Each test opens it through the same helper, which submits
 * at once, and then answers the validation before the change.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormRoot } from '@angular/forms/signals';
import { MatDialogRef, MatDialogState } from '@angular/material/dialog';
import { usePhoneBridge } from '@testing/phone-bridge';
import { requestTo } from '@testing/server';
import { EMPTY } from 'rxjs';
import { NewProfilePassword } from './new-profile-password';

@Component({
  imports: [FormRoot],
  template: '<form [formRoot]="passwords"><button>{{ failure() }}</button></form>',
})
class Dialog extends NewProfilePassword {}

function open() {
  // A signal, so that a test can move the dialog to another state while a request is pending.
  const state = signal(MatDialogState.OPEN);
  const close = vi.fn();
  // The constructor subscribes to the key events as soon as the component is created, so the fake
  // needs a stream even though no key is pressed.
  const dialog = { getState: state, close, keydownEvents: () => EMPTY, beforeClosed: () => EMPTY };
  TestBed.configureTestingModule({
    providers: [provideHttpClientTesting(), { provide: MatDialogRef, useValue: dialog }],
  });
  const fixture = TestBed.createComponent(Dialog);
  fixture.detectChanges();
  const button = (fixture.nativeElement as HTMLElement).querySelector('button')!;
  // A button without a type submits its form, which starts the validation.
  button.click();
  return { button, close, state };
}

// A stored password gives way only when the server accepts the new one. The last row shows that
// where none was stored, a success doesn't add one.
it.each([
  { was: 'old', isTaken: true, becomes: '' },
  { was: 'old', isTaken: false, becomes: 'old' },
  { was: undefined, isTaken: true, becomes: undefined },
])(
  'a changed password takes the place of the one that the phone fills in ($was, $isTaken)',
  async ({ was, isTaken, becomes }) => {
    const { secrets } = usePhoneBridge();
    if (was) secrets.set('loginScreenPassword', was);
    const { button, close } = open();
    requestTo('/validatepassword').flush('');
    // The change is sent only after the validation's answer has passed through promises, hence the
    // wait. The same body serves both cases: with status 400 it is the reason shown, with the
    // default status it isn't.
    (await vi.waitFor(() => requestTo('/changepassword'))).flush(
      'Too short',
      isTaken ? {} : { status: 400, statusText: 'Bad Request' },
    );
    // The store is read only after the dialog has closed or shown the reason, when the outcome is
    // settled.
    if (isTaken) await vi.waitFor(() => expect(close).toHaveBeenCalledWith(true));
    else await vi.waitFor(() => expect(button.textContent).toBe('Too short'));
    expect(secrets.get('loginScreenPassword')).toBe(becomes);
  },
);

it('keeps the password of whoever has closed the dialog while the server was checking', async () => {
  const { state } = open();
  state.set(MatDialogState.CLOSING);
  requestTo('/validatepassword').flush('');
  // Lets the pending promises finish first. Without this pause the check below would pass before a
  // change request had had the chance to go out.
  await new Promise((resolve) => setTimeout(resolve));
  TestBed.inject(HttpTestingController).expectNone(() => true);
});
