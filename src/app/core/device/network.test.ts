import { loadPatiently } from './network';

it('fetches code that is needed as soon as there is a network', async () => {
  vi.useFakeTimers();
  let isOnline = false;
  const load = vi.fn(async () => {
    if (!isOnline) throw new TypeError('Failed to fetch');
    return 'code';
  });
  const code = loadPatiently(load);
  await vi.advanceTimersByTimeAsync(3000);
  expect(load).toHaveBeenCalledTimes(2);
  isOnline = true;
  window.dispatchEvent(new Event('online'));
  expect(await code).toBe('code');
});
