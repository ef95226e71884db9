import type { FastifyInstance } from 'fastify';
import { sendCover } from '../core/pictures.ts';

/** The pictures of everything that there is to learn. */
export function pictureRoutes(server: FastifyInstance): void {
  for (const address of ['/activities/image.png', '/activities/billboard.png']) {
    server.get<{ Querystring: { classid?: string; type?: string } }>(address, ({ query }, reply) =>
      sendCover(reply, `${query.type} ${query.classid}`),
    );
  }
}
