/*
 * Opens the dialog through Material as a screen would, presses its buttons and checks the answer
 * that the opener gets. `open` draws one dialog and returns its element, the labels of its buttons
 * and a `press` that resolves to the result.
 */
import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { firstValueFrom } from 'rxjs';
import { ConfirmDialogComponent, type ConfirmDialogOptions } from './confirm-dialog.component';

describe('ConfirmDialogComponent', () => {
  async function open(data?: ConfirmDialogOptions) {
    const texts = { getplugin: (plugin: string, key: string) => `${plugin} ${key}` };
    TestBed.configureTestingModule({ providers: [{ provide: Ri18nService, useValue: texts }] });
    // Subscribed before a button is pressed, so that the answer can't be missed.
    const closed = firstValueFrom(
      TestBed.inject(MatDialog).open(ConfirmDialogComponent, { data }).afterClosed(),
    );
    await TestBed.inject(ApplicationRef).whenStable();
    const dialog = document.querySelector<HTMLElement>('mat-dialog-container')!;
    const buttons = () => [...dialog.querySelectorAll('button')];
    return {
      dialog,
      labels: buttons().map((button) => button.textContent!.trim()),
      press: (label: string) => {
        buttons()
          .find((button) => button.textContent!.trim() === label)!
          .click();
        return closed;
      },
    };
  }

  // Without data, OK and Cancel are offered. The second row adds No, takes Cancel away and expects
  // the text "NO" as answer, not false.
  it.each([
    [undefined, ['core ok', 'core cancel'], { 'core ok': true, 'core cancel': false }],
    [{ showNoBtn: true, showCancelBtn: false }, ['core ok', 'core no'], { 'core no': 'NO' }],
  ])('asks with %o and answers by button', async (data, labels, answers) => {
    for (const [label, answer] of Object.entries(answers)) {
      // A press closes the dialog, so each answer needs a new one. The reset is needed as `open`
      // configures the module again, and the earlier dialog must be gone because `open` takes the
      // first one in the document.
      TestBed.resetTestingModule();
      const question = await open(data);
      expect(question.labels).toEqual(labels);
      expect(await question.press(label)).toBe(answer);
    }
  });

  it('shows the markup of its texts without their scripts', async () => {
    // Plain markup has to survive while the handler is removed, so both are checked on the same
    // text.
    const { dialog } = await open({ htmltext: '<b>2 files</b><img src="x" onerror="alert(1)">' });
    expect(dialog.querySelector('b')!.textContent).toBe('2 files');
    expect(dialog.innerHTML).not.toContain('onerror');
  });
});
