/*
 * Checks what the user gets when a lazily loaded route fails because there is no network: the
 * notice of a failure.
 */
import { TestBed } from '@angular/core/testing';
import {
  provideRouter,
  Router,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { startNewVersion } from './start-new-version';

it('tells the user when a screen cannot be fetched without a network', async () => {
  const isOffline = () => Promise.reject(new TypeError('Failed to fetch'));
  // The version check in startNewVersion fetches too. When that is rejected as well, the version
  // doesn't count as outdated, so the notice is shown instead of a reload.
  vi.spyOn(window, 'fetch').mockImplementation(isOffline);
  TestBed.configureTestingModule({
    providers: [
      provideRouter(
        [{ path: 'news', loadChildren: isOffline }],
        withNavigationErrorHandler(startNewVersion),
        withRouterConfig({ resolveNavigationPromiseOnError: true }),
      ),
    ],
  });
  const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
  await TestBed.inject(Router).navigateByUrl('/news');
  // The navigation ends before the version check has its answer, so the notice has to be waited
  // for.
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
});
