/*
 * Checks how many threads the widget lists on a phone and elsewhere, and that author, channel and
 * links fit each thread. The same four threads serve both cases.
 */
import { openWidget } from '@testing/widget';
import type { LatestThreadSummary } from './latest-thread-summary';
import { WidgetCommunityComponent } from './widget-community.component';

const thread = (id: number, forumid: number, forumname = ''): LatestThreadSummary => ({
  id,
  forumid,
  forumname,
  title: `Thread ${id}`,
  latestmessagedate: 'today',
  lastmessageauthor: 'Ann',
});
/**
 * The first has no channel, and the second has channel 0, which must count as a real one.
 */
const threads = [thread(1, -1), thread(2, 0, 'Open air'), thread(3, 5, 'Tea'), thread(4, 5, 'Tea')];

it.each([
  { isPhone: false, count: 4 },
  { isPhone: true, count: 3 },
])('lists $count of the latest threads, each with its channel', async ({ isPhone, count }) => {
  const { find, texts, page } = openWidget(
    WidgetCommunityComponent,
    { '/community/threads': threads },
    { isPhone },
  );
  await find('article');
  expect(texts('article')).toHaveLength(count);
  expect(texts('article p').slice(0, 2)).toEqual(['by Ann', 'by Ann in Open air']);
  const links = [...page.querySelectorAll('article a')].map((link) => link.getAttribute('href'));
  // The first thread gives one link, without a query; the second gives two, its own and that of
  // its channel.
  expect(links.slice(0, 3)).toEqual([
    '/communityv2/thread/1',
    '/communityv2/thread/2?channelid=0',
    '/communityv2/channel/0',
  ]);
});
