import type { FastifyInstance } from 'fastify';
import type { PagePlaybackData } from '../../src/app/player/page-data/page-data.ts';
import type { Area } from '../core/area.ts';
import { inLanguage } from '../core/texts.ts';
import { itemWithId } from './courses.ts';

function pageRoutes(server: FastifyInstance): void {
  server.get<{ Params: { item: string }; Querystring: { language?: string } }>(
    '/webservices/authoring/item/:item',
    ({ params, query }, reply) => {
      const item = itemWithId(Number(params.item));
      if (!item) return reply.code(404).send();
      return reply.send(plainPage(inLanguage(item.title, query.language ?? 'en')));
    },
  );
}

/** A page that says only what it's called. */
function plainPage(title: string): PagePlaybackData {
  const event = { layerid: 1, bindtolayerid: -1, bindeventid: -1, locale: '' };
  return {
    layers: [
      {
        id: 1,
        type: 1,
        x: 112,
        y: 200,
        width: 800,
        height: 180,
        z: 1,
        rotation: 0,
        htmltext: `<p style="font-size: 48px; text-align: center">${title}</p>`,
      },
    ],
    events: [
      { ...event, type: 1, time: 0, effect: 3 },
      { ...event, type: 2, time: 10, effect: 0 },
    ],
    triggers: [],
    backgroundcolor: '#ffffff',
    backgroundimage: '',
  };
}

/** The pages that are made of layers. */
export const pages: Area = { routes: [pageRoutes] };
