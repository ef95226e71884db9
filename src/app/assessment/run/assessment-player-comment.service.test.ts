/*
 * Plays an upload of one file against a fake clock and a request that the test answers itself.
 * Progress events that come often enough keep the upload alive beyond the length of its timeout,
 * and silence then ends it.
 */
import { HttpEventType } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { SequenceItem } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { requestTo } from '@testing/server';
import type { AssessmentData } from './assessment-data';
import { AssessmentPlayerCommentService } from './assessment-player-comment.service';
import { AssessmentPlayerService } from './assessment-player.service';

afterEach(() => vi.useRealTimers());

it('gives files as much time as they need, as long as they move', async () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [provideStore(), provideHttpClientTesting()] });
  // The service reads the result id and the element's id from the player for its form, so both
  // have to be set before the upload.
  TestBed.inject(AssessmentPlayerService).assessmentData.set({
    resultid: 900,
    elements: [{ elementid: 1 }],
  } as AssessmentData);
  const hasFailed = vi.fn();
  TestBed.inject(AssessmentPlayerCommentService)
    .uploadFilesIfAny({} as SequenceItem, [new File(['film'], 'film.mp4')], (path) => path)
    .catch(hasFailed);
  const upload = requestTo('/media/upload');
  // Three steps of 50 s make 150 s in all, but each gap stays below the 60 s allowed, as every
  // event starts the wait anew.
  for (const loaded of [1, 2, 3]) {
    await vi.advanceTimersByTimeAsync(50_000);
    upload.event({ type: HttpEventType.UploadProgress, loaded, total: 4 });
  }
  expect(hasFailed).not.toHaveBeenCalled();
  // Nothing has moved since the event at 150 s, so the limit is reached at 210 s. The promise
  // rejects, and the request is cancelled with it.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(hasFailed).toHaveBeenCalledOnce();
  expect(upload.cancelled).toBe(true);
});
