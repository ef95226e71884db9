/*
 * Answers the app's requests about classroom courses, from showing a course to giving back a
 * booked session. The handlers look things up and check them, then leave the records to
 * classroom-records.ts and the changes to book and giveBack. A registration has to get past
 * refusalFor before anything is booked, and a session can be given back only if registrationWithId
 * finds it among the user's own bookings. What isn't found gives 404, and what exists but can't be
 * done gives 409.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { ActivityStatus } from '../../src/app/activities/data/activity.ts';
import type {
  RegistrationParticipant,
  RegistrationResult,
  RegistrationStatus,
} from '../../src/app/catalogue/data/registration/registration.ts';
import { activityAt, type ActivityAddress } from '../activities/activities.routes.ts';
import { findActivity } from '../company/activities.ts';
import {
  book,
  type ClassOfCourse,
  classWithId,
  comingClassOf,
  giveBack,
} from '../company/bookings.ts';
import { isOver, type Session } from '../company/course-class.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrolmentsOf, standingOf } from '../company/enrolments.ts';
import { groups } from '../company/groups.ts';
import { membersOf, personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { personOf } from '../core/sessions.ts';
import { propertyOf } from '../core/settings.ts';
import { inLanguage, textOf } from '../core/texts.ts';
import {
  courseRecord,
  lastDayToLeave,
  moduleRecord,
  registrationDetails,
  registrationId,
} from './classroom-records.ts';
import { grantForm } from './grant-form.ts';

const CLASSROOM = '/webservices/zoruzazozirudav';
/**
 * The modules route puts protocol and host before this path, and moduleRecord adds the session's
 * id.
 */
export const MEETINGS = '/demonstration/meeting';

/** What comes of a registration, where it isn't a seat at once. */
const RESULTS: Partial<Record<ActivityStatus, RegistrationStatus>> = {
  WAITING: 'WAITING',
  IN_REVIEW: 'REQUESTED',
};

/**
 * Here classid is looked up as the id of a class, such as 3103, and not of its course, 3003.
 */
interface RegistrationAddress {
  Params: { classid: string; session: string; person: string };
}

/** Classroom courses: registering for a class, and giving one's place back. */
export function classroomRoutes(server: FastifyInstance): void {
  server.get<{ Params: { key: string } }>(`${CLASSROOM}/property/:key`, ({ params }) => ({
    value: propertyOf('zoruzazozirudav', params.key) ?? null,
  }));

  server.get<ActivityAddress & { Querystring: { type?: ActivityAddress['Params']['type'] } }>(
    `${CLASSROOM}/course/:classid`,
    (request, reply) => {
      const { type = 'ZORUZAZOZIRUDAV_COURSE' } = request.query;
      const classid = Number(request.params.classid);
      const course = activityAt(type, classid);
      // Other types of activity can be asked for, too, but only those with classes have a record
      // here.
      if (!course?.classes) return reply.code(404).send();
      // The requested classid comes last and replaces the one in the record, so the app gets back
      // the id with which it asked, whatever course activityAt found.
      return reply.send({ ...courseRecord(personOf(request), course), classid });
    },
  );
  server.get<ActivityAddress>(
    `${CLASSROOM}/course/:classid/:instanceid/modules`,
    (request, reply) => {
      const person = personOf(request);
      // The instanceid is the id of a booking, and only the user's own are searched.
      const booking = enrolmentsOf(person).find(
        ({ id }) => id === Number(request.params.instanceid),
      );
      // Class ids are positive, so -1 leads to no class when the booking is missing or isn't for a
      // class. The answer is then an empty list and not an error.
      const booked = classWithId(booking?.class ?? -1);
      if (!booking || !booked) return reply.send([]);
      const meetings = `${request.protocol}://${request.host}${MEETINGS}`;
      // Sessions that were given back are listed as well, and moduleRecord marks them as
      // cancelled.
      return reply.send(
        booked.courseClass.sessions.map((session) =>
          moduleRecord(person, booked, booking, session, meetings),
        ),
      );
    },
  );

  server.get<{ Params: { id: string } }>(
    `${CLASSROOM}/course/registrationdetails/:id`,
    (request, reply) => {
      const found = classWithId(Number(request.params.id));
      if (!found) return reply.code(404).send();
      return reply.send(registrationDetails(personOf(request), found.courseClass));
    },
  );
  server.get<{ Querystring: Partial<RegistrationParticipant & Record<string, string>> }>(
    `${CLASSROOM}/colleagues/search`,
    ({ query }) =>
      canBeRegistered()
        .filter(
          ({ firstname, lastname, username, email }) =>
            isLike(firstname, query['firstName']) &&
            isLike(lastname, query['lastName']) &&
            isLike(username, query.username) &&
            isLike(email, query.email),
        )
        .map(participantRecord),
  );
  server.post<RegistrationAddress>(
    `${CLASSROOM}/course/:classid/:session/:person`,
    (request, reply) => {
      const found = classWithId(Number(request.params.classid));
      const person = personWithId(Number(request.params.person));
      if (!found || !person) return reply.code(404).send();
      // The order matters: book changes the bookings, so it runs only when nothing speaks against
      // it. If it then returns nothing, the class is full. Both cases end in the same 409, with a
      // message in the language of the user and not of the person to be registered.
      const refusal = refusalFor(request, found, person);
      const booking = refusal ? undefined : book(person, found);
      if (!booking) {
        const { language } = personOf(request);
        const reason = refusal ?? textOf('zoruzazozirudav', 'class_full', language);
        return reply.code(409).send({ localizedMessage: reason });
      }
      // Each status that RESULTS doesn't name counts as a seat and becomes APPROVED.
      const result: Omit<RegistrationResult, 'syntheticUserId'> = {
        status: RESULTS[booking.status] ?? 'APPROVED',
        registrationid: booking.id,
      };
      return reply.send(result);
    },
  );

  // The id is a registration number, made of booking and session, and not the id of a session
  // alone.
  server.post<{ Params: { id: string } }>(`${CLASSROOM}/course/session/:id`, (request, reply) => {
    const found = registrationWithId(request, Number(request.params.id));
    if (!found) return reply.code(404).send();
    // The page was told the deadline when it loaded and may have been open since, so it is checked
    // again here.
    if (lastDayToLeave(found.session) < Date.now()) return reply.code(409).send();
    giveBack(found.booking, found.session.id);
    return reply.send({ value: 'true' });
  });
}

