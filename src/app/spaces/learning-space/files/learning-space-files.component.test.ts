/*
 * Runs the files component against the real reducer and effects of the space, while the tests give
 * the server's answers by hand. They follow an upload from the chosen file to the renewed folder,
 * and watch the busy state that the store holds for it. They also check what happens when the
 * upload fails, when the user has moved on to another space, and when the phone is offline.
 */
import { TestBed } from '@angular/core/testing';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { DeviceImageUploadService } from '@app/ui/device-image-upload/device-image-upload.service';
import { finderIn } from '@testing/page';
import { promisesSettled } from '@testing/promises';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { getUserSpace, setIsUploading } from '../learning-space.actions';
import { LearningSpaceEffects } from '../learning-space.effects';
import { learningSpaceReducer } from '../learning-space.reducer';
import { selectIsUploading } from '../learning-space.selectors';
import { LearningSpaceFilesComponent } from './learning-space-files.component';

/**
 * Opens space 1 and answers the folder request that the component sends when it is created. What
 * it returns lets a test carry on from a loaded list.
 */
async function show({ isApp = false } = {}) {
  const { store } = startSlices(
    { learningSpace: learningSpaceReducer, device: () => ({ isApp }), i18n: () => ({}) },
    LearningSpaceEffects,
  );
  const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
  // The single folder of a space has five times its id: space 1 has folder 5, space 2 has folder
  // 10. So a request tells which space it is about.
  const open = (classid: number) => {
    store.dispatch(getUserSpace({ classid: String(classid) }));
    requestTo(`/userspace/${classid}`).flush({ classid, filecategoryids: [classid * 5] });
  };
  open(1);
  const view = TestBed.createComponent(LearningSpaceFilesComponent);
  const answer = async (id: number, ...titles: string[]) => {
    const entries = titles.map((title, index) => ({ id: index, title }));
    requestTo(`/fullcategory?ids=${id}`).flush([{ id, title: 'Pictures', entries }]);
    await view.whenStable();
  };
  await answer(5);

  const find = finderIn(view);
  const choose = async () => {
    const chooser = await find<HTMLInputElement>('input');
    // A plain array can't be assigned to the files of an input, so a property on the element
    // itself hides them. It must be configurable, or the second choice in a test would throw.
    Object.defineProperty(chooser, 'files', {
      configurable: true,
      value: [new File([''], 'a.png')],
    });
    chooser.dispatchEvent(new Event('change'));
    await view.whenStable();
  };
  const isBusy = () =>
    (view.nativeElement as HTMLElement).querySelector('[aria-disabled]') !== null;
  return { view, find, store, open, choose, answer, isBusy, tell };
}

it('shows a new picture once it has arrived, and lets the user try again when it has not', async () => {
  const { view, choose, answer, isBusy, tell } = await show();
  await choose();
  expect(isBusy()).toBe(true);
  requestTo('/filesharing/v2/upload/5').flush('', { status: 500, statusText: 'Server Error' });
  // The flag falls only after the promise of the upload has settled, which is later than the
  // flush.
  await vi.waitFor(() => expect(isBusy()).toBe(false));
  expect(tell).toHaveBeenCalledOnce();

  await choose();
  requestTo('/filesharing/v2/upload/5').flush('true');
  // The folder is asked for again only once the upload has ended, so this tries until that request
  // is there to be answered.
  await vi.waitFor(() => answer(5, 'Window'));
  expect((view.nativeElement as HTMLElement).textContent).toContain('Window');
  expect(isBusy()).toBe(false);
});

it('leaves an upload to another space alone when the last one ends late', async () => {
  const { view, store, open, choose } = await show();
  await choose();
  view.destroy();
  open(2);
  // Stands for an upload that was begun in space 2. The late failure from space 1 must not clear
  // it.
  store.dispatch(setIsUploading({ isUploading: true }));
  requestTo('/filesharing/v2/upload/5').flush('', { status: 500, statusText: 'Server Error' });
  // Lets the rest of the old upload run first. Otherwise the check below would pass before
  // anything could have gone wrong.
  await promisesSettled();
  expect(store.selectSignal(selectIsUploading)()).toBe(true);
});

it('has the phone take a picture at once, also while there is no network to send it', async () => {
  const { find, isBusy } = await show({ isApp: true });
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const newPictureOnMobile = vi.spyOn(
    TestBed.inject(DeviceImageUploadService),
    'newPictureOnMobile',
  );
  newPictureOnMobile.mockResolvedValue(new File([''], 'a.png'));
  (await find('vl-action-button button')).click();
  // Nothing is awaited between the click and this check, so the camera has to be called within the
  // click itself.
  expect(newPictureOnMobile).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(isBusy()).toBe(true));
});
