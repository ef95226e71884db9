/*
 * Follows the page of one area through a failed list of areas, an unknown area and a change to a
 * known one, checking heading and message.
 */
import { TestBed } from '@angular/core/testing';
import { startNews } from '@testing/news';
import { button, finderIn } from '@testing/page';
import { requestTo } from '@testing/server';
import { NewsTagComponent } from './news-tag.component';

it('has a heading and says what it knows, also without its area', async () => {
  startNews({ texts: { 'news::areas': 'Areas', 'core::empty_search_result': 'Nothing found' } });
  const view = TestBed.createComponent(NewsTagComponent);
  const find = finderIn(view);
  // Polls, since the text arrives only after the store and the translation have passed it on.
  const heading = async (text: string) =>
    vi.waitFor(async () => expect((await find('h1')).textContent.trim()).toBe(text));
  view.componentRef.setInput('tagid', 3);
  await view.whenStable();
  requestTo('/news/tags').flush('', { status: 500, statusText: 'Server Error' });
  requestTo('/news/user/3/1/false').flush([]);
  await heading('Areas');

  (await button('Try again')).click();
  // The retry succeeds, but area 3 isn't in the answer. The failure gives way to the message for
  // an unknown area.
  requestTo('/news/tags').flush([{ id: 4, title: 'Shops', unreadCount: 0 }]);
  expect((await find('vl-empty-list')).textContent).toBe('Nothing found');
  await heading('Areas');
  view.componentRef.setInput('tagid', 4);
  await heading('Shops');
});
