/*
 * Drives reloadable() with requests that the test answers by hand, to check overlapping and
 * failing reloads.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, Subject } from 'rxjs';
import { reload, reloadable } from './reloadable';

it('keeps the last answer until the latest request has brought another one', async () => {
  const requests: Subject<string>[] = [];
  const request = () => {
    const response = new Subject<string>();
    requests.push(response);
    return firstValueFrom(response);
  };
  const answer = TestBed.runInInjectionContext(() => reloadable(request));
  TestBed.tick();
  reload(answer);
  TestBed.tick();
  // The second request answers first; the first one's late 'Svenska' must not replace it.
  requests[1]!.next('English');
  requests[0]!.next('Svenska');
  await vi.waitFor(() => expect(answer.value()).toBe('English'));

  reload(answer);
  TestBed.tick();
  expect(answer.value()).toBe('English');
  // The failed reload ends the loading but leaves 'English' in place.
  requests[2]!.error(new Error('offline'));
  await vi.waitFor(() => expect(answer.isLoading()).toBe(false));
  expect(answer.value()).toBe('English');
});
