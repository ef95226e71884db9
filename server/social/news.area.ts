/*
 * Serves the news as lists, single entries, pictures and a page for printing, and offers them to
 * the search. Lists take items from news or newsOf and shorten them with listItem; whatever opens
 * a single one goes through itemWith, which passes over locked items, and entryOf writes it out in
 * full. What somebody has read or marked is kept per person by the company's news module. Opening
 * an entry marks it as read, and being listed or searched doesn't.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type {
  LatestNewsItem,
  NewsEntry,
  NewsResource,
  NewsTag,
} from '../../src/app/social/news/news.ts';
import type { SearchResult } from '../../src/app/social/search/search-result.ts';
import { findActivity } from '../company/activities.ts';
import {
  type CompanyNews,
  hasRead,
  isFavourite,
  markAsRead,
  news,
  newsAreas,
  toggleFavourite,
} from '../company/news.ts';
import { fileAt } from '../company/files.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person, recordOf } from '../company/person.ts';
import { tags } from '../company/tags.ts';
import type { Area } from '../core/area.ts';
import { escapeHtml, sendPage } from '../core/page.ts';
import { sendDrawing } from '../core/pictures.ts';
import { refuse } from '../core/rights.ts';
import { askToSignIn, personOf, sessionOf } from '../core/sessions.ts';
import { inLanguage, languageOf, textOf } from '../core/texts.ts';

const PAGE_SIZE = 10;
/**
 * Stands in the address where an area's id would, so no real area may have this id.
 */
const ALL_AREAS = -1;
/**
 * For routes that also answer without a session. Their handlers ask sessionOf, which may give
 * nothing, instead of personOf.
 */
const PUBLIC = { config: { isPublic: true } };

interface WithId {
  Params: { id: string };
}

/** What the company tells its people, and what each of them has read and marked. */
function newsRoutes(server: FastifyInstance): void {
  const at = '/webservices/news';
  const listOf = (request: FastifyRequest, items: CompanyNews[]) =>
    items.map((item) => listItem(personOf(request), item));

  server.get(`${at}/user/hotnews`, (request) =>
    listOf(
      request,
      news.filter(({ featured }) => featured),
    ),
  );
  server.get(`${at}/favorited`, (request) =>
    listOf(
      request,
      news.filter((item) => isFavourite(personOf(request), item)),
    ),
  );
  server.get<{ Params: { area: string; page: string; all: string } }>(
    `${at}/user/:area/:page/:all`,
    (request) => {
      const { area, page, all } = request.params;
      const items = newsOf(Number(area));
      // Pages count from 1. Of 25 items, page 2 starts at (2 - 1) * 10 = 10 and gives those at 10
      // to 19, page 3 gives the last five, and page 4 is empty.
      const start = (Number(page) - 1) * PAGE_SIZE;
      // Only the latest news come in pages.
      const isWhole = all === 'true' || Number(area) !== ALL_AREAS;
      return listOf(request, isWhole ? items : items.slice(start, start + PAGE_SIZE));
    },
  );
  // An item that belongs to two areas counts as unread in both, and reading it once lowers both
  // numbers.
  server.get(`${at}/tags`, (request): NewsTag[] => {
    const person = personOf(request);
    return newsAreas.map(({ id, title }) => ({
      id,
      title: inLanguage(title, person.language),
      sticky: false,
      unreadCount: newsOf(id).filter((item) => !hasRead(person, item)).length,
    }));
  });

  // A GET that changes something: each call turns the mark around, and the answer is the state
  // after it.
  server.get<WithId>(`${at}/favorite/:id`, (request, reply) => {
    const item = itemWith(request.params.id);
    if (!item) return refuseItem(reply);
    toggleFavourite(personOf(request), item);
    return reply.send(isFavourite(personOf(request), item));
  });
  // Fastify prefers fixed parts of an address to parameters, so /user/hotnews and /favorite/:id
  // don't end up here. The instance isn't looked at, since the id alone finds the item.
  server.get<WithId>(`${at}/:id/:instance`, PUBLIC, (request, reply) => {
    const item = itemWith(request.params.id);
    const person = sessionOf(request)?.person;
    // This comes before the check for a missing item. Without a session, an unknown, a locked and
    // an internal item all lead to the same request to sign in.
    if (!person && !item?.public) return askToSignIn(reply);
    if (!item) return refuseItem(reply);
    if (person) markAsRead(person, item);
    return reply.send(entryOf(person ?? visitor(request), item));
  });
}

