/*
 * Serves the on-the-job widget: searches for courses and people, lists of registrations, the
 * changes a manager makes to them, and the files that belong to them. Requests pass through
 * userInCare wherever they concern a single person, so a manager reaches no one outside
 * peopleInCareOf. The two routes that change registrations finish their checks first, then write
 * the note, then hand the registration to changeFiles. An upload is a separate, earlier request:
 * it stores the file, and a later form attaches it by its path.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { OnTheJobStatus, OnTheJobUser } from '../../src/app/widgets/on-the-job/on-the-job.ts';
import { fileAt } from '../company/files.ts';
import { type JobCourse, jobCourses } from '../company/job-courses.ts';
import {
  attachFile,
  hasCompleted,
  type JobNote,
  type JobRegistration,
  jobRegistrations,
  noteOnTheJob,
  registerOnTheJob,
} from '../company/job-registrations.ts';
import { peopleInCareOf } from '../company/managers.ts';
import type { Person } from '../company/person.ts';
import { formOf } from '../core/body.ts';
import { keepUpload } from '../core/files.routes.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import {
  dayOf,
  findGroups,
  findUsers,
  hasTitle,
  isWithin,
  peopleWithin,
  type Period,
  userRecord,
} from './manager-searches.ts';
import { courseRecord, fileRecord, mayApprove, registrationRecord } from './on-the-job-records.ts';

const WIDGET = '/webservices/onthejob/widget';

interface WithId {
  Params: { id: string };
}
interface Note {
  date: string;
  status: OnTheJobStatus;
}

/** What people learn at work, as their managers look it up and note it. */
export function onTheJobRoutes(server: FastifyInstance): void {
  // The count beside each course covers completed registrations of this manager's people within
  // the period, not all registrations there are.
  server.get<{ Querystring: Period & { query: string } }>(`${WIDGET}/coursesearch`, (request) => {
    const manager = personOf(request);
    // Whatever is left of the query string once the search text is taken out serves as the period.
    const { query, ...period } = request.query;
    return jobCourses
      .filter(({ title }) => hasTitle(inLanguage(title, manager.language), query))
      .map((course) => courseRecord(course, manager, completed(course, manager, period).length));
  });
  // The whole query string is the period here. An unknown course gives 404, a known one that
  // nobody has completed an empty list.
  server.get<WithId & { Querystring: Period }>(`${WIDGET}/registrations/:id`, (request, reply) => {
    const manager = personOf(request);
    const course = courseWithId(request.params.id);
    return course
      ? completed(course, manager, request.query).map((one) => registrationRecord(one, manager))
      : reply.code(404).send();
  });

  server.get<{ Querystring: Partial<OnTheJobUser> }>(`${WIDGET}/usersearch`, (request) =>
    findUsers(personOf(request), request.query),
  );
  server.get<{ Querystring: { grouptitle: string } }>(`${WIDGET}/groupsearch`, (request) =>
    findGroups(personOf(request), request.query.grouptitle),
  );

  // Someone who doesn't exist and someone in another manager's care get the same 403.
  server.get<WithId>(`${WIDGET}/user/:id`, (request, reply) => {
    const user = userInCare(request, request.params.id);
    return user ? userRecord(user) : reply.code(403).send();
  });
  // Unlike the list for a course, this one takes every registration of the person, completed or
  // not and whatever its date.
  server.get<WithId>(`${WIDGET}/user/registrations/:id`, (request, reply) => {
    const user = userInCare(request, request.params.id);
    if (!user) return reply.code(403).send();
    return jobRegistrations
      .filter(({ person }) => person === user.id)
      .map((one) => registrationRecord(one, personOf(request)));
  });

  server.post<{ Params: Note & { courseId: string; userId: string } }>(
    `${WIDGET}/user/addregistration/:courseId/:userId/:date/:status`,
    (request, reply) => {
      const manager = personOf(request);
      const course = courseWithId(request.params.courseId);
      const user = userInCare(request, request.params.userId);
      // One refusal covers all three cases: a person outside the manager's care, an unknown
      // course, and a course that has another trainer.
      if (!user || !course || !mayApprove(manager, course)) {
        return reply.code(403).send({ localizedMessage: 'You may not register this person here.' });
      }
      // Files hang on a registration, so it has to exist before changeFiles can add to it.
      changeFiles(registerOnTheJob(user.id, course, manager.id, noteOf(request)), request);
      return reply.send(true);
    },
  );
  server.post<WithId & { Params: Note }>(
    `${WIDGET}/user/updateregistration/:id/:date/:status`,
    (request, reply) => {
      const manager = personOf(request);
      const registration = jobRegistrations.find(({ id }) => id === Number(request.params.id));
      // The person comes from the registration, not from the request. If there is no such
      // registration, the id is undefined, becomes NaN and matches nobody.
      const user = userInCare(request, registration?.person);
      if (!user || !registration || !mayApprove(manager, registration.course)) {
        return reply.code(403).send({ localizedMessage: 'You may not change this registration.' });
      }
      noteOnTheJob(registration, manager.id, noteOf(request));
      changeFiles(registration, request);
      return reply.send(true);
    },
  );
  // The file belongs to no registration yet, hence the id 0. It gets attached when a later form
  // names its path in resources.
  server.post(`${WIDGET}/registration/upload`, async (request, reply) => {
    const file = await keepUpload(request);
    return file
      ? reply.send(fileRecord({ id: 0, file, person: personOf(request).id }))
      : reply.code(400).send({ localizedMessage: 'Please choose a file.' });
  });

  server.get<{ Querystring: { id: string } }>('/onthejob/resource', ({ query }, reply) => {
    // Materials are searched across all courses, so their ids have to be unique among all of them,
    // not just within one course.
    const materials = jobCourses.flatMap((course) => course.materials);
    const path = materials.find(({ id }) => id === Number(query.id))?.path;
    return path ? reply.redirect(`/vfs${path}`) : reply.code(404).send();
  });
  server.get<{ Querystring: { id: string } }>(
    '/onthejob/registrationresource',
    (request, reply) => {
      // Files are gathered from the registrations of people in the manager's care before the id is
      // looked up. A file of anyone else therefore ends in 404, as an unknown id does.
      const added = jobRegistrations
        .filter(({ person }) => userInCare(request, person))
        .flatMap(({ files }) => files)
        .find(({ id }) => id === Number(request.query.id));
      return added ? reply.redirect(`/vfs${added.file.path}`) : reply.code(404).send();
    },
  );
}

