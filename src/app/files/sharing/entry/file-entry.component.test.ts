/*
 * Presses a file's row and checks whether the user is asked and whether the file is opened. Only
 * the dialog is replaced; the row's own service decides if it has to ask, so the rule is tested
 * along with the component.
 */
import { TestBed } from '@angular/core/testing';
import type { FileEntry } from '@app/files/data';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { provideStore, Store } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { openFile } from '@app/files/data/file-sharing.actions';
import { FileEntryComponent } from './file-entry.component';

// A question comes only when acknowledge is set and the file wasn't downloaded yet. An undefined
// answer counts as a refusal.
it.each([
  { acknowledge: false, downloaded: false, isAsked: false, opens: true },
  { acknowledge: true, downloaded: true, isAsked: false, opens: true },
  { acknowledge: true, downloaded: false, answer: true, isAsked: true, opens: true },
  { acknowledge: true, downloaded: false, answer: false, isAsked: true, opens: false },
  { acknowledge: true, downloaded: false, answer: undefined, isAsked: true, opens: false },
])('opens a file only for those who agree: %o', async ({ answer, isAsked, opens, ...terms }) => {
  const confirm = vi.fn(() => Promise.resolve(answer));
  TestBed.configureTestingModule({
    providers: [provideStore(), { provide: ConfirmDialogService, useValue: { confirm } }],
  });
  // Set before the component exists, so the list of calls is complete.
  const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
  const view = TestBed.createComponent(FileEntryComponent);
  const file = { id: 5, title: 'Keys', extension: 'txt', ...terms } as FileEntry;
  view.componentRef.setInput('file', file);
  (await finderIn(view)('button')).click();
  // The action is dispatched only after the answer's promise has resolved, so the checks have to
  // wait.
  await view.whenStable();
  expect(confirm).toHaveBeenCalledTimes(Number(isAsked));
  // Compares the whole list of calls, so a second or a different action would fail too.
  expect(dispatch.mock.calls).toEqual(opens ? [[openFile({ file })]] : []);
});
