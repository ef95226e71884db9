/*
 * Drives the notice with the real router and event service, and counts on spies how often the
 * snack bar is told to close.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventsService } from '../events/events.service';
import { FailureNotice } from './failure-notice.service';
import { LazySnackBar } from '../view/lazy-snack-bar';

it('takes a notice back when the user goes to another page, or has signed in again', async () => {
  // The promise never settles, so `tell` keeps waiting and its count of shown notices stays at 1.
  // At 0, `withdraw` would do nothing.
  const snackBar = { open: vi.fn(() => new Promise(() => undefined)), dismiss: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', children: [] }]),
      { provide: LazySnackBar, useValue: snackBar },
    ],
  });
  const notice = TestBed.inject(FailureNotice);
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/courses');
  expect(snackBar.dismiss).not.toHaveBeenCalled();

  void notice.tell('No seat');
  await vi.waitFor(() => expect(snackBar.open).toHaveBeenCalled());
  // A reload of the same address ends in a `NavigationEnd` too, but the address hasn't changed, so
  // the notice stays.
  await router.navigateByUrl('/courses', { onSameUrlNavigation: 'reload' });
  expect(snackBar.dismiss).not.toHaveBeenCalled();
  await router.navigateByUrl('/news');
  expect(snackBar.dismiss).toHaveBeenCalledOnce();
  TestBed.inject(EventsService).broadcast('sessionIsBack');
  expect(snackBar.dismiss).toHaveBeenCalledTimes(2);
});
