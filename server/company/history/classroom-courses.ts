/*
 * Lists who is planned for, still owes or has passed three classroom courses. Each group of people
 * is mapped from their ids to enrolments, which are spread into one flat array.
 */
import type { ActivityKey } from '../activity.ts';
import { passed, type PastEnrolment } from '../enrolment.ts';

const FIRST_AID: ActivityKey = { type: 'ZORUZAZOZIRUDAV_COURSE', classid: 3001 };
const SEASON: ActivityKey = { type: 'ZORUZAZOZIRUDAV_COURSE', classid: 3004 };
const RUN_A_SHOP: ActivityKey = { type: 'ZORUZAZOZIRUDAV_COURSE', classid: 3005 };

/**
 * Mapped objects need `as const` on their status, or it widens to string and no longer fits
 * PastEnrolment.
 */
export const classroomHistory: PastEnrolment[] = [
  ...[102, 120, 121].map((person) => ({
    person,
    activity: FIRST_AID,
    status: 'PLANNED' as const,
    class: 3101,
    sessions: [3201],
  })),
  // has to take it, and hasn't chosen a class yet
  { person: 101, activity: FIRST_AID },

  ...[102, 108, 119].map((person) => ({
    person,
    activity: RUN_A_SHOP,
    status: 'PLANNED' as const,
    class: 3107,
    sessions: [3211, 3212, 3213, 3214, 3215, 3216, 3217],
  })),

  ...[101, 102, 103, 119].map((person) =>
    passed(person, SEASON, -170, { class: 3100, sessions: [3200], minutesSpent: 420 }),
  ),
];
