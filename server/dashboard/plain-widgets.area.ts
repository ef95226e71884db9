/*
 * Answers the dashboard widgets that need no more than a lookup: the welcome text, the links to
 * suppliers with their pictures, and the video. Texts come in the language of the person signed
 * in. The supplier links and the picture route belong together, as a thumbnail names the path
 * under /vfs where its picture is served. The area adds the calendar's routes to these.
 */
import type { FastifyInstance } from 'fastify';
import type { SupplierLink } from '../../src/app/dashboard/supplier-links/supplier-link.ts';
import type { WidgetVimeoVideo } from '../../src/app/dashboard/video/widget-vimeo-video.ts';
import type { WelcomePageContent } from '../../src/app/dashboard/welcome-page/welcome-page-content.ts';
import { suppliers } from '../company/suppliers.ts';
import { welcomePage } from '../company/welcome-page.ts';
import type { Area } from '../core/area.ts';
import { sendDrawing } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { calendarRoutes } from './calendar.routes.ts';
import { WIDGETS } from './dashboards.ts';

function plainWidgetRoutes(server: FastifyInstance): void {
  server.get('/webservices/welcomepage/widget', (request): WelcomePageContent => {
    const { language } = personOf(request);
    return {
      title: inLanguage(welcomePage.title, language),
      body: inLanguage(welcomePage.body, language),
    };
  });

  // A supplier whose picture is "a.png" gets the thumbnail "suppliers/a.png", which the route
  // below serves under /vfs. One without a picture gets an empty thumbnail.
  server.get('/webservices/core/supplierlink', (request): SupplierLink[] =>
    suppliers.map(({ name, link, picture }) => ({
      title: inLanguage(name, personOf(request).language),
      link,
      thumbnail: picture ? `suppliers/${picture}` : '',
    })),
  );
  server.get<{ Params: { picture: string } }>('/vfs/suppliers/:picture', (request, reply) => {
    // The name must be that of a listed supplier before anything is drawn, so other names end in
    // 404.
    const supplier = suppliers.find(({ picture }) => picture === request.params.picture);
    return supplier?.picture ? sendDrawing(reply, supplier.picture) : reply.code(404).send();
  });

  // The id in the path is that of a widget, not of a video. Any id other than WIDGETS.video gets
  // the video id 0, and so does text that isn't a number.
  server.get<{ Params: { id: string } }>(
    '/webservices/vimeo/widgetvideo/:id',
    ({ params }): WidgetVimeoVideo => ({
      id: Number(params.id) === WIDGETS.video ? 76979871 : 0,
      link: '',
    }),
  );
}

/** The widgets that show a single thing each: a welcome, the profile, a video, links, dates. */
export const plainWidgets: Area = {
  routes: [plainWidgetRoutes, calendarRoutes],
  texts: {
    core: { supplierlinks: ['Our suppliers', 'Våra leverantörer'] },
    profile: { viewMyProfile: ['My profile', 'Min profil'] },
    zoruzazozirudav: {
      upcoming_sessions: ['Where you are expected', 'Här är du väntad'],
      day: ['Day', 'Dag'],
      time: ['Time', 'Tid'],
    },
  },
};
