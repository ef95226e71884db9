import type { FastifyInstance } from 'fastify';
import type { Area } from '../core/area.ts';

function plainWidgetRoutes(_server: FastifyInstance): void {
  // None yet
}

/** The widgets that show a single thing each: a welcome, the profile, a video, links, dates. */
export const plainWidgets: Area = {
  routes: [plainWidgetRoutes],
};
