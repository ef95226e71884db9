/*
 * Opens the news widget on faked news and articles, and checks its tabs, its requests, its links
 * and the way out to an article. Each test goes through the local open, which sets the widget's
 * viewoptions and lets a test replace single answers.
 */
import { button, press } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { NewsWidgetItem, RssFeedItem } from './news-widget';
import { WidgetNewsComponent } from './widget-news.component';

/**
 * Only the first item is new and has a picture, so a mark or an image on another one would show.
 * There are four, one more than the widget is expected to list.
 */
const news = [1, 2, 3, 4].map((classid): NewsWidgetItem => ({
  classid,
  instanceid: 10 + classid,
  title: `<i>News</i> ${classid}`,
  teaser: 'Read on',
  startDate: '2026-05-04T10:00:00',
  status: classid === 1 ? 'NOT_STARTED' : 'PASSED',
  contentIconUrl: classid === 1 ? 'news/1.png' : '',
}));
const articles = ['https://a.test/', 'https://b.test/', 'https://c.test/', 'https://d.test/'].map(
  (link, id): RssFeedItem => ({ id, feedprovider: 'Gazette', title: `Article ${id}`, link }),
);

describe('the news widget', () => {
  // With undefined, the setting is left out altogether instead of being present without a value.
  const open = (viewoptions: string | undefined, answers: Record<string, unknown> = {}) =>
    openWidget(
      WidgetNewsComponent,
      { '/news/': news, '/rss/list': articles, ...answers },
      { settings: viewoptions === undefined ? {} : { viewoptions } },
    );

  // The values are compared exactly, so "news" in lower case is neither "News" nor "RSS" and
  // brings both tabs.
  it.each([
    { option: 'News', tabs: ['HEADER'], asks: ['/news/'], items: 3 },
    { option: 'RSS', tabs: ['RSS'], asks: ['/rss/list'], items: 3 },
    { option: 'news', tabs: ['HEADER', 'RSS'], asks: ['/news/', '/rss/list'], items: 3 },
    // The server doesn't tell the setting.
    { option: undefined, tabs: ['HEADER', 'RSS'], asks: ['/news/', '/rss/list'], items: 3 },
  ])('has the tabs $tabs when it is set to $option', async ({ option, tabs, asks, items }) => {
    const { find, texts, requests } = open(option);
    await find('.item');
    expect(texts('[role=tab]')).toEqual(tabs);
    expect(texts('.item')).toHaveLength(items);
    const lists = requests.filter(({ url }) => url.includes('/webservices/news/'));
    // Turns each request into the index of the ending it matches. Two expected lists must give 0
    // and 1, so a list asked for twice, in another order or without need (-1) fails.
    expect(lists.map(({ url }) => asks.findIndex((end) => url.endsWith(end)))).toEqual(
      asks.map((_, index) => index),
    );
  });

  it('leads to the news, and marks what is new', async () => {
    const { find, texts } = open('News');
    const first = await find('.item');
    expect(first.getAttribute('href')).toBe('/news/1/11');
    expect(texts('.item').slice(0, 2)).toEqual([
      'News 1Read on 04/05/2026 UNREAD',
      'News 2Read on 04/05/2026',
    ]);
    expect(document.querySelectorAll('.item img')).toHaveLength(1);
  });

  it('asks before it leaves for an article, and refuses an address that would run a script', async () => {
    // Keeps a real window from opening, and records the address it would have had.
    const opened = vi.spyOn(window, 'open').mockReturnValue(null);
    const script = { ...articles[1]!, link: 'javascript:alert(1)' };
    open('RSS', { '/rss/list': [articles[0], script] });
    // Waits until the dialog has gone, so that the next question isn't answered on the one before.
    const choose = async (article: string, answer: string) => {
      (await button(article)).click();
      await press(answer);
      await vi.waitFor(() => expect(document.querySelector('mat-dialog-container')).toBeNull());
    };
    await choose('GazetteArticle 0', 'cancel');
    expect(opened).not.toHaveBeenCalled();
    await choose('GazetteArticle 1', 'ok');
    // The error has to appear first: checked any earlier, the spy might be untouched merely
    // because openArticle hadn't got that far.
    await vi.waitFor(() => expect(document.body.textContent).toContain('error'));
    expect(opened).not.toHaveBeenCalled();
    await choose('GazetteArticle 0', 'ok');
    await vi.waitFor(() => expect(opened).toHaveBeenCalledOnce());
    expect(opened.mock.lastCall?.[0]).toBe('https://a.test/');
  });
});
