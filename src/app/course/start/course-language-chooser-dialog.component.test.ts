/*
 * Opens the language chooser through its function and follows both directions of the observable:
 * the answer that reaches the subscriber, and the dialog that goes when the subscriber leaves.
 * `ask` sets up the module, subscribes and waits until the dialog is on the page, so a test can
 * click at once.
 */
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { provideStore } from '@ngrx/store';
import { dialogTexts, oneDialogWith } from '@testing/dialogs';
import {
  chooseCourseLanguage,
  type CourseLanguage,
} from './course-language-chooser-dialog.component';

describe('the chooser of a course language', () => {
  // The first two entries share the code 'en', so an answer by code alone couldn't tell them
  // apart.
  const LANGUAGES: CourseLanguage[] = [
    { id: 'en', title: 'English' },
    { id: 'en', title: 'English, easy to read' },
    { id: 'xq', title: 'Unheard-of' },
  ];

  async function ask() {
    TestBed.configureTestingModule({ providers: [provideStore({ i18n: () => ({}) })] });
    const answer = vi.fn();
    const waiting = chooseCourseLanguage(TestBed.inject(MatDialog), LANGUAGES).subscribe(answer);
    const dialog = await oneDialogWith('English');
    return { answer, waiting, dialog };
  }

  it('gives the very entry that was chosen, also when two have the same flag', async () => {
    const { answer, dialog } = await ask();
    const tiles = [...dialog.querySelectorAll<HTMLElement>('.language')];
    expect(tiles.map(({ title }) => title)).toEqual(LANGUAGES.map(({ title }) => title));
    tiles[1]!.click();
    await vi.waitFor(() => expect(answer).toHaveBeenCalledExactlyOnceWith(LANGUAGES[1]));
  });

  it('gives nothing when it is closed, and goes when nobody waits any more', async () => {
    const { answer, dialog } = await ask();
    dialog.querySelector<HTMLElement>('.close')!.click();
    await vi.waitFor(() => expect(answer).toHaveBeenCalledExactlyOnceWith(undefined));
    // The second `ask` configures the module again, which Angular refuses once something has been
    // injected from it.
    TestBed.resetTestingModule();
    const second = await ask();
    second.waiting.unsubscribe();
    await vi.waitFor(() => expect(dialogTexts()).toEqual([]));
    // Unsubscribing comes before the dialog has closed, so not even the `undefined` of a dismissal
    // arrives.
    expect(second.answer).not.toHaveBeenCalled();
  });
});
