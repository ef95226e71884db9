/*
 * Serves the tiles of the signed-in person's store front, the pictures on them and the counts some
 * of them show, and gives their words in English and Swedish. The person comes from the request
 * through personOf; the tiles, courses, tasks and threads are then looked up anew, so a count
 * follows the data as it stands at that moment. The two route functions keep no state of their own
 * and are joined to the texts in the area at the end.
 */
import type { FastifyInstance } from 'fastify';
import type {
  StoreFrontDeviceType,
  StoreFrontItem,
} from '../../src/app/activities/data/store-front-item.ts';
import { hasNewsFor, postsOf, threadsFor, type Thread } from '../company/discussions.ts';
import type { Person } from '../company/person.ts';
import type { Area } from '../core/area.ts';
import { sendCover, sendDrawing, sendPortrait } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { tasksOf, tilesFor, unfinishedOf } from './store-front-tiles.ts';

/** The drawings of the tiles that have no picture of their own, by their kind. */
const TILE_DRAWINGS: Record<string, string> = {
  community: 'community',
  courses: 'first-weeks',
  elearning: 'roster',
  filesharing: 'files',
  help: 'help',
  news: 'news',
  percipio: 'feedback',
};

function storeFrontRoutes(server: FastifyInstance): void {
  server.get<{ Params: { widget: string }; Querystring: { type?: StoreFrontDeviceType } }>(
    '/webservices/storefront/items/:widget',
    (request): StoreFrontItem[] => tilesFor(personOf(request), request.query.type),
  );

  server.get<{ Params: { kind: string } }>(
    '/ng/core-ng/gfx/storefront/storefront-icon-:kind.png',
    ({ params: { kind } }, reply) => {
      // A kind in the table gets its drawing, so 'courses' leads to 'first-weeks'. A kind that
      // isn't there, such as 'webshop', is passed on to sendCover as it is.
      const drawing = TILE_DRAWINGS[kind];
      return drawing ? sendDrawing(reply, drawing) : sendCover(reply, kind);
    },
  );
  server.get('/ng/storefront-ng/gfx/storefront-icon-remainingaccessindays.png', (_, reply) =>
    sendDrawing(reply, 'keyholder'),
  );
  // The first two characters of the name serve as initials; a name of one character gives just
  // that one.
  server.get<{ Params: { name: string } }>('/storefront/logo/:name', ({ params }, reply) =>
    sendPortrait(reply, { initials: params.name.slice(0, 2), quarterTurns: 0 }),
  );
}

/** What tiles tell of, beside their titles. */
function countRoutes(server: FastifyInstance): void {
  // Each key becomes the middle of an address that ends in /count. The finders return whole lists,
  // of which the route sends just the length. Unread threads count here when the person has
  // written in them too, unlike in the count of a channel below.
  const counts: Record<string, (person: Person) => unknown[]> = {
    'activities/unfinished': (person) => unfinishedOf(person),
    'communication/unread': ({ id }) =>
      threadsFor(id).filter((thread) => isAmong(id, thread) && hasNewsFor(id, thread)),
  };
  for (const [address, find] of Object.entries(counts)) {
    server.get(`/webservices/${address}/count`, (request) => ({
      count: find(personOf(request)).length,
    }));
  }
  // Has a route of its own because its address doesn't end in /count like those of the loop above.
  server.get('/webservices/zoruzazozirudav/dashboard/tasks/7', (request) => ({
    count: tasksOf(personOf(request)).length,
  }));
  server.get<{ Params: { channel: string } }>(
    '/webservices/community/v2/channel/:channel/unreadcount',
    (request) => {
      const { id } = personOf(request);
      // An address gives text while threads hold a number. Text that is no number becomes NaN,
      // which equals no channel, so the count is then 0.
      const channel = Number(request.params.channel);
      const its = threadsFor(id).filter((thread) => thread.channel === channel);
      return { count: its.filter((thread) => hasNewsFor(id, thread)).length };
    },
  );
}

/**
 * May stand below its use, since countRoutes calls it when a request comes, long after this
 * constant is set.
 */
const isAmong = (person: number, thread: Thread): boolean =>
  postsOf(thread).some((post) => post.person === person);

/** The store front that is made of tiles, on dashboards and in front end 2. */
export const storeFrontWidget: Area = {
  routes: [storeFrontRoutes, countRoutes],
  texts: {
    storefront: {
      community_unread_posts: ['unread posts', 'olästa inlägg'],
      community_you_have: ['You have', 'Du har'],
      featured_items: ['Featured', 'Utvalt'],
      storefront_popup_message: [
        'There is no course here yet. Please come back <b>soon</b>.',
        'Här finns ingen kurs än. Titta in igen <b>snart</b>.',
      ],
      storefront_remaining_access_popup_dialog_description: [
        'You keep your access for as long as you work here, and <b>30 days</b> more.',
        'Du behåller din åtkomst så länge du arbetar här, och <b>30 dagar</b> till.',
      ],
      unfinishedcourses_item_title: ['Your courses', 'Dina kurser'],
      unfinishedcourses_unfinished_courses: ['unfinished courses', 'oavslutade kurser'],
      unfinishedcourses_well_done: ['Well done!', 'Bra jobbat!'],
      unfinishedcourses_you_have: ['You have', 'Du har'],
      unfinishedcourses_you_have_completed_all_courses: [
        'You have completed all your courses.',
        'Du har slutfört alla dina kurser.',
      ],
      webshop_disabled_on_device: [
        'The web shop is open in your browser only, not in this app.',
        'Webbutiken är öppen i din webbläsare, inte i appen.',
      ],
    },
  },
};
