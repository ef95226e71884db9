/*
 * Turns classroom courses, classes and sessions into the records that the catalogue shows, in the
 * language of the person who asks. A course lists its coming classes, a class shows its free
 * places, and a booked session becomes a module. All of them take time and place from
 * sessionRecord; what can still be booked also passes through offeredSession, which adds questions
 * and time zone. The helpers near the end turn bookings and files into numbers and back, so both
 * directions have to change together.
 */
import type {
  CatalogueCourse,
  CourseClassSession,
  CourseField,
  CourseSession,
  ParticipantQuestion,
} from '../../src/app/catalogue/data/browsing/classroom-course.ts';
import type {
  ClassroomModule,
  CourseMaterial,
} from '../../src/app/catalogue/data/classroom/classroom.ts';
import type { RegistrationDetails } from '../../src/app/catalogue/data/registration/registration.ts';
import { formatDate, statusText } from '../activities/activity-record.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { type ClassOfCourse, comingClassOf, placesLeft } from '../company/bookings.ts';
import {
  type CourseClass,
  daysOf,
  isOver,
  type Session,
  type SessionQuestion,
} from '../company/course-class.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrolmentOf } from '../company/enrolments.ts';
import { files } from '../company/files.ts';
import { languages } from '../company/languages.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import { grantForm } from './grant-form.ts';

const DAY = 24 * 60 * 60 * 1000;

/** A classroom course with the classes that are still to come. */
export function courseRecord(person: Person, course: CompanyActivity): CatalogueCourse {
  // Teaser and description may be missing, as the description of course 3004 is, and the default
  // pair lets inLanguage run all the same.
  const text = (wording: Wording = ['', '']) => inLanguage(wording, person.language);
  const own = comingClassOf(person, course);
  return {
    classid: course.classid,
    title: text(course.title),
    teaser: text(course.teaser),
    description: text(course.description),
    fields: [...(own ? [standingIn(own, person, course)] : []), ...factsOf(person, course)],
    printCoursePdfEnabled: true,
    classes: (course.classes ?? [])
      .filter((courseClass) => !isOver(courseClass))
      .map((courseClass) => ({
        id: courseClass.id,
        // Whoever has a place can only register others.
        subscriptionAvailable: !courseClass.closed && (!own || courseClass.forColleagues === true),
        colleagueRegistrationEnabled: courseClass.forColleagues ?? false,
        sessions: courseClass.sessions.map((session) => offeredSession(person, session)),
      })),
  };
}

/**
 * The enrolment is taken for granted, so this may only be called once comingClassOf has found a
 * class for the person. The date is that of the first session in the list, so a class needs at
 * least one session.
 */
const standingIn = (
  { sessions }: CourseClass,
  person: Person,
  course: CompanyActivity,
): CourseField => ({
  title: inLanguage(['Your registration', 'Din anmälan'], person.language),
  content: `${statusText(enrolmentOf(person, course)!.status, person)}, ${formatDate(sessions[0]!.start, person)}`,
});

const factsOf = (person: Person, { facts = [] }: CompanyActivity): CourseField[] =>
  facts.map(({ title, content }) => ({
    title: inLanguage(title, person.language),
    content: inLanguage(content, person.language),
  }));

/**
 * The questions here are those of the grant form, and only a class with a grant has them.
 * Questions that belong to a session travel inside that session's own record.
 */
export function registrationDetails(person: Person, courseClass: CourseClass): RegistrationDetails {
  const { seats, waiting } = placesLeft(courseClass);
  return {
    id: courseClass.id,
    sessions: courseClass.sessions.map((session) => offeredSession(person, session)),
    veuEnabled: courseClass.grant ?? false,
    questions: courseClass.grant ? grantForm(person.language) : '',
    colleagueRegistrationEnabled: courseClass.forColleagues ?? false,
    seatsLeft: seats,
    seatsLeftWaitingList: waiting,
  };
}

/** When and where it takes place. */
function sessionRecord(person: Person, session: Session): CourseSession {
  const { id, title, place, start, end, language = 'en' } = session;
  const days = daysOf(session);
  // The end is that of the last day, so a session from 08:00 on one day to 15:30 on the next shows
  // "08:00 - 15:30" for both.
  const hours = `${clock(start)} - ${clock(end)}`;
  return {
    sessionId: id,
    title: inLanguage(title, person.language),
    name: place?.name ?? '',
    address: place?.address ?? '',
    city: place?.city ?? '',
    fullLocation: place ? Object.values(place).join(', ') : '',
    language: inLanguage(languages.find(({ code }) => code === language)!.name, person.language),
    startdate: start.getTime(),
    enddate: end.getTime(),
    starttime: clock(start),
    endtime: clock(end),
    courseDays: days.length,
    sessionDates: days.length > 1 ? days.map((day) => `${formatDate(day, person)}, ${hours}`) : [],
  };
}

/**
 * The time string starts with hours, minutes and seconds in the server's time zone, and five
 * characters keep "09:30".
 */
const clock = (date: Date): string => date.toTimeString().slice(0, 5);