const courseWithId = (id: string) => jobCourses.find((course) => course.id === Number(id));

/**
 * Takes ids from a path as text and from a registration as a number, and compares both as numbers.
 */
const userInCare = (request: FastifyRequest, id?: string | number): Person | undefined =>
  peopleInCareOf(personOf(request)).find((person) => person.id === Number(id));

/** Who has completed the course, among the manager's people. */
function completed(course: JobCourse, manager: Person, period: Period): JobRegistration[] {
  // The period counts twice: it goes into the choice of people, and isWithin tests the date of
  // each registration against it.
  const people = peopleWithin(manager, period).map(({ id }) => id);
  return jobRegistrations.filter(
    (one) =>
      one.course === course &&
      hasCompleted(one) &&
      people.includes(one.person) &&
      isWithin(one.date, period),
  );
}

/**
 * Date and status travel in the path, the comment in the form; a form without one gives an empty
 * comment.
 */
function noteOf(request: FastifyRequest<{ Params: Note }>): JobNote {
  const { date, status } = request.params;
  return { date: dayOf(date), status, comment: formOf(request)['comment'] ?? '' };
}

/** "photo.jpg,/uploads/…/photo.jpg;12,DELETE;" adds a file, and removes another. */
function changeFiles(registration: JobRegistration, request: FastifyRequest): void {
  // The semicolon after the last entry leaves an empty piece, which the filter drops.
  const entries = (formOf(request)['resources'] ?? '').split(';').filter(Boolean);
  for (const entry of entries) {
    const [name = '', path = ''] = entry.split(',');
    // Paths outside /uploads/ aren't even looked up, so a form can't attach other files of the
    // company. The name before the comma plays no part in adding.
    const file = path.startsWith('/uploads/') && fileAt(path);
    if (file) attachFile(registration, file, personOf(request).id);
    else if (path === 'DELETE') {
      // Here the first part is an id, not a name: "12,DELETE" takes away the file with id 12. An
      // id the registration doesn't have changes nothing.
      registration.files = registration.files.filter(({ id }) => id !== Number(name));
    }
  }
}
