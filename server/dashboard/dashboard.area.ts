import type { FastifyInstance } from 'fastify';
import type {
  StoreFrontItem,
  StoreFrontWidget,
} from '../../src/app/activities/data/store-front-item.ts';
import type { Area } from '../core/area.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { storeFront } from './store-front.ts';

const widgets: StoreFrontWidget[] = [{ id: 17, type: 'STOREFRONT_STOREFRONT' }];

function dashboardRoutes(server: FastifyInstance): void {
  server.get('/webservices/core/dashboard/list', () => ({ widgets }));

  server.get<{ Params: { widget: string } }>(
    '/webservices/storefront/items/:widget',
    (request): StoreFrontItem[] =>
      storeFront.map(({ title, ...item }) => ({
        ...item,
        title: inLanguage(title, personOf(request).language),
      })),
  );
}

export const dashboard: Area = {
  routes: [dashboardRoutes],
  texts: { storefront: { featured_items: ['Featured', 'Utvalt'] } },
};
