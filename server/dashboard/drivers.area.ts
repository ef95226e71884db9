/*
 * Lists the drivers for managers, with their contact details. The route goes through the subgroups
 * of DRIVERS and makes one entry for each member, adding the group's title in the reader's
 * language. The result is one flat list in the order of the groups.
 */
import type { FastifyInstance } from 'fastify';
import type { DriverEntry } from '../../src/app/widgets/drivers/driver-entry.ts';
import { DRIVERS, subgroupsOf } from '../company/groups.ts';
import { membersOf } from '../company/people.ts';
import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

function driverRoutes(server: FastifyInstance): void {
  // Entries belong to memberships rather than people: a driver in two subgroups appears twice,
  // each time with another group.
  server.get('/webservices/lindqvarncore/mydrivers', (request): DriverEntry[] =>
    subgroupsOf(DRIVERS).flatMap((group) =>
      membersOf(group).map(({ username, firstname, lastname, email, work }) => ({
        username,
        firstname,
        lastname,
        email,
        mobileNumber: work.phone,
        kessmorGroup: inLanguage(group.title, personOf(request).language),
      })),
    ),
  );
}

/** Those who bring the goods to the shops. */
export const drivers: Area = {
  routes: [driverRoutes],
  guard: requireManager,
  texts: {
    lindqvarncore: {
      mydrivers: ['My drivers', 'Mina förare'],
      username: ['User name', 'Användarnamn'],
      firstname: ['First name', 'Förnamn'],
      lastname: ['Last name', 'Efternamn'],
      email: ['Email', 'E-post'],
      mobileNumber: ['Mobile', 'Mobil'],
      kessmorGroup: ['Group', 'Grupp'],
    },
  },
};
