/*
 * Drives the dialog from two small screens that hold it in their templates, as real ones do. The
 * first test walks through one long sequence of opening, typing, submitting, closing and
 * reopening, in which each step starts from the state the last one left. The second replaces
 * `LossQuestion` with mocks, to see when the user is asked and when not. Both put their screen
 * into the document and destroy it at the end.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { LossQuestion } from '@app/core/view/loss-question.service';
import { provideStore } from '@ngrx/store';
import { dialogTexts, oneDialogWith } from '@testing/dialogs';
import { button, field } from '@testing/page';
import { textsByKey } from '@testing/texts';
import { ModalDialogComponent } from './modal-dialog.component';

@Component({
  imports: [ModalDialogComponent],
  template: `
    <vl-modal-dialog #tasks (closed)="closed()" (submitted)="submitted()">
      <span class="vl-modal-dialog-header">Tasks for {{ student() }}</span>
      @if (tasks.isShown()) {
        <div class="vl-modal-dialog-body">
          <input aria-label="Title" />
          <input aria-label="Place" />
        </div>
      }
      <div class="vl-modal-dialog-footer"><button>Save</button></div>
    </vl-modal-dialog>
    <button type="button" (click)="tasks.show()">Open</button>
    <button type="button" (click)="tasks.hide(); student.set('Bo'); tasks.show()">Next</button>
  `,
})
class TasksScreen {
  /**
   * Changes between two openings, so that the heading tells the second dialog from the first.
   */
  readonly student = signal('Ada');
  readonly closed = vi.fn();
  readonly submitted = vi.fn();
}

it('shows a part of its screen over the page until the user closes it', async () => {
  TestBed.configureTestingModule({ providers: [textsByKey, provideStore({ i18n: () => ({}) })] });
  const fixture = TestBed.createComponent(TasksScreen);
  fixture.autoDetectChanges();
  document.body.append(fixture.nativeElement as HTMLElement);
  const { closed, submitted } = fixture.componentInstance;
  expect(dialogTexts()).toEqual([]);

  (await button('Open')).click();
  const dialog = await oneDialogWith('Tasks for Ada');
  // Whoever types while it fades in stays where they are.
  const place = await field('Place');
  // The second field is chosen on purpose: if the dialog set its focus only after fading in, the
  // focus would move away from here.
  place.focus();
  await vi.waitFor(() => {
    expect(dialog.classList).toContain('mdc-dialog--open');
    expect(dialog.classList).not.toContain('mdc-dialog--opening');
  });
  await fixture.whenStable();
  expect(document.activeElement).toBe(place);
  // Save has no type, so inside the dialog's form it is a submit button.
  (await button('Save')).click();
  expect(submitted).toHaveBeenCalledOnce();

  // The keyboard stays in the dialog, also when the button that had the focus has gone.
  place.blur();
  // A dispatched Tab moves no focus by itself. With nothing focused, `document.activeElement` is
  // the body, and the dialog's own key handler has to bring the focus back to the form.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }));
  expect(dialog.contains(document.activeElement)).toBe(true);

  document.querySelector<HTMLElement>('.cdk-overlay-backdrop')!.click();
  expect(closed).not.toHaveBeenCalled();
  dialog.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  // Can be checked without waiting: this screen doesn't set `keepsTyped`, so `leave` asks nothing
  // and calls `hide` at once. Only the fading out takes time.
  expect(closed).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(dialogTexts()).toEqual([]));

  // Another one may open before the last one has faded out.
  (await button('Open')).click();
  await oneDialogWith('Tasks for Ada');
  // Next hides and shows in one click, while the old dialog still exists. `show` then only marks
  // the dialog as wanted, and `afterClosed` opens it again with the new heading.
  document.querySelectorAll<HTMLElement>('button').forEach((one) => {
    if (one.textContent === 'Next') one.click();
  });
  await oneDialogWith('Tasks for Bo');
  expect(document.querySelectorAll('input')).toHaveLength(2);

  // Destroyed while open: the component marks the dialog as unwanted before closing it, or
  // `afterClosed` would open it again.
  fixture.destroy();
  await vi.waitFor(() => expect(dialogTexts()).toEqual([]));
});

@Component({
  imports: [ModalDialogComponent],
  template: `
    <vl-modal-dialog #letter keepsTyped (closed)="closed()">
      <div class="vl-modal-dialog-body"><input aria-label="Text" /></div>
    </vl-modal-dialog>
    <button type="button" (click)="letter.show()">Write</button>
    <button type="button" (click)="letter.hide()">Sent</button>
  `,
})
class LetterScreen {
  readonly closed = vi.fn();
}

it('asks before it loses what was typed, until that is saved', async () => {
  // False stands for a user who wants to stay, so `leave` must not go on to `hide`.
  const ask = vi.fn().mockResolvedValue(false);
  const withdraw = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      textsByKey,
      provideStore({ i18n: () => ({}) }),
      { provide: LossQuestion, useValue: { ask, withdraw } },
    ],
  });
  const fixture = TestBed.createComponent(LetterScreen);
  fixture.autoDetectChanges();
  document.body.append(fixture.nativeElement as HTMLElement);
  const { closed } = fixture.componentInstance;
  const typed = TestBed.inject(TypedTexts);

  (await button('Write')).click();
  // The field's value stays empty: the form only listens for the event, which has to bubble up to
  // it.
  (await field('Text')).dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect(typed.areThereAny()).toBe(true);
  (await button('close')).click();
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(closed).not.toHaveBeenCalled();

  // Sent calls `hide` directly, which closes without asking, as a screen does once the text is
  // saved.
  document.querySelectorAll<HTMLElement>('button').forEach((one) => {
    if (one.textContent === 'Sent') one.click();
  });
  expect(closed).toHaveBeenCalledOnce();
  // `hasInput` is still true here and is reset by the next `show`; nothing counts as typed because
  // the dialog is no longer wanted.
  expect(typed.areThereAny()).toBe(false);
  expect(withdraw, 'the question may still be open').toHaveBeenCalled();
  fixture.destroy();
});
