/*
 * Lets managers see, buy, reduce, hand out and take back course licences. The purchases in
 * licencePurchases are the shared state: the reading routes turn them into records in the reader's
 * language, and the posting routes change them. Before it buys, reduces or hands out anything, a
 * route checks the whole request, so a refusal leaves everything as it was. The number of free
 * licences is derived each time from the amount and the holders.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import type {
  CourseLicense,
  LicenseAssignment,
  LicenseProduct,
} from '../../src/app/widgets/licences/course-license.ts';
import { formatDate } from '../activities/activity-record.ts';
import {
  buyLicences,
  giveLicence,
  licencePurchases,
  licensedCourses,
  takeLicenceBack,
  type LicencePurchase,
} from '../company/licences.ts';
import { findPerson } from '../company/people.ts';
import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

const refuse = (reply: FastifyReply, localizedMessage: string): FastifyReply =>
  reply.code(400).send({ localizedMessage });

/**
 * Ids arrive as text. Text that isn't a number becomes NaN, which equals no id, so the routes
 * answer it with 404 as they do an unknown purchase.
 */
const purchaseWithId = (id: string): LicencePurchase | undefined =>
  licencePurchases.find((purchase) => purchase.id === Number(id));

/**
 * Must not fall below 0. Reducing and handing out both compare with this number before they change
 * the purchase.
 */
const freeOf = ({ amount, holders }: LicencePurchase): number => amount - holders.length;

/**
 * The upper bound is 1000 for buying and the number of free licences for reducing. Fractions and
 * text that isn't a number fail as well, since Number turns the latter into NaN. When nothing is
 * free, no amount passes.
 */
const isAmount = (amount: number, most = 1000): boolean =>
  Number.isInteger(amount) && amount >= 1 && amount <= most;

