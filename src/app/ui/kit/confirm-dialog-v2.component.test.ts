/*
 * Opens the confirmation through its service and checks both what the dialog shows and what the
 * promise resolves to. `ask` fills the store with TEXTS, calls `confirm` and waits until the
 * component, which is loaded on demand, has drawn its text. Each test then clicks something and
 * awaits the answer.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { type ConfirmDialogData, VlConfirmDialogIconType } from './confirm-dialog-data';
// Its code has to be there before a test's clock runs.
import './confirm-dialog-v2.component';
import { ConfirmDialogV2Service } from './confirm-dialog-v2.service';

const TEXTS = {
  'core::confirm': 'Are you sure?',
  'core::ok': 'OK',
  'core::cancel': 'Cancel',
  'catalogue::removed': '<h4>Removed</h4><img src="x" onerror="alert(1)">',
};

describe('ConfirmDialogV2Service', () => {
  async function ask(data?: ConfirmDialogData) {
    TestBed.configureTestingModule({ providers: [provideStore({ i18n: () => TEXTS })] });
    const answer = TestBed.inject(ConfirmDialogV2Service).confirm(data);
    // `waitFor` runs this again for as long as it throws, so the `expect` inside is what does the
    // waiting: it fails while the dialog is missing and while its text is still empty.
    const findDialog = () => {
      const found = document.querySelector<HTMLElement>('.vl-confirm-dialog-container');
      expect(found?.querySelector('#vl-confirm-dialog-text')?.textContent).toBeTruthy();
      return found!;
    };
    const dialog = await vi.waitFor(findDialog);
    const buttons = [...dialog.querySelectorAll('button')];
    // The promise travels inside an object, because an async function that returned it directly
    // would wait for a click that only comes later.
    return { answer, dialog, buttons, labels: buttons.map((one) => one.textContent.trim()) };
  }

  it.each([
    { press: 'OK', result: true },
    { press: 'Cancel', result: false },
    { press: 'beside the dialog', result: undefined },
  ])('answers $result after a click: $press', async ({ press, result }) => {
    const { answer, dialog, buttons, labels } = await ask();
    expect(labels).toEqual(['Cancel', 'OK']);
    expect(dialog.querySelector('vl-warn-icon')).not.toBeNull();
    const backdrop = document.querySelector<HTMLElement>('.vl-conform-dialog-backdrop')!;
    // "beside the dialog" is no label, so `indexOf` gives -1, `buttons[-1]` is undefined and the
    // backdrop is clicked. "OK" gives 1, the second button.
    (buttons[labels.indexOf(press)] ?? backdrop).click();
    expect(await answer).toBe(result);
  });

  it('tells what has happened, without an icon, a choice or the scripts of the text', async () => {
    const { answer, dialog, buttons, labels } = await ask({
      icon: VlConfirmDialogIconType.NONE,
      description: 'catalogue::removed',
      showCancelBtn: false,
    });
    expect(labels).toEqual(['OK']);
    expect(dialog.querySelector('.vl-confirm-dialog-icon-container')).toBeNull();
    expect(dialog.querySelector('h4')?.textContent).toBe('Removed');
    expect(dialog.innerHTML).not.toContain('onerror');
    buttons[0]!.click();
    expect(await answer).toBe(true);
  });
});
