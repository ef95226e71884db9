import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { OnTheJobStatus } from '../../src/app/widgets/on-the-job/on-the-job.ts';
import { fileAt } from '../company/files.ts';
import { groups } from '../company/groups.ts';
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
import { groupsInCareOf, peopleInCareOf } from '../company/managers.ts';
import { membersOf } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { formOf } from '../core/body.ts';
import { keepUpload } from '../core/files.routes.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import {
  courseRecord,
  fileRecord,
  groupRecord,
  mayApprove,
  registrationRecord,
  userRecord,
} from './on-the-job-records.ts';

const WIDGET = '/webservices/onthejob/widget';

interface WithId {
  Params: { id: string };
}
interface Period {
  startdate: string;
  enddate: string;
  groupid: string;
}
interface Note {
  date: string;
  status: OnTheJobStatus;
}

/** What people learn at work, as their managers look it up and note it. */
export function onTheJobRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: Period & { query: string } }>(`${WIDGET}/coursesearch`, (request) => {
    const manager = personOf(request);
    const words = request.query.query.split('*');
    return jobCourses
      .filter(({ title }) =>
        words.every((word) => contains(inLanguage(title, manager.language), word)),
      )
      .map((course) =>
        courseRecord(course, manager, completed(course, manager, request.query).length),
      );
  });
  server.get<WithId & { Querystring: Period }>(`${WIDGET}/registrations/:id`, (request, reply) => {
    const manager = personOf(request);
    const course = courseWithId(request.params.id);
    return course
      ? completed(course, manager, request.query).map((one) => registrationRecord(one, manager))
      : reply.code(404).send();
  });

  server.get<{ Querystring: Record<string, string | undefined> }>(
    `${WIDGET}/usersearch`,
    (request) =>
      peopleInCareOf(personOf(request))
        .map(userRecord)
        .filter((user) =>
          (['username', 'firstname', 'lastname', 'email'] as const).every((field) =>
            contains(user[field], request.query[field] ?? ''),
          ),
        ),
  );
  server.get<{ Querystring: { grouptitle: string } }>(`${WIDGET}/groupsearch`, (request) =>
    groupsInCareOf(personOf(request))
      .map((group) => groupRecord(group, personOf(request)))
      .filter(({ title }) => contains(title, request.query.grouptitle)),
  );

  server.get<WithId>(`${WIDGET}/user/:id`, (request, reply) => {
    const user = userInCare(request, request.params.id);
    return user ? userRecord(user) : reply.code(403).send();
  });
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
      if (!user || !course || !mayApprove(manager, course)) {
        return reply.code(403).send({ localizedMessage: 'You may not register this person here.' });
      }
      changeFiles(registerOnTheJob(user.id, course, manager.id, noteOf(request)), request);
      return reply.send(true);
    },
  );
  server.post<WithId & { Params: Note }>(
    `${WIDGET}/user/updateregistration/:id/:date/:status`,
    (request, reply) => {
      const manager = personOf(request);
      const registration = jobRegistrations.find(({ id }) => id === Number(request.params.id));
      const user = userInCare(request, registration?.person);
      if (!user || !registration || !mayApprove(manager, registration.course)) {
        return reply.code(403).send({ localizedMessage: 'You may not change this registration.' });
      }
      noteOnTheJob(registration, manager.id, noteOf(request));
      changeFiles(registration, request);
      return reply.send(true);
    },
  );
  server.post(`${WIDGET}/registration/upload`, async (request, reply) => {
    const file = await keepUpload(request);
    return file
      ? reply.send(fileRecord({ id: 0, file, person: personOf(request).id }))
      : reply.code(400).send({ localizedMessage: 'Please choose a file.' });
  });

  server.get<{ Querystring: { id: string } }>('/onthejob/resource', ({ query }, reply) => {
    const materials = jobCourses.flatMap((course) => course.materials);
    const path = materials.find(({ id }) => id === Number(query.id))?.path;
    return path ? reply.redirect(`/vfs${path}`) : reply.code(404).send();
  });
  server.get<{ Querystring: { id: string } }>(
    '/onthejob/registrationresource',
    (request, reply) => {
      const added = jobRegistrations
        .filter(({ person }) => userInCare(request, person))
        .flatMap(({ files }) => files)
        .find(({ id }) => id === Number(request.query.id));
      return added ? reply.redirect(`/vfs${added.file.path}`) : reply.code(404).send();
    },
  );
}

const courseWithId = (id: string) => jobCourses.find((course) => course.id === Number(id));

const userInCare = (request: FastifyRequest, id?: string | number): Person | undefined =>
  peopleInCareOf(personOf(request)).find((person) => person.id === Number(id));

const contains = (text: string, part: string) => text.toLowerCase().includes(part.toLowerCase());

/** Who has completed the course, among those of the manager and within the group and the days. */
function completed(
  course: JobCourse,
  manager: Person,
  { startdate, enddate, groupid }: Period,
): JobRegistration[] {
  const group = groups.find(({ id }) => id === Number(groupid));
  const members = (group ? membersOf(group) : peopleInCareOf(manager)).map(({ id }) => id);
  const inCare = peopleInCareOf(manager).map(({ id }) => id);
  const first = startdate ? dayOf(startdate) : new Date(0);
  const last = enddate ? dayOf(enddate, 1) : new Date(8.64e15);
  return jobRegistrations.filter(
    (one) =>
      one.course === course &&
      hasCompleted(one) &&
      inCare.includes(one.person) &&
      members.includes(one.person) &&
      one.date >= first &&
      one.date < last,
  );
}

/** The beginning of a day such as "2027-3-5", or of one that comes later. */
function dayOf(text: string, later = 0): Date {
  const [year = 0, month = 1, day = 1] = text.split('-').map(Number);
  return new Date(year, month - 1, day + later);
}

function noteOf(request: FastifyRequest<{ Params: Note }>): JobNote {
  const { date, status } = request.params;
  return { date: dayOf(date), status, comment: formOf(request)['comment'] ?? '' };
}

/** "photo.jpg,/uploads/1/photo.jpg;12,DELETE;" adds a file, and removes another. */
function changeFiles(registration: JobRegistration, request: FastifyRequest): void {
  const entries = (formOf(request)['resources'] ?? '').split(';').filter(Boolean);
  for (const entry of entries) {
    const [name = '', path = ''] = entry.split(',');
    const file = path.startsWith('/uploads/') && fileAt(path);
    if (file) attachFile(registration, file, personOf(request).id);
    else if (path === 'DELETE') {
      registration.files = registration.files.filter(({ id }) => id !== Number(name));
    }
  }
}
