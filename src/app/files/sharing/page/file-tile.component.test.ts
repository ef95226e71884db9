/*
 * Checks that a click on a tile asks the server for the file first, and opens only what the server
 * answers. Requests go to a testing backend, where each test answers them or looks at whether they
 * were cancelled.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { type FileEntry, FileSharingV2Mk2Service } from '@app/files/data';
import { provideStore } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { requestTo } from '@testing/server';
import { FileTileComponent } from './file-tile.component';

const file = { id: 5, title: 'Keys', extension: 'txt', acknowledge: true } as FileEntry;

/**
 * Draws a tile and clicks it once, so each test begins with a request under way.
 */
async function press() {
  const tell = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClientTesting(),
      provideStore({ device: () => ({}) }),
      { provide: FailureNotice, useValue: { tell, withdraw: () => undefined } },
    ],
  });
  // Replaced so that nothing really opens, while the calls are still counted.
  const open = vi.spyOn(TestBed.inject(FileSharingV2Mk2Service), 'doOpenFile').mockReturnValue();
  const view = TestBed.createComponent(FileTileComponent);
  view.componentRef.setInput('file', file);
  const tile = await finderIn(view)('vl-contentelement');
  tile.click();
  return { view, tile, open, tell };
}

it('opens the file as the server has it now, and says so when it has not', async () => {
  const { view, tile, open, tell } = await press();
  requestTo('/filesharing/file/5').flush('', { status: 500, statusText: 'Server Error' });
  expect(tell).toHaveBeenCalledOnce();
  expect(open).not.toHaveBeenCalled();

  // This second click has an effect only because the failure ended the first attempt.
  tile.click();
  const current = { ...file, downloaded: true };
  requestTo('/filesharing/file/5').flush(current);
  // Opening waits for a promise after the answer, so it hasn't happened yet when flush returns.
  await view.whenStable();
  expect(open).toHaveBeenCalledExactlyOnceWith(current);
});

it('opens nothing for somebody who has gone on', async () => {
  const { view, open } = await press();
  const request = requestTo('/filesharing/file/5');
  view.destroy();
  expect(request.cancelled).toBe(true);
  expect(open).not.toHaveBeenCalled();
});
