/*
 * Checks when the download button asks for consent before it opens a file. Opening is replaced by
 * a spy and the dialog's answers are set by the test, so what counts is how often each of the two
 * is called.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { type FileEntry, FileSharingV2Mk2Service } from '@app/files/data';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { provideStore } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { FileSharingReadmoreComponent } from './file-sharing-readmore.component';

describe('the details of a file', () => {
  async function open(file: Partial<FileEntry>) {
    // The reducers return fixed state, so the load that the page dispatches changes nothing and
    // the file is there from the start.
    const reducers = {
      fileSharingReadmore: () => ({ id: 7, loadingStatus: {}, ...file }),
      i18n: () => ({}),
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
    };
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideStore(reducers)] });
    const openFile = vi.spyOn(TestBed.inject(FileSharingV2Mk2Service), 'doOpenFile');
    openFile.mockImplementation(() => undefined);
    const question = vi.spyOn(TestBed.inject(ConfirmDialogService), 'confirm');
    const page = TestBed.createComponent(FileSharingReadmoreComponent);
    return { openFile, question, button: await finderIn(page)('vl-action-button') };
  }

  it('ask before the first download where the file wants that', async () => {
    const { openFile, question, button } = await open({ acknowledge: true });
    // The first press gets no consent and the second gets it, so two questions lead to one opened
    // file.
    question.mockResolvedValueOnce(undefined).mockResolvedValueOnce(true);
    button.click();
    button.click();
    // The page opens the file only after an awaited answer, so the call comes later than the
    // click.
    await vi.waitFor(() => expect(openFile).toHaveBeenCalledOnce());
    expect(question).toHaveBeenCalledTimes(2);

    // A module that has already made its services can't be configured again, and open() does that
    // on each call.
    TestBed.resetTestingModule();
    const known = await open({ acknowledge: true, downloaded: true });
    known.button.click();
    await vi.waitFor(() => expect(known.openFile).toHaveBeenCalledOnce());
    expect(known.question).not.toHaveBeenCalled();
  });
});
