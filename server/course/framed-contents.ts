import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFiles from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import type { Area } from '../core/area.ts';
import { languageOf } from '../core/texts.ts';

const CONTENTS = join(import.meta.dirname, 'contents');

/** Packages and old contents: pages that hold their texts in both languages, and show one. */
function contentRoutes(server: FastifyInstance): void {
  server.register(serveFiles, {
    root: CONTENTS,
    prefix: '/course-contents/',
    decorateReply: false,
  });

  server.get<{ Params: { name: string } }>(
    '/course-contents/:name(^\\w+$)/index.html',
    async (request, reply) => {
      const file = join(CONTENTS, request.params.name, 'index.html');
      const page = await readFile(file, 'utf8').catch(() => undefined);
      if (!page) return reply.code(404).send();
      return reply
        .type('text/html; charset=utf-8')
        .send(page.replace('lang="en"', `lang="${languageOf(request)}"`));
    },
  );

  server.get('/ng/sequencer-ng/appscolauncher/appscolauncher.html', async (_, reply) =>
    reply
      .type('text/html; charset=utf-8')
      .send(await readFile(join(CONTENTS, 'launcher/index.html'), 'utf8')),
  );
}

/** What plays in a frame: packages, old contents and diplomas. */
export const framedContents: Area = {
  routes: [contentRoutes],
  texts: {
    sequencer: {
      sequencerDiplomaNotAvailable: [
        'Your diploma will be here when you have passed the course.',
        'Ditt diplom finns här när du har klarat kursen.',
      ],
      printable_diploma: ['Printable diploma', 'Diplom för utskrift'],
    },
  },
};
