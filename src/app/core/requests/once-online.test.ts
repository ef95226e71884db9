/*
 * Runs a request whose first answer fails with status 0 through `onceOnline`, and switches the
 * mocked network state to see when it goes out a second time.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { defer, lastValueFrom, of, throwError } from 'rxjs';
import type { FailureNotice } from './failure-notice.service';
import { onceOnline } from './once-online';

const notice = { tell: vi.fn(), withdraw: vi.fn() };
const lost = throwError(() => new HttpErrorResponse({ status: 0 }));
let isOnline: boolean;

/** The first answer is lost. */
function send(): Promise<string> {
  vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => isOnline);
  const answers = [lost, of('taken')];
  // Each subscription takes the next answer, so a repeated request gets 'taken'. In the test that
  // is online from the start, a second try would resolve and not reject.
  const request = defer(() => answers.shift()!);
  return lastValueFrom(request.pipe(onceOnline(notice as unknown as FailureNotice)));
}

it('sends once more what was asked for without a network, and says so', async () => {
  isOnline = false;
  const answer = send();
  expect(notice.tell).toHaveBeenCalledOnce();
  isOnline = true;
  window.dispatchEvent(new Event('online'));
  await expect(answer).resolves.toBe('taken');
  expect(notice.withdraw).toHaveBeenCalledOnce();
});

it('never sends twice what may have reached the server', async () => {
  isOnline = true;
  await expect(send()).rejects.toMatchObject({ status: 0 });
});
