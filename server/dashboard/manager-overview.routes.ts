/*
 * Answers the searches of managers: for people, groups and courses, for what one person has, and
 * for who has a course, on screen or as a spreadsheet. Each route starts from the person who asks,
 * and people are looked up only among those in that manager's care. The course search, the list of
 * registrations and the spreadsheet share registrationsOf, so the same group and days select the
 * same people in all three. Texts are in the manager's language, not in that of the person shown.
 */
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
import { peopleInCareOf } from '../company/managers.ts';
import type { Person } from '../company/person.ts';
import { personOf } from '../core/sessions.ts';
import { sendSpreadsheet } from '../core/spreadsheet.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import {
  activitySummary,
  findGroups,
  findUsers,
  hasTitle,
  isWithin,
  peopleWithin,
  type Period,
  userRecord,
} from './manager-searches.ts';

/**
 * The texts of the manager overview tell readers that only the first 100 people or courses are
 * shown, so they have to change along with this number.
 */
const LIMIT = 100;

/**
 * Shared by the spreadsheet and the texts of the area, so that both use the same word.
 */
export const EXPIRED: Wording = ['Expired', 'Utgången'];

/** What managers look up of the people in their care. */
export function managerOverviewRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: Partial<ModeratorUser> }>(
    '/webservices/core/group/moderator/usersearch',
    (request) => findUsers(personOf(request), request.query).slice(0, LIMIT),
  );

  server.get<{ Querystring: { grouptitle: string } }>(
    '/webservices/core/group/moderator/groupsearch',
    (request) => findGroups(personOf(request), request.query.grouptitle),
  );

  server.get<{ Querystring: { userid?: string | string[] } }>(
    '/webservices/activities/moderator/userproperties',
    (request): UserPropertyMap => {
      // The parameter may be absent, given once or repeated. Wrapping and flattening makes a list
      // of each: nothing gives [], "7" gives [7], and "7" with "8" gives [7, 8].
      const ids = [request.query.userid ?? []].flat().map(Number);
      const asked = peopleInCareOf(personOf(request)).filter(({ id }) => ids.includes(id));
      // Somebody without a phone gets no Phone entry at all, since spreading a falsy value adds
      // nothing.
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
      // The search covers only the manager's own people, so an id that doesn't exist gets the same
      // 403 as that of somebody else's learner.
      const user = peopleInCareOf(manager).find(({ id }) => id === Number(request.params.user));
      if (!user) return reply.code(403).send();
      return latestEnrolmentsOf(user)
        .map((enrolment) => {
          // A copy, so that the record comes out in the manager's language while the learner's own
          // setting stays as it is.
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
      // Titles are compared in the manager's language, so the summary has to come before the
      // search. The limit comes before the counting, because registrationsOf goes through all the
      // manager's people for each course.
      return activities
        .filter(({ type }) => type !== 'FILESHARING' && type !== 'CATALOGUE')
        .map((activity) => ({ ...activitySummary(activity, manager), code: activity.code }))
        .filter(({ title }) => hasTitle(title, query))
        .slice(0, LIMIT)
        .map((course) => {
          const rows = registrationsOf(manager, course.type, course.classid, period);
          return { ...course, count: rows.filter(hasPassed).length };
        });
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
      const manager = personOf(request);
      const rows = registrationsOf(manager, type, Number(classid), period);
      // A registration that has expired shows that word in place of its status.
      return sendSpreadsheet(
        reply,
        'registrations',
        rows.map(({ user, statusText = '', expiryHolder }) => [
          user.firstname,
          user.lastname,
          expiryHolder?.expired ? inLanguage(EXPIRED, manager.language) : statusText,
        ]),
      );
    },
  );
}

/**
 * Anything but true, a missing value included, counts as not passed.
 */
const hasPassed = ({ passed }: CourseRegistration) => passed === true;

/** Who has the activity: of the manager's people or of one group, and with days, who passed then. */
function registrationsOf(
  manager: Person,
  type: string,
  classid: number,
  period: Period,
): CourseRegistration[] {
  // A groupid that matches no group, such as -1, leaves all the manager's people in. Days drop
  // those without a date of passing, while without days everybody who has the activity stays. The
  // last day counts in full: with 2027-3-5 as both start and end, a date fits from the start of 5
  // March until just before 6 March.
  return peopleWithin(manager, period).flatMap((user) =>
    latestEnrolmentsOf(user)
      .filter(({ activity }) => activity.type === type && activity.classid === classid)
      .filter(({ activity }) => isWithin(standingOf(user, activity).passedDate, period))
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
