import type { FastifyInstance } from 'fastify';
import type {
  CourseRegistration,
  ModeratorCourse,
  ModeratorUser,
  UserPropertyMap,
} from '../../src/app/widgets/manager-overview/manager-overview.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { activities, findActivity } from '../company/activities.ts';
import { latestEnrolmentsOf, standingOf } from '../company/enrolments.ts';
import { groups, withSubgroups } from '../company/groups.ts';
import { departmentsOf, peopleInCareOf } from '../company/managers.ts';
import { membersOf } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { personOf } from '../core/sessions.ts';
import { sendSpreadsheet } from '../core/spreadsheet.ts';
import { inLanguage } from '../core/texts.ts';

const LIMIT = 100;

interface Period {
  startdate: string;
  enddate: string;
  groupid: string;
}

const contains = (text: string, part = '') => text.toLowerCase().includes(part.toLowerCase());

/** What managers look up of the people in their care. */
export function managerOverviewRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: Partial<ModeratorUser> }>(
    '/webservices/core/group/moderator/usersearch',
    (request) => {
      const { username, firstname, lastname, email } = request.query;
      return peopleInCareOf(personOf(request))
        .filter(
          (person) =>
            contains(person.username, username) &&
            contains(person.firstname, firstname) &&
            contains(person.lastname, lastname) &&
            contains(person.email, email),
        )
        .slice(0, LIMIT)
        .map(userRecord);
    },
  );

  server.get<{ Querystring: { grouptitle: string } }>(
    '/webservices/core/group/moderator/groupsearch',
    (request) => {
      const manager = personOf(request);
      return departmentsOf(manager)
        .flatMap(withSubgroups)
        .map((group) => ({
          id: group.id,
          title: inLanguage(group.title, manager.language),
          deepusercount: membersOf(group).length,
        }))
        .filter(({ title }) => contains(title, request.query.grouptitle));
    },
  );

  server.get<{ Querystring: { userid?: string | string[] } }>(
    '/webservices/activities/moderator/userproperties',
    (request): UserPropertyMap => {
      const ids = [request.query.userid ?? []].flat().map(Number);
      const asked = peopleInCareOf(personOf(request)).filter(({ id }) => ids.includes(id));
      return Object.fromEntries(
        asked.map(({ id, work }) => [
          id,
          { 'Job title': work.jobTitle, ...(work.phone && { Phone: work.phone }) },
        ]),
      );
    },
  );

  server.get<{ Params: { user: string; expired: string } }>(
    '/webservices/activities/moderator/useractivities/:user/:expired',
    (request, reply) => {
      const manager = personOf(request);
      const user = peopleInCareOf(manager).find(({ id }) => id === Number(request.params.user));
      if (!user) return reply.code(403).send();
      return latestEnrolmentsOf(user)
        .map((enrolment) => {
          const reader = { ...user, language: manager.language };
          return activityRecord(reader, findActivity(enrolment.activity)!, enrolment);
        })
        .filter(({ expiryHolder }) => request.params.expired === 'true' || !expiryHolder?.expired);
    },
  );

  server.get<{ Querystring: Period & { query: string } }>(
    '/webservices/activities/moderator/activitysearch',
    (request): ModeratorCourse[] => {
      const manager = personOf(request);
      const { query, ...period } = request.query;
      // A "*" stands for any text.
      const parts = query.toLowerCase().split('*');
      return activities
        .filter(({ type }) => type !== 'FILESHARING' && type !== 'CATALOGUE')
        .map((activity) => {
          const {
            type = '',
            classid = 0,
            title = '',
            typeName = '',
            code,
          } = activityRecord(manager, activity);
          const rows = registrationsOf(manager, type, classid, period);
          return { type, classid, title, typeName, code, count: rows.filter(hasPassed).length };
        })
        .filter(({ title }) => parts.every((part) => contains(title, part)))
        .slice(0, LIMIT);
    },
  );

  server.get<{ Params: { type: string; classid: string }; Querystring: Period }>(
    '/webservices/activities/moderator/activities/:type/:classid',
    (request) => {
      const { type, classid } = request.params;
      return registrationsOf(personOf(request), type, Number(classid), request.query);
    },
  );

  server.get<{ Querystring: Period & { type: string; classid: string } }>(
    '/activities/manageroverview/servlets/courselist.xls',
    (request, reply) => {
      const { type, classid, ...period } = request.query;
      const rows = registrationsOf(personOf(request), type, Number(classid), period);
      return sendSpreadsheet(
        reply,
        'registrations',
        rows.map(({ user, statusText = '' }) => [user.firstname, user.lastname, statusText]),
      );
    },
  );
}

const userRecord = ({ id, username, firstname, lastname, email }: Person): ModeratorUser => ({
  id,
  username,
  firstname,
  lastname,
  email,
});

const hasPassed = ({ passed }: CourseRegistration) => passed === true;

/** Who has the activity: of the manager's people or of one group, and with days, who passed then. */
function registrationsOf(
  manager: Person,
  type: string,
  classid: number,
  { startdate, enddate, groupid }: Period,
): CourseRegistration[] {
  const group = groups.find(({ id }) => id === Number(groupid));
  const members = group && membersOf(group);
  return peopleInCareOf(manager)
    .filter((person) => !members || members.includes(person))
    .flatMap((user) =>
      latestEnrolmentsOf(user)
        .filter(({ activity }) => activity.type === type && activity.classid === classid)
        .filter(({ activity }) => {
          const { passedDate } = standingOf(user, activity);
          const isLate = startdate && !(passedDate && passedDate >= dayOf(startdate));
          const isEarly = enddate && !(passedDate && passedDate < dayOf(enddate, 1));
          return !isLate && !isEarly;
        })
        .map((enrolment) => ({
          ...activityRecord(
            { ...user, language: manager.language },
            findActivity(enrolment.activity)!,
            enrolment,
          ),
          user: userRecord(user),
        })),
    );
}

/** The start of a day such as 2027-3-5, or of one that follows. */
function dayOf(text: string, later = 0): Date {
  const [year, month, day] = text.split('-').map(Number);
  return new Date(year!, month! - 1, day! + later);
}
