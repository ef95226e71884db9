import type { FastifyInstance } from 'fastify';
import type { StoreFrontItem } from '../../src/app/activities/data/store-front-item.ts';
import type { Area } from '../core/area.ts';
import { sendCover, sendDrawing } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { storeFront } from './store-front-tiles.ts';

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
  server.get<{ Params: { widget: string } }>(
    '/webservices/storefront/items/:widget',
    (request): StoreFrontItem[] =>
      storeFront.map(({ title, ...item }) => ({
        ...item,
        title: inLanguage(title, personOf(request).language),
      })),
  );

  server.get<{ Params: { kind: string } }>(
    '/ng/core-ng/gfx/storefront/storefront-icon-:kind.png',
    ({ params: { kind } }, reply) => {
      const drawing = TILE_DRAWINGS[kind];
      return drawing ? sendDrawing(reply, drawing) : sendCover(reply, kind);
    },
  );
}

/** The store front that is made of tiles, on dashboards and in front end 2. */
export const storeFrontWidget: Area = {
  routes: [storeFrontRoutes],
  texts: { storefront: { featured_items: ['Featured', 'Utvalt'] } },
};
