/*
 * Serves the figures and lists that dashboard widgets show about one person's activities. Each
 * request starts from the person behind the session: the list widget and the lesson circle both
 * read that person's activities, while the ticker takes what is advertised to them. Nothing is
 * stored here, so every reply is worked out anew.
 */
import type { FastifyInstance } from 'fastify';
import type { Activity } from '../../src/app/activities/data/activity.ts';
import type { TvkUserStatus } from '../../src/app/dashboard/lesson-status/tvk-user-status.ts';
import { formatDate } from '../activities/activity-record.ts';
import { activitiesOf, advertisedTo } from '../activities/activities.routes.ts';
import { daysFromToday } from '../company/days.ts';
import { personOf } from '../core/sessions.ts';
import { textOf } from '../core/texts.ts';

const LATEST = 10;
/** How many lessons everybody takes each year. */
const REQUIREMENT = 12;

/** What dashboards show of what somebody has to do and has done. */
export function activityWidgetRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { sortorder?: string } }>(
    '/webservices/activities/user/list',
    (request) => {
      // The newest come last.
      const all = activitiesOf(personOf(request)).toReversed();
      // toReversed has made a new array, so this sort in place leaves the list from activitiesOf
      // alone. The sort is stable: activities with equal dates stay newest first.
      if (request.query.sortorder === 'lastaccessed') {
        all.sort((one, other) => lastAccess(other) - lastAccess(one));
      }
      return all.slice(0, LATEST);
    },
  );
  // The count arrives as text: "4" gives the first four, while a missing one becomes NaN, for
  // which slice gives an empty list.
  server.get<{ Querystring: { count?: string } }>(
    '/webservices/activities/user/list/newsticker',
    (request) => advertisedTo(personOf(request)).slice(0, Number(request.query.count)),
  );

  server.get('/webservices/tvklessonstatus/userwidget', (request): TvkUserStatus => {
    const person = personOf(request);
    const text = (key: string) => textOf('demonstration', key, person.language);
    const [start, end] = [daysFromToday(-365), daysFromToday(0)];
    // An activity without a passedDate counts as 0, long before the start, and so is left out.
    const passed = activitiesOf(person).filter(
      ({ passedDate }) => Number(passedDate ?? 0) > start.getTime(),
    ).length;
    // Nine passed lessons leave three missing; fourteen leave zero rather than minus two, which
    // also empties the warning.
    const missing = Math.max(REQUIREMENT - passed, 0);
    return {
      title: text('lessons'),
      teaser: text('lessonsTeaser'),
      startdateFormatted: formatDate(start, person),
      enddateFormatted: formatDate(end, person),
      circleData: [passed, missing],
      circleLabels: [text('lessonsPassed'), text('lessonsMissing')],
      circlePassed: passed,
      circleRequirement: REQUIREMENT,
      circleText: text('lessonsPassed'),
      warning: missing ? text('lessonsWarning') : '',
      kompetencekrav: false,
      efteruddannelseskrav: false,
    };
  });
}

/**
 * The later of the two dates, in which a missing one counts as 0. Activities neither started nor
 * passed therefore sort last.
 */
const lastAccess = ({ passedDate, startDate }: Activity): number =>
  Math.max(Number(passedDate ?? 0), Number(startDate ?? 0));
