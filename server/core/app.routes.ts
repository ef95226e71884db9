import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFiles from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';

const APP = join(import.meta.dirname, '../../dist');

/** The hash of what these addresses hold is part of them, so it never changes. */
const HASHED = /\/(chunk|main|styles)-[\w-]{8}\.(css|js)$|\?hash=/;

const setHeaders = (reply: FastifyReply): void => {
  if (HASHED.test(reply.request.url)) {
    reply.header('cache-control', 'public, max-age=31536000, immutable');
  }
};

/** The built app, and the addresses of its host page. */
export function appRoutes(server: FastifyInstance): void {
  server.register(serveFiles, { root: APP, prefix: '/ng/', setHeaders });
  // The platform has the same files among those of its framework, too.
  server.register(serveFiles, { root: APP, prefix: '/ng/core-ng/', decorateReply: false });

  for (const address of ['/', '/ng']) {
    server.get(address, (_, reply) => reply.redirect('/ng/'));
  }

  // The sign-in page is the host page too, opened at the sign-in screen.
  server.get('/ng/login.html', async (_, reply) => {
    const hostPage = await readFile(join(APP, 'index.html'), 'utf8');
    const openSignIn = `<script>location.hash ||= '#/login';</script>`;
    return reply
      .type('text/html; charset=utf-8')
      .send(hostPage.replace('<head>', `<head>${openSignIn}`));
  });
  server.get('/formlogin/', (_, reply) => reply.redirect('/ng/login.html'));
}
