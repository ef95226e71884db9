/*
 * Answers the phone app's questions about updates and hands out codes for the store. Two records
 * in memory carry the state: how many codes each country has left, and which link each person got.
 * Both start afresh with the server.
 */
import type { FastifyInstance } from 'fastify';
import type { Person } from '../company/person.ts';
import { personOf } from './sessions.ts';

/** How many codes for the privately distributed phone app are left in each store country. */
const codesLeft: Record<string, number> = { Sweden: 12, 'United Kingdom': 25, Ireland: 0 };
/**
 * Keyed by the Person object itself, not by its id, so a copy of somebody's record would find no
 * code.
 */
const codes = new Map<Person, string>();

const STORE = 'https://example.com/velmora-demonstration-app';
const NO_UPDATE = {
  updateAvailable: false,
  clientVersionString: '1.0.0',
  storeVersionString: '1.0.0',
  updateLink: STORE,
};

/** Versions of the phone app, and the codes with which people get it from the store. */
export function appStoreRoutes(server: FastifyInstance): void {
  server.get('/webservices/core/updatetool/checkapp/:version', () => NO_UPDATE);
  server.get('/webservices/core/updatetool/checkandroidapp', () => NO_UPDATE);
  server.get('/webservices/core/updatetool/checkiosapp', () => NO_UPDATE);

  server.get('/webservices/core/redeemcodes/countries', () => Object.keys(codesLeft));
  server.get<{ Params: { country: string } }>(
    '/webservices/core/redeemcodes/count/:country',
    ({ params }) => ({ count: codesLeft[params.country] ?? 0 }),
  );
  server.get('/webservices/core/redeemcodes/list', () => [...codes.values()]);
  server.get('/webservices/core/redeemcodes/codeforuser', (request) =>
    codes.has(personOf(request)),
  );

  server.get<{ Params: { country: string } }>(
    '/webservices/core/redeemcodes/next/:country',
    (request, reply) => {
      const { country } = request.params;
      // A country that isn't in the table is treated like Ireland, which has none left: both get a
      // 404.
      const left = codesLeft[country] ?? 0;
      if (left === 0) return reply.code(404).send({ localizedMessage: 'No codes left.' });
      codesLeft[country] = left - 1;
      // Takes the count from before the subtraction. The first code for Sweden ends in SW-12 and
      // leaves 11.
      const link = `${STORE}?code=DEMO-${country.slice(0, 2).toUpperCase()}-${left}`;
      codes.set(personOf(request), link);
      return reply.send({ link });
    },
  );
  // Answers whether there was a code to delete. The country's count stays as it is.
  server.get('/webservices/core/redeemcodes/delete', (request) => codes.delete(personOf(request)));
}
