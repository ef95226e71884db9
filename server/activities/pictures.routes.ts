import type { FastifyInstance } from 'fastify';
import type { ActivityType } from '../../src/app/activities/data/activity.ts';
import { sendCover, sendDrawing } from '../core/pictures.ts';
import { activityAt } from './activities.routes.ts';

/** The pictures of everything that there is to learn: for lists, and for the heads of pages. */
export function pictureRoutes(server: FastifyInstance): void {
  for (const [address, form] of [
    ['/activities/image.png', 'tile'],
    ['/activities/billboard.png', 'band'],
  ] as const) {
    server.get<{ Querystring: { classid?: string; type?: ActivityType } }>(
      address,
      ({ query: { type = 'SEQUENCER', classid } }, reply) => {
        const picture = activityAt(type, Number(classid))?.picture;
        return picture ? sendDrawing(reply, picture, form) : sendCover(reply, `${type} ${classid}`);
      },
    );
  }
}
