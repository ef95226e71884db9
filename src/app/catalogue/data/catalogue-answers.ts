/*
 * Brings the server's answers into the shape their types promise, so that pages can loop over
 * lists and compare ids without checks. The mappers build on each other: a course maps its
 * classes, a class its sessions, a session its questions. Registration details and modules reuse
 * the same steps, so a session looks alike wherever it comes from.
 */
import { toActivity } from '@app/activities/data';
import {
  listOf,
  neededRecordOf,
  withLists,
  withNumbers,
  withTexts,
} from '@app/core/server/answers';
import type {
  CatalogueActivity,
  CatalogueCourse,
  CourseClass,
  CourseClassSession,
  CourseSession,
  ParticipantQuestion,
} from './browsing/catalogue';
import type { ClassroomModule, ClassroomSession } from './classroom/classroom';
import type {
  RegistrationDetails,
  RegistrationParticipant,
  VeuQuestion,
} from './registration/registration';

/* The catalogue's records as the app knows them, whatever the server leaves out. */

export function toCatalogueActivity(answer: CatalogueActivity): CatalogueActivity {
  // With `||` below, an empty text counts as no decision too, not just null or a missing value.
  const item = toActivity(neededRecordOf(answer));
  return {
    ...withNumbers(item, 'wrappedClassid', 'wrappedInstanceid'),
    approved: item.approved || 'UNDEFINED',
  };
}

/**
 * The lists are completed first, because `classes` is mapped right after. The mappers below are
 * constants, which is fine as they're needed only when an answer comes.
 */
export function toCourse(answer: CatalogueCourse): CatalogueCourse {
  const course = withLists(neededRecordOf(answer), 'fields', 'classes');
  return { ...withNumbers(course, 'classid'), classes: course.classes.map(toClass) };
}

const toClass = (courseClass: CourseClass): CourseClass => ({
  ...withNumbers(courseClass, 'id'),
  sessions: listOf(courseClass.sessions).map(toClassSession),
});

/**
 * The questions are optional in the type, but after this there is a list, if an empty one. It has
 * to follow the spread, which would otherwise put the raw questions back.
 */
const toClassSession = (session: CourseClassSession): CourseClassSession => ({
  ...toSession(session),
  participantQuestions: listOf(session.participantQuestions).map(withChoices),
});

/**
 * Generic, so that the sessions of classes and of modules keep their further fields. A `sessionId`
 * of "50" becomes 50 and a city of null an empty text.
 */
const toSession = <T extends CourseSession>(session: T): T => ({
  ...withNumbers(withTexts(session, 'name', 'address', 'city', 'fullLocation'), 'sessionId'),
  sessionDates: listOf(session.sessionDates),
});

const withChoices = <T extends ParticipantQuestion | VeuQuestion>(question: T): T =>
  withLists(question, 'choices');

/**
 * Seats that the server doesn't mention stay undefined instead of turning into 0.
 */
export function toRegistrationDetails(answer: RegistrationDetails): RegistrationDetails {
  const details = neededRecordOf(answer);
  return {
    ...withNumbers(details, 'id', 'seatsLeft', 'seatsLeftWaitingList'),
    sessions: listOf(details.sessions).map(toClassSession),
    questions: listOf(details.questions).map(withChoices),
  };
}

export const toParticipant = (participant: RegistrationParticipant): RegistrationParticipant =>
  withNumbers(withTexts(participant, 'name', 'email', 'username'), 'id');

/**
 * A module has to come with its session, whose fields are read without a check. `teachers` is set
 * after the spread, so that the list replaces what the server sent.
 */
export function toModule(module: ClassroomModule): ClassroomModule {
  const { session } = module;
  return {
    ...withLists(withTexts(module, 'shortTitle'), 'fields'),
    session: {
      ...withLists(toSession(session), 'courseProgrammes', 'courseMaterials'),
      teachers: teachersOf(session.teachers),
    },
  };
}

/** Some platforms send their names in one text. */
const teachersOf = (teachers: ClassroomSession['teachers'] | string): string[] =>
  typeof teachers === 'string' ? [teachers] : listOf(teachers);