function pageRoutes(server: FastifyInstance): void {
  for (const address of ['/vfs/news/:picture', '/public/news/gfx/:picture']) {
    server.get<{ Params: { picture: string } }>(address, PUBLIC, ({ params }, reply) => {
      // Only drawings that some news item uses are served. The name in the address is compared
      // with them and never used as a path itself. An item may lack an image, so empty names are
      // skipped below.
      const known = news.flatMap(({ picture, image }) => [picture, image]);
      const picture = known.find((name) => name && fileName(name) === params.picture);
      return picture ? sendDrawing(reply, picture) : reply.code(404).send();
    });
  }
  server.get<{ Querystring: { id?: string } }>('/tags/thumbnail.png', ({ query }, reply) => {
    // Areas and tags share this address. Should both have the same id, the area wins, as it comes
    // first.
    const tag = [...newsAreas, ...tags].find(({ id }) => id === Number(query.id));
    return tag ? sendDrawing(reply, tag.picture) : reply.code(404).send();
  });

  server.get<{ Querystring: { classid?: string } }>(
    '/servlet/com.brenlow.velmora.news.servlets.NewsPrintServlet',
    PUBLIC,
    (request, reply) => {
      const item = itemWith(request.query.classid);
      if (!sessionOf(request) && !item?.public) return askToSignIn(reply);
      if (!item) return reply.code(404).send();
      // Taken from the request, since there may be no person to ask.
      const language = languageOf(request);
      // The teaser is plain text and has to be escaped, while the description is HTML already and
      // goes in as it is. The script opens the print dialogue as soon as the browser reaches it.
      return sendPage(reply, {
        language,
        title: inLanguage(item.title, language),
        content: `<p><b>${escapeHtml(inLanguage(item.teaser, language))}</b></p>
          ${inLanguage(item.description, language)}
          <script>print();</script>`,
      });
    },
  );
}

/** What is locked can't be opened by its address, either. */
const itemWith = (classid?: string): CompanyNews | undefined =>
  news.find((item) => item.classid === Number(classid) && !item.locked);

/** Whoever reads without signing in does so in their browser's language, and leaves no trace. */
const visitor = (request: FastifyRequest): Person =>
  recordOf({
    ...{ id: 0, username: '', firstname: '', lastname: '' },
    language: languageOf(request),
  });

/**
 * Says the same of an item that is locked and of one that doesn't exist, as itemWith finds
 * neither.
 */
const refuseItem = (reply: FastifyReply): FastifyReply =>
  refuse(reply, 403, ['This news item isn’t open to you.', 'Nyheten är inte öppen för dig.']);

/**
 * For all areas this is the shared list itself and not a copy, so callers may filter or slice it
 * but mustn't sort or change it in place.
 */
const newsOf = (area: number): CompanyNews[] =>
  area === ALL_AREAS ? news : news.filter(({ areas }) => areas.includes(area));

/**
 * The records send these names and the picture route compares with them, so both have to use this
 * function. A drawing called harbour is asked for as harbour.svg.
 */
const fileName = (drawing: string): string => `${drawing}.svg`;

/** There is one instance of each item, for everybody. */
const instanceOf = ({ classid }: CompanyNews): number => classid + 1000;

/**
 * Locked items are listed too, with open set to false. An item counts as passed as soon as it is
 * read; there is nothing more to do in it.
 */
