/*
 * Runs one hold and its release against a fake phone bridge, and reads both the plugin's last call
 * and the runtime registry.
 */
import { TestBed } from '@angular/core/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { provideMockStore } from '@ngrx/store/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { CourseScreenService } from './course-screen.service';

it('holds the phone sideways for one item, and then as the course wants it', async () => {
  vi.useFakeTimers();
  const setOrientation = vi.fn(async () => undefined);
  usePhoneBridge({ screenOrientation: { setOrientation } });
  TestBed.configureTestingModule({ providers: [provideMockStore()] });
  const runtime = TestBed.inject(RuntimeService);
  // Stored in capitals, the value counts as portrait only because wantedOrientation lowercases it;
  // unmatched, the release would turn to landscape.
  runtime.setValueWithKey('screenOrientation', 'PORTRAIT');
  const letTurn = TestBed.inject(CourseScreenService).holdSideways();
  // The turn hangs on a promise for the plugin, so nothing can be checked right after the call.
  await vi.advanceTimersByTimeAsync(300);
  expect(setOrientation).toHaveBeenLastCalledWith('landscape');
  expect(runtime.getValueForKey('screenOrientation')).toBe('landscape');
  letTurn();
  await vi.advanceTimersByTimeAsync(300);
  expect(setOrientation).toHaveBeenLastCalledWith('portrait');
});