function offeredSession(person: Person, session: Session): CourseClassSession {
  const record = sessionRecord(person, session);
  const { questions = [], place, start } = session;
  // Without a timeZone option this names the server's zone, the same one that clock uses. It is
  // formatted for the start of the session, so the name follows summer and winter time.
  const timeZone = new Intl.DateTimeFormat('en-GB', { timeZoneName: 'short' })
    .formatToParts(start)
    .find(({ type }) => type === 'timeZoneName');
  return {
    ...record,
    moduleTitle: record.title,
    postalcode: place?.postalcode ?? '',
    timezoneshort: timeZone?.value ?? '',
    participantQuestionsAvailable: questions.length > 0,
    participantQuestions: questions.map((question) => questionRecord(person, question)),
  };
}

function questionRecord(
  { language }: Person,
  { id, title, mandatory, choices, severalChoices }: SessionQuestion,
): ParticipantQuestion {
  // In session 3202 the driving licence has choices and becomes RADIO, lunch allows several and
  // becomes CHECKBOX, and the shoe size has none and becomes TEXT. Choices are numbered from 1 by
  // position, so a new order gives them other ids.
  return {
    id,
    title: inLanguage(title, language),
    questionType: choices ? (severalChoices ? 'CHECKBOX' : 'RADIO') : 'TEXT',
    mandatory: mandatory ?? false,
    choices: choices?.map((choice, index) => ({
      id: index + 1,
      title: inLanguage(choice, language),
    })),
  };
}

/** What somebody sees of a session for which they are registered, or were until they gave it back. */
export function moduleRecord(
  person: Person,
  { course, courseClass }: ClassOfCourse,
  booking: Enrolment,
  session: Session,
  meetings: string,
): ClassroomModule {
  const record = sessionRecord(person, session);
  const { id, place, start, room = '', teachers, programmes = [] } = session;
  // A session that was given back is gone from the booking's list, while the class still has it.
  const cancelled = !booking.sessions.includes(id);
  // A session without a place is held online, so session 3204 gets a meeting address that ends in
  // /3204. The registrationId packs two numbers into one: booking 12 and session 3204 give 123204.
  // That can be undone only while session ids stay below 10 000.
  return {
    shortTitle: record.title,
    teaser: '',
    description: '',
    fields: [],
    session: {
      ...record,
      registrationId: registrationId(booking, session),
      statusText: statusText(cancelled ? 'CANCELLED' : booking.status, person),
      room,
      teachers: teachers.map((teacher) => nameOf(personWithId(teacher)!)),
      weekNumber: weekOf(start),
      deregisterEnabled: lastDayToLeave(session) > Date.now(),
      deregistrationDeadline: lastDayToLeave(session),
      cancelled,
      webConferenceClassId: place ? '' : id,
      meetingUrl: place ? '' : `${meetings}/${id}`,
      diploma: course.diploma ?? false,
      courseProgrammes: programmes.map((path) => ({ id: fileId(path), filename: fileName(path) })),
      courseMaterials: [
        ...(course.materials ?? []).map((path) => material(path, 'COURSE', course.classid)),
        ...(courseClass.materials ?? []).map((path) =>
          material(path, 'COURSECLASS', courseClass.id),
        ),
      ],
    },
  };
}

/**
 * This is a moment and not a whole day: 48 hours before the start, in milliseconds.
 */
export const lastDayToLeave = ({ start }: Session): number => start.getTime() - 2 * DAY;

/** People give back, and get diplomas for, one session of what they have booked. */
export const registrationId = (booking: Enrolment, session: Pick<Session, 'id'>): number =>
  booking.id * 10_000 + session.id;

/** The booking to which a registration belongs. */
export const bookingId = (registration: number): number => Math.floor(registration / 10_000);

/** As the calendars on our walls count: week 1 has the year's first Thursday. */
function weekOf(date: Date): number {
  const thursday = new Date(date);
  // Sunday counts as 0 in JavaScript and is made 7 here, so that it belongs to the week that ends
  // with it. Sunday 7 January gives 7 + 4 - 7 = 4, Thursday the 4th, which lies in week 1.
  thursday.setDate(date.getDate() + 4 - (date.getDay() || 7));
  // The year is the Thursday's and not the date's own: Friday 1 January leads to Thursday 31
  // December, and so to the last week of the old year.
  const newYear = new Date(thursday.getFullYear(), 0, 1);
  return Math.floor((thursday.getTime() - newYear.getTime()) / DAY / 7) + 1;
}

const material = (
  path: string,
  origin: CourseMaterial['origin'],
  courseId: number,
): CourseMaterial => {
  const filename = fileName(path);
  // Only the last ending goes, so "card.v2.pdf" becomes "card.v2".
  const title = filename.replace(/\.\w+$/, '');
  return { id: fileId(path), fileId: fileId(path), title, filename, origin, courseId };
};

/**
 * Each path in a course, class or session has to be in the list of files, or reading the name
 * throws.
 */
const fileName = (path: string): string => files.find((file) => file.path === path)!.name;

/** Files only ever get more. */
const fileId = (path: string): number => files.findIndex((file) => file.path === path) + 1;
/**
 * Ids are positions counted from 1, so id 1 is files[0], and 0 or a number past the end gives
 * undefined. New files belong at the end of the list, since one put in between would shift the ids
 * of all that follow.
 */
export const fileWithId = (id: number): (typeof files)[number] | undefined => files[id - 1];
