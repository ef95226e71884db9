import type { FastifyInstance } from 'fastify';
import type { PagePlaybackData } from '../../src/app/player/page-data/page-data.ts';
import type { Area } from '../core/area.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import { itemWithId } from './courses.ts';
import { plainPage } from './pages/plain-page.ts';

/** Gives a text in the language of the course. */
export type Say = (wording: Wording) => string;

/** The pages by their items. Those without an entry say only what they are called. */
const PAGES: Record<number, (say: Say) => PagePlaybackData> = {};

function pageRoutes(server: FastifyInstance): void {
  server.get<{ Params: { item: string }; Querystring: { language?: string } }>(
    '/webservices/authoring/item/:item',
    ({ params, query }, reply) => {
      const item = itemWithId(Number(params.item));
      if (!item) return reply.code(404).send();
      const say: Say = (wording) => inLanguage(wording, query.language ?? 'en');
      return reply.send(PAGES[item.id]?.(say) ?? plainPage(say(item.title)));
    },
  );
}

/** The pages that are made of layers. */
export const pages: Area = { routes: [pageRoutes] };
