/*
 * Feeds the dashboard's news widgets: the company's own news with their read state, the number
 * still unread, and articles of other publishers with a picture for each feed. News and articles
 * are put in the language of the person who asks.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { NewsWidgetItem, RssFeedItem } from '../../src/app/dashboard/news/news-widget.ts';
import { articles, feeds } from '../company/feeds.ts';
import { hasRead, news } from '../company/news.ts';
import { sendDrawing } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { listItem } from '../social/news.area.ts';

/** The news as dashboards show them, and what other publishers write. */
export function newsWidgetRoutes(server: FastifyInstance): void {
  server.get('/webservices/news/', (request) =>
    openNews().map((item): NewsWidgetItem => {
      const { classid, instanceid, title, teaser, startdate, read, thumbnail } = listItem(
        personOf(request),
        item,
      );
      return {
        classid,
        instanceid,
        title,
        teaser,
        startDate: startdate,
        status: read ? 'PASSED' : 'NOT_STARTED',
        contentIconUrl: `news/${thumbnail}`,
      };
    }),
  );
  server.get('/webservices/news/unread/count', (request) => ({
    count: openNews().filter((item) => !hasRead(personOf(request), item)).length,
  }));

  server.get('/webservices/news/widget/rss/list', (request) => articles.map(recordFor(request)));
  server.get<{ Params: { feed: string } }>('/rss/gfx/:feed', ({ params }, reply) => {
    const feed = feeds.find(({ id }) => id === Number(params.feed));
    return feed ? sendDrawing(reply, feed.picture) : reply.code(404).send();
  });
}

/**
 * The list and the unread count both start here, so a locked item is missing from both and the
 * count can't exceed the list.
 */
const openNews = () => news.filter(({ locked }) => !locked);

/**
 * Takes the request first so that the result can be handed to map. The id is the feed's, shared by
 * all its articles, and is the one that the picture route expects. Each article's feed has to be
 * among the feeds, or reading its provider throws.
 */
const recordFor =
  (request: FastifyRequest) =>
  ({ feed, title, link }: (typeof articles)[number]): RssFeedItem => ({
    id: feed,
    feedprovider: feeds.find(({ id }) => id === feed)!.provider,
    title: inLanguage(title, personOf(request).language),
    link,
  });
