/*
 * Reads two texts against a fake server under fake timers: one request fails until its answer is
 * swapped, the other is refused with 404.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { Ri18nService } from './ri18n.service';

it('gets a text also when the network was gone, and takes a refusal for an answer', async () => {
  vi.useFakeTimers();
  const answers: Record<string, unknown> = { '/next': 0, '/back': 404 };
  const { provider, requests } = fakeServer(answers);
  TestBed.configureTestingModule({ providers: [provider] });
  const texts = TestBed.inject(Ri18nService);
  const read = () => [texts.getplugin('course', 'next'), texts.getplugin('course', 'back')];
  expect(read()).toEqual(['', '']);
  await vi.advanceTimersByTimeAsync(4_000);
  answers['/next'] = { value: 'Next' };
  await vi.advanceTimersByTimeAsync(20_000);
  // The second read finds both signals in the cache and sends nothing, so the refused text stays
  // empty and its single request proves that no retry took place.
  expect(read()).toEqual(['Next', '']);
  expect(requests.filter(({ url }) => url.includes('/back'))).toHaveLength(1);
});
