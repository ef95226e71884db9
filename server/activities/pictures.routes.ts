/*
 * Answers picture requests for activities and news at two addresses, which differ in the form they
 * pass on for drawing.
 */
import type { FastifyInstance } from 'fastify';
import type { ActivityType } from '../../src/app/activities/data/activity.ts';
import { news } from '../company/news.ts';
import { sendCover, sendDrawing } from '../core/pictures.ts';
import { activityAt } from './activities.routes.ts';

/** The pictures of everything that there is to learn or to read: for lists, and for the heads of pages. */
export function pictureRoutes(server: FastifyInstance): void {
  for (const [address, form] of [
    ['/activities/image.png', 'tile'],
    ['/activities/billboard.png', 'band'],
  ] as const) {
    server.get<{ Querystring: { classid?: string; type?: ActivityType; imageType?: string } }>(
      address,
      ({ query: { type = 'SEQUENCER', classid, imageType } }, reply) => {
        // A missing classid becomes NaN, which equals no id, so a news request without one falls
        // through to the cover.
        const id = Number(classid);
        const shown =
          type === 'NEWS' ? news.find((item) => item.classid === id) : activityAt(type, id);
        const picture = shown?.picture;
        // An item without a picture gets a cover instead of a 404. With classid 12 and no type,
        // the cover is made from the text SEQUENCER 12.
        if (!picture) return sendCover(reply, `${type} ${classid}`);
        return sendDrawing(reply, picture, form, imageType === 'BILLBOARD_BACKGROUND');
      },
    );
  }
}
