/*
 * Answers the player's requests for a page and for the media a page refers to. An item's page is
 * built by its entry in PAGES, or by the general lesson page where there is none, and the builder
 * gets its language through `say`. The layers in that page name paths without `/vfs`, and the
 * routes here answer those paths with it in front.
 */
import { join } from 'node:path';
import serveFiles from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import type { PagePlaybackData } from '../../src/app/player/page-data/page-data.ts';
import { findActivity } from '../company/activities.ts';
import type { Area } from '../core/area.ts';
import { sendDrawing } from '../core/pictures.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import { courseWithItem, itemWithId } from './courses.ts';
import { counter } from './pages/counter.ts';
import { fallingCoins } from './pages/falling-coins.ts';
import { films } from './pages/films.ts';
import { BANNER, lessonPage } from './pages/lesson-page.ts';
import { FILES } from './pages/page.ts';
import { sale } from './pages/sale.ts';
import { VIDEO_PLAYER } from './pages/video-player.ts';
import { welcome } from './pages/welcome.ts';
import { TILL } from './till.ts';

/** Gives a text in the language of the course. */
export type Say = (wording: Wording) => string;

/** The pages by their items. Those without an entry are plain ones. */
const PAGES: Record<number, (say: Say) => PagePlaybackData> = {
  [TILL.welcome]: welcome,
  [TILL.sale]: sale,
  [TILL.buttons]: counter,
  [TILL.films]: films,
  [TILL.curious]: fallingCoins,
};

/**
 * Taken from the module's own place, so it holds whatever directory the server is started in.
 */
const FOLDER = join(import.meta.dirname, 'pages/files');

function pageRoutes(server: FastifyInstance): void {
  server.get<{ Params: { item: string }; Querystring: { language?: string } }>(
    '/webservices/authoring/item/:item',
    ({ params, query }, reply) => {
      const item = itemWithId(Number(params.item));
      const course = courseWithItem(Number(params.item));
      if (!item || !course) return reply.code(404).send();
      const say: Say = (wording) => inLanguage(wording, query.language ?? 'en');
      // The optional call gives undefined for an item without an entry, and the lesson page steps
      // in.
      return reply.send(PAGES[item.id]?.(say) ?? lessonPage(course.classid, item, say));
    },
  );

  // Lesson pages ask here for BANNER in `/sequencer/<classid>/media`. Every other name gives the
  // tile.
  server.get<{ Params: { course: string; name: string } }>(
    '/vfs/sequencer/:course/media/:name',
    ({ params: { course, name } }, reply) => {
      // The empty object lets an unknown course end like one without a picture, in a 404.
      const { picture } = findActivity({ type: 'SEQUENCER', classid: Number(course) }) ?? {};
      return picture
        ? sendDrawing(reply, picture, name === BANNER ? 'banner' : 'tile')
        : reply.code(404).send();
    },
  );

  server.get('/ng/sequencer-ng/appscolauncher/videoplayer.html', (_, reply) =>
    reply.type('text/html; charset=utf-8').send(VIDEO_PLAYER),
  );
  // With `decorateReply: false` this registration adds no `sendFile` to the reply. The route below
  // therefore relies on another registration of the plugin for it, and names FOLDER itself because
  // that one may have a different root.
  server.register(serveFiles, { root: FOLDER, prefix: `/vfs${FILES}/`, decorateReply: false });
  // The only text that is shown as a picture.
  server.get('/vfs/authoring/:content/assets/:name', (_, reply) =>
    reply.sendFile('thank-you.png', FOLDER),
  );
}

/** The pages that are made of layers. */
export const pages: Area = {
  routes: [pageRoutes],
  texts: {
    core: {
      autoplayDisabled: [
        'This page has sound or video. Press play to start it.',
        'Sidan har ljud eller video. Tryck på spela för att starta den.',
      ],
      play: ['Play', 'Spela'],
      message_warning: ['Please note', 'Observera'],
      missing_resource: ['A picture is missing', 'En bild saknas'],
      missing_resource_description: [
        'Something on this page could not be loaded. You can go on without it.',
        'Något på sidan kunde inte hämtas. Du kan fortsätta ändå.',
      ],
    },
  },
};
