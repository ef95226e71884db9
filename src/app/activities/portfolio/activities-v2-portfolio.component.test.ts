/*
 * Follows the portfolio of front end 2 through a failed load, a retry, a row coming into view and
 * a new pass, answering each request by hand. The order matters, as each request exists only after
 * the step before it.
 */
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { startActivities } from '@testing/activities';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { useSight } from '@testing/sight';
import { ActivitiesV2PortfolioComponent } from './activities-v2-portfolio.component';

it('shows what the learner has passed, also right after the next pass', async () => {
  const { see } = useSight();
  startActivities();
  const view = TestBed.createComponent(ActivitiesV2PortfolioComponent);
  const page = view.nativeElement as HTMLElement;
  await view.whenStable();
  requestTo('/portfolio/tags').flush('', { status: 500, statusText: 'Error' });
  (await button('Try again')).click();
  requestTo('/portfolio/tags').flush([{ id: 5, title: 'Safety' }]);
  await see('[data-tagid="5"]');
  // The contents of a tag are requested only once its row has been seen, so this comes after
  // see().
  requestTo('/portfolio/tag/5').flush([{ classid: 7, title: 'Fire drill', status: 'PASSED' }]);
  await vi.waitFor(() => expect(page.textContent).toContain('Fire drill'));
  expect(page.querySelector('vl-padlock-icon'), 'nothing is locked here').toBeNull();

  // The end of a course makes the page ask for the tags again without a press.
  TestBed.inject(EventsService).broadcast('SCORMDidTerminateNotification');
  await view.whenStable();
  requestTo('/portfolio/tags').flush([{ id: 6, title: 'Sales' }]);
  await vi.waitFor(() => expect(page.textContent).toContain('Sales'));
});
