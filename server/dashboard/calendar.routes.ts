/*
 * Turns booked sessions, course deadlines and appointments into one common calendar record and
 * serves them by month. Each source has its own function that takes a person and returns finished
 * records, with times in milliseconds and texts in the person's language where translations exist.
 * The month route joins all three and keeps what touches the month; the route for coming events
 * uses the sessions alone.
 */
import type { FastifyInstance } from 'fastify';
import type { CalendarActivity } from '../../src/app/dashboard/activity-calendar/calendar-activity.ts';
import { statusText } from '../activities/activity-record.ts';
import { activities, findActivity } from '../company/activities.ts';
import { appointments } from '../company/appointments.ts';
import { classWithId } from '../company/bookings.ts';
import { daysOf, type Session } from '../company/course-class.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrolmentsOf, latestEnrolmentsOf } from '../company/enrolments.ts';
import type { Person } from '../company/person.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

interface Month {
  Params: { year: string; month: string };
}

/** What stands in people's calendars: the sessions they have booked, and when courses have to be done. */
export function calendarRoutes(server: FastifyInstance): void {
  server.get<Month>('/webservices/activities/user/calendar/:year/:month', (request) => {
    const { year, month } = request.params;
    // Months count from 1 in the address but from 0 in Date. For 2024 and 12, start is 1 December
    // 2024, and end is month 12, which Date rolls over to 1 January 2025. Both are midnight in the
    // server's time zone.
    const start = new Date(Number(year), Number(month) - 1).getTime();
    const end = new Date(Number(year), Number(month)).getTime();
    const person = personOf(request);
    // This tests for overlap, not for a start within the month: a session from 30 November to 2
    // December shows up in both months.
    return [...sessionsOf(person), ...deadlinesOf(person), ...appointmentsOf(person)].filter(
      ({ startDate, endDate }) => startDate < end && endDate >= start,
    );
  });
  // Sessions that have already begun are left out, even if they are still running.
  server.get<Month>('/webservices/activities/user/calendarforyear/:year/:month', (request) =>
    sessionsOf(personOf(request)).filter(({ startDate }) => startDate > Date.now()),
  );

  server.get<{ Params: { session: string } }>(
    '/webservices/zoruzazozirudav/courseclassidbysession/:session',
    ({ params }, reply) => {
      // Session records carry the session's id as their classid, so this is how to get from one to
      // the class it belongs to. Activities without classes count as having none.
      const courseClass = activities
        .flatMap(({ classes = [] }) => classes)
        .find(({ sessions }) => sessions.some(({ id }) => id === Number(params.session)));
      return courseClass ? reply.send(courseClass.id) : reply.code(404).send();
    },
  );
}

/**
 * A booking without a class looks for id -1, which must stay unused, and yields no sessions. Of
 * the class's sessions only those named in the booking are kept, as one may book some and not
 * others.
 */
const sessionsOf = (person: Person): CalendarActivity[] =>
  enrolmentsOf(person).flatMap((booking) =>
    (classWithId(booking.class ?? -1)?.courseClass.sessions ?? [])
      .filter(({ id }) => booking.sessions.includes(id))
      .map((session) => sessionRecord(person, booking, session)),
  );

function sessionRecord(person: Person, booking: Enrolment, session: Session): CalendarActivity {
  const { id, title, place, start, end } = session;
  // Once a session has ended it shows as PASSED, whatever the booking says; until then the
  // booking's status holds.
  const status = end.getTime() < Date.now() ? 'PASSED' : booking.status;
  // One entry in calendarDates stands for each day of the session, ending at the hour and minute
  // at which the whole session ends. The day is copied first because setHours changes the Date it
  // is called on.
  return {
    type: 'ZORUZAZOZIRUDAV_COURSE_CLASS_SESSION',
    classid: id,
    instanceid: booking.id,
    title: inLanguage(title, person.language),
    status,
    statusText: statusText(status, person),
    location: place ? `${place.name}, ${place.city}` : '',
    startDate: start.getTime(),
    endDate: end.getTime(),
    calendarDates: daysOf(session).map((day) => ({
      startDate: day.getTime(),
      endDate: new Date(day).setHours(end.getHours(), end.getMinutes()),
    })),
  };
}

const appointmentsOf = (person: Person): CalendarActivity[] =>
  appointments
    .filter(({ people }) => people.includes(person.id))
    .map(({ id, title, place, start, end }) => ({
      type: 'EVENT',
      classid: id,
      instanceid: id,
      title,
      status: 'PLANNED',
      statusText: statusText('PLANNED', person),
      location: place,
      startDate: start.getTime(),
      endDate: end.getTime(),
      calendarDates: [],
    }));

/**
 * Only enrolments with a deadline that aren't passed give a record; the empty array makes flatMap
 * drop the others. The record fills the whole day of the deadline: one at 14:00 on 5 March runs
 * from 00:00 to 23:59. The activity key is spread in for its type and classid, and findActivity
 * must know it, or reading the title throws.
 */
const deadlinesOf = (person: Person): CalendarActivity[] =>
  latestEnrolmentsOf(person).flatMap(({ id, activity, status, deadline }) =>
    deadline && status !== 'PASSED'
      ? {
          ...activity,
          instanceid: id,
          title: inLanguage(findActivity(activity)!.title, person.language),
          status,
          statusText: statusText(status, person),
          startDate: new Date(deadline).setHours(0, 0),
          endDate: new Date(deadline).setHours(23, 59),
          location: '',
          calendarDates: [],
        }
      : [],
  );
