/*
 * Lets people restart an activity, open its surveys and fetch certificates. The handlers start
 * from the person of the session: an enrolment id is looked up among that person's own enrolments,
 * an activity address goes through findForPerson, and certificates leave the check to
 * sendCertificate. A survey gets its enrolment at the moment somebody asks for its instance id,
 * not when the surveys are listed.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findActivity } from '../company/activities.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { advance, enrol, enrolmentOf, enrolmentsOf, renew } from '../company/enrolments.ts';
import { personOf } from '../core/sessions.ts';
import { activityRecord } from './activity-record.ts';
import { findForPerson, type ActivityAddress } from './activities.routes.ts';
import { sendCertificate } from './certificates.ts';

/** What people do with their activities, beside learning: renew, answer, print. */
export function progressRoutes(server: FastifyInstance): void {
  server.get<WithId>('/webservices/recurrenttraining/restart/:id', (request, reply) => {
    const enrolment = ownEnrolment(request);
    if (!enrolment) return reply.code(404).send();
    // The assertion relies on each enrolment pointing to an activity that still exists; removing
    // an activity that people are enrolled in would break this.
    const activity = findActivity(enrolment.activity)!;
    return reply.send(activityRecord(personOf(request), activity, renew(enrolment)));
  });

  server.get<ActivityAddress>(
    '/webservices/activities/activity/:type/:classid/:instanceid/surveys',
    (request, reply) => {
      const found = findForPerson(request);
      if (!found) return reply.code(404).send();
      // An activity without surveys answers with an empty list; the 404 above is for an activity
      // that isn't found.
      const surveys = (found.activity.surveys ?? []).map((key) => findActivity(key)!);
      return reply.send(surveys.map((survey) => activityRecord(personOf(request), survey)));
    },
  );
  server.get<ActivityAddress & { Params: { survey: string } }>(
    '/webservices/survey/instanceid/:type/:classid/:instanceid/:survey',
    (request, reply) => {
      const classid = Number(request.params.survey);
      // The survey has to belong to the activity in the address, so the classid of an unrelated
      // survey gives a 404.
      const survey = findForPerson(request)?.activity.surveys?.find(
        (one) => one.classid === classid,
      );
      if (!survey) return reply.code(404).send();
      const person = personOf(request);
      // An existing enrolment is reused, so its id stays the same however often the survey is
      // opened; a new one is made just for the first visit.
      const own = enrolmentOf(person, survey) ?? enrol({ person: person.id, activity: survey });
      return reply.send({ instanceId: own.id });
    },
  );

  server.get<{ Querystring: { instanceid?: string } }>(
    '/activities/certificate.pdf',
    (request, reply) => sendCertificate(request, reply, Number(request.query.instanceid)),
  );
  // Does the same as the address above; the enrolment id merely arrives under another query name.
  server.get<{ Querystring: { id?: string } }>(
    '/activities/educationplan/certificate.pdf',
    (request, reply) => sendCertificate(request, reply, Number(request.query.id)),
  );

  /** Stands in for work on an activity, for tests: with `percent` 100, it's passed. */
  server.post<WithId & { Params: { percent: string } }>(
    '/demonstration/advance/:id/:percent',
    (request, reply) => {
      const enrolment = ownEnrolment(request);
      const percent = Number(request.params.percent);
      // A text such as abc becomes NaN and stops here, before it could be stored as progress.
      if (!enrolment || !Number.isFinite(percent)) return reply.code(404).send();
      advance(enrolment, percent);
      return reply.send(activityRecord(personOf(request), findActivity(enrolment.activity)!));
    },
  );
}

interface WithId {
  Params: { id: string };
}

/**
 * Searching the person's own enrolments is what limits restart and advance to their owner:
 * somebody else's id gives undefined, and the callers turn that into a 404.
 */
const ownEnrolment = (request: FastifyRequest<WithId>): Enrolment | undefined =>
  enrolmentsOf(personOf(request)).find(({ id }) => id === Number(request.params.id));