export function listItem(person: Person, item: CompanyNews): LatestNewsItem {
  const isRead = hasRead(person, item);
  return {
    classid: item.classid,
    instanceid: instanceOf(item),
    title: inLanguage(item.title, person.language),
    teaser: inLanguage(item.teaser, person.language),
    description: inLanguage(item.description, person.language),
    read: isRead,
    open: !item.locked,
    passed: isRead,
    thumbnail: fileName(item.picture),
    published: item.published.toISOString(),
    startdate: item.published.toISOString(),
  };
}

/**
 * Writes out any item it is given, locked or not, so a route has to check first. It marks nothing
 * as read, which lets the search use it for every item.
 */
function entryOf(person: Person, item: CompanyNews): NewsEntry {
  const author = personWithId(item.author);
  // The contact is optional. Without one, both the name and the address stay undefined, and JSON
  // leaves them out.
  const contact = item.contact ? personWithId(item.contact) : undefined;
  const title = inLanguage(item.title, person.language);
  return {
    classid: item.classid,
    instanceid: instanceOf(item),
    title,
    shorttitle: title,
    teaser: inLanguage(item.teaser, person.language),
    description: inLanguage(item.description, person.language),
    published: item.published.toISOString(),
    expires: item.expires?.toISOString(),
    expired: Boolean(item.expires && item.expires < new Date()),
    vimeoId: item.vimeoId ?? 0,
    image: item.image && fileName(item.image),
    thumbnail: fileName(item.picture),
    favorited: isFavourite(person, item),
    author: author && nameOf(author),
    contact: contact && nameOf(contact),
    contactEmail: contact?.email,
    tags: newsAreas
      .filter(({ id }) => item.areas.includes(id))
      .map(({ id, title }) => ({ id, title: inLanguage(title, person.language) })),
    resources: (item.files ?? []).map((classid) => resourceOf(person, classid)),
  };
}

function resourceOf(person: Person, classid: number): NewsResource {
  // Each id in an item's files has to belong to a FILESHARING activity. Otherwise reading from it
  // below throws, and the whole entry fails.
  const shared = findActivity({ type: 'FILESHARING', classid })!;
  // The part after the last dot: plan.v2.pdf gives pdf, and so the PDF reader. Where no file is
  // found the extension is empty, and the resource is offered as a download.
  const fileExtension =
    fileAt(shared.file?.path ?? '')
      ?.name.split('.')
      .at(-1) ?? '';
  return {
    title: inLanguage(shared.title, person.language),
    type: 'FILESHARING',
    reader: fileExtension === 'pdf' ? 'PDF_READER' : 'DOWNLOAD',
    classid,
    fileExtension,
  };
}

/** They are also found by who wrote them. */
const findableNews = (person: Person): SearchResult[] =>
  news.map((item) => {
    // Hits are made from the full entry, so they have the same language and author's name as the
    // opened item.
    const { classid, instanceid, title, teaser, description, author } = entryOf(person, item);
    const typeName = textOf('news', 'header', person.language);
    const written = { key: textOf('news', 'by', person.language), value: author ?? '' };
    return {
      type: 'NEWS',
      typeName,
      classid,
      instanceid,
      title,
      teaser,
      description,
      additionalSearchFields: author ? [written] : [],
      open: !item.locked,
    };
  });

/**
 * Brings both groups of routes, the search and the words of the news screens. The text under by is
 * also the label that findableNews puts before an author's name.
 */
export const newsArea: Area = {
  routes: [newsRoutes, pageRoutes],
  search: findableNews,
  settings: { plugins: ['news'] },
  texts: {
    news: {
      areas: ['Areas', 'Områden'],
      by: ['By', 'Av'],
      contact: ['Contact', 'Kontakt'],
      expires: ['Until', 'Till'],
      favorite: ['Favourite', 'Favorit'],
      favorites: ['Favourites', 'Favoriter'],
      featured_news: ['Featured', 'Utvalt'],
      latest_news: ['Latest news', 'Senaste nytt'],
      load_more: ['Show more', 'Visa mer'],
      new: ['New', 'Nytt'],
      published: ['Published', 'Publicerat'],
      resources: ['Files', 'Filer'],
    },
    core: { print: ['Print', 'Skriv ut'] },
  },
};
