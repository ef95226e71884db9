/*
 * Runs reducer, effects and selectors together, with the server's answers given by hand. A test
 * sets the address, dispatches what a page would, answers the request and reads the outcome from
 * the store. The order of the answers is part of what is tested, since they may arrive in another
 * order than they were asked for.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import type { FileCategory, FileEntry } from './file-sharing';
import * as actions from './file-sharing.actions';
import { FileSharingEffects } from './file-sharing.effects';
import { fileSharingReducer } from './file-sharing.reducer';
import * as selectors from './file-sharing.selectors';

/**
 * Both lists are there from the start, so a test names only what matters to it.
 */
const folder = (id: number, title: string, more: Partial<FileCategory> = {}): FileCategory => ({
  id,
  title,
  entries: [],
  subCategories: [],
  ...more,
});

/**
 * The signals follow the store, so a test can read them again after each answer.
 */
function start() {
  const slices = startSlices({ fileSharing: fileSharingReducer }, FileSharingEffects);
  const { store } = slices;
  return {
    ...slices,
    title: store.selectSignal(selectors.selectFileSharingTitle),
    shown: store.selectSignal(selectors.selectFileSharingCategoryForDisplay),
    failures: store.selectSignal(selectors.selectFileSharingFailures),
  };
}

it('shows the folder or the tag of the address, whatever answer comes first', () => {
  const { store, goTo, title, shown } = start();
  goTo('/v2/filesharing/0', { categoryid: '0' });
  store.dispatch(actions.getCategory({ categoryId: 0 }));
  goTo('/v2/filesharing');
  store.dispatch(actions.getCategory({ categoryId: -1 }));
  // Asked for last but answered first, and with the id 0 that the other folder has too. It has to
  // be filed under -1, as asked: under its own id it would share a place with "Rules", and the
  // title would be missing.
  requestTo('/category/-1/deep').flush(folder(0, 'Everything'));
  requestTo('/category/0/deep').flush(folder(0, 'Rules'));
  expect(title()).toBe('Everything');

  // 0 is a real tag. A check for truthiness would take it for none and go on showing the folder.
  store.dispatch(actions.setSelectedTagId({ selectedTagId: 0 }));
  expect(shown(), 'the folder is not what carries the tag').toBeUndefined();
  requestTo('/categories/0/deep').flush(folder(0, '', { entries: [{ id: 5 } as FileEntry] }));
  expect(shown()?.entries).toHaveLength(1);
  // The files of the tag are there, but its name comes with the list of tags, which hasn't been
  // asked for yet.
  expect(title()).toBeUndefined();
  store.dispatch(actions.getTags());
  requestTo('/categories/tags').flush([{ id: 0, title: 'Safety' }]);
  expect(title()).toBe('Safety');

  goTo('/v2/filesharing/0', { categoryid: '0' });
  // -1 is NO_TAG, so the folder of the address counts again.
  store.dispatch(actions.setSelectedTagId({ selectedTagId: -1 }));
  store.dispatch(actions.getCategory({ categoryId: 0 }));
  expect(title(), 'a folder that is known is not asked for again').toBe('Rules');
});

it('keeps what it has when a pull fails, and says so', () => {
  const { store, goTo, shown, failures } = start();
  goTo('/v2/filesharing');
  store.dispatch(actions.getCategory({ categoryId: -1 }));
  requestTo('/category/-1/deep').flush(folder(1, 'Everything'));
  store.dispatch(refreshContents());
  // Only a success action replaces a folder in the store, so the failure leaves the earlier one in
  // place.
  requestTo('/category/-1/deep').flush('', { status: 500, statusText: 'Server Error' });
  expect(shown()?.title).toBe('Everything');
  // One failure, for the contents. The tags were never asked for, and their undefined is filtered
  // out.
  expect(failures()).toHaveLength(1);
});

it('has done loading when the server knows no such folder', () => {
  const { store, goTo, shown } = start();
  const isLoading = store.selectSignal(selectors.selectFileSharingCategoryLoading);
  goTo('/v2/filesharing/7', { categoryid: '7' });
  store.dispatch(actions.getCategory({ categoryId: 7 }));
  expect(isLoading()).toBe(true);
  // The null passes through getFolder as undefined and reaches the store as null again, which ends
  // the loading.
  requestTo('/category/7/deep').flush(null);
  expect(isLoading()).toBe(false);
  expect(shown()).toBeNull();
});

it('asks for a tag at a pull only while its files are shown', () => {
  const { store, goTo } = start();
  goTo('/v2/filesharing/tag/5', { tagid: '5' });
  store.dispatch(actions.setSelectedTagId({ selectedTagId: 5 }));
  requestTo('/categories/5/deep').flush(folder(0, ''));
  store.dispatch(refreshContents());
  // This second request comes from the pull, as the address is still that of a tag.
  requestTo('/categories/5/deep').flush(folder(0, ''));

  goTo('/v2/filesharing');
  store.dispatch(actions.setSelectedTagId({ selectedTagId: -1 }));
  store.dispatch(refreshContents());
  // The tag is still in the store, but its page has been left, so the pull must not ask for it.
  TestBed.inject(HttpTestingController).expectNone(() => true);
});

it('knows that a file has been opened wherever it lies, and asks nobody again', () => {
  const { store, state } = start();
  const file = { id: 5, acknowledge: true, downloaded: false } as FileEntry;
  const inner = folder(3, 'Inner', { entries: [file, { ...file, id: 6 }] });
  // The folders of a folder come without contents.
  inner.subCategories = [{ id: 4, title: 'Innermost' } as FileCategory];
  store.dispatch(actions.getCategory({ categoryId: 2 }));
  // toFolder gives the innermost folder its empty lists. Without them, withDownloaded would fail
  // there when it maps over the entries.
  requestTo('/category/2/deep').flush(folder(2, 'Outer', { subCategories: [inner] }));
  store.dispatch(actions.updateTracking({ fileId: 5 }));
  const entries = () => state().fileSharing.categoriesById[2]?.subCategories[0]?.entries;
  // Dispatching alone marks nothing; the server has to answer first.
  expect(entries()?.map(({ downloaded }) => downloaded)).toEqual([false, false]);
  requestTo('/updatetracking/5').flush(true);
  // File 6 lies in the same folder and stays as it was, since only the matching id is marked.
  expect(entries()?.map(({ downloaded }) => downloaded)).toEqual([true, false]);
});

it('opens a file once for those who double-click, and counts only what could be opened', () => {
  const { store } = start();
  // The null that window.open returns here doesn't count as a failure: the first link is tracked
  // all the same.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
  const link = { id: 5, type: 'URL', url: 'https://velmora.test/' } as FileEntry;
  store.dispatch(actions.openFile({ file: link }));
  store.dispatch(actions.openFile({ file: link }));
  expect(open).toHaveBeenCalledOnce();
  requestTo('/updatetracking/5').flush(true);

  // Another id, so that it isn't dropped as a double click. The address never gets to window.open,
  // the user is told, and no tracking follows.
  store.dispatch(actions.openFile({ file: { ...link, id: 6, url: 'javascript:alert(1)' } }));
  expect(open).toHaveBeenCalledOnce();
  expect(tell).toHaveBeenCalledOnce();
  TestBed.inject(HttpTestingController).expectNone(() => true);
});
