/*
 * Shows offers by subject and lets people take them or give them back. Nothing is stored on the
 * offer itself: whether somebody has it is worked out anew from their enrolments, through the
 * takenFrom that registering leaves on them, and after that from their requests. Registering
 * therefore changes one of those two lists and then builds the record again to show the result.
 */
import type { FastifyInstance } from 'fastify';
import type { Activity, CatalogueEntry } from '../../src/app/activities/data/activity.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { activities, findActivity } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrol, enrolmentsOf, leave } from '../company/enrolments.ts';
import { nameOf, type Person } from '../company/person.ts';
import { approverOf, requestOf, requests } from '../company/requests.ts';
import { tags } from '../company/tags.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

interface WithId {
  Params: { id: string };
}

/** What people can take, ask for and give back. */
export function catalogueRoutes(server: FastifyInstance): void {
  const mine = '/webservices/activities/user/coursecatalog';
  server.get(`${mine}/tags`, (request) =>
    tags
      .filter(({ id }) => offersWith(id).length > 0)
      .map(({ id, title }) => ({ id, title: inLanguage(title, personOf(request).language) })),
  );
  server.get<WithId>(`${mine}/tag/:id`, (request) =>
    offersWith(Number(request.params.id)).map((offer) => tileOf(personOf(request), offer)),
  );

  // Finds entries of type CATALOGUE alone, although the lists by subject also hold courses with
  // classes and other activities marked for the catalogue.
  const entryAt = ({ id }: WithId['Params']): CompanyActivity | undefined =>
    findActivity({ type: 'CATALOGUE', classid: Number(id) });

  server.get<WithId>('/webservices/catalogue/activity/:id', (request, reply) => {
    const entry = entryAt(request.params);
    return entry ? reply.send(entryRecord(personOf(request), entry)) : reply.code(404).send();
  });
  server.get<WithId>('/webservices/catalogue/activity/:id/register', (request, reply) => {
    const person = personOf(request);
    const entry = entryAt(request.params);
    if (!entry) return reply.code(404).send();
    // Just an untouched offer can be registered for. A second call finds PENDING, APPROVED or
    // DENIED, adds nothing and simply returns the current record.
    if (entryRecord(person, entry).approved === 'UNDEFINED') {
      if (entry.approval) {
        // With approval needed, there is a request but no enrolment yet.
        requests.push({ person: person.id, entry: entry.classid, state: 'PENDING' });
      } else {
        // takenBy recognises the enrolment by this pair, and removeactivity refuses enrolments
        // without it. The assertion below needs an offer without approval to bring an activity.
        const takenFrom = { type: entry.type, classid: entry.classid };
        enrol({ person: person.id, activity: entry.brings!, takenFrom });
      }
    }
    return reply.send(entryRecord(person, entry));
  });
  server.post<WithId>('/webservices/catalogue/removeactivity/:id', (request, reply) => {
    const taken = enrolmentsOf(personOf(request)).find(
      ({ id }) => id === Number(request.params.id),
    );
    // People can give back what they took from the catalogue; an enrolment that came about in
    // another way gives a 404, as does one of somebody else.
    if (!taken?.takenFrom) return reply.code(404).send();
    leave(taken);
    return reply.send(true);
  });
}

const offersWith = (tag: number): CompanyActivity[] =>
  activities
    .filter(({ type, classes, inCatalogue }) => type === 'CATALOGUE' || classes || inCatalogue)
    .filter(({ tags: its = [] }) => its.includes(tag));

/**
 * If an offer was taken more than once, the last enrolment in the list counts.
 */
const takenBy = (person: Person, entry: CompanyActivity): Enrolment | undefined =>
  enrolmentsOf(person).findLast(
    ({ takenFrom }) => takenFrom?.type === entry.type && takenFrom.classid === entry.classid,
  );

/** Shows how the person stands with what the offer brings. */
function tileOf(person: Person, offer: CompanyActivity): Activity {
  const taken = takenBy(person, offer);
  const record = activityRecord(person, taken ? findActivity(taken.activity)! : offer);
  // The progress comes from the course that was taken, but type and classid stay those of the
  // offer, so that the tile still leads to the catalogue entry.
  return { ...record, type: offer.type, classid: offer.classid };
}

function entryRecord(
  person: Person,
  entry: CompanyActivity,
): CatalogueEntry & { approvedBy: string } {
  const taken = takenBy(person, entry);
  // An enrolment outweighs any request: somebody who has the course is APPROVED even if a request
  // says PENDING. Without either, the state is UNDEFINED, which is what opens the way to register.
  const approved = taken ? 'APPROVED' : (requestOf(person, entry.classid)?.state ?? 'UNDEFINED');
  const approver = approverOf(person, entry.classid);
  // While a request waits, the approver's name is held back, since nobody has decided yet.
  const isDecided = approved === 'APPROVED' || approved === 'DENIED';
  return {
    ...activityRecord(person, entry),
    classid: entry.classid,
    instanceid: taken?.id ?? -1,
    wrappedType: entry.brings?.type,
    wrappedClassid: entry.brings?.classid,
    wrappedInstanceid: taken?.id ?? -1,
    approval: entry.approval ?? 'USER',
    approved,
    approvedBy: approver && isDecided ? nameOf(approver) : '',
  };
}
