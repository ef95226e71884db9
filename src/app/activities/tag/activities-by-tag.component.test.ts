/*
 * Opens the page of tag 5 and plays the server by answering its requests by hand. Two requests
 * matter: one for the user's tags, which gives the name, and one for the activities of the tag.
 * The tests let both or just one of them fail, try again, and check what the page then shows.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { startActivities } from '@testing/activities';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { ActivitiesByTagComponent } from './activities-by-tag.component';

it('shows all activities of the tag in its address, as they stand now', async () => {
  // The tag's id is given twice, in the route here and as the component's input below.
  startActivities().goTo('/v2/activities/tag/5', { tagid: '5' });
  const view = TestBed.createComponent(ActivitiesByTagComponent);
  view.componentRef.setInput('tagid', '5');
  const page = view.nativeElement as HTMLElement;
  const shows = (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text));
  await view.whenStable();
  // Both requests are already waiting, and both fail.
  for (const end of ['/user/tags', '/user/tag/5']) {
    requestTo(end).flush('', { status: 404, statusText: 'Not Found' });
  }
  // One click repeats both requests.
  (await button('Try again')).click();
  requestTo('/user/tags').flush([{ id: 5, title: 'Safety' }]);
  await shows('Safety');
  requestTo('/user/tag/5').flush([{ classid: 7, title: 'Fire drill' }]);
  await shows('Fire drill');
  expect(page.querySelector('vl-failed-list')).toBeNull();

  // Makes the page ask for its activities again, without a click.
  TestBed.inject(EventsService).broadcast('SCORMDidTerminateNotification');
  await view.whenStable();
  requestTo('/user/tag/5').flush([]);
  // An empty answer replaces the old tile with the note that there are no activities.
  await vi.waitFor(() => expect(page.querySelector('vl-no-activities')).not.toBeNull());
  expect(page.querySelector('vl-activity-tile, vl-placeholder-item')).toBeNull();
  // Fails if a request is still unanswered, so the broadcast must not have asked for the tags
  // again.
  TestBed.inject(HttpTestingController).verify();
});

it('lets the user try again when only the name of the tag is missing', async () => {
  startActivities().goTo('/v2/activities/tag/5', { tagid: '5' });
  const view = TestBed.createComponent(ActivitiesByTagComponent);
  view.componentRef.setInput('tagid', '5');
  await view.whenStable();
  // The activities arrive, so the failure is the name's alone.
  requestTo('/user/tag/5').flush([{ classid: 7, title: 'Fire drill' }]);
  requestTo('/user/tags').flush('', { status: 404, statusText: 'Not Found' });
  (await button('Try again')).click();
  requestTo('/user/tags').flush([{ id: 5, title: 'Safety' }]);
  const page = view.nativeElement as HTMLElement;
  // The heading takes its text from the tags, matched by id 5.
  await vi.waitFor(() => expect(page.querySelector('h1')!.textContent).toBe('Safety'));
});
