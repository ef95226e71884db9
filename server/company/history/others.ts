/*
 * Gives persons 101 and 102 the same five enrolments each, two of type PERCIPIO and three of type
 * FILESHARING, of which 4002 and 7002 are passed.
 */
import { passed, type PastEnrolment } from '../enrolment.ts';

export const otherHistory: PastEnrolment[] = [101, 102].flatMap((person) => [
  { person, activity: { type: 'PERCIPIO', classid: 4001 } },
  passed(person, { type: 'PERCIPIO', classid: 4002 }, -60, { minutesSpent: 130 }),
  { person, activity: { type: 'FILESHARING', classid: 7001 } },
  passed(person, { type: 'FILESHARING', classid: 7002 }, -90, { minutesSpent: 1 }),
  { person, activity: { type: 'FILESHARING', classid: 7003 } },
]);
