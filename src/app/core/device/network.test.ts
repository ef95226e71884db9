/*
 * Checks with fake timers when another try is due: after a pause, at the `online` event, or once a
 * hidden tab is seen again.
 */
import { loadPatiently, networkOr } from './network';

it('fetches code that is needed as soon as there is a network', async () => {
  vi.useFakeTimers();
  let isOnline = false;
  const load = vi.fn(async () => {
    if (!isOnline) throw new TypeError('Failed to fetch');
    return 'code';
  });
  const code = loadPatiently(load);
  // The first try runs at once and the second after 3000 ms. The third would be due only 6000 ms
  // later, and as nothing moves the clock on, the `online` event has to bring it.
  await vi.advanceTimersByTimeAsync(3000);
  expect(load).toHaveBeenCalledTimes(2);
  isOnline = true;
  window.dispatchEvent(new Event('online'));
  expect(await code).toBe('code');
});

it('asks again after a pause, in a background tab only once somebody looks at it', () => {
  vi.useFakeTimers();
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const again = vi.fn();
  networkOr(1_000).subscribe(again);
  vi.advanceTimersByTime(1_000);
  expect(again).toHaveBeenCalledOnce();

  visibility.mockReturnValue('hidden');
  networkOr(1_000).subscribe(again);
  vi.advanceTimersByTime(60_000);
  expect(again).toHaveBeenCalledOnce();
  visibility.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(again).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
