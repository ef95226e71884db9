/*
 * Serves the widgets of a dashboard and lets people say which store they work in. Dashboards are
 * read through dashboardOf, which decides what a person may see. The store routes work on the
 * person's own groups: one reads the current store from them, and the other replaces it, so that
 * the next read gives the new choice.
 */
import type { FastifyInstance } from 'fastify';
import { groups, subgroupsOf, SHOPS, type Group } from '../company/groups.ts';
import type { Area } from '../core/area.ts';
import { refuse } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { dashboardOf } from './dashboards.ts';

/** The dashboards themselves, and the store that one client's learners confirm on them. */
function dashboardRoutes(server: FastifyInstance): void {
  // The three addresses share one handler. Without an id it gives the person's own dashboard;
  // numbers and codes are looked up alike.
  for (const address of ['list', 'list/:id', 'code/:id']) {
    server.get<{ Params: { id?: string } }>(
      `/webservices/core/dashboard/${address}`,
      (request, reply) => {
        const widgets = dashboardOf(personOf(request), request.params.id);
        return widgets
          ? { widgets }
          : refuse(reply, 403, [
              'There is no such page, or it isn’t for you.',
              'Sidan finns inte, eller är inte för dig.',
            ]);
      },
    );
  }

  server.get('/webservices/core/user/lastlogin', () => 45);

  server.get('/webservices/sovraneregistration/usergroups', (request) => {
    const { groups: joined, language } = personOf(request);
    const stores = subgroupsOf(SHOPS);
    const record = ({ id, title }: Group) => ({ id, title: inLanguage(title, language) });
    // Somebody who belongs to no store gets the parent group instead.
    const store = stores.find(({ id }) => joined.includes(id)) ?? SHOPS;
    const { id, title } = record(store);
    return { id, title: `shop_${title}`, children: stores.map(record) };
  });
  server.get<{ Params: { id: string } }>(
    '/webservices/sovraneregistration/usergroups/:id',
    (request, reply) => {
      const chosen = groups.find(({ id }) => id === Number(request.params.id));
      // Only direct children of SHOPS may be chosen. An unknown id has no parent and fails the
      // same test.
      if (chosen?.parent !== SHOPS.id) return reply.code(404).send();
      const person = personOf(request);
      const isStore = (group: number) => subgroupsOf(SHOPS).some(({ id }) => id === group);
      // Any earlier store goes and other groups stay: with store A and group X, choosing B gives B
      // and X.
      person.groups = [chosen.id, ...person.groups.filter((group) => !isStore(group))];
      return true;
    },
  );
}

export const dashboard: Area = {
  routes: [dashboardRoutes],
  texts: {
    sovraneregistration: {
      currentCompany: ['You work at', 'Du arbetar på'],
      databaseMaintenance: [
        'We are putting our records in order.',
        'Vi håller på att ordna våra register.',
      ],
      pleaseConfirm: ['Please tell us which store is yours.', 'Tala om vilken butik som är din.'],
      selectStore: ['This is my store', 'Det här är min butik'],
    },
  },
};
