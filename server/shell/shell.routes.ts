import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasFrontEnd2, MANAGER } from '../company/person.ts';
import { leads, spaces } from '../company/spaces.ts';
import { sendCover } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { menu, shortcuts } from './menus.ts';

/** What the frames around every screen show: menus, the front page's route, pictures, the basket. */
export function shellRoutes(server: FastifyInstance): void {
  const menuFor = (request: FastifyRequest, frontEnd: 1 | 2) => {
    const person = personOf(request);
    return menu
      .filter((entry) => !entry.forManagers || person.roles.includes(MANAGER))
      .filter((entry) => !entry.forFacilitators || spaces.some((space) => leads(person, space)))
      .filter((entry) => (frontEnd === 2 ? entry.v2Link : (entry.link ?? hasFrontEnd2(person))))
      .map(({ text, link, v2Link, hiddenonsmall, hiddenondevices }) => {
        const target = (frontEnd === 2 ? v2Link : (link ?? v2Link)) ?? '';
        return {
          text: inLanguage(text, person.language),
          link: target,
          routerLink: !/^https:|^\/ng\//.test(target),
          disabled: false,
          hiddenonsmall: hiddenonsmall ?? false,
          hiddenondevices: hiddenondevices ?? false,
        };
      });
  };
  // Front end 2 shows the first list, and takes from the second one what it has a screen for.
  server.get('/webservices/core/dashboard/navigationitems', (request) => menuFor(request, 1));
  server.get('/webservices/core/dashboard/navigationmenuitems', (request) => menuFor(request, 2));
  server.get('/webservices/core/dashboard/bottomnavigationitems', (request) =>
    shortcuts.map((item) => ({ ...item, text: inLanguage(item.text, personOf(request).language) })),
  );

  server.get('/webservices/core/dashboard/defaultfront', (request) => ({
    value: hasFrontEnd2(personOf(request)) ? 'v2/activities' : 'front',
  }));
  server.get('/webservices/core/dashboard/profile/enabled', () => ({ value: 'true' }));
  server.get('/webservices/core/dashboard/logouttext', (request) => ({
    value: inLanguage(['Sign out', 'Logga ut'], personOf(request).language),
  }));

  server.get('/webservices/webshop/basket/redirect', (request) => personOf(request).basket ?? 0);

  // The pictures behind the heads of pages, which go well with the platform's red and with the blue
  // of the other skin.
  server.get('/public/gfx/*', (_, reply) => sendCover(reply, 'sunset'));
  server.get('/public/gfx/tovekamp/*', (_, reply) => sendCover(reply, 'harbour'));
}
