/*
 * Fires the phone's back button through a fake bridge and checks who gets it: the screen that
 * registered last, the default, or a dialog that lies on top.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { usePhoneBridge } from '@testing/phone-bridge';
import { AndroidHardwareButtonService } from './android-hardware-button.service';

@Component({ template: 'Anything' })
class AnyDialog {}

it('the back button belongs to the screen that took it last', () => {
  const phone = usePhoneBridge();
  const buttons = TestBed.inject(AndroidHardwareButtonService);
  const [usual, first, second] = [vi.fn(), vi.fn(), vi.fn()];
  buttons.setDefault(usual);
  const releaseFirst = buttons.registerBackButtonCallback(first);
  const releaseSecond = buttons.registerBackButtonCallback(second);
  // The second screen has taken the button already, so this late release must change nothing.
  releaseFirst();
  phone.fire('backbutton');
  expect(second).toHaveBeenCalledOnce();
  expect(usual).not.toHaveBeenCalled();

  // The release of the current holder brings back the default, not the first screen.
  releaseSecond();
  phone.fire('backbutton');
  expect(second).toHaveBeenCalledOnce();
  expect(first).not.toHaveBeenCalled();
  expect(usual).toHaveBeenCalledOnce();
});

it('the back button closes the top dialog, and leaves the screen only when there is none', async () => {
  const phone = usePhoneBridge();
  const leave = vi.fn();
  TestBed.inject(AndroidHardwareButtonService).registerBackButtonCallback(leave);
  const dialogs = TestBed.inject(MatDialog);
  // Lies at the bottom and refuses to be closed by the user, which matters for the third press.
  const question = dialogs.open(AnyDialog, { disableClose: true });
  dialogs.open(AnyDialog);
  const terms = document.body.appendChild(document.createElement('dialog'));
  terms.open = true;
  // Clears the open state that the search for dialog[open] goes by, so the next press passes on to
  // the Material dialogs.
  terms.close = () => (terms.open = false);

  phone.fire('backbutton');
  expect(terms.open).toBe(false);
  expect(dialogs.openDialogs).toHaveLength(2);
  phone.fire('backbutton');
  await vi.waitFor(() => expect(dialogs.openDialogs).toEqual([question]));
  // The question stays, yet it still uses up the press: the screen below must not be left while it
  // waits for an answer.
  phone.fire('backbutton');
  expect(dialogs.openDialogs).toEqual([question]);
  question.close();
  await vi.waitFor(() => expect(dialogs.openDialogs).toEqual([]));
  expect(leave).not.toHaveBeenCalled();
  phone.fire('backbutton');
  expect(leave).toHaveBeenCalledOnce();
});
