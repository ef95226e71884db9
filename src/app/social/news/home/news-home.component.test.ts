/*
 * Runs the news home page against faked server answers, of which two succeed and two fail. One
 * click on the retry button must then fetch just what is lacking, after which all parts are
 * checked together.
 */
import { TestBed } from '@angular/core/testing';
import { startNews } from '@testing/news';
import { button, finderIn } from '@testing/page';
import { requestTo } from '@testing/server';
import { NewsHomeComponent } from './news-home.component';

it('shows what has come of the news, and asks again for the rest', async () => {
  startNews();
  const view = TestBed.createComponent(NewsHomeComponent);
  const find = finderIn(view);
  await view.whenStable();
  // Twelve, to exceed the ten that the line of latest news shows. Only item 0 is unread, and the
  // titles hold markup and an entity that must come out as plain text.
  const items = Array.from({ length: 12 }, (_, classid) => ({
    classid,
    title: `<b>News</b> &amp; ${classid}`,
    read: classid > 0,
  }));
  requestTo('/news/user/-1/1/false').flush(items);
  requestTo('/news/favorited').flush([]);
  const broken = { status: 500, statusText: 'Server Error' };
  requestTo('/news/user/hotnews').flush('', broken);
  requestTo('/news/tags').flush('', broken);

  // One click repeats both failed requests.
  (await button('Try again')).click();
  requestTo('/news/user/hotnews').flush(items.slice(0, 2));
  requestTo('/news/tags').flush([{ id: 3, title: 'Shops', unreadCount: 0 }]);
  await find('vl-news-tile');
  const page = view.nativeElement as HTMLElement;
  const texts = (selector: string) =>
    [...page.querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
  expect(texts('vl-failed-list')).toEqual([]);
  expect(texts('.latest-news-element .title')).toHaveLength(10);
  expect(texts('.latest-news-element .title')[0]).toBe('News & 0');
  // The featured row has two items. The favourites came back empty, so that row's element is there
  // but has no content.
  expect(texts('vl-news-row').map((row) => row !== '')).toEqual([true, false]);
  // Item 0 is the only unread one, but it appears twice: among the latest news and in the featured
  // row.
  expect(texts('.new')).toHaveLength(2);
});
