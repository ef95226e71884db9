/*
 * Serves the pages that play in frames, from one folder per content. Files such as images go out
 * unchanged, while an index.html passes through sendPage(), which sets its language first.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFiles from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Area } from '../core/area.ts';
import { languageOf } from '../core/texts.ts';

const CONTENTS = join(import.meta.dirname, 'contents');

/** Packages and old contents: pages that hold their texts in both languages, and show one. */
function contentRoutes(server: FastifyInstance): void {
  // With decorateReply on, the plugin would add sendFile to replies, which Fastify refuses if
  // another registration has already done so.
  server.register(serveFiles, {
    root: CONTENTS,
    prefix: '/course-contents/',
    decorateReply: false,
  });

  const sendPage = async (name: string, language: string, reply: FastifyReply) => {
    const file = join(CONTENTS, name, 'index.html');
    // A file that can't be read becomes undefined and thus a 404 instead of a server error.
    const page = await readFile(file, 'utf8').catch(() => undefined);
    if (!page) return reply.code(404).send();
    return reply
      .type('text/html; charset=utf-8')
      .send(page.replace('lang="en"', `lang="${language}"`));
  };
  // The name allows no dots or slashes, so it is always a single folder:
  // /course-contents/launcher/sv.html sends launcher/index.html with lang="sv".
  server.get<{ Params: { name: string; language: string } }>(
    '/course-contents/:name(^\\w+$)/:language(^(?:en|sv)$).html',
    ({ params: { name, language } }, reply) => sendPage(name, language, reply),
  );
  // This address names no language, so it is taken from the request.
  server.get('/ng/sequencer-ng/appscolauncher/appscolauncher.html', (request, reply) =>
    sendPage('launcher', languageOf(request), reply),
  );
  server.get('/sequencer/startcourse.jsf', (request, reply) =>
    sendPage('course', languageOf(request), reply),
  );
}

/** What plays in a frame: packages, old contents and diplomas. */
export const framedContents: Area = {
  routes: [contentRoutes],
  texts: {
    sequencer: {
      sequencerDiplomaNotAvailable: [
        'Your diploma will be here when all other pages in the menu have a tick.',
        'Ditt diplom finns här när alla andra sidor i menyn har en bock.',
      ],
      printable_diploma: ['Printable diploma', 'Diplom för utskrift'],
    },
  },
};
