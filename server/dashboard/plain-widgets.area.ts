import type { FastifyInstance } from 'fastify';
import type { Area } from '../core/area.ts';
import { WIDGETS } from './dashboards.ts';

function plainWidgetRoutes(_server: FastifyInstance): void {
  // None yet
}

/** The widgets that show a single thing each: news, dates, courses, videos, links, the profile. */
export const plainWidgets: Area = {
  routes: [plainWidgetRoutes],
  settings: {
    widgetProperties: {
      [WIDGETS.onlyNews]: { viewoptions: 'News' },
      [WIDGETS.onlyFeeds]: { viewoptions: 'RSS' },
    },
  },
};