function licenceRoutes(server: FastifyInstance): void {
  const root = '/webservices/licensemanager';

  server.get(`${root}/licenses`, (request): CourseLicense[] => {
    const reader = personOf(request);
    return licencePurchases.map((purchase) => ({
      id: purchase.id,
      product: inLanguage(purchase.course.title, reader.language),
      assigned: purchase.holders.length,
      unassigned: freeOf(purchase),
      effectiveDateFormatted: formatDate(purchase.validFrom, reader),
      createdDateFormatted: formatDate(purchase.bought, reader),
    }));
  });
  server.get(`${root}/products/`, (request): LicenseProduct[] =>
    licensedCourses.map(({ classid, title }) => ({
      id: classid,
      title: inLanguage(title, personOf(request).language),
    })),
  );
  server.get<{ Params: { id: string } }>(`${root}/assignments/:id`, (request, reply) => {
    const reader = personOf(request);
    const purchase = purchaseWithId(request.params.id);
    if (!purchase) return reply.code(404).send();
    const product = inLanguage(purchase.course.title, reader.language);
    // The id is that of the holder's entry, not of the person. It's what removeuserlicense looks
    // for when the licence is taken back.
    const assignments: LicenseAssignment[] = purchase.holders.map(({ id, person, since }) => ({
      id,
      product,
      username: person.username,
      firstname: person.firstname,
      lastname: person.lastname,
      assignedDateFormatted: formatDate(since, reader),
    }));
    return reply.send(assignments);
  });

  server.post<{ Body: { productId: string; amount: string } }>(
    `${root}/licenses/buy`,
    ({ body }, reply) => {
      const course = licensedCourses.find(({ classid }) => classid === Number(body.productId));
      const amount = Number(body.amount);
      if (!course || !isAmount(amount)) return refuse(reply, 'You can buy 1 to 1000 licences.');
      buyLicences(course, amount);
      return reply.send(true);
    },
  );
  server.post<{ Body: { id: string; amount: string } }>(
    `${root}/licenses/reduce`,
    ({ body }, reply) => {
      const purchase = purchaseWithId(body.id);
      if (!purchase) return reply.code(404).send();
      const amount = Number(body.amount);
      const free = freeOf(purchase);
      // Only free licences can be given up. With 10 bought and 7 given, 3 are free: an amount of 3
      // passes, while 4 and 0 are refused.
      if (!isAmount(amount, free)) return refuse(reply, `${free} of these licences are free.`);
      // Changes the shared purchase itself, so the next list of licences shows the new amount.
      purchase.amount -= amount;
      return reply.send(true);
    },
  );
  server.post<{ Body: { usernames: string; licenseid: string } }>(
    `${root}/assignuserlicenses`,
    ({ body }, reply) => {
      const purchase = purchaseWithId(body.licenseid);
      if (!purchase) return reply.code(404).send();
      // Drops blank parts, such as the one after a trailing comma, which would otherwise be
      // reported as unknown names.
      const names = body.usernames.split(',').filter((name) => name.trim());
      const unknown = names.filter((name) => !findPerson(name));
      // One unknown name refuses the whole request, and the message lists all such names. The
      // lookups below can therefore count on finding somebody.
      if (unknown.length) return refuse(reply, `Nobody is called ${unknown.join(', ')}.`);
      // A person named twice takes only one licence, as the set holds each person object once.
      const people = new Set(names.map((name) => findPerson(name)!));
      // Those who already have a licence from this purchase are left out before the count. With 2
      // free, a request for two new people and one holder still fits.
      for (const { person } of purchase.holders) people.delete(person);
      const free = freeOf(purchase);
      // Has to come before the first licence is given, so that either all the people get one or
      // nobody does.
      if (people.size > free) return refuse(reply, `Only ${free} of these licences are free.`);
      for (const person of people) giveLicence(purchase, person);
      return reply.send(true);
    },
  );
  server.post<{ Body: { assignmentid: string } }>(
    `${root}/removeuserlicense`,
    ({ body }, reply) => {
      // The request names only the assignment, not its purchase, so the purchases are all
      // searched. An id that no holder has changes nothing and is answered with true as well,
      // which makes a repeated request harmless.
      for (const purchase of licencePurchases) {
        const holder = purchase.holders.find(({ id }) => id === Number(body.assignmentid));
        if (holder) takeLicenceBack(purchase, holder);
      }
      return reply.send(true);
    },
  );
}

/** What the company pays by the head, and for whom. */
export const licences: Area = {
  routes: [licenceRoutes],
  guard: requireManager,
  texts: {
    licensemanager: {
      licensemanager: ['Licences', 'Licenser'],
      licensemanager_assignments: ['Who has a licence', 'Vem som har en licens'],
      product: ['Course', 'Kurs'],
      assigned: ['Given', 'Tilldelade'],
      unassigned: ['Free', 'Lediga'],
      valid_from: ['Valid from', 'Giltiga från'],
      created_date: ['Bought', 'Köpta'],
      buy_licenses: ['Buy licences', 'Köp licenser'],
      buy_amount: ['How many', 'Antal'],
      buy_license_confirm: ['Buy', 'Köp'],
      reduce_license: ['Give up free licences', 'Lämna tillbaka lediga licenser'],
      reduce_amount: ['How many', 'Antal'],
      reduce_license_confirm: ['Give up', 'Lämna tillbaka'],
      assign_license: ['Give licences to people', 'Ge licenser till medarbetare'],
      assign_license_confirm: ['Give', 'Ge'],
      username: ['User name', 'Användarnamn'],
      username_example: [
        'One in each line:\nlearner\nclassic',
        'Ett på varje rad:\nlearner\nclassic',
      ],
      firstname: ['First name', 'Förnamn'],
      lastname: ['Last name', 'Efternamn'],
      assigned_date: ['Since', 'Sedan'],
      remove_license: ['Take a licence back', 'Ta tillbaka en licens'],
      remove_license_confirm: ['Take back', 'Ta tillbaka'],
    },
  },
};