/** The trainers travel no farther, so only the shops in Bristol and Leeds send people. */
const canBeRegistered = (): Person[] =>
  groups.filter(({ id }) => id === 21 || id === 22).flatMap(membersOf);

/**
 * Case and outer spaces don't matter, and a part is enough: " Ann " finds "Joanne". A field left
 * empty matches everybody, so a search without any terms lists all who can be registered.
 */
const isLike = (text: string, searched = ''): boolean =>
  text.toLowerCase().includes(searched.trim().toLowerCase());

/**
 * The record always says that the person can be registered. Whether that holds for a certain class
 * is decided by refusalFor, once somebody tries.
 */
const participantRecord = (person: Person): RegistrationParticipant => ({
  id: person.id,
  name: nameOf(person),
  email: person.email,
  username: person.username,
  jobTitle: person.work.jobTitle,
  active: true,
  subscriptionAvailable: true,
  subscriptionUnAvaliableText: [],
});

/** Why this person can't have a place in the class, if there is a reason. */
function refusalFor(
  request: FastifyRequest,
  { course, courseClass }: ClassOfCourse,
  person: Person,
): string | undefined {
  const user = personOf(request);
  const text = (key: string) => textOf('zoruzazozirudav', key, user.language);
  if (courseClass.closed || isOver(courseClass)) return text('REGISTRATION_CLOSED');
  // Persons are compared as objects and not by id, so personOf and personWithId have to return the
  // same object for the same person.
  if (person !== user && !(courseClass.forColleagues && canBeRegistered().includes(person))) {
    return text('not_for_colleagues');
  }
  // This asks about the whole course: a place in class 3104 also rules out class 3105.
  if (comingClassOf(person, course)) return `${nameOf(person)}: ${text('registered_already')}`;
  // Only the first requirement that isn't passed is named. For course 3003 that can only be course
  // 1001.
  const missing = course.requires?.find((key) => standingOf(person, key).status !== 'PASSED');
  if (missing) {
    const title = inLanguage(findActivity(missing)!.title, user.language);
    return `${nameOf(person)}: ${text('has_to_pass_first')} "${title}"`;
  }
  return hasAnswers(request, courseClass) ? undefined : text('mandatoryQuestions');
}

/** Whether the form answers all that has to be answered. Each answer is a JSON text of its own. */
function hasAnswers(
  request: FastifyRequest,
  { sessions, grant }: ClassOfCourse['courseClass'],
): boolean {
  const form = (request.body ?? {}) as Record<'participantanswer' | 'answer', string | string[]>;
  // A field may be absent, a single text or a list of texts, and all three become a list.
  const answers = (name: keyof typeof form) => [form[name] ?? []].flat().map(parse);
  // Ids are compared strictly, so an answer needs the number 1 and not the text "1". Session 3202
  // needs answers to questions 1 and 3, while 2 may be left out.
  const answered = answers('participantanswer').map(({ questionid }) => questionid);
  const answeredForGrant = answers('answer').map(({ key }) => key);
  return (
    sessions
      .flatMap(({ questions = [] }) => questions)
      .every(({ id, mandatory }) => !mandatory || answered.includes(id)) &&
    (!grant ||
      grantForm('en').every(({ key, required }) => !required || answeredForGrant.includes(key)))
  );
}

function parse(answer: string): Record<string, unknown> {
  try {
    return JSON.parse(answer) as Record<string, unknown>;
  } catch (error) {
    // Fastify takes the status of its answer from statusCode, so a text that isn't JSON gives 400
    // and not 500.
    throw Object.assign(error as SyntaxError, { statusCode: 400 });
  }
}

/** The session that the user has booked under this id. */
function registrationWithId(
  request: FastifyRequest,
  id: number,
): (ClassOfCourse & { booking: Enrolment; session: Session }) | undefined {
  // The number is not taken apart. It is worked out again for each session that the bookings still
  // hold, so one that was given back is no longer found.
  for (const booking of enrolmentsOf(personOf(request))) {
    const booked = classWithId(booking.class ?? -1);
    const session = booked?.courseClass.sessions.find(
      (one) => booking.sessions.includes(one.id) && registrationId(booking, one) === id,
    );
    if (booked && session) return { ...booked, booking, session };
  }
  return undefined;
}
