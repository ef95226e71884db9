import { TestBed } from '@angular/core/testing';
import { type FileEntry, FileSharingV2Mk2Service } from '@app/spaces/file-sharing';
import { updateTrackingSuccess } from '@app/spaces/file-sharing/file-sharing.actions';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { finderIn } from '@testing/page';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { FileDetailEffects } from '../data/file-detail.effects';
import { fileSharingReadmoreReducer } from '../data/file-detail.reducer';
import { FileSharingReadmoreComponent } from './file-sharing-readmore.component';

describe('the details of a file', () => {
  async function open(file: Partial<FileEntry>) {
    const { goTo, store } = startSlices(
      {
        fileSharingReadmore: fileSharingReadmoreReducer,
        i18n: () => ({}),
        frontEndEnv: () => ({ mediaQueryMatches: {} }),
      },
      FileDetailEffects,
    );
    goTo('/v2/activities/readmore/FILESHARING/7/5', { classid: '7', instanceid: '5' });
    const files = vi.spyOn(TestBed.inject(FileSharingV2Mk2Service), 'doOpenFile');
    files.mockImplementation(() => undefined);
    const question = vi.spyOn(TestBed.inject(ConfirmDialogV2Service), 'confirm');
    const find = finderIn(TestBed.createComponent(FileSharingReadmoreComponent));
    requestTo('/filesharing/file/7').flush({ id: 7, ...file });
    const press = async () => (await find('vl-action-button')).click();
    return { find, files, question, press, store };
  }

  it('ask before the first download where the file wants that', async () => {
    const { files, question, press, store } = await open({ acknowledge: true });
    question.mockResolvedValueOnce(undefined).mockResolvedValueOnce(true);
    await press();
    await press();
    await vi.waitFor(() => expect(files).toHaveBeenCalledOnce());
    expect(question).toHaveBeenCalledTimes(2);
    store.dispatch(updateTrackingSuccess({ fileId: 7 }));
    await press();
    await vi.waitFor(() => expect(files).toHaveBeenCalledTimes(2));
    expect(question).toHaveBeenCalledTimes(2);
  });

  it('show the file as passed as soon as it was opened', async () => {
    const { find, store } = await open({});
    await find('.fa-circle-o');
    store.dispatch(updateTrackingSuccess({ fileId: 7 }));
    await find('.fa-check-circle');
  });
});
